import type { Dayjs } from './dateLibrary';

/** As the server names them, whatever the language. */
export const WEEKDAYS = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'];

/** The server counts days in UTC: what starts on a Monday evening in New York starts on its Tuesday. */
export function getUtcRecurrenceDays(days: readonly string[], start: Dayjs): readonly string[] {
  return shiftDays(days, start.utc().day() - start.local().day());
}

/** The days as people chose them. */
export function getLocalRecurrenceDays(days: readonly string[], start: Dayjs): readonly string[] {
  return shiftDays(days, start.local().day() - start.utc().day());
}

function shiftDays(days: readonly string[], distance: number): readonly string[] {
  if (!distance) return days;
  return days.map((day) => {
    const index = WEEKDAYS.indexOf(day);
    return (index >= 0 && WEEKDAYS.at((index + distance) % WEEKDAYS.length)) || day;
  });
}
