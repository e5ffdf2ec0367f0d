import { expect, test } from 'vitest';
import { getOfferedLocale, getUserLocale } from './getLocale';
import { getLanguage } from './getLanguage';
import { LOCALE_CODES } from './localeCodes';
import { resolveCatalogueKey } from './resolveCatalogue';

const ALL_KEYS = Object.keys(LOCALE_CODES).map((key) => (key === 'zh_hans' ? 'zh_cn' : key));

test.each([
  ['en-us', 'en_us'],
  ['EN_US', 'en_us'],
  ['de', 'de'],
  ['pt-br', 'pt_br'],
  ['zh-cn', 'zh_cn'],
  ['zh-hans', 'zh_cn'],
  ['zh-tw', 'zh_tw'],
  ['fr-ca', 'fr'],
  ['it-it', 'it'],
  ['en-au', 'en_us'],
  ['pt_PT', 'en_us'],
  ['xx', 'en_us'],
  ['', 'en_us'],
])('The locale "%s" is served by the catalogue %s', (locale, key) => {
  expect(resolveCatalogueKey(ALL_KEYS, locale)).toBe(key);
});

test.each([
  // The server's code, a person's locale, the locale of an offered language, its language
  ['es', 'es', 'es', 'es'],
  ['pt-br', 'pt-br', 'pt-br', 'pt'],
  ['en', 'en-gb', 'en-us', 'en'],
  ['zh', 'zh-hans', 'zh-tw', 'zh'],
  ['it-it', 'it-it', 'it-it', 'it-it'],
  ['EN', 'EN', 'EN', 'EN'],
  ['.', '.', '.', '.'],
])("The server's language %s", (code, userLocale, offeredLocale, language) => {
  expect(getUserLocale(code)).toBe(userLocale);
  expect(getOfferedLocale(code)).toBe(offeredLocale);
  expect(getLanguage(userLocale)).toBe(language);
});

test('A person without a language reads English', () => {
  expect([getUserLocale(''), getUserLocale(null), getUserLocale(undefined)]).toEqual(
    Array(3).fill('en-us'),
  );
});
