import { DATE_FORMATS } from '#/core/dates/dateFormats';
import type { Dayjs } from '#/core/dates/dateLibrary';
import { readDate } from '#/core/dates/readDate';

const { DATE_FORMAT } = DATE_FORMATS;

export type DateSide = 'start' | 'end';

/** The first and the last day of a period, each "2027-03-31", or the empty text while it isn't known. */
export type DateRange = Readonly<Record<DateSide, string>>;

/**
 * Takes over a date that somebody has changed, in a period of at most so many days: the other date follows where they would
 * lie further apart. A start after the end, or none, changes nothing.
 */
export function moveDateRange(
  range: DateRange,
  side: DateSide,
  date: string,
  longest: number,
): DateRange {
  const moved = { ...range, [side]: date };
  const [start, end] = [readDay(moved.start), readDay(moved.end)];
  const days = end.diff(start, 'day');
  if (side === 'start') {
    if (range.end && !(days >= 0)) return range;
    return days >= longest ? { ...moved, end: write(start.add(longest, 'day')) } : moved;
  }
  return days > longest ? { ...moved, start: write(end.subtract(longest, 'day')) } : moved;
}

const readDay = (text: string) => readDate(text, { pattern: DATE_FORMAT });
const write = (date: Dayjs) => date.format(DATE_FORMAT);
