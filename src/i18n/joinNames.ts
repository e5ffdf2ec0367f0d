import { toLanguageTag } from '#/core/dates/toLanguageTag';

/** "Title, Time, Audience", with the commas of the reader's language, or its word for "and". */
export function joinNames(names: readonly string[], locale: string): string {
  return new Intl.ListFormat(toLanguageTag(locale), { style: 'narrow' }).format(names);
}
