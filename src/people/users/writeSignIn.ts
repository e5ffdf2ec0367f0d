import { readDate } from '#/core/dates/readDate';

/** When somebody signed in, as the person who reads it writes dates: "12/31/2026 2:17 AM". */
export function writeSignIn(time: string | null | undefined, locale: string): string {
  const moment = readDate(time, { isUTC: true, locale }).local();
  return moment.isValid() ? moment.format('L LT') : '';
}
