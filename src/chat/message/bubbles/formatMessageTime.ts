import { readDate } from '#/core/dates/readDate';

/** "2:30 PM" today, "Monday 2:30 PM" within a week, and the date before that. What is no date stays as it is. */
export function formatMessageTime(timeStamp: string, today: string, locale: string): string {
  // The browser's own formats take longer to make than a whole conversation to draw.
  const date = readDate(timeStamp, { locale });
  if (!date.isValid()) return timeStamp;
  const daysAgo = readDate(new Date(today)).diff(date.startOf('day'), 'day');
  if (daysAgo <= 0) return date.format('LT');
  return date.format(daysAgo < 7 ? 'dddd LT' : 'LLL');
}
