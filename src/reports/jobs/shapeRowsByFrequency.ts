import { DATE_FORMATS } from '#/core/dates/dateFormats';
import type { Dayjs } from '#/core/dates/dateLibrary';
import { readDate } from '#/core/dates/readDate';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { ReportQuery } from '../records';

const SHORT_DATE = 'L';

/**
 * Adds to the rows of a report what a chart writes below and above each: its short `name`, the first and the last day of
 * its `dates`, and its period as `start_date`. The day on which the report ends isn't over yet and goes.
 */
export function shapeRowsByFrequency(
  freq: ReportQuery['freq'],
  rows: readonly UnknownRecord[],
  endDate?: string,
): readonly UnknownRecord[] {
  const starts = rows.map((row) => readDay(row.start_date));
  const isLastOpen = rows.length > 1 && starts.at(-1)?.isSame(readDay(endDate), 'day');
  return rows.slice(0, isLastOpen ? -1 : undefined).map((row, index) => {
    const start = starts[index];
    return start?.isValid() ? { ...row, ...describePeriod(freq, start, starts[index - 1]) } : row;
  });
}

function describePeriod(freq: ReportQuery['freq'], start: Dayjs, before?: Dayjs): UnknownRecord {
  const day = start.format(SHORT_DATE);
  const dates = { start: day, end: day };
  switch (freq) {
    case 'DAILY':
      return {
        name: start.format('MM/DD'),
        dates,
        start_date: start.format('MMM DD YYYY'),
        frequency: freq,
      };
    case 'WEEKLY': {
      const end = start.add(6, 'day');
      return {
        // Weeks of one month share its name.
        ...(!before?.isSame(start, 'month') && { name: start.format('MMM') }),
        dates: { start: day, end: end.format(SHORT_DATE) },
        start_date: `${start.format('MMM DD')} - ${end.format('MMM DD')}, ${start.year()}`,
        frequency: freq,
      };
    }
    case 'MONTHLY':
      return {
        name: start.format('MMM'),
        dates,
        start_date: start.format('MMM YYYY'),
        frequency: freq,
      };
    case 'ALL_TIME':
      return {
        name: start.format('MM/DD'),
        dates: { start: day },
        start_date: day,
        frequency: freq,
      };
    default:
      return {};
  }
}

const readDay = (value: unknown) =>
  readDate(typeof value === 'string' ? value : null, { pattern: DATE_FORMATS.DATE_FORMAT });
