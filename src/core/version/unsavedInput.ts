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

/** Whether somebody would lose a text by a reload: one that they typed on this page and that still stands there. */
export function hasUnsavedInput(): boolean {
  return [...document.querySelectorAll<HTMLElement>(TEXT_FIELDS)].some(
    (field) => typedInto.has(field) && readText(field).trim() !== '',
  );
}

function readText(field: HTMLElement): string {
  return 'value' in field ? String(field.value) : (field.textContent ?? '');
}
