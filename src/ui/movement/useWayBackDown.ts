import { createPath } from 'history';
import { useEffect, useLayoutEffect, useState } from 'react';
import { useRouter } from '#/core/routes/routerContext';
import { isKeyPress } from '../isKeyPress';
import { takeFocus } from '../takeFocus';
import { waitForElement } from '../waitForElement';
import { WAY_BACK } from './findWayBack';
import { leftPlaces } from './leftPlaces';

/**
 * For pages that lead elsewhere, and are long: whoever comes back finds the page where they left it, as soon as it has its
 * height again (`isDrawn`). Whoever works by keyboard goes on from the same button or link. `findWayBack` knows its filters.
 */
export function useWayBackDown(isDrawn: boolean): void {
  const { history, location } = useRouter();
  const address = createPath({ pathname: location.pathname, search: location.search });
  const [place] = useState(() => {
    const isBack = history.action === 'POP' || location.state === WAY_BACK;
    const left = isBack ? leftPlaces.get(address) : null;
    return left?.address === address ? left : null;
  });
  // What is loaded later, for another filter, is no way back.
  const [wasDrawn, setWasDrawn] = useState(isDrawn);
  if (isDrawn && !wasDrawn) setWasDrawn(true);
  useLayoutEffect(() => {
    const main = document.querySelector('main');
    if (!wasDrawn || !place || !main) return undefined;
    main.scrollTo({ top: place.top, behavior: 'instant' });
    if (!place.pressed) return undefined;
    const find = () =>
      [...main.querySelectorAll('button, a')].find((one) => name(one) === place.pressed);
    return waitForElement(main, find, (element) => isFree() && takeFocus(element));
  }, [wasDrawn, place]);

  useEffect(() => {
    const handleClick = (event: MouseEvent) => {
      const pressed = event.target instanceof Element && findPressed(event.target);
      leftPlaces.put({
        address,
        top: document.querySelector('main')?.scrollTop ?? 0,
        ...(pressed && isKeyPress(event) && { pressed: name(pressed) }),
      });
    };
    document.addEventListener('click', handleClick, true);
    return () => document.removeEventListener('click', handleClick, true);
  }, [address]);
}

/** The menu of a row will be closed. The link to its record is still there. */
function findPressed(target: Element): Element | null {
  const row = target.closest('[role=menuitem]')?.closest('main tr');
  return row?.querySelector('a') ?? target.closest('main :is(button, a)');
}

/** Nobody works there yet: at most the page's heading has the focus, which no Tab leads to. */
function isFree(): boolean {
  const { activeElement: focused, body } = document;
  return !focused || focused === body || focused.getAttribute('tabindex') === '-1';
}

/** Where a link leads; what a button says, and above which part of the page. */
function name(pressed: Element): string {
  const address = pressed.getAttribute('href');
  if (address) return address;
  const part = pressed.closest('section')?.querySelector('h3')?.textContent;
  return `${part}: ${pressed.getAttribute('aria-label') ?? pressed.textContent}`;
}
