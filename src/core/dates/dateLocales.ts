import { dayjs } from './dateLibrary';

/** The language of the browser, which may differ from the one chosen in the application. */
export const BROWSER_LANGUAGE = globalThis.navigator?.language ?? 'en-us';

type Words = (typeof dayjs.Ls)[string];

/** The library's languages. English (United States) is built in. */
const LOADERS: Readonly<Record<string, () => Promise<{ readonly default: Words }>>> = {
  'zh-cn': () => import('dayjs/locale/zh-cn'),
  'zh-tw': () => import('dayjs/locale/zh-tw'),
  cs: () => import('dayjs/locale/cs'),
  nl: () => import('dayjs/locale/nl'),
  'en-gb': () => import('dayjs/locale/en-gb'),
  fi: () => import('dayjs/locale/fi'),
  fr: () => import('dayjs/locale/fr'),
  de: () => import('dayjs/locale/de'),
  hu: () => import('dayjs/locale/hu'),
  it: () => import('dayjs/locale/it'),
  ja: () => import('dayjs/locale/ja'),
  ko: () => import('dayjs/locale/ko'),
  pl: () => import('dayjs/locale/pl'),
  pt: () => import('dayjs/locale/pt'),
  'pt-br': () => import('dayjs/locale/pt-br'),
  ru: () => import('dayjs/locale/ru'),
  sl: () => import('dayjs/locale/sl'),
  es: () => import('dayjs/locale/es'),
  'es-mx': () => import('dayjs/locale/es-mx'),
  sv: () => import('dayjs/locale/sv'),
  ta: () => import('dayjs/locale/ta'),
  th: () => import('dayjs/locale/th'),
  uk: () => import('dayjs/locale/uk'),
  vi: () => import('dayjs/locale/vi'),
};

/** The library's name for a locale of the application, the server or the browser. */
export function toLibraryLocale(locale: string): string {
  const code = locale.toLowerCase().replaceAll('_', '-');
  if (Object.hasOwn(LOADERS, code)) return code;
  const [language = ''] = code.split('-');
  if (language === 'zh') return /-(hant|tw|hk|mo)/.test(code) ? 'zh-tw' : 'zh-cn';
  // Nearly everywhere outside the United States the day comes before the month.
  if (language === 'en') return code === 'en' || code === 'en-us' ? 'en' : 'en-gb';
  return Object.hasOwn(LOADERS, language) ? language : 'en';
}

/** Makes dates speak this language and the browser's. Never rejects: without their words dates speak English. */
export async function loadDateLocale(locale: string): Promise<void> {
  const codes = new Set([locale, BROWSER_LANGUAGE].map(toLibraryLocale));
  await Promise.allSettled([...codes].map(loadWords));
}

async function loadWords(code: string): Promise<void> {
  const words = await LOADERS[code]?.();
  // The file registers itself too, but in development with another copy of the library.
  if (words) dayjs.locale(words.default, undefined, true);
}

/** The pattern of a short date, "MM/DD/YYYY" in English. */
export function getShortDatePattern(locale: string): string {
  return dayjs.Ls[toLibraryLocale(locale)]?.formats.L ?? 'MM/DD/YYYY';
}
