import { useEffect, useRef } from 'react';
import { isDrawn } from '#/ui/isDrawn';
import { isKeyPress } from '#/ui/isKeyPress';
import { takeFocus } from '#/ui/takeFocus';
import { waitForElement } from '#/ui/waitForElement';

/**
 * Leads people who work by keyboard from the list to what they have opened, and back to its row. Where one column takes
 * the place of the other, the focus would be lost with what was pressed: it goes to the column that is shown now, unless
 * something there has taken it already. Gives the ref of the element around both.
 */
export function useColumnFocus(pathname: string, shows: 'list' | 'detail') {
  const panels = useRef<HTMLDivElement>(null);
  const last = useRef({ pathname, shows });
  /** The row that was pressed last, if by a key. */
  const opener = useRef<Element>(null);

  useEffect(() => {
    const frame = panels.current;
    const note = (event: MouseEvent) => {
      const { target } = event;
      const [list] = findColumns(frame);
      if (!(target instanceof Element) || !list?.contains(target)) return;
      opener.current = isKeyPress(event) ? target.closest('a') : null;
    };
    frame?.addEventListener('click', note, true);
    return () => frame?.removeEventListener('click', note, true);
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
    if (shows === 'detail' && row === document.activeElement) {
      return waitForElement(
        detail,
        () => findHeading(detail),
        (heading) => {
          if (isNowhere() || row === document.activeElement) takeFocus(heading);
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

/** Not by a selector, which would look through all rows of the list. */
function findColumns(frame: Element | null): readonly Element[] {
  return [...(frame?.children ?? [])].filter(({ tagName }) => tagName === 'SECTION');
}

function isNowhere(): boolean {
  return document.activeElement === document.body;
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
