import type { KeyboardEvent } from 'react';
import { isComposingWord } from '#/ui/kit/isComposingWord';

/** From the search box the arrow leads to the people that it has found, and Enter chooses the only one. */
export function walkToRows(event: KeyboardEvent<HTMLInputElement>): void {
  if (isComposingWord(event)) return;
  const list = event.currentTarget.closest('[role=dialog]')?.querySelector('[data-rows]');
  const rows = [...(list?.querySelectorAll<HTMLButtonElement>('button:enabled') ?? [])];
  const [first] = rows;
  if (event.key === 'ArrowDown') first?.focus();
  else if (event.key === 'Enter' && rows.length === 1) first?.click();
  else return;
  event.preventDefault();
}
