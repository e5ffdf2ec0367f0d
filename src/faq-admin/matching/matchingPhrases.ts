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
  if (synonyms.length === 0) return [];
  return examples
    .filter(({ active }) => active)
    .map(({ eid, phrase }) => {
      const word = synonyms[Math.floor(Math.random() * synonyms.length)]?.label ?? '';
      const [, before = phrase, after = ''] = /^(.*?)<.*?>(.*)$/s.exec(phrase) ?? [];
      return { eid, before, word: before === phrase ? '' : word, after };
    });
}

/** In the order of the alphabet. */
export function sortByLabel<Row extends { readonly label: string }>(
  rows: readonly Row[],
): readonly Row[] {
  return rows.toSorted((left, right) =>
    left.label.toLowerCase().localeCompare(right.label.toLowerCase()),
  );
}
