import { useEffect, useLayoutEffect, useState } from 'react';
import { useRouter } from '#/core/routes/routerContext';
import { isKeyPress } from '../isKeyPress';
import { takeFocus } from '../takeFocus';
import { waitForElement } from '../waitForElement';

interface Place {
  /** The query of its address. */
  readonly search: string;
  readonly top: number;
  /** The button that a key has pressed. */
  readonly pressed?: string;
}

/** Where somebody was on each page when they pressed something there last, by its path. */
const places = new Map<string, Place>();

/** The address of a page with the filters under which somebody has left it. */
export function findWayBack(path: string): string {
  return path + (places.get(path)?.search ?? '');
}

/**
 * For long pages whose buttons lead elsewhere: whoever comes back finds the page where they left it, as soon as it has its
 * height again (`isDrawn`). Whoever works by keyboard goes on from the same button.
 */
export function useWayBackDown(isDrawn: boolean): void {
  const { history, location } = useRouter();
  const { pathname, search } = location;
  const [place] = useState(() => {
    const left = places.get(pathname);
    // A link of the menu opens the page anew.
    const isBack = left?.search === search && (search !== '' || history.action === 'POP');
    return isBack ? left : undefined;
  });
  useLayoutEffect(() => {
    const main = document.querySelector('main');
    if (!isDrawn || !place || !main) return undefined;
    main.scrollTo({ top: place.top, behavior: 'instant' });
    if (!place.pressed) return undefined;
    const find = () =>
      [...main.querySelectorAll('button')].find((one) => name(one) === place.pressed);
    return waitForElement(main, find, (button) => isFree() && takeFocus(button));
  }, [isDrawn, place]);

  useEffect(() => {
    const handleClick = (event: MouseEvent) => {
      const button = event.target instanceof Element && event.target.closest('main button');
      places.set(pathname, {
        search,
        top: document.querySelector('main')?.scrollTop ?? 0,
        ...(button && isKeyPress(event) && { pressed: name(button) }),
      });
    };
    document.addEventListener('click', handleClick, true);
    return () => document.removeEventListener('click', handleClick, true);
  }, [pathname, search]);
}

/** Nobody works there yet: at most the page's heading has the focus, which no Tab leads to. */
function isFree(): boolean {
  const { activeElement: focused, body } = document;
  return !focused || focused === body || focused.getAttribute('tabindex') === '-1';
}

/** What it says, and above which part of the page. */
function name(button: Element): string {
  const part = button.closest('section')?.querySelector('h3')?.textContent;
  return `${part}: ${button.getAttribute('aria-label') ?? button.textContent}`;
}
