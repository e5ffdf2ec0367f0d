/** Whether an element has a place on the page, in sight or not. Older browsers have no `checkVisibility`. */
export function isDrawn(element: Element): boolean {
  return element.getClientRects().length > 0;
}
