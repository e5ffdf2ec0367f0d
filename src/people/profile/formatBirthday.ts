import { DateTools } from '#/core/dates/DateTools';
import { toLanguageTag } from '#/core/dates/toLanguageTag';

/** "March 05". The stored year means nothing. */
export function formatBirthday(
  date: string | null | undefined,
  locale: string,
): string | undefined {
  if (!date || !DateTools.isValid(date)) return undefined;
  const [, month, day] = date.slice(0, 10).split('-').map(Number);
  // A leap year, for those who were born on 29 February.
  const moment = new Date(1904, (month ?? 1) - 1, day);
  const format = new Intl.DateTimeFormat(toLanguageTag(locale), { month: 'long', day: '2-digit' });
  return format.format(moment);
}
