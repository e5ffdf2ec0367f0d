interface PickerLocale {
  readonly lang: {
    /** Whose words the calendar uses. */
    readonly locale: string;
    /** How the language writes a date in digits. */
    readonly dateFormat: string;
  };
}

const SPANISH: PickerLocale = { lang: { locale: 'es', dateFormat: 'D/M/YYYY' } };

/** The languages that the pickers of dates and times know, by the tags in which they are asked for. */
export const locales = {
  cs: { lang: { locale: 'cs', dateFormat: 'D.M.YYYY' } },
  de: { lang: { locale: 'de', dateFormat: 'D.M.YYYY' } },
  'en-US': { lang: { locale: 'en-US', dateFormat: 'M/D/YYYY' } },
  es: SPANISH,
  'es-MX': SPANISH,
  fr: { lang: { locale: 'fr', dateFormat: 'DD/MM/YYYY' } },
  it: { lang: { locale: 'it', dateFormat: 'D/M/YYYY' } },
  ja: { lang: { locale: 'ja', dateFormat: 'YYYY/M/D' } },
  pt: { lang: { locale: 'pt', dateFormat: 'D/M/YYYY' } },
  'zh-CN': { lang: { locale: 'zh-CN', dateFormat: 'YYYY/M/D' } },
} satisfies Readonly<Record<string, PickerLocale>>;

/** Tags count as they are written: "de-DE" is none of them. */
export function findPickerLocale(lang: string | undefined): PickerLocale | undefined {
  const known: Readonly<Record<string, PickerLocale>> = locales;
  return lang !== undefined && Object.hasOwn(known, lang) ? known[lang] : undefined;
}
