/** The language tag of a locale. Codes of the server may be none, and the browser throws on those. */
export function toLanguageTag(locale: string): string {
  try {
    return new Intl.Locale(locale.replaceAll('_', '-')).toString();
  } catch {
    return 'en-US';
  }
}
