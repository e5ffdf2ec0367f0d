import type { Phrase } from './records';

/** The phrases in the chosen order; letters stand as computers order them, all large ones first. */
export function sortPhrases(phrases: readonly Phrase[], order = ''): readonly Phrase[] {
  switch (order) {
    case 'A_TO_Z':
      return phrases.toSorted((left, right) => compareTexts(left, right));
    case 'Z_TO_A':
      return phrases.toSorted((left, right) => compareTexts(right, left));
    case 'ascending':
      return phrases.toSorted((left, right) => (left.count ?? 0) - (right.count ?? 0));
    default:
      return phrases.toSorted((left, right) => (right.count ?? 0) - (left.count ?? 0));
  }
}

function compareTexts({ text: left = '' }: Phrase, { text: right = '' }: Phrase): number {
  if (left === right) return 0;
  return left < right ? -1 : 1;
}
