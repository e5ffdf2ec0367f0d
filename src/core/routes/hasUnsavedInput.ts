const typedInto = new Set<WeakRef<HTMLElement>>();

if (typeof document !== 'undefined') {
  document.addEventListener('input', rememberField, { capture: true, passive: true });
}

/**
 * Whether a field on the page still holds something that a person typed. Whoever reloads the page without being
 * asked looks here first. A text that was saved counts until its field is gone: better late than lost.
 */
export function hasUnsavedInput(): boolean {
  for (const reference of typedInto) {
    const field = reference.deref();
    if (!field?.isConnected) typedInto.delete(reference);
    else if (readText(field).trim() !== '') return true;
  }
  return false;
}

function rememberField({ target }: Event): void {
  if (!(target instanceof HTMLElement) || !isTextField(target)) return;
  for (const reference of typedInto) if (reference.deref() === target) return;
  typedInto.add(new WeakRef(target));
}

/** What is typed to find something is no loss. */
function isTextField(element: HTMLElement): boolean {
  if (element instanceof HTMLInputElement) {
    return !['button', 'checkbox', 'file', 'radio', 'range', 'search'].includes(element.type);
  }
  return element instanceof HTMLTextAreaElement || element.isContentEditable;
}

function readText(field: HTMLElement): string {
  return 'value' in field ? String(field.value) : (field.textContent ?? '');
}
