import { IntlMessageFormat } from 'intl-messageformat';
import { expect, test } from 'vitest';
import { EN_US_MESSAGES } from './catalogues/en_us';
import { CONSOLE_EN } from './console/en';
import { formatText } from './formatText';
import { flattenMessages, type NestedTexts } from './flattenMessages';
import type { PluralForms } from './messageIds';
import { OWN_EN } from './own/en';

const translations = import.meta.glob<NestedTexts>(
  ['./catalogues/*.ts', '!./catalogues/en_us.ts'],
  {
    eager: true,
    import: 'default',
  },
);
const consoleTranslations = import.meta.glob<NestedTexts>(['./console/*.ts', '!./console/en.ts'], {
  eager: true,
  import: 'default',
});
const catalogues: [string, NestedTexts][] = [
  ['en', { ...EN_US_MESSAGES, ...OWN_EN, ...CONSOLE_EN }],
  ...Object.entries(translations).map(([path, texts]): [string, NestedTexts] => [
    path.replace(/^.*\/|[._].*$/g, ''),
    { ...texts, ...consoleTranslations[path.replace('catalogues', 'console')] },
  ]),
];

test.each(catalogues)(
  '%s: every text is valid, with the English arguments and all plural forms',
  (language, catalogue) => {
    const forms = new Intl.PluralRules(language).resolvedOptions().pluralCategories;
    const texts = flattenMessages(catalogue);
    const faults = listEnglishTexts(forms).flatMap(
      ([id, english]) => findFault(texts.get(id) ?? '', english, forms)?.concat(': ', id) ?? [],
    );
    expect(faults).toEqual([]);
    // No forms that the language doesn't have, and the order in which translators find their way.
    const ids = [...texts.keys()].filter(isFixed);
    const fixedIds = listEnglishTexts(forms).flatMap(([id]) => (isFixed(id) ? [id] : []));
    expect(ids.toSorted()).toEqual(fixedIds.toSorted());
    expect(listEntries(ids)).toEqual(listEntries(fixedIds));
  },
);

const isFixed = (id: string) => !/^(ui|console)\./.test(id);

/** Forms of a plural stand in any order. */
const listEntries = (ids: readonly string[]) => [
  ...new Set(ids.map((id) => id.replace(/^(\w+\..+)\.(zero|one|two|few|many|other)$/, '$1'))),
];

const ODD_TEXTS = [
  "It's {name}''s turn, '{not'' yet}'",
  "{count, plural, =0 {nobody's} one {# {name}} other {'#' is # '{}'}} }",
  "'{open",
];

test.each(catalogues)('%s: texts are filled in as the standard has it', (language, catalogue) => {
  const texts = [...flattenMessages(catalogue).values(), ...ODD_TEXTS];
  for (const text of texts.filter((one) => /\{|''/.test(one))) {
    const standard = new IntlMessageFormat(text, language, undefined, { ignoreTag: true });
    for (const count of [0, 1, 2, 5, 1234]) {
      const values = Object.fromEntries(
        readArguments(text)
          .names.split(',')
          .map((name) => [name, count]),
      );
      expect(formatText(text, language, values)).toBe(standard.format(values));
    }
  }
});

function findFault(text: string, english: string, forms: readonly string[]): string | undefined {
  if (!text) return 'no text';
  try {
    const { names, plurals } = readArguments(text);
    if (names !== readArguments(english).names) return 'other arguments';
    if (plurals.some((cases) => forms.some((form) => !cases.includes(form)))) return 'missing form';
  } catch {
    return 'invalid';
  }
  return undefined;
}

/** By id, with the given forms of each plural entry. */
function listEnglishTexts(forms: readonly Intl.LDMLPluralRule[]): [string, string][] {
  const entries = Object.entries(EN_US_MESSAGES).flatMap(([group, groupEntries]) =>
    Object.entries<string | PluralForms>(groupEntries).flatMap(([key, entry]): [string, string][] =>
      typeof entry === 'string'
        ? [[`${group}.${key}`, entry]]
        : forms.map((form) => [`${group}.${key}.${form}`, entry[form] ?? entry.other ?? '']),
    ),
  );
  return [...entries, ...Object.entries({ ...OWN_EN, ...CONSOLE_EN })];
}

/** The names of a text's arguments, and the cases of each plural argument. Throws when the text is invalid. */
function readArguments(text: string) {
  const names = new Set<string>();
  const plurals: string[][] = [];
  const read = (elements: ReturnType<IntlMessageFormat['getAst']>) => {
    for (const element of elements) {
      if (!('value' in element) || element.type === 0) continue;
      names.add(String(element.value));
      if (!('options' in element)) continue;
      if ('pluralType' in element) plurals.push(Object.keys(element.options));
      for (const option of Object.values(element.options)) read(option.value);
    }
  };
  read(new IntlMessageFormat(text, 'en', undefined, { ignoreTag: true }).getAst());
  return { names: [...names].sort().join(), plurals };
}
