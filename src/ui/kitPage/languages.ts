/** The languages in which the example pages can be read, by locale. */
export const LANGUAGES = { 'en-us': 'English', de: 'Deutsch' } as const;

export type ExampleLocale = keyof typeof LANGUAGES;
