import { getShortDatePattern } from '#/core/dates/dateLocales';
import { readDate } from '#/core/dates/readDate';
import { toLanguageTag } from '#/core/dates/toLanguageTag';
import type { UnknownRecord } from '#/core/entities/entityRecords';

/** How the rows in the store write their days. */
const STORED = 'MM/DD/YYYY';
const STORED_DAY = /\d\d\/\d\d\/\d{4}/g;

const NAMES: Readonly<Record<string, Intl.DateTimeFormatOptions>> = {
  DAILY: { day: '2-digit', month: '2-digit' },
  WEEKLY: { month: 'short' },
  MONTHLY: { month: 'short' },
};

/**
 * The rows of a report with their periods in the language of the person who reads them. The store has them in American
 * English, and there a week that ends in the next year has the wrong one.
 */
export function translatePeriods(
  rows: readonly UnknownRecord[],
  locale: string,
): readonly UnknownRecord[] {
  const pattern = getShortDatePattern(locale);
  const read = (day: string) => readDate(day, { pattern: STORED });
  const write = (format?: Intl.DateTimeFormatOptions) =>
    new Intl.DateTimeFormat(toLanguageTag(locale), format);

  return rows.map((row) => {
    const { dates, frequency, name } = row as PeriodRow;
    if (!dates?.start) return row;
    // The rows of a survey are named by their first and last day.
    if (name?.includes(dates.start)) {
      return { ...row, name: name.replace(STORED_DAY, (day) => read(day).format(pattern)) };
    }
    const [start, end] = [read(dates.start), read(dates.end ?? dates.start)];
    if (pattern === STORED && start.isSame(end, 'year')) return row;
    const isMonth = frequency === 'MONTHLY';
    const period = write({ day: isMonth ? undefined : 'numeric', month: 'short', year: 'numeric' });
    return {
      ...row,
      ...(name && { name: write(NAMES[frequency ?? '']).format(start.toDate()) }),
      start_date: period.formatRange(start.toDate(), end.toDate()),
    };
  });
}

interface PeriodRow {
  readonly dates?: { readonly start?: string; readonly end?: string };
  readonly frequency?: string;
  readonly name?: string;
}
