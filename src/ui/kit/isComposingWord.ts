interface KeyEvent {
  readonly keyCode: number;
  readonly isComposing?: boolean;
  readonly nativeEvent?: { readonly isComposing?: boolean };
}

/**
 * True while an input method (Japanese, Chinese, Korean ...) is still putting a word together: then Enter, Escape and
 * the arrow keys belong to it, and a form or a message must not take them. Ask it first in every handler of such keys.
 */
export function isComposingWord(event: KeyEvent): boolean {
  // Safari ends the composition before it tells of the key, and leaves only the code 229 to know it by.
  return (
    event.isComposing === true || event.nativeEvent?.isComposing === true || event.keyCode === 229
  );
}
