import { readDate } from '#/core/dates/readDate';

/** The day of an answer's date in UTC, as date inputs write it. The server answers with a moment, or with what it was sent. */
export function readDay(date: string | null | undefined): string {
  const day = readDate(date, { isUTC: true });
  return day.isValid() ? day.format('YYYY-MM-DD') : '';
}
