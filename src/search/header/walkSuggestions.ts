import type { KeyboardEvent } from 'react';
import { isComposingWord } from '#/ui/kit/isComposingWord';

/** Arrow keys lead from the field through the links of its suggestions and back; whoever types on is in the field again. */
export function walkSuggestions(
  event: KeyboardEvent<HTMLElement>,
  field: HTMLInputElement | null,
): void {
  if (!field || isComposingWord(event)) return;
  if (event.ctrlKey || event.metaKey || event.altKey) return;
  const step = { ArrowDown: 1, ArrowUp: -1 }[event.key];
  const links = event.currentTarget.querySelectorAll<HTMLElement>('a');
  const isInLink = event.target instanceof HTMLAnchorElement;
  if (step) {
    const stops = [field, ...links];
    const position = stops.findIndex((stop) => stop === event.target);
    if (position < 0) return;
    event.preventDefault();
    stops[Math.min(position + step, stops.length - 1)]?.focus();
  } else if (isInLink && /^[^ ]$|^Backspace$/u.test(event.key)) {
    field.focus();
  }
}
