/** Say nothing about what somebody wants. */
const SMALL_WORDS = new Set(
  'and are can did does for from get has have how isn’t its may much not our please the this that there was what when where which who why will with you your ich ist mein meine der die das den ein eine wie was und'.split(
    ' ',
  ),
);

/** The words that count, without accents and endings. */
export function readWords(text: string): ReadonlySet<string> {
  const words = text
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .toLowerCase()
    .split(/[^\p{L}\d]+/u);
  return new Set(
    words
      .filter((word) => word.length > 1 && !SMALL_WORDS.has(word) && !TINY.has(word))
      .map((word) => word.replace(/(?<=\w{3})(ing|es|s)$/, '')),
  );
}

const TINY = new Set(
  'am as at be by do go he if in is it me my no of on or so to up us we'.split(' '),
);

/** How much of a phrase has been said. One word alone is a hint, and only where nothing else was said. */
export function coverage(
  phrase: ReadonlySet<string>,
  said: ReadonlySet<string>,
  isHint = false,
): number {
  const hits = [...phrase].filter((word) => said.has(word)).length;
  if (hits >= 2 || hits === phrase.size) return phrase.size === 0 ? 0 : hits / phrase.size;
  return isHint && hits === said.size && hits > 0 ? HINT : 0;
}

const HINT = 0.7;

/** How much of what was said stands somewhere in a text. It counts less than a phrase, and needs most of the words. */
export function overlap(text: ReadonlySet<string>, said: ReadonlySet<string>): number {
  const hits = [...said].filter((word) => text.has(word)).length;
  const share = hits / said.size;
  return hits >= 3 && share >= 0.7 ? 0.6 + share * 0.09 : 0;
}
