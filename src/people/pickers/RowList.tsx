import { useEffect, useRef, type FocusEvent, type KeyboardEvent, type ReactNode } from 'react';
import { List } from '#/ui/kit/List';

const STEPS: Readonly<Record<string, number>> = {
  ArrowDown: 1,
  ArrowUp: -1,
  Home: -Infinity,
  End: Infinity,
};

/** Entries to choose from, however many: one stop for Tab, and the arrow keys lead from one to the next. */
export function RowList({ children }: { readonly children: ReactNode }) {
  const list = useRef<HTMLUListElement>(null);
  useEffect(() => {
    if (list.current) keepOneStop(list.current);
  });

  const handleKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    const step = STEPS[event.key];
    if (step === undefined) return;
    event.preventDefault();
    const rows = findRows(event.currentTarget);
    const place = rows.findIndex((row) => row === document.activeElement) + step;
    rows[Math.max(0, Math.min(place, rows.length - 1))]?.focus();
  };
  const handleFocus = (event: FocusEvent<HTMLElement>) =>
    keepOneStop(event.currentTarget, event.target);
  return (
    // oxlint-disable-next-line jsx-a11y/no-noninteractive-element-interactions -- the keys belong to the buttons inside
    <List ref={list} data-rows onKeyDown={handleKeyDown} onFocus={handleFocus}>
      {children}
    </List>
  );
}

function findRows(list: HTMLElement): HTMLButtonElement[] {
  return [...list.querySelectorAll<HTMLButtonElement>('button:not(:disabled)')];
}

function keepOneStop(list: HTMLElement, wanted?: Element): void {
  const rows = findRows(list);
  const stop = wanted ?? rows.find((row) => row.getAttribute('tabindex') === '0') ?? rows[0];
  for (const row of rows) row.tabIndex = row === stop ? 0 : -1;
}
