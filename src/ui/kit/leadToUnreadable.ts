/**
 * Puts the focus into the first input of a form or row that holds no number, if there is one. Give it the form, or the
 * button that was pressed. Forms in the store do this by themselves.
 */
export function leadToUnreadable(pressed: Element): boolean {
  const inputs = pressed
    .closest('form, tr')
    ?.querySelectorAll<HTMLInputElement>('input[type=number]:invalid');
  const unreadable = [...(inputs ?? [])].find(({ validity }) => validity.badInput);
  // It says what is wrong once it is left.
  unreadable?.blur();
  unreadable?.focus();
  return unreadable !== undefined;
}
