import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { DateSide } from '#/ui/calendar/dateRange';
import { changeReportRange } from './changeReportRange';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2021-08-31T10:00:00') });
});
afterEach(() => {
  vi.useRealTimers();
});

const NOW = { isLegacy: false, earliest: '2021-01-30' };
const LEGACY = { isLegacy: true };

test.each<[string, DateSide, string, typeof NOW | typeof LEGACY, string]>([
  ['/', 'start', '2021-06-10', NOW, '2021-06-10/2021-06-11 valid'],
  ['/', 'start', '2021-08-10', NOW, '2021-08-10/2021-09-01 valid'],
  ['/', 'end', '2021-06-10', NOW, '2021-06-09/2021-06-10 valid'],
  ['2021-03-01/2021-03-02', 'start', '2021-01-25', NOW, '2021-01-25/2021-03-02 wrong'],
  ['2021-03-01/2021-03-02', 'end', '2022-04-05', NOW, '2022-04-04/2022-04-05 valid'],
  ['2021-03-01/2021-03-02', 'start', '2021-03-08', NOW, '2021-03-08/2021-03-09 valid'],
  ['2021-03-01/2021-03-02', 'end', '', NOW, '2021-03-01/ wrong'],
  ['/', 'start', '2020-06-10', LEGACY, '2020-06-10/2020-07-10 valid'],
  ['/', 'start', '2021-08-01', LEGACY, '2021-08-01/2021-08-30 valid'],
  ['2021-03-01/2021-03-02', 'end', '2021-04-05', LEGACY, '2021-03-06/2021-04-05 valid'],
])('of %s the %s becomes "%s"', (before, side, date, limits, after) => {
  const [start = '', end = ''] = before.split('/');
  const range = changeReportRange({ start, end }, side, date, limits);
  expect(`${range.start}/${range.end} ${range.isValid ? 'valid' : 'wrong'}`).toBe(after);
});
