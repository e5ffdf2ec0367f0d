import { currentLocale } from '#/core/currentLocale';
import { DATE_FORMATS } from './dateFormats';
import { dayjs, type Dayjs, type DateUnit } from './dateLibrary';
import { BROWSER_LANGUAGE, getShortDatePattern } from './dateLocales';
import * as operations from './dateOperations';
import { type DateInput, readDate } from './readDate';

const { DATE_FORMAT, TIME_FORMAT } = DATE_FORMATS;

interface LocalDateOptions {
  readonly date: DateInput;
  readonly format?: string;
  readonly hoursFormat?: string;
  /** Gives the browser's own date and the time instead of `format`. */
  readonly toLocaleDateString?: boolean;
}

/** A date in the browser's language, and everything that screens ask about dates. */
export class DateTools {
  private date: Dayjs;
  private readonly now: Dayjs;
  private readonly datePassed: string | undefined;

  /** Without a date it holds the current moment. Throws for what is no date. */
  constructor(date?: DateInput, pattern?: string | null, locale: string = BROWSER_LANGUAGE) {
    this.now = operations.getNow(locale);
    this.date = operations.readOrNow(date, pattern, locale);
    if (pattern && typeof date === 'string') this.datePassed = date.replaceAll('-', '/');
    if (!this.date.isValid()) {
      throw new Error(pattern ? 'invalid date' : 'DateTools requires a valid date');
    }
  }

  getDate = (): Dayjs => this.date;
  setDate = (date: Dayjs): Dayjs => (this.date = date);
  getNow = (locale?: string): Dayjs => operations.getNow(locale);
  getDatePassed = (): string | undefined => this.datePassed;

  getStandardDateFormat = (): string => this.date.format('L');
  getStandardDateFormatWithHours = (hoursPattern?: string): string =>
    operations.printDateWithHours(this.date, hoursPattern);

  isToday = (): boolean => this.date.isSame(dayjs(), 'day');
  isAfter = (): boolean => this.date.isAfter(dayjs(), 'day');
  isBefore = (): boolean => this.date.isBefore(dayjs(), 'day');

  /** The whole hours after the start until midnight, "10 AM" to "11 PM"; without a start, or with 0, those after now. */
  generateHoursArray = (startHour: number | string = 0): string[] => {
    const start = Number(startHour) || this.now.hour();
    return Array.from({ length: 23 - start }, (_, position) => nameHour(start + 1 + position));
  };

  getOptionsMap = (): { key: string; text: string; value: string }[] =>
    this.generateHoursArray().map((label) => ({ key: label, text: label, value: label }));

  /** The pattern of a short date in the language of the application: "MM-DD-YYYY" in English. */
  getLocalizedLongDateFormat = (): string =>
    getShortDatePattern(currentLocale.get()).replaceAll('/', '-');

  static readonly getDateNowAsISOString = operations.getDateNowAsISOString;
  static readonly getDateWithHours = operations.getDateWithHours;
  static readonly getUTCDateWithHours = operations.getUTCDateWithHours;
  static readonly getLocalizedDate = operations.getLocalizedDate;
  static readonly getTimeAgo = operations.getTimeAgo;
  static readonly checkIsAfter = operations.checkIsAfter;
  static readonly getDiffInDays = operations.getDiffInDays;

  static readonly getTodaysDate = (pattern: string = DATE_FORMAT): string =>
    operations.printDate(dayjs(), pattern);

  static readonly subtractDays = (
    date: DateInput,
    amount: number,
    unit: DateUnit,
    pattern: string = DATE_FORMAT,
  ): string => operations.printDate(operations.shiftDate(date, -amount, unit, pattern), pattern);

  static readonly sumDays = (
    date: DateInput,
    amount: number,
    unit: DateUnit,
    pattern: string = DATE_FORMAT,
  ): string => operations.printDate(operations.shiftDate(date, amount, unit, pattern), pattern);

  /** Reads a day in UTC. */
  static readonly getUTCDate = (date: DateInput, pattern: string = DATE_FORMAT): string =>
    operations.printDate(readDate(date, { pattern: DATE_FORMAT, isUTC: true }), pattern);

  static readonly getDateFromUTCToLocal = ({
    date,
    format = DATE_FORMAT,
    hoursFormat = 'LT',
    toLocaleDateString = false,
  }: LocalDateOptions): string => {
    const locale = currentLocale.get();
    const pattern = toLocaleDateString ? undefined : format;
    const local = readDate(date, { pattern, isUTC: true, locale }).local();
    return toLocaleDateString
      ? operations.printDateWithHours(local, hoursFormat)
      : operations.printDate(local, format);
  };

  static readonly getDateFromLocalToUTC = (
    date: DateInput,
    pattern: string = DATE_FORMAT,
  ): string => operations.printDate(readDate(date, { pattern }).utc(), pattern);

  /** "2021-03-01", or the value itself when it is no date. */
  static readonly getFormatDate = <Value extends DateInput>(date: Value): Value | string => {
    const value = readDate(date);
    return value.isValid() ? value.format(DATE_FORMAT) : date;
  };

  static readonly isValid = (date: DateInput): boolean => readDate(date).isValid();

  /** Rewrites a date of any pattern as "2021-03-01"; what is no date stays as it is. */
  static readonly formatToUSLang = (date: string, pattern: string): string => {
    const value = readDate(date, { pattern });
    return value.isValid() ? value.format(DATE_FORMAT) : date;
  };

  /** Minutes east of UTC. */
  static readonly utcOffset = (): number => dayjs().utcOffset();
  static readonly utcOffsetFromDate = (date: DateInput, pattern: string = DATE_FORMAT): number =>
    readDate(date, { pattern }).utcOffset();
  /** UTC is ahead of local time. */
  static readonly isUTCAhead = (): boolean => DateTools.utcOffset() < 0;
  static readonly isUTCBehind = (): boolean => DateTools.utcOffset() > 0;

  static readonly localFormat = (): string => getShortDatePattern(dayjs.locale());
  static readonly humanizeSeconds = (seconds = 0): string =>
    operations.humanizeSeconds(seconds, currentLocale.get());

  /** The hours from one time to another, without whole days. */
  static readonly getTimeDiffInHours = (
    start: string,
    end: string,
    pattern: string = TIME_FORMAT,
  ): number => readDate(end, { pattern }).diff(readDate(start, { pattern }), 'hour') % 24;

  static readonly isTimeAfter = (time: string, other: string): boolean =>
    readTime(time).isAfter(readTime(other));
  static readonly isTimeBefore = (time: string, other: string): boolean =>
    readTime(time).isBefore(readTime(other));
}

function nameHour(hour: number): string {
  return `${hour % 12 || 12} ${hour < 12 ? 'AM' : 'PM'}`;
}

function readTime(time: string): Dayjs {
  return readDate(time, { pattern: TIME_FORMAT });
}
