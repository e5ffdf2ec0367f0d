import { useEffect, useRef } from 'react';
import { isDrawn } from '#/ui/isDrawn';
import { isKeyPress } from '#/ui/isKeyPress';
import { takeFocus } from '#/ui/takeFocus';
import { waitForElement } from '#/ui/waitForElement';

/**
 * Leads people who work by keyboard to the heading of the page that they have opened, and back to the link that they
 * pressed for it, unless something there has taken the focus already.
 */
export function usePageFocus(pathname: string): void {
  const page = useRef(pathname);
  /** The page on which a key has pressed something. Addresses that lead on may lie between it and the next. */
  const pressedOn = useRef<string>(undefined);
  /** The link that was pressed last on each page. */
  const openers = useRef(new Map<string, string>());

  useEffect(() => {
    const note = (event: MouseEvent) => {
      const { target } = event;
      pressedOn.current = isKeyPress(event) ? page.current : undefined;
      const link =
        target instanceof Element ? target.closest('main a')?.getAttribute('href') : null;
      if (link) openers.current.set(page.current, link);
    };
    document.addEventListener('click', note, true);
    return () => document.removeEventListener('click', note, true);
  }, []);

  useEffect(() => {
    page.current = pathname;
    const left = pressedOn.current;
    const main = document.querySelector('main');
    if (left === undefined || left === pathname || !main) return undefined;
    const opener = openers.current.get(pathname);
    // A record's address may lead on to its first tab.
    const isBack = opener !== undefined && left.startsWith(opener.replace(/\?.*/, ''));
    const find = () =>
      isBack
        ? [...main.querySelectorAll('a')].find((link) => link.getAttribute('href') === opener)
        : [...main.querySelectorAll('h2')].find(isDrawn);
    return waitForElement(main, find, (element) => {
      pressedOn.current = undefined;
      if (isFree(document.activeElement)) takeFocus(element);
    });
  }, [pathname]);
}

/** Nobody works there: it is the page, a part of it that has the focus for want of something better, or the menu's link. */
function isFree(focused: Element | null): boolean {
  if (!focused || focused === document.body || focused.getAttribute('tabindex') === '-1')
    return true;
  return focused.matches('nav a') && !focused.closest('main');
}
