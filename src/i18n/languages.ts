import { EN_US_MESSAGES } from './catalogues/en_us';
import { type FlatCatalogue, flattenMessages, type NestedTexts } from './flattenMessages';
import { DEFAULT_LOCALE } from './localeCodes';
import type { ConsoleMessages } from './messageIds';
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
  const catalogue = (await loadWithRetries(load)) ?? ENGLISH;
  // Where they fail, the console could not open either: its next try adds them to all languages that are here.
  if (isConsoleOpen) await addConsoleTexts(key, catalogue).catch(() => undefined);
  loadedCatalogues[key] = catalogue;
}

const consoleLoaders = import.meta.glob<ConsoleMessages>(['./console/*.ts', '!./console/en.ts'], {
  import: 'default',
});
let isConsoleOpen = false;

/**
 * Adds the texts of the administration console to the languages that are here, and to each that loads later. Rejects
 * when they can't be had: nobody should read ids.
 */
export async function openConsoleTexts(): Promise<void> {
  isConsoleOpen = true;
  await Promise.all(
    Object.entries(loadedCatalogues).map(([key, catalogue]) => addConsoleTexts(key, catalogue)),
  );
}

async function addConsoleTexts(key: string, catalogue: NestedTexts): Promise<void> {
  const load = catalogue === ENGLISH ? undefined : consoleLoaders[`./console/${key}.ts`];
  const texts =
    (load && (await loadWithRetries(load))) ?? (await import('./console/en')).CONSOLE_EN;
  const flat = flattenOnce(catalogue);
  // The same map: whoever already holds it has the new texts too.
  for (const [id, text] of Object.entries(texts)) flat.set(id, text);
}

async function loadDates(locale: string): Promise<void> {
  if (datedLocales.has(locale)) return;
  // The first screen writes its dates without the library: people who read English need it later, or never.
  const dates = await loadWithRetries(() => import('#/core/dates/dateLocales'));
  await dates?.loadDateLocale(locale);
  datedLocales.add(locale);
}

const flatCatalogues = new WeakMap<NestedTexts, Map<string, string>>();

function flattenOnce(catalogue: NestedTexts): Map<string, string> {
  const flat = flatCatalogues.get(catalogue) ?? flattenMessages(catalogue);
  flatCatalogues.set(catalogue, flat);
  return flat;
}

export function getLocaleMessages(
  locale: string,
  catalogues: Catalogues = loadedCatalogues,
): LocaleMessages {
  const key = resolveCatalogueKey(Object.keys(catalogues), locale);
  const catalogue = catalogues[key] ?? ENGLISH;
  return {
    language: catalogue === ENGLISH ? 'en' : key.replace(/_.*/, ''),
    texts: flattenOnce(catalogue),
  };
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
