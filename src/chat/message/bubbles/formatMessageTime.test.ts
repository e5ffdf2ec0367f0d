/*
 * Checks the wording on both sides of each limit: six days back still gives the weekday, seven
 * give the date. The current day is passed in, so the real clock plays no part.
 */
import { expect, test } from 'vitest';
import { formatMessageTime } from './formatMessageTime';

test.each([
  [new Date(2024, 4, 8, 14, 30), '2:30 PM'],
  [new Date(2024, 4, 7, 23, 59), 'Tuesday 11:59 PM'],
  [new Date(2024, 4, 2, 0, 1), 'Thursday 12:01 AM'],
  [new Date(2024, 4, 1, 23, 59), 'May 1, 2024 11:59 PM'],
])('on Wednesday, 8 May 2024, %s reads "%s"', (date, text) => {
  expect(formatMessageTime(date.toISOString(), 'Wed May 08 2024', 'en-us')).toBe(text);
});

test('what is no date stays', () => {
  const text = 'A few moments ago';
  expect(formatMessageTime(text, 'Wed May 08 2024', 'en-us')).toBe(text);
});
