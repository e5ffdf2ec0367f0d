import { QvrDateUtil } from '#/core/dates/QvrDateUtil';
import { readStoredDate } from '#/ui/calendar/storedDate';

/** Somebody's first day, which is the same wherever it is read. */
export function formatStartDay(date: string | null | undefined): string | undefined {
  const day = readStoredDate(date);
  return day && new QvrDateUtil(day).getStandardDateFormat();
}
