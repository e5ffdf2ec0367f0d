import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { DateTools } from '#/core/dates/DateTools';
import { getLocalRecurrenceDays, getUtcRecurrenceDays } from '#/core/dates/recurrenceDays';

interface Shift {
  readonly days?: readonly string[];
  /** As people here read the clock: "21:30". */
  readonly localTime: string;
  readonly fromUtc?: boolean;
  readonly toUTC?: boolean;
}

/** The server keeps days in UTC. Where that has another date at the chosen time, each day moves by one. */
export function shiftScheduleDays({
  days = [],
  localTime,
  fromUtc = false,
  toUTC = false,
}: Shift): readonly string[] {
  if (!localTime) return days;
  const start = new DateTools(localTime, DATE_FORMATS.TIME_FORMAT).getDate();
  if (fromUtc) return getLocalRecurrenceDays(days, start);
  return toUTC ? getUtcRecurrenceDays(days, start) : days;
}
