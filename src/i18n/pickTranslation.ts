import { getLanguage } from './getLanguage';

/** What a record from the server holds for a locale: under its language, or under its code without the region. */
export function pickTranslation<Translation>(
  translations: Readonly<Record<string, Translation>> | null | undefined,
  locale: string | null | undefined,
): Translation | undefined {
  if (!translations || !locale) return undefined;
  return translations[getLanguage(locale)] ?? translations[locale.replace(/[-_][a-z]+$/i, '')];
}
