import { DATE_FORMATS } from './dateFormats';
import { dayjs, type Dayjs } from './dateLibrary';
import { toLibraryLocale } from './dateLocales';

export type DateInput = string | number | Date | Dayjs | null | undefined;

interface ReadingOptions {
  /** How a text is written; separators need not fit. Without it the text is ISO 8601. */
  readonly pattern?: string | null;
  /** A text without an offset means UTC, and the result counts in UTC. */
  readonly isUTC?: boolean;
  readonly locale?: string;
}

/** The one way in which the application reads dates. What is no date gives an invalid one. */
export function readDate(
  input: DateInput,
  { pattern, isUTC = false, locale }: ReadingOptions = {},
): Dayjs {
  const isPatternUsed = pattern && pattern !== DATE_FORMATS.ISO_DATE_TIME_FORMAT;
  let date: Date;
  if (typeof input !== 'string') {
    date = dayjs.isDayjs(input) ? input.toDate() : new Date(input ?? Number.NaN);
  } else if (isPatternUsed) {
    date = createDate(splitByPattern(input, pattern), isUTC);
  } else {
    date = readIsoText(input.trim(), isUTC);
  }
  const value = isUTC ? dayjs.utc(date) : dayjs(date);
  return locale ? value.locale(toLibraryLocale(locale)) : value;
}

/** What a text says, as its own digits. */
interface DateParts {
  year?: string;
  month?: string;
  day?: string;
  hour?: string;
  minute?: string;
  second?: string;
  fraction?: string;
  half?: string;
}

/** Without separators only eight digits are a day: shorter ones are somebody's number. */
const DAY = String.raw`(?<year>\d{4})(?<gap>[-/]|(?=\d{4}(?:\D|$)))(?<month>\d{1,2})(?:\k<gap>(?<day>\d{1,2}))?`;
const TIME = String.raw`(?<hour>\d{1,2})(?::?(?<minute>\d{2})(?::?(?<second>\d{2})(?:[.,](?<fraction>\d+))?)?)?`;
const OFFSET = String.raw`(?<offset>Z|[+-]\d{2}(?::?\d{2})?)`;
const ISO_TEXT = new RegExp(String.raw`^${DAY}(?:(?:T|\s+)${TIME}\s*${OFFSET}?)?$`, 'i');

function readIsoText(text: string, isUTC: boolean): Date {
  const { offset, ...parts } = ISO_TEXT.exec(text)?.groups ?? {};
  const date = createDate(parts, isUTC || offset !== undefined);
  date.setTime(date.getTime() - readOffset(offset));
  return date;
}

/** Milliseconds east of UTC. */
function readOffset(offset = 'Z'): number {
  const [, sign, hours = 0, minutes = 0] = /([+-])(\d{2}):?(\d{2})?/.exec(offset) ?? [];
  const distance = (Number(hours) * 60 + Number(minutes)) * 60_000;
  return sign === '-' ? -distance : distance;
}

const PATTERN_PARTS = /([YMDHhmsSAa])\1*/g;

const TOKENS: Readonly<Record<string, readonly [part: keyof DateParts, text: RegExp]>> = {
  Y: ['year', /\d{4}/],
  M: ['month', /\d{1,2}/],
  D: ['day', /\d{1,2}/],
  H: ['hour', /\d{1,2}/],
  h: ['hour', /\d{1,2}/],
  m: ['minute', /\d{1,2}/],
  s: ['second', /\d{1,2}/],
  S: ['fraction', /\d{1,3}/],
  A: ['half', /[ap]m/i],
  a: ['half', /[ap]m/i],
};

/** Whether a text says all that its pattern has: "5/1/2027" holds a year, but nothing after it. */
export function isWholeDate(text: string, pattern: string): boolean {
  const letters = [...pattern.matchAll(PATTERN_PARTS)].map(([, letter = '']) => letter);
  const wanted = new Set(letters.map((letter) => TOKENS[letter]?.[0]));
  return Object.keys(splitByPattern(text, pattern)).length === wanted.size;
}

/** Takes the parts in the pattern's order and skips whatever stands between them. */
function splitByPattern(text: string, pattern: string): DateParts {
  const parts: DateParts = {};
  let rest = text;
  for (const [letter = ''] of pattern.matchAll(PATTERN_PARTS)) {
    const token = TOKENS[letter.charAt(0)];
    const found = token?.[1].exec(rest);
    if (!token || !found) break;
    parts[token[0]] = found[0];
    rest = rest.slice(found.index + found[0].length);
  }
  return parts;
}

/** A time alone means today; a month that doesn't exist, or a 31st where there is none, means no date. */
function createDate(parts: DateParts, isUTC: boolean): Date {
  const invalid = new Date(Number.NaN);
  if (!parts.year && !parts.hour) return invalid;

  const today = isUTC ? dayjs.utc() : dayjs();
  const year = Number(parts.year ?? today.year());
  const month = Number(parts.month ?? (parts.year ? 1 : today.month() + 1));
  const day = Number(parts.day ?? (parts.year ? 1 : today.date()));
  const hour = readHour(parts);
  const minute = Number(parts.minute ?? 0);
  const second = Number(parts.second ?? 0);
  const millisecond = Number((parts.fraction ?? '').padEnd(3, '0').slice(0, 3));
  if (hour > 23 || minute > 59 || second > 59) return invalid;

  const date = new Date(0);
  if (isUTC) {
    date.setUTCFullYear(year, month - 1, day);
    date.setUTCHours(hour, minute, second, millisecond);
    return date.getUTCDate() === day && date.getUTCMonth() === month - 1 ? date : invalid;
  }
  date.setFullYear(year, month - 1, day);
  date.setHours(hour, minute, second, millisecond);
  return date.getDate() === day && date.getMonth() === month - 1 ? date : invalid;
}

function readHour({ hour = '0', half }: DateParts): number {
  if (!half) return Number(hour);
  return (Number(hour) % 12) + (half.toLowerCase() === 'pm' ? 12 : 0);
}
