/**
 * For what is sent with dates in it: leads to the first field with a text that can't be read, if there is one. It still
 * holds the date before, which nobody means any more.
 */
export function focusWrongField(within: Element | null): boolean {
  const wrong = within?.querySelector<HTMLElement>('[aria-invalid="true"]');
  wrong?.focus();
  return Boolean(wrong);
}
