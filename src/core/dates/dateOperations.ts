import { currentLocale } from '#/core/currentLocale';
import { DATE_FORMATS } from './dateFormats';
import { dayjs, type Dayjs, type DateUnit } from './dateLibrary';
import { BROWSER_LANGUAGE, toLibraryLocale } from './dateLocales';
import { getOwnLocale } from './getOwnLocale';
import { type DateInput, readDate } from './readDate';

/** The current moment. */
export function getNow(locale: string = BROWSER_LANGUAGE): Dayjs {
  return dayjs().locale(toLibraryLocale(locale));
}

/** A date read with the pattern; without a date the current moment. */
export function readOrNow(
  date: DateInput,
  pattern?: string | null,
  locale: string = BROWSER_LANGUAGE,
): Dayjs {
  const isMissing = date === undefined || date === null || date === '';
  return isMissing ? getNow(locale) : readDate(date, { pattern, locale });
}

export function printDate(date: Dayjs, pattern: string): string {
  const isIso = pattern === DATE_FORMATS.ISO_DATE_TIME_FORMAT && date.isValid();
  return isIso ? date.toISOString() : date.format(pattern);
}

/** The browser's own short date, a blank, and the time. */
export function printDateWithHours(date: Dayjs, hoursPattern = 'LT'): string {
  return `${printLocalDate(date)} ${date.format(hoursPattern)}`;
}

export function printLocalDate(date: Dayjs): string {
  return date.toDate().toLocaleDateString(getOwnLocale());
}

/** The date as the server's time stamps write it; a date value stays as it is. */
export function getLocalizedDate(date: DateInput, locale: string = BROWSER_LANGUAGE): Dayjs {
  return dayjs.isDayjs(date) ? date : readDate(date, { locale });
}

export function getDateNowAsISOString(): string {
  return new Date().toISOString();
}

/** "03/01/2021 at 8:30 AM"; without a date for the current moment. */
export function getDateWithHours(
  date?: DateInput,
  pattern?: string | null,
  locale: string = BROWSER_LANGUAGE,
): string {
  const value = readOrNow(date, pattern, locale);
  return `${value.format('L')} at ${value.format('LT')}`;
}

/** A UTC time stamp as local date and time. */
export function getUTCDateWithHours(date: DateInput, locale: string = BROWSER_LANGUAGE): string {
  return printDateWithHours(readDate(date, { isUTC: true, locale }).local());
}

/** "3 hours ago", "in 2 days", seen from the reference, in the language of the page. */
export function getTimeAgo(reference: DateInput, date: DateInput): string {
  const locale = toLibraryLocale(currentLocale.get());
  return getLocalizedDate(date).locale(locale).from(getLocalizedDate(reference));
}

export function checkIsAfter(date: DateInput, other: DateInput): boolean {
  return getLocalizedDate(date).isAfter(getLocalizedDate(other));
}

/** Whole days from the other to the date. */
export function getDiffInDays(date: DateInput, other: DateInput): number {
  return getLocalizedDate(date).diff(getLocalizedDate(other), 'day');
}

export function shiftDate(
  date: DateInput,
  amount: number,
  unit: DateUnit,
  pattern: string = DATE_FORMATS.DATE_FORMAT,
): Dayjs {
  return readDate(date, { pattern }).add(amount, unit);
}

/** "a few seconds", "2 minutes". */
export function humanizeSeconds(seconds: number, locale: string): string {
  return dayjs.duration(seconds, 'second').locale(toLibraryLocale(locale)).humanize();
}
