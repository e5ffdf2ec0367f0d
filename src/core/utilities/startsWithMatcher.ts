/** Finds texts by the beginnings of their words, whatever the letter case. */
export const startsWithMatcher = {
  hasStartsWithMatches,
  fullyStartsWithMatches,
  highlightStartsWithMatches,
};

/** Some word of the text begins with some word of the query. */
function hasStartsWithMatches(text: string | undefined, query: string): boolean {
  const queryWords = splitQuery(query);
  return splitWords(text ?? '').some((word) => findBeginning(word, queryWords) !== undefined);
}

/** Every word of the query begins some word of the texts. */
function fullyStartsWithMatches(
  texts: readonly (string | null | undefined)[],
  query: string,
): boolean {
  const words = texts.flatMap((text) => splitWords(text ?? ''));
  return splitQuery(query).every((queryWord) =>
    words.some((word) => findBeginning(word, [queryWord]) !== undefined),
  );
}

/** The text in pieces: blanks, plain words, and for a found word the drawn beginning with its rest. */
function highlightStartsWithMatches<Drawn>(
  text: string | undefined,
  query: string,
  render: (beginning: string, position: number) => Drawn,
): string | (string | [Drawn, string])[] {
  if (!text) return '';
  const queryWords = splitQuery(query);
  return (text.match(/\s+|\S+/g) ?? []).map((run, position) => {
    if (/^\s/.test(run)) return '\u00a0';
    const beginning = findBeginning(run, queryWords);
    if (beginning === undefined) return run;
    const { length } = beginning;
    return [render(run.slice(0, length), position), run.slice(length)];
  });
}

/** Of two words where one begins with the other, the longer comes first. */
function splitQuery(query: string): string[] {
  return splitWords(query.toLowerCase()).toSorted().toReversed();
}

function splitWords(text: string): string[] {
  return text.match(/\S+/g) ?? [];
}

function findBeginning(word: string, queryWords: readonly string[]): string | undefined {
  const lowerCased = word.toLowerCase();
  return queryWords.find((queryWord) => lowerCased.startsWith(queryWord));
}
