import { currentLocale } from '#/core/currentLocale';
import { dayjs } from './dateLibrary';
import { formatLocalizedDate } from './formatLocalizedDate';
import { readDate, type DateInput } from './readDate';
import { toLanguageTag } from './toLanguageTag';

/** A day as people say it: "yesterday", "today", "tomorrow", and otherwise the short date. Null for what is no date. */
export function writeCalendarDay(date: DateInput, locale = currentLocale.get()): string | null {
  const day = readDate(date, { locale });
  if (!day.isValid()) return null;
  const distance = day.startOf('day').diff(dayjs().startOf('day'), 'day');
  if (Math.abs(distance) > 1) return formatLocalizedDate(date, false, locale);
  const words = new Intl.RelativeTimeFormat(toLanguageTag(locale), { numeric: 'auto' });
  return words.format(distance, 'day');
}
