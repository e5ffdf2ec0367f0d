/*
 * Holds one movable moment and a separate reading of the clock, and prints them. Input passes
 * either through `readOrNow`, where nothing given means now, or straight through `readDate`, where
 * it means no date, so the choice between them decides how a method treats a missing date.
 * `setDate` and `subtractDays` replace the moment and `setNow` the clock reading. The static
 * members need no instance and work on their arguments alone.
 */
import { DATE_FORMATS, INPUT_FORMATS } from './dateFormats';
import { dayjs, type Dayjs, type DateUnit } from './dateLibrary';
import { BROWSER_LANGUAGE, getShortDatePattern } from './dateLocales';
import * as operations from './dateOperations';
import { type DateInput, readDate } from './readDate';

const { DATE_FORMAT, TIME_FORMAT } = DATE_FORMATS;

/** A date that gives texts rather than date values, and refuses what is no date. */
export class QvrDateUtil {
  /**
   * The initial value satisfies the compiler, which doesn't see that the constructor assigns the
   * field through `setDate`.
   */
  private date: Dayjs = dayjs();
  private now: Dayjs;
  private datePassed: string | undefined;

  /** Without a date it holds the current moment. */
  constructor(date?: DateInput, pattern?: string | null, locale: string = BROWSER_LANGUAGE) {
    // A snapshot that doesn't tick. Without a date, `setDate` reads the clock again, so the two
    // moments may differ by milliseconds.
    this.now = operations.getNow(locale);
    this.setDate(date, pattern, locale);
  }

  setDate(date?: DateInput, pattern?: string | null, locale: string = BROWSER_LANGUAGE): void {
    const value = operations.readOrNow(date, pattern, locale);
    // Checked before anything is assigned: a refused date leaves the former one in place.
    if (!value.isValid()) {
      throw new Error(pattern ? 'invalid date' : 'QvrDateUtil requires a valid date');
    }
    this.date = value;
    // Keeps the text as it was given, not as it was read: "2021-03-01" with a pattern becomes
    // "2021/03/01". Any other input clears what an earlier call left.
    this.datePassed = pattern && typeof date === 'string' ? date.replaceAll('-', '/') : undefined;
  }

  setNow(locale?: string): void {
    this.now = operations.getNow(locale);
  }

  /**
   * Counts in UTC, while `getShortDate` counts in the local zone: in Tokyo midnight of 2021-03-01
   * is "2021-02-28T15:00:00.000Z" here and "2021-03-01" there.
   */
  getDate = (): string => this.date.toISOString();
  getNow = (): string => this.now.toISOString();
  getDatePassed = (): string | undefined => this.datePassed;
  getShortDate = (): string => this.date.format(DATE_FORMAT);
  getShortNow = (): string => this.now.format(DATE_FORMAT);
  /** The day in UTC on which the local day ends. */
  getMaxUtcDate = (): string => dayjs().endOf('day').utc().format(DATE_FORMAT);

  getStandardDateFormat = (): string => operations.printLocalDate(this.date);
  getStandardDateFormatWithHours = (hoursPattern?: string): string =>
    operations.printDateWithHours(this.date, hoursPattern);
  getLocalizedLongDateFormat = (): string =>
    getShortDatePattern(BROWSER_LANGUAGE).replaceAll('/', '-');

  /** These three compare calendar days, with today's unless another date is given. */
  isToday = (other?: DateInput, pattern: string = DATE_FORMAT): boolean =>
    this.date.isSame(readValid(other, pattern), 'day');
  /**
   * Without a pattern a text is read as ISO 8601 with its time and offset, whereas the default of
   * `isToday` takes its day alone. In Tokyo "2021-02-28T22:00:00Z" counts as 1 March here.
   */
  isAfter = (other?: DateInput, pattern?: string): boolean =>
    this.date.isAfter(readValid(other, pattern), 'day');
  isBefore = (other?: DateInput, pattern?: string): boolean =>
    this.date.isBefore(readValid(other, pattern), 'day');

  /** The very same moment. */
  isSame = (other?: DateInput, pattern: string = DATE_FORMAT): boolean =>
    Boolean(other) && this.date.isSame(readDate(other, { pattern }));

  /** Moves the date itself. */
  subtractDays(days = 0, pattern: string = DATE_FORMAT): string {
    // Day.js values are immutable, so the result has to be stored. Repeated calls add up: from
    // 2021-03-01, taking one day twice ends at 2021-02-27.
    this.date = this.date.subtract(days, 'day');
    return operations.printDate(this.date, pattern);
  }

  static readonly INPUT_DATE_FORMAT = INPUT_FORMATS.INPUT_DATE_FORMAT;
  static readonly getDateNowAsISOString = operations.getDateNowAsISOString;
  static readonly getDateWithHours = operations.getDateWithHours;
  static readonly getUTCDateWithHours = operations.getUTCDateWithHours;
  static readonly getLocalizedDate = operations.getLocalizedDate;
  static readonly getTimeAgo = operations.getTimeAgo;
  static readonly checkIsAfter = operations.checkIsAfter;
  static readonly getDiffInDays = operations.getDiffInDays;

  /** Throws instead of answering false. */
  static readonly isValid = (date: DateInput): true => {
    // Calls `readDate` directly, so null or an empty text throws instead of standing for now.
    assertValid(readDate(date));
    return true;
  };

  static readonly getShortDate = (date?: DateInput, pattern?: string): string =>
    readValid(date, pattern).format(DATE_FORMAT);

  /**
   * The year counts too: March 2020 and March 2021 differ. An unreadable date gives false, not an
   * error.
   */
  static readonly isSameMonth = (
    date: DateInput,
    other: DateInput,
    pattern: string = DATE_FORMAT,
    otherPattern: string = DATE_FORMAT,
  ): boolean =>
    readDate(date, { pattern }).isSame(readDate(other, { pattern: otherPattern }), 'month');

  static readonly getCurrentStandardTime = (): string => dayjs().format(TIME_FORMAT);

  static readonly subtractDays = (date: DateInput, amount: number, unit: DateUnit): string =>
    operations.shiftDate(date, -amount, unit).format(DATE_FORMAT);

  /**
   * Prints the day alone, so smaller units show only once they cross midnight: 25 hours after
   * "2021-03-01" is "2021-03-02".
   */
  static readonly sumDays = (
    date: DateInput,
    amount: number,
    unit: DateUnit,
    pattern?: string,
  ): string => operations.shiftDate(date, amount, unit, pattern).format(DATE_FORMAT);

  static readonly humanizeSeconds = (seconds = 0): string =>
    operations.humanizeSeconds(seconds, BROWSER_LANGUAGE);

  /**
   * Positive when the first date is the later one; fractions of a second are cut off.
   */
  static readonly getDiffInSeconds = (date: DateInput, other: DateInput): number =>
    operations.getLocalizedDate(date).diff(readDate(other), 'second');
}

/**
 * A missing date passes as the current moment; only one that is given and can't be read throws.
 */
function readValid(date: DateInput, pattern?: string): Dayjs {
  return assertValid(operations.readOrNow(date, pattern));
}

function assertValid(date: Dayjs): Dayjs {
  if (!date.isValid()) throw new Error('invalid date');
  return date;
}
