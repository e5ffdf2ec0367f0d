/** The language tag of a locale. Codes of the server may be none, and the browser throws on those. */
export function toLanguageTag(locale: string): string {
  try {
    const { language, baseName } = new Intl.Locale(locale.replaceAll('_', '-'));
    // Browsers count the years of Thailand from another beginning than fields for dates and the date library.
    return language === 'th' ? `${baseName}-u-ca-gregory` : baseName;
  } catch {
    return 'en-US';
  }
}
