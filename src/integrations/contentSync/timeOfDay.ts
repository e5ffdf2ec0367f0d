import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { DateTools } from '#/core/dates/DateTools';

const { TIME_FORMAT } = DATE_FORMATS;

/** What the server stores for a time that somebody has chosen here, "22:00" for "23:00". Goes by today's clocks. */
export function toUtcTime(localTime: string): string {
  return localTime && DateTools.getDateFromLocalToUTC(localTime, TIME_FORMAT);
}

/** The other way round. Some servers store seconds, too. */
export function toLocalTime(utcTime: string | null | undefined): string {
  const date = utcTime?.slice(0, TIME_FORMAT.length);
  return date ? DateTools.getDateFromUTCToLocal({ date, format: TIME_FORMAT }) : '';
}

/** The limits may lie on both sides of midnight. One that is missing limits nothing. */
export function isTimeWithin(time: string, earliest = '00:00', latest = '23:59'): boolean {
  return earliest <= latest
    ? earliest <= time && time <= latest
    : earliest <= time || time <= latest;
}

/** As the browser's own inputs show it: "9:30 PM". */
export function writeTime(time = ''): string {
  return time && new DateTools(time, TIME_FORMAT).getDate().format('LT');
}
