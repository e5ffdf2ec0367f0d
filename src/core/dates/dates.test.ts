/*
 * Checks reading, printing and shifting of dates against a fixed clock and zone, so that the
 * expected texts can be written out. The zone is nine hours ahead of UTC and the clock stands
 * shortly after local midnight, which puts the local day one ahead of the UTC day and exposes any
 * mix-up of the two. Language words loaded into Day.js stay registered from one test to the next,
 * so the order of the tests matters.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { currentLocale } from '../currentLocale';
import type { RootState } from '../store/rootState';
import { DATE_FORMATS } from './dateFormats';
import { loadDateLocale } from './dateLocales';
import { DateTools } from './DateTools';
import { formatLocalizedDate } from './formatLocalizedDate';
import { QvrDateUtil } from './QvrDateUtil';
import { readDate } from './readDate';
import { writeCalendarDay } from './writeCalendarDay';

beforeEach(() => {
  // 00:30 on 1 March in Tokyo is 15:30 on 28 February in UTC.
  vi.stubEnv('TZ', 'Asia/Tokyo');
  // Only `Date` is faked; timers stay real, so asynchronous work such as loading languages isn't
  // held up.
  vi.useFakeTimers({ now: new Date('2021-03-01T00:30:00+09:00'), toFake: ['Date'] });
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

const { ISO_DATE_TIME_FORMAT, DATE_FORMAT, TIME_FORMAT } = DATE_FORMATS;

// Texts without an offset are local, hence the nine hours' difference. "+05:30" takes 10:20 back
// to 04:50, and the fraction is cut to three digits. "9 pm" falls on the faked today. 30 February
// would roll over into March, and this mismatch makes it no date.
test.each<[string, string | undefined, string | null]>([
  ['2021-03-01', undefined, '2021-02-28T15:00:00.000Z'],
  ['2021-3-1', undefined, '2021-02-28T15:00:00.000Z'],
  ['20210301', undefined, '2021-02-28T15:00:00.000Z'],
  ['2021-03-01 10:20', undefined, '2021-03-01T01:20:00.000Z'],
  ['2021-03-01 10:20:30.123456+05:30', undefined, '2021-03-01T04:50:30.123Z'],
  ['2021-03-01T10:20:30.040Z', ISO_DATE_TIME_FORMAT, '2021-03-01T10:20:30.040Z'],
  ['0002-03-01T00:00:00Z', undefined, '0002-03-01T00:00:00.000Z'],
  ['31.12.2021', 'DD.MM.YYYY', '2021-12-30T15:00:00.000Z'],
  ['2021/03/01T10:20', DATE_FORMAT, '2021-02-28T15:00:00.000Z'],
  ['9 pm', 'h A', '2021-03-01T12:00:00.000Z'],
  ['2021-02-30', undefined, null],
  ['2021-13-45', DATE_FORMAT, null],
  ['12:75', TIME_FORMAT, null],
  ['20215', undefined, null],
  ['Case 5', undefined, null],
  ['', DATE_FORMAT, null],
])('%s by the pattern %s is %s', (text, pattern, expected) => {
  // `toISOString` throws on an invalid date, so null stands for one.
  const date = readDate(text, { pattern });
  expect(date.isValid() ? date.toISOString() : null).toBe(expected);
});

test.each([
  ['en-us', '09-04-1986 8:30 PM', '3 hours ago'],
  ['de', '04.09.1986 20:30', 'vor 3 Stunden'],
  ['zh-hans', '1986-09-04 20:30', '3 小时前'],
  ['ja', '1986-09-04 20:30', '3時間前'],
  ['hu', '1986.09.04. 20:30', '3 órája'],
  ['fi', '04.09.1986, klo 20.30', 'kolme tuntia sitten'],
])('a date in %s', async (locale, expected, distance) => {
  // Has to finish first: until the words are registered, Day.js can't write in that language.
  await loadDateLocale(locale);
  const date = '1986-09-04 20:30';
  expect(formatLocalizedDate(date, true, locale)).toBe(expected);
  expect(readDate(date, { locale }).from(readDate(date).add(3, 'hour'))).toBe(distance);
});

test('no date is never shown as a date', () => {
  // The arrow passes the date alone; `map` would otherwise hand its index over as `isTimeShown`.
  expect([null, undefined, '', 'soon'].map((date) => formatLocalizedDate(date))).toEqual(
    Array.from({ length: 4 }, () => null),
  );
  expect(DateTools.getFormatDate('soon')).toBe('soon');
  expect(DateTools.formatToUSLang('soon', 'MM-DD-YYYY')).toBe('soon');
  expect(DateTools.isValid('soon')).toBe(false);
  expect(() => new DateTools('soon')).toThrow('DateTools requires a valid date');
  expect(() => new QvrDateUtil('soon')).toThrow('QvrDateUtil requires a valid date');
  // The same text as above, but a pattern changes the message.
  expect(() => new QvrDateUtil('soon', DATE_FORMAT)).toThrow('invalid date');
  expect(() => QvrDateUtil.isValid('soon')).toThrow('invalid date');
});

test('days near today have names', () => {
  // One day either way has a name; 27 February is two days back and gets the short date. Its
  // German form relies on the words that the case "de" above has loaded.
  const days = ['2021-02-28', '2021-03-01', '2021-03-02', '2021-02-27', 'soon'];
  const words = ['gestern', 'heute', 'morgen', '27.02.2021', null];
  expect(days.map((day) => writeCalendarDay(day, 'de'))).toEqual(words);
});

test('days and times move between the local zone and UTC', () => {
  expect(DateTools.getDateFromLocalToUTC('2021-03-01')).toBe('2021-02-28');
  expect(DateTools.getDateFromLocalToUTC('10:00', TIME_FORMAT)).toBe('01:00');
  // 22:00 plus nine hours passes midnight and comes out as 07:00.
  expect(DateTools.getDateFromUTCToLocal({ date: '22:00', format: TIME_FORMAT })).toBe('07:00');
  expect(DateTools.getUTCDate('2021-03-01')).toBe('2021-03-01');
  // The expected day is printed by the runtime itself, so the test holds in whatever locale it
  // runs.
  expect(
    DateTools.getDateFromUTCToLocal({
      date: '2021-02-28T22:00:00Z',
      hoursFormat: 'HH:mm',
      toLocaleDateString: true,
    }),
  ).toBe(`${new Date('2021-03-01T12:00:00+09:00').toLocaleDateString()} 07:00`);
  expect(new QvrDateUtil('2021-02-28T22:00:00Z').isToday()).toBe(true);
});

test('the hours left today can be chosen', () => {
  const hours = new DateTools().generateHoursArray();
  // At 00:30 the hours 1 to 23 remain, so index 11 is noon.
  expect([hours.length, hours[0], hours[11], hours.at(-1)]).toEqual([23, '1 AM', '12 PM', '11 PM']);
  expect(new DateTools().generateHoursArray(23)).toEqual([]);
});

// British English shares its language with the browser and so gets the browser's order, month
// first. The others get their own. Thai shows 2021, not the Buddhist year 2564, because its tag
// asks for the Gregorian calendar.
test.each([
  ['ja', '2021/3/1'],
  ['ru', '01.03.2021'],
  ['th', '1/3/2021'],
  ['en-gb', '3/1/2021'],
  ['en-us', '3/1/2021'],
])('who reads %s in an American browser reads %s', (locale, written) => {
  currentLocale.set({ intl: { locale } } as RootState);
  expect(new QvrDateUtil().getStandardDateFormat()).toBe(written);
});
