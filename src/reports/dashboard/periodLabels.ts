import { currentLocale } from '#/core/currentLocale';
import { getShortDatePattern } from '#/core/dates/dateLocales';
import { readDate } from '#/core/dates/readDate';
import { toLanguageTag } from '#/core/dates/toLanguageTag';
import type { Frequency } from './records';

/**
 * Names of a chart's periods, by a day of each: "05/31" for weeks, "May" for months. A month that comes twice gets its year:
 * charts put what is called the same in one place.
 */
export function labelPeriods(
  days: readonly string[],
  frequency: Frequency | undefined,
  locale = currentLocale.get(),
): readonly string[] {
  if (frequency !== 'monthly') return days.map((day) => labelWeek(day, locale));
  const write = (day: string, format: Intl.DateTimeFormatOptions) => writeDay(day, locale, format);
  const months = days.map((day) => write(day, { month: 'short' }));
  return months.map((month, place) =>
    months.indexOf(month) === months.lastIndexOf(month)
      ? month
      : write(days[place] ?? '', { month: 'short', year: 'numeric' }),
  );
}

/** The short date without its year. */
function labelWeek(day: string, locale: string): string {
  const [pattern, beforeYear] = /^(.*)\/YYYY$/.exec(getShortDatePattern(locale)) ?? [];
  return pattern && beforeYear
    ? readDate(day, { isUTC: true }).format(beforeYear)
    : writeDay(day, locale, { day: 'numeric', month: 'numeric' });
}

function writeDay(day: string, locale: string, format: Intl.DateTimeFormatOptions): string {
  const date = readDate(day, { isUTC: true });
  if (!date.isValid()) return day;
  const words = new Intl.DateTimeFormat(toLanguageTag(locale), { ...format, timeZone: 'UTC' });
  return words.format(date.toDate());
}
