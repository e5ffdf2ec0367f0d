const TEXT_FIELDS =
  'textarea, input:not([type=search], [type=checkbox], [type=radio]), [contenteditable]';

const typedInto = new WeakSet<EventTarget>();

globalThis.document?.addEventListener(
  'input',
  ({ target }) => {
    if (target) typedInto.add(target);
  },
  true,
);

/**
 * Whether somebody would lose something by a reload: a text that they typed on this page and that still stands there, or
 * choices in a form that marks itself with `data-unsaved`.
 */
export function hasUnsavedInput(): boolean {
  if (document.querySelector('[data-unsaved]')) return true;
  return [...document.querySelectorAll<HTMLElement>(TEXT_FIELDS)].some(
    (field) => typedInto.has(field) && readText(field).trim() !== '',
  );
}

function readText(field: HTMLElement): string {
  return 'value' in field ? String(field.value) : (field.textContent ?? '');
}
