import { DEFAULT_LOCALE, LOCALE_CODES } from './localeCodes';

const CODES: readonly string[] = Object.values(LOCALE_CODES);

/**
 * The locale for a person's language as the server names it. Each code that contains the one found so far takes its
 * place, so "en" gives "en-gb" and "zh" gives "zh-hans". An unknown code stays: its language may have a catalogue.
 */
export function getUserLocale(serverCode: string | null | undefined): string {
  if (!serverCode) return DEFAULT_LOCALE;
  if (CODES.includes(serverCode)) return serverCode;
  return CODES.reduce((found, code) => (code.includes(found) ? code : found), serverCode);
}

/** The locale of a language that the company offers. The last code that contains it counts: "en" gives "en-us". */
export function getOfferedLocale(serverCode: string): string {
  if (CODES.includes(serverCode)) return serverCode;
  return CODES.findLast((code) => code.includes(serverCode)) ?? serverCode;
}
