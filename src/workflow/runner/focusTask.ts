const FIELDS =
  'input:not([type=hidden], [readonly], [disabled]), textarea:not([readonly], [disabled]), select, [role=combobox], [aria-haspopup=dialog]';

/**
 * Puts the focus where a new task begins: into its first field, or on its text where there is none. On a touch screen
 * always on the text: a field would open the keyboard over it. Whoever is quicker stays where they are.
 */
export function focusTask(content: HTMLElement | null): void {
  if (content?.contains(document.activeElement)) return;
  const isTouched = window.matchMedia?.('(pointer: coarse)').matches;
  const field = isTouched ? null : content?.querySelector<HTMLElement>(FIELDS);
  field?.focus({ preventScroll: true });
  // A field that waits for what loads above it takes no focus.
  if (document.activeElement !== field) content?.focus({ preventScroll: true });
}
