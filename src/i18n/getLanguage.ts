import { LOCALE_CODES } from './localeCodes';

/** The language of one of the application's locales: "pt-br" gives "pt". Any other code stays as it is. */
export function getLanguage(locale: string): string {
  const key = Object.entries(LOCALE_CODES).find(([, code]) => code === locale)?.[0];
  return key?.replace(/_.*/, '') ?? locale;
}
