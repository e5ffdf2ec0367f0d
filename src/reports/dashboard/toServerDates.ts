import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { DateTools } from '#/core/dates/DateTools';
import { dayjs } from '#/core/dates/dateLibrary';

interface DateRange {
  readonly start_date: string;
  readonly end_date: string;
}

/**
 * The server counts its days in UTC. Where today has another date there, the newest interactions have that one; a range
 * that would end before it starts is that one day.
 */
export function toServerDates({ start_date: start, end_date: end }: DateRange): DateRange {
  if (end !== DateTools.getTodaysDate()) return { start_date: start, end_date: end };
  const today = dayjs.utc().format(DATE_FORMATS.DATE_FORMAT);
  return { start_date: start > today ? today : start, end_date: today };
}
