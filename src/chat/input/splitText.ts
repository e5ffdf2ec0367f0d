import { takeStart } from '#/core/utilities/takeStart';

/** What one message can hold. */
export const LONGEST_TEXT = 2500;

/** The messages in which a text leaves: several where texts that got lost have come back and made it too long. */
export function splitText(text: string): readonly string[] {
  const parts: string[] = [];
  let rest = text;
  while (rest.length > LONGEST_TEXT) {
    const start = takeStart(rest, LONGEST_TEXT);
    // Where a line ends, else between two words.
    const breaks = [rest.lastIndexOf('\n', LONGEST_TEXT), rest.lastIndexOf(' ', LONGEST_TEXT)];
    const end = breaks.find((place) => place > 0) ?? start.length;
    parts.push(rest.slice(0, end));
    rest = rest.slice(end).replace(/^\s/, '');
  }
  return [...parts, rest].filter((part) => part.trim() !== '');
}
