import { toLanguageTag } from '#/core/dates/toLanguageTag';

/** "Title, Time, and Audience", with the commas and the last word of the reader's language. */
export function joinNames(names: readonly string[], locale: string): string {
  return new Intl.ListFormat(toLanguageTag(locale)).format(names);
}
