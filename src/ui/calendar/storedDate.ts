import type { Dayjs } from '#/core/dates/dateLibrary';
import { readDate, type DateInput } from '#/core/dates/readDate';

/**
 * A date of a form as local date and time. The offset of a text is left out on purpose: a day that somebody has entered
 * elsewhere stays the same day here.
 */
export function readStoredDate(value: unknown): Dayjs | undefined {
  const date = readDate(value as DateInput, { pattern: 'YYYY-MM-DD HH:mm' });
  return date.isValid() ? date : undefined;
}

/** "2024-03-05T00:00:00+01:00": local time and how far it is from UTC. */
export function writeStoredDate(date: Dayjs): string {
  return date.format();
}
