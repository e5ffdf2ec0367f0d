import { currentLocale } from '#/core/currentLocale';
import { type DateInput, readDate } from './readDate';

/** A short date, with the time if asked for: "09-04-1986 8:30 PM" in English. Null for what is no date. */
export function formatLocalizedDate(
  date: DateInput,
  isTimeShown = false,
  locale = currentLocale.get(),
  isUTC = false,
): string | null {
  const value = readDate(date, { locale, isUTC });
  if (!value.isValid()) return null;
  const day = value.format('L').replaceAll('/', '-');
  if (!isTimeShown) return day;

  const [beforeYear, afterYear = ''] = value.format('LLL').split(value.format('YYYY'));
  // Where the year comes first, the rest of the date stands behind it too.
  return day + (beforeYear ? afterYear : ` ${value.format('LT')}`);
}
