import { currentLocale } from '../currentLocale';
import { BROWSER_LANGUAGE } from './dateLocales';
import { toLanguageTag } from './toLanguageTag';

/**
 * How people are used to reading dates: as their browser writes them. Only those who have chosen a language that it
 * doesn't speak read dates as that language has them; English serves everybody whose browser speaks another one.
 */
export function getOwnLocale(): string {
  const chosen = toLanguageTag(currentLocale.get());
  const isSpoken = ['en', BROWSER_LANGUAGE].some(
    (tag) => getLanguagePart(tag) === getLanguagePart(chosen),
  );
  return isSpoken ? toLanguageTag(BROWSER_LANGUAGE) : chosen;
}

const getLanguagePart = (tag: string) => tag.toLowerCase().split('-', 1)[0];
