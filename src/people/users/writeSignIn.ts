import { readDate } from '#/core/dates/readDate';
import type { ViewIntl } from '#/i18n/useIntl';

/**
 * When somebody signed in, as the person who reads it writes dates: "12/31/2026 2:17 AM". Null means never, and nothing that
 * it could not be found out.
 */
export function writeSignIn(
  time: string | null | undefined,
  { formatMessage, locale }: ViewIntl,
): string {
  if (time === undefined) return formatMessage({ id: 'console.users.sign_in_not_loaded' });
  const moment = readDate(time, { isUTC: true, locale }).local();
  return moment.isValid() ? moment.format('L LT') : '';
}
