/** Scrolls the list until the element in it stands so far down the page. */
export function moveRowTo(list: HTMLElement, row: Element, offset: number): void {
  list.scrollTop += row.getBoundingClientRect().top - offset;
}
