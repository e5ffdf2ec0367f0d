/*
 * Turns a key press into the date that the calendar goes to next, with the unit's shape giving the
 * size of each step.
 */
import type { KeyboardEvent } from 'react';
import type { Dayjs } from '#/core/dates/dateLibrary';
import {
  addPages,
  addUnits,
  getPageRows,
  getUnitStart,
  UNIT_SHAPES,
  type CalendarUnit,
} from './calendarUnits';

/** Where a key leads in a calendar; nothing for keys that don't move. */
export function findNextDate(
  { key, shiftKey }: Pick<KeyboardEvent, 'key' | 'shiftKey'>,
  date: Dayjs,
  unit: CalendarUnit,
  firstWeekday: number,
): Dayjs | undefined {
  const { columns, above } = UNIT_SHAPES[unit];
  // A page of days or weeks is one month, so Shift makes it 12 months, a year. Other units ignore
  // Shift.
  const pages = shiftKey && above === 'month' ? 12 : 1;
  // Cells are starts of units, so the date is brought to its own start before the two are
  // compared. Weeks have one column: Home and End then give the same cell.
  const findInRow = (place: number) => {
    const start = getUnitStart(date, unit, firstWeekday);
    const rows = getPageRows(date, unit, firstWeekday);
    return rows.find((row) => row.some((cell) => cell.isSame(start)))?.at(place);
  };
  switch (key) {
    case 'ArrowLeft':
      return addUnits(date, unit, -1);
    case 'ArrowRight':
      return addUnits(date, unit, 1);
    case 'ArrowUp':
      return addUnits(date, unit, -columns);
    case 'ArrowDown':
      return addUnits(date, unit, columns);
    case 'PageUp':
      return addPages(date, unit, -pages);
    case 'PageDown':
      return addPages(date, unit, pages);
    case 'Home':
      return findInRow(0);
    case 'End':
      return findInRow(-1);
    default:
      return undefined;
  }
}
