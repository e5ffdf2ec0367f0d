/** Whether a key has made the click. It has no clicks to count, but Firefox counts one for links, and names no pointer. */
export function isKeyPress({ detail: clicks, pointerType }: Partial<PointerEvent>): boolean {
  return clicks === 0 || pointerType === '';
}
