import { dayjs, type Dayjs } from '#/core/dates/dateLibrary';
import { toLibraryLocale } from '#/core/dates/dateLocales';
import { toLanguageTag } from '#/core/dates/toLanguageTag';
import type { CalendarUnit } from './calendarUnits';

export interface CalendarWords {
  /** 0 is Sunday. */
  readonly firstWeekday: number;
  /** All seven, from the first one on. */
  readonly weekdays: readonly { readonly short: string; readonly long: string }[];
  /** What stands in a cell; quarters are the caller's. */
  readonly nameCell: (start: Dayjs, unit: CalendarUnit) => string;
  /** The same in full, for those who can't see where the cell stands. */
  readonly describeCell: (start: Dayjs, unit: CalendarUnit) => string;
  readonly nameMonth: (date: Dayjs) => string;
}

const SUNDAY = Date.UTC(2023, 0, 1);
const DAY = 86_400_000;

/** How a language names days and months, and on which day its weeks begin. */
export function getCalendarWords(locale: string): CalendarWords {
  const tag = toLanguageTag(locale);
  const print = (options: Intl.DateTimeFormatOptions) =>
    new Intl.DateTimeFormat(tag, { calendar: 'gregory', ...options });
  const shortDay = print({ weekday: 'short', timeZone: 'UTC' });
  const longDay = print({ weekday: 'long', timeZone: 'UTC' });
  const fullDate = print({ dateStyle: 'full' });
  const longDate = print({ dateStyle: 'long' });
  const shortMonth = print({ month: 'short' });
  const longMonth = print({ month: 'long', year: 'numeric' });

  const firstWeekday = getFirstWeekday(tag);
  const nameMonth = (date: Dayjs) => longMonth.format(date.toDate());
  return {
    firstWeekday,
    weekdays: Array.from({ length: 7 }, (_, index) => {
      const day = SUNDAY + (firstWeekday + index) * DAY;
      return { short: shortDay.format(day), long: longDay.format(day) };
    }),
    nameCell: (start, unit) => {
      if (unit === 'month') return shortMonth.format(start.toDate());
      return String(unit === 'year' ? start.year() : start.date());
    },
    describeCell: (start, unit) => {
      if (unit === 'week')
        return longDate.formatRange(start.toDate(), start.add(6, 'day').toDate());
      if (unit === 'month') return nameMonth(start);
      return unit === 'year' ? String(start.year()) : fullDate.format(start.toDate());
    },
    nameMonth,
  };
}

interface WeekInfo {
  readonly firstDay: number;
}

/** Browsers know it under one of two names, and the older ones not at all. */
type LocaleWithWeeks = Intl.Locale & {
  readonly getWeekInfo?: () => WeekInfo;
  readonly weekInfo?: WeekInfo;
};

function getFirstWeekday(tag: string): number {
  const locale: LocaleWithWeeks = new Intl.Locale(tag);
  const weekInfo = locale.getWeekInfo?.() ?? locale.weekInfo;
  return (weekInfo?.firstDay ?? dayjs.Ls[toLibraryLocale(tag)]?.weekStart ?? 0) % 7;
}
