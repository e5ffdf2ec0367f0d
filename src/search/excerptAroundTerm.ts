/** What stands around a found term, in whole words: "...before the term and after it...". Letter case counts. */
export function excerptAroundTerm(text: string, term: string, maxLength: number): string {
  const start = text.indexOf(term);
  if (start < 0) return text;
  const head = text.slice(0, start);
  const before = dropLastSign(gatherBackwards(head.trim(), maxLength));
  const after = dropLastSign(gatherForwards(text.slice(start + term.length).trim(), maxLength));
  // A term in the middle of a word, or behind a bracket, stays joined to it.
  const gap = /\s$/.test(head) ? ' ' : '';
  return `${before && `...${before}${gap}`}${term}${after && `${after}...`}`;
}

function gatherBackwards(text: string, maxLength: number): string {
  let gathered = '';
  for (const word of text.split(' ').toReversed()) {
    if (gathered.length >= maxLength) break;
    gathered = `${word} ${gathered}`;
  }
  return gathered.trim();
}

function gatherForwards(text: string, maxLength: number): string {
  let gathered = '';
  for (const word of text ? text.split(' ') : []) {
    if (gathered.length >= maxLength) break;
    gathered += /^[.,:;]/.test(word) ? word : ` ${word}`;
  }
  return gathered;
}

function dropLastSign(text: string): string {
  return text.replace(/[.,:; ]$/, '');
}
