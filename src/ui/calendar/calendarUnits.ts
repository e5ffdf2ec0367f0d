import type { Dayjs, DateUnit } from '#/core/dates/dateLibrary';

/** What can be picked. */
export type CalendarUnit = 'day' | 'week' | 'month' | 'quarter' | 'year';

type Span = readonly [count: number, unit: DateUnit];

interface UnitShape {
  readonly length: Span;
  /** How much time one page of the calendar shows. */
  readonly page: Span;
  readonly rows: number;
  readonly columns: number;
  /** The coarser unit that leads to distant pages quickly. */
  readonly above?: CalendarUnit;
}

/** Months always take six weeks, so that nothing jumps between them. */
export const UNIT_SHAPES: Readonly<Record<CalendarUnit, UnitShape>> = {
  day: { length: [1, 'day'], page: [1, 'month'], rows: 6, columns: 7, above: 'month' },
  week: { length: [1, 'week'], page: [1, 'month'], rows: 6, columns: 1, above: 'month' },
  month: { length: [1, 'month'], page: [1, 'year'], rows: 4, columns: 3, above: 'year' },
  quarter: { length: [3, 'month'], page: [1, 'year'], rows: 2, columns: 2, above: 'year' },
  year: { length: [1, 'year'], page: [12, 'year'], rows: 4, columns: 3 },
};

/** The next finer unit on the way down to the one that is picked. */
export function getUnitBelow(view: CalendarUnit, picked: CalendarUnit): CalendarUnit {
  return view === 'year' && UNIT_SHAPES[picked].above === 'month' ? 'month' : picked;
}

export function addUnits(date: Dayjs, unit: CalendarUnit, count: number): Dayjs {
  return addSpan(date, UNIT_SHAPES[unit].length, count);
}

export function addPages(date: Dayjs, unit: CalendarUnit, count: number): Dayjs {
  return addSpan(date, UNIT_SHAPES[unit].page, count);
}

/** The first moment of a day, week, month, quarter or year. Weeks begin on `firstWeekday`, where 0 is Sunday. */
export function getUnitStart(date: Dayjs, unit: CalendarUnit, firstWeekday: number): Dayjs {
  if (unit === 'week') {
    return date.subtract((date.day() - firstWeekday + 7) % 7, 'day').startOf('day');
  }
  if (unit === 'quarter') return date.startOf('month').subtract(date.month() % 3, 'month');
  return date.startOf(unit);
}

export function getPageStart(date: Dayjs, unit: CalendarUnit): Dayjs {
  const [count, pageUnit] = UNIT_SHAPES[unit].page;
  return date.startOf(pageUnit).subtract(pageUnit === 'year' ? date.year() % count : 0, 'year');
}

/** What the page with this date shows. Days come with the ends of the weeks that the month begins and ends in. */
export function getPageRows(date: Dayjs, unit: CalendarUnit, firstWeekday: number): Dayjs[][] {
  const { rows, columns, above } = UNIT_SHAPES[unit];
  const page = getPageStart(date, unit);
  const first = above === 'month' ? getUnitStart(page, 'week', firstWeekday) : page;
  return Array.from({ length: rows }, (_, row) =>
    Array.from({ length: columns }, (_, column) => addUnits(first, unit, row * columns + column)),
  );
}

function addSpan(date: Dayjs, [length, unit]: Span, count: number): Dayjs {
  return date.add(length * count, unit);
}
