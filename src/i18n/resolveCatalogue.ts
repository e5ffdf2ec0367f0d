const FALLBACK_KEY = 'en_us';

/** Chinese in simplified script has its catalogue under the server's code. */
const ALIASES: Readonly<Record<string, string>> = { zh_hans: 'zh_cn' };

/** Which of the catalogues serves a locale: its own, else its language's, else English. */
export function resolveCatalogueKey(keys: readonly string[], locale: string): string {
  const exact = locale.replace('-', '_').toLowerCase();
  if (keys.includes(exact)) return exact;

  const alias = ALIASES[exact];
  if (alias && keys.includes(alias)) return alias;

  const [language = ''] = locale.split('-');
  return keys.includes(language) ? language : FALLBACK_KEY;
}
