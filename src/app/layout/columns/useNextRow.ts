import { useEffect, type RefObject } from 'react';
import { isKeyPress } from '#/ui/isKeyPress';
import { takeFocus } from '#/ui/takeFocus';
import { findColumns } from './findColumns';

/** In milliseconds: after a key was pressed, the server's answer may take the row away for so long. */
const ANSWER_TIME = 8000;
/** What the application does with a focus that was lost comes first. */
const AFTERWARDS = 250;

/**
 * Whoever resolves or approves one thing after the other by keyboard goes on in the list: when the open row leaves it, the
 * focus goes to the one that has taken its place.
 */
export function useNextRow(panels: RefObject<HTMLElement | null>): void {
  useEffect(() => {
    let stop = () => {};
    const watch = (event: MouseEvent) => {
      stop();
      const [list] = findColumns(panels.current);
      const row = list?.querySelector('[data-active=true], [aria-current]')?.closest('li');
      const isElsewhere = event.target instanceof Element && !list?.contains(event.target);
      if (!list || !row || !isElsewhere || !isKeyPress(event)) return;

      const place = [...list.querySelectorAll('li')].indexOf(row);
      const address = row.querySelector('a')?.getAttribute('href');
      const observer = new MutationObserver(() => {
        if (row.isConnected || findLink(list, address)) return;
        stop();
        setTimeout(() => goOn(list, place), AFTERWARDS);
      });
      observer.observe(list, { childList: true, subtree: true });
      const timer = setTimeout(() => stop(), ANSWER_TIME);
      stop = () => {
        observer.disconnect();
        clearTimeout(timer);
      };
    };
    document.addEventListener('click', watch, true);
    return () => {
      document.removeEventListener('click', watch, true);
      stop();
    };
  }, [panels]);
}

function findLink(list: Element, address: string | null | undefined): Element | undefined {
  return [...list.querySelectorAll('a')].find((link) => link.getAttribute('href') === address);
}

/** Unless somebody writes meanwhile, or has to answer a question first. */
function goOn(list: Element, place: number): void {
  const rows = [...list.querySelectorAll('li')];
  const next = rows[Math.min(place, rows.length - 1)]?.querySelector('a');
  const isBusy = document.activeElement?.matches(
    'input, textarea, [contenteditable], [role=dialog] *',
  );
  if (next && !isBusy) takeFocus(next);
}
