import { passOver } from '#/core/store/passOver';
import { ENGLISH_TEXTS } from './englishTexts';
import { type FlatCatalogue, flattenMessages, type NestedTexts } from './flattenMessages';
import { DEFAULT_LOCALE, LOCALE_CODES } from './localeCodes';
import { resolveCatalogueKey } from './resolveCatalogue';

export type Catalogues = Readonly<Record<string, NestedTexts>>;

/** The texts that serve a locale, and the language they are written in: its plural rules apply. */
export interface LocaleMessages {
  readonly language: string;
  readonly texts: FlatCatalogue;
}

/** English is always here. Any other language is a file of its own, fetched when somebody chooses it. */
const loadedTexts: Record<string, Map<string, string>> = { en_us: ENGLISH_TEXTS };

const loaders = import.meta.glob<NestedTexts>(['./catalogues/*.ts', '!./catalogues/en_us.ts'], {
  import: 'default',
});
const loaderByKey = new Map(
  Object.entries(loaders).map(([path, load]) => [path.replace(/^.*\/|\.ts$/g, ''), load]),
);
const availableKeys = ['en_us', ...loaderByKey.keys()];

const RETRY_DELAYS = [300, 1500];

/** Locales in which dates can be written. */
const datedLocales = new Set<string>([DEFAULT_LOCALE]);

export function areMessagesLoaded(locale: string): boolean {
  return resolveCatalogueKey(availableKeys, locale) in loadedTexts && datedLocales.has(locale);
}

/**
 * Fetches the texts of a locale and what its dates are written with, if they aren't here yet. Never rejects: a language
 * that can't be had is shown in English until the page is loaded anew.
 */
export async function loadMessages(locale: string): Promise<void> {
  await Promise.all([loadCatalogue(locale), loadDates(locale)]);
}

async function loadCatalogue(locale: string): Promise<void> {
  const key = resolveCatalogueKey(availableKeys, locale);
  const load = loaderByKey.get(key);
  if (!load || key in loadedTexts) return;
  const catalogue = await loadWithRetries(load);
  const texts = catalogue ? flattenMessages(catalogue) : ENGLISH_TEXTS;
  // Where they fail, the console could not open either: its next try adds them to all languages that are here.
  if (isConsoleOpen) await addConsoleTexts(key, texts).catch(passOver);
  loadedTexts[key] = texts;
}

let isConsoleOpen = false;

/**
 * Adds the texts of the administration console to the languages that are here, and to each that loads later. Rejects
 * when they can't be had: nobody should read ids.
 */
export async function openConsoleTexts(): Promise<void> {
  isConsoleOpen = true;
  await Promise.all(Object.entries(loadedTexts).map(([key, texts]) => addConsoleTexts(key, texts)));
}

/** Loads a part that speaks the console's language together with its texts: `withConsoleTexts(() => import('./Part'))`. */
export function withConsoleTexts<Part>(load: () => Promise<Part>): () => Promise<Part> {
  return async () => {
    const [part] = await Promise.all([load(), openConsoleTexts()]);
    return part;
  };
}

async function addConsoleTexts(key: string, texts: Map<string, string>): Promise<void> {
  const added =
    texts === ENGLISH_TEXTS
      ? (await import('./console/en')).CONSOLE_EN
      : await loadWithRetries(async () =>
          (await import('./loadConsoleTranslation')).loadConsoleTranslation(key),
        );
  // The same map: whoever already holds it has the new texts too.
  for (const [id, text] of Object.entries(added ?? {})) texts.set(id, text);
}

/**
 * The locale whose dates fit the texts. A language without a catalogue is read in English, and its people write the day
 * before the month.
 */
export function getDateLocale(locale: string): string {
  const isReadInEnglish = resolveCatalogueKey(availableKeys, locale) === 'en_us';
  return isReadInEnglish && !/^en\b/i.test(locale) ? LOCALE_CODES.en_gb : locale;
}

async function loadDates(locale: string): Promise<void> {
  if (datedLocales.has(locale)) return;
  // The first screen writes its dates without the library: people who read English need it later, or never.
  const dates = await loadWithRetries(() => import('#/core/dates/dateLocales'));
  await dates?.loadDateLocale(getDateLocale(locale));
  datedLocales.add(locale);
}

export function getLocaleMessages(locale: string, catalogues?: Catalogues): LocaleMessages {
  const key = resolveCatalogueKey(Object.keys(catalogues ?? loadedTexts), locale);
  const catalogue = catalogues?.[key];
  const texts = catalogue ? flattenMessages(catalogue) : !catalogues && loadedTexts[key];
  if (!texts || texts === ENGLISH_TEXTS) return { language: 'en', texts: ENGLISH_TEXTS };
  return { language: LANGUAGE_TAGS[key] ?? key.replace('_', '-'), texts };
}

/** Where the name of a catalogue isn't the tag of its language. By "pt" alone, Brazil is meant. */
const LANGUAGE_TAGS: Readonly<Record<string, string>> = {
  pt: 'pt-PT',
  zh_cn: 'zh-Hans',
  zh_tw: 'zh-Hant',
};

/** A text as a locale's people read it, and the language it is in: what we haven't translated yet is in English. */
export function findText({ language, texts }: LocaleMessages, id: string) {
  const isUntranslated = /^(ui|console)\./.test(id) && !texts.has(id);
  return isUntranslated
    ? { text: ENGLISH_TEXTS.get(id), language: 'en' }
    : { text: texts.get(id), language };
}

async function loadWithRetries<Part>(load: () => Promise<Part>): Promise<Part | undefined> {
  for (const delay of [...RETRY_DELAYS, undefined]) {
    try {
      return await load();
    } catch {
      if (delay !== undefined) await new Promise((resolve) => setTimeout(resolve, delay));
    }
  }
  return undefined;
}
