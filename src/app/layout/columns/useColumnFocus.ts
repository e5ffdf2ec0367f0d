import { useEffect, useRef } from 'react';
import { isDrawn } from '#/ui/isDrawn';
import { isKeyPress } from '#/ui/isKeyPress';
import { takeFocus } from '#/ui/takeFocus';
import { waitForElement } from '#/ui/waitForElement';
import { findColumns } from './findColumns';
import { useNextRow } from './useNextRow';

/**
 * Leads people who work by keyboard from the list, a search or a link to what they have opened, and back to its row.
 * Where one column takes the place of the other, the focus would be lost with what was pressed: it goes to the column
 * that is shown now, unless something there has taken it already. Gives the ref of the element around both.
 */
export function useColumnFocus(pathname: string, shows: 'list' | 'detail') {
  const panels = useRef<HTMLDivElement>(null);
  const last = useRef({ pathname, shows });
  /** The row that was pressed last, if by a key. */
  const opener = useRef<Element>(null);
  /** What a key has pressed outside the list, if that was the last press. */
  const control = useRef<Element>(null);
  useNextRow(panels);

  useEffect(() => {
    const note = (event: MouseEvent) => {
      const { target } = event;
      if (!(target instanceof Element)) return;
      const [list] = findColumns(panels.current);
      const pressed = isKeyPress(event) ? target.closest('a, button') : null;
      const isInList = list?.contains(target);
      control.current = isInList ? null : pressed;
      if (isInList) opener.current = pressed?.matches('a') ? pressed : null;
    };
    document.addEventListener('click', note, true);
    return () => document.removeEventListener('click', note, true);
  }, []);

  useEffect(() => {
    const frame = panels.current;
    const [list, detail] = findColumns(frame);
    const { current: before } = last;
    if (before.pathname === pathname || !frame || !list || !detail) return undefined;
    last.current = { pathname, shows };
    // A link of the menu stays where it is. Pressed by a key, it leads to the heading of its page.
    if (
      document.activeElement?.matches('nav a:focus-visible') &&
      !frame.contains(document.activeElement)
    ) {
      takeFocus(frame.querySelector('h1'));
      return undefined;
    }
    const row = opener.current;
    const pressed = control.current;
    control.current = null;
    if (shows === 'detail' && (pressed || row === document.activeElement)) {
      return waitForElement(
        detail,
        () => findHeading(detail),
        (heading) => {
          const { activeElement: focused } = document;
          const isFound = pressed?.matches('a') && focused?.matches('[role=search] *');
          if (isFree(focused) || isFound || row === focused) takeFocus(heading);
        },
      );
    }
    const [shown, hidden] = shows === 'list' ? [list, detail] : [detail, list];
    if (!isNowhere() && !hidden.contains(document.activeElement)) return undefined;
    const back = findRow(list, row);
    if (back) takeFocus(back);
    else if (before.shows !== shows && !isDrawn(hidden)) takeFocus(shown);
    return undefined;
  }, [pathname, shows]);
  return panels;
}

function isNowhere(): boolean {
  return document.activeElement === document.body;
}

/** Nobody works there: it is the page, or a part of it that has the focus for want of something better. */
function isFree(focused: Element | null): boolean {
  return !focused || isNowhere() || focused.getAttribute('tabindex') === '-1';
}

/** It comes with the record that it names. */
function findHeading(column: Element): Element | null {
  const heading = column.querySelector('h1, h2');
  return heading?.textContent ? heading : null;
}

/** The list may have been drawn anew meanwhile. */
function findRow(list: Element, opener: Element | null): Element | undefined {
  if (!opener || list.contains(opener)) return opener ?? undefined;
  const address = opener.getAttribute('href');
  return [...list.querySelectorAll('a')].find((link) => link.getAttribute('href') === address);
}
