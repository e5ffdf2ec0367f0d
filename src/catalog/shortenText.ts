const LONGEST = 120;
const DOTS = '...';

/** At most 120 signs, cut between two words. */
export function shortenText(text: string): string {
  if (text.length <= LONGEST) return text;
  const start = text.slice(0, LONGEST - DOTS.length);
  const isBetweenWords = /^,?\s/.test(text.slice(start.length));
  const words = isBetweenWords ? start : start.replace(/,?\s+\S*$/, '');
  return words + DOTS;
}
