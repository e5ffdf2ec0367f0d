import { toLanguageTag } from './toLanguageTag';

const UNITS = [
  ['year', 31_557_600_000],
  ['month', 2_629_800_000],
  ['week', 604_800_000],
  ['day', 86_400_000],
  ['hour', 3_600_000],
  ['minute', 60_000],
] as const;

/**
 * How long ago a moment was, in words: "2 hours ago", "yesterday". The browser knows them in every language, so that the
 * first screen needs no library for dates.
 */
export function writeTimeAgo(date: string | undefined, locale: string, now = Date.now()): string {
  const distance = Date.parse(date ?? '') - now;
  if (Number.isNaN(distance)) return '';
  const words = getWords(locale);
  const found = UNITS.find(([, size]) => Math.abs(distance) >= size);
  if (!found) return words.format(0, 'second');
  const [unit, length] = found;
  return words.format(Math.trunc(distance / length), unit);
}

const wordsByLocale = new Map<string, Intl.RelativeTimeFormat>();

function getWords(locale: string): Intl.RelativeTimeFormat {
  const words =
    wordsByLocale.get(locale) ??
    new Intl.RelativeTimeFormat(toLanguageTag(locale), { numeric: 'auto' });
  wordsByLocale.set(locale, words);
  return words;
}
