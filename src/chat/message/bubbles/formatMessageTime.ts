import { toLanguageTag } from '#/ui/calendar/toLanguageTag';

const TIME = { hour: 'numeric', minute: '2-digit' } as const;
const DAY = { day: 'numeric', month: 'long' } as const;
const STYLES = {
  today: TIME,
  week: { weekday: 'long', ...TIME },
  year: { ...DAY, ...TIME },
  earlier: { ...DAY, year: 'numeric', ...TIME },
} as const satisfies Readonly<Record<string, Intl.DateTimeFormatOptions>>;

const formats = new Map<string, Intl.DateTimeFormat>();

/** "2:30 PM" today, "Monday 2:30 PM" within a week, and the date before that. What is no date stays as it is. */
export function formatMessageTime(timeStamp: string, today: string, locale: string): string {
  const date = new Date(timeStamp);
  if (Number.isNaN(date.getTime())) return timeStamp;
  return getFormat(locale, chooseStyle(date, new Date(today))).format(date);
}

function chooseStyle(date: Date, today: Date): keyof typeof STYLES {
  const dayOfMessage = new Date(date).setHours(0, 0, 0, 0);
  // A day on which the clocks change is longer or shorter.
  const daysAgo = Math.round((today.getTime() - dayOfMessage) / 86_400_000);
  if (daysAgo <= 0) return 'today';
  if (daysAgo < 7) return 'week';
  return date.getFullYear() === today.getFullYear() ? 'year' : 'earlier';
}

/** Making one takes longer than drawing the message. */
function getFormat(locale: string, style: keyof typeof STYLES): Intl.DateTimeFormat {
  const key = `${locale} ${style}`;
  const format = formats.get(key) ?? new Intl.DateTimeFormat(toLanguageTag(locale), STYLES[style]);
  formats.set(key, format);
  return format;
}
