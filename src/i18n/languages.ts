import { EN_US_MESSAGES } from './catalogues/en_us';
import { type FlatCatalogue, flattenMessages, type NestedTexts } from './flattenMessages';
import { DEFAULT_LOCALE } from './localeCodes';
import { OWN_EN } from './own/en';
import { resolveCatalogueKey } from './resolveCatalogue';

export type Catalogues = Readonly<Record<string, NestedTexts>>;

/** The texts that serve a locale, and the language they are written in: its plural rules apply. */
export interface LocaleMessages {
  readonly language: string;
  readonly texts: FlatCatalogue;
}

const ENGLISH: NestedTexts = { ...EN_US_MESSAGES, ...OWN_EN };

/** English is always here. Any other language is a file of its own, fetched when somebody chooses it. */
const loadedCatalogues: Record<string, NestedTexts> = { en_us: ENGLISH };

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
  return resolveCatalogueKey(availableKeys, locale) in loadedCatalogues && datedLocales.has(locale);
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
  if (!load || key in loadedCatalogues) return;
  loadedCatalogues[key] = (await loadWithRetries(load)) ?? ENGLISH;
}

async function loadDates(locale: string): Promise<void> {
  if (datedLocales.has(locale)) return;
  // The first screen writes its dates without the library: people who read English need it later, or never.
  const dates = await loadWithRetries(() => import('#/core/dates/dateLocales'));
  await dates?.loadDateLocale(locale);
  datedLocales.add(locale);
}

const flatCatalogues = new WeakMap<NestedTexts, FlatCatalogue>();

export function getLocaleMessages(
  locale: string,
  catalogues: Catalogues = loadedCatalogues,
): LocaleMessages {
  const key = resolveCatalogueKey(Object.keys(catalogues), locale);
  const catalogue = catalogues[key] ?? ENGLISH;
  let texts = flatCatalogues.get(catalogue);
  if (!texts) {
    texts = flattenMessages(catalogue);
    flatCatalogues.set(catalogue, texts);
  }
  return { language: catalogue === ENGLISH ? 'en' : key.replace(/_.*/, ''), texts };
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
