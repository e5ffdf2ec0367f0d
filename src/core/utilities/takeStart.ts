/** The first signs of a text. Half an emoji at their end is left out: it would be drawn as a broken sign. */
export function takeStart(text: string, length: number): string {
  return text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '');
}
