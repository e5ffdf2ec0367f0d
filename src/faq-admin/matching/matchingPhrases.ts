import type { EntityValueSynonym, ExamplePhrase } from '../records';

/** A template with a keyword in its place: "Reset my <Chisel>". */
export function fillTemplate(description: string, keyword: string): string {
  // A text would be read as a pattern: "US$&".
  return description.replace(/ *<[^\]]*>/, () => ` <${keyword}>`).trim();
}

export interface FilledExample {
  readonly eid: string;
  readonly before: string;
  readonly word: string;
  readonly after: string;
}

/** What people may say, each time with one of the other words for the keyword. */
export function fillExamples(
  examples: readonly ExamplePhrase[],
  synonyms: readonly EntityValueSynonym[],
): readonly FilledExample[] {
  const words = sortByLabel(synonyms);
  if (words.length === 0) return [];
  return examples
    .filter(({ active, phrase }) => active && phrase)
    .map(({ eid, phrase }) => {
      const word = words[Math.floor(Math.random() * words.length)]?.label ?? '';
      const [, before = phrase, after = ''] = /^(.*?)<.*?>(.*)$/s.exec(phrase) ?? [];
      return { eid, before, word: before === phrase ? '' : word, after };
    });
}

/** In the order of the alphabet, without those that nobody could read. */
export function sortByLabel<Row extends { readonly label: string }>(
  rows: readonly Row[],
): readonly Row[] {
  return rows
    .filter(({ label }) => label)
    .toSorted((left, right) => left.label.toLowerCase().localeCompare(right.label.toLowerCase()));
}
