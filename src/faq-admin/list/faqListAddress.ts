import {
  changeKeyFamily,
  pickKeyFamily,
  readCount,
  readQueryText,
  writeQueryText,
} from '#/core/urls/queryText';

/** Whose choices they are: several lists share one address. */
export type ListFamily = 'app' | 'list' | 'topics';

type Choices = Readonly<Record<string, string | undefined>>;

const FIRST_SIZE = 10;

/** What the address asks of one of its lists. */
export function readChoices(search: string, family: ListFamily): Choices {
  const texts = Object.entries(pickKeyFamily(readQueryText(search), family)).filter(
    ([, value]) => typeof value === 'string' && value,
  );
  return Object.fromEntries(texts) as Choices;
}

/** The query with some choices of a list changed. Those of its neighbours stay. */
export function writeChoices(
  search: string,
  family: ListFamily,
  choices: Readonly<Record<string, string | number | undefined>>,
): string {
  const text = writeQueryText(changeKeyFamily(readQueryText(search), family, choices));
  return text && `?${text}`;
}

export function readPaging({ limit, page }: Choices): {
  readonly limit: number;
  readonly page: number;
} {
  return { limit: readCount(limit) ?? FIRST_SIZE, page: readCount(page) ?? 1 };
}
