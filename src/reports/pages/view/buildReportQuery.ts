import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { dayjs } from '#/core/dates/dateLibrary';
import { readDate } from '#/core/dates/readDate';
import type { ReportQuery } from '../../records';
import type { RowDates } from '../chart/ReportChart';

const { DATE_FORMAT } = DATE_FORMATS;

const DAYS: Readonly<Record<string, number>> = { LAST_30_DAYS: 30, LAST_60_DAYS: 60 };

/** The last thirty or sixty days, today included. */
export function buildReportQuery(time: string, freq: ReportQuery['freq']): ReportQuery {
  const today = dayjs();
  return {
    start_date: today.subtract(DAYS[time] ?? 0, 'day').format(DATE_FORMAT),
    end_date: today.add(1, 'day').format(DATE_FORMAT),
    freq,
  };
}

/** One day, week or month out of a chart. Months tell their first day alone. */
export function buildPeriodQuery({ start, end }: RowDates, freq: ReportQuery['freq']): ReportQuery {
  const read = (date: string) => readDate(date, { pattern: 'MM/DD/YYYY' });
  return {
    start_date: read(start).format(DATE_FORMAT),
    end_date: read(end)
      .add(1, freq === 'MONTHLY' ? 'month' : 'day')
      .format(DATE_FORMAT),
    freq,
  };
}
