import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { dayjs, type Dayjs } from '#/core/dates/dateLibrary';
import { readDate } from '#/core/dates/readDate';
import type { DateRange, DateSide } from '#/ui/calendar/dateRange';

const { DATE_FORMAT } = DATE_FORMATS;

interface ReportLimits {
  /** The report as it was in earlier days. */
  readonly isLegacy: boolean;
  /** The first day that the current report knows, if that is known. */
  readonly earliest?: string;
}

export interface ReportRange extends DateRange {
  readonly isValid: boolean;
}

/** Takes over a date that somebody has changed. The other one is filled in, or follows where the period would be too long. */
export function changeReportRange(
  before: DateRange,
  side: DateSide,
  date: string,
  { isLegacy, earliest = '' }: ReportLimits,
): ReportRange {
  const longest = isLegacy ? 30 : 360;
  const usual = isLegacy ? 30 : 1;
  const changed = readDay(date);
  const toStart = () => write(changed.subtract(usual, 'day'));
  const toEnd = () => write(changed.add(usual, 'day'));

  const range = { start: before.start, end: before.end, [side]: date };
  if (!date) return { ...range, isValid: false };
  if (!range.start) range.start = toStart();
  if (!range.end) range.end = isThisMonth(changed) ? findEnd(changed, isLegacy) : toEnd();
  if (!isLegacy && (range.start < earliest || range.end < earliest)) {
    return { ...range, isValid: false };
  }

  const days = readDay(range.end).diff(readDay(range.start), 'day');
  if (days >= 0 && days < longest) return { ...range, isValid: true };
  return side === 'end'
    ? { ...range, start: toStart(), isValid: true }
    : { ...range, end: toEnd(), isValid: true };
}

const isThisMonth = (day: Dayjs) => day.isSame(dayjs(), 'month');

/** A period of this month ends with it so far. The legacy report takes no 31 days. */
function findEnd(start: Dayjs, isLegacy: boolean): string {
  const today = dayjs();
  const isTooLong = isLegacy && today.date() === 31 && start.date() === 1;
  return write(isTooLong ? today.subtract(1, 'day') : today.add(1, 'day'));
}

const readDay = (text: string) => readDate(text, { pattern: DATE_FORMAT });
const write = (day: Dayjs) => day.format(DATE_FORMAT);
