import type { OwnText } from '../company/settings';
import type { Table } from '../engine/records';
import { WORKFLOWS } from './all';

/** The texts behind the keys of the company's workflows, as whoever translates them finds them. */
export function listWorkflowTexts(firstId: number): readonly OwnText[] {
  return WORKFLOWS.flatMap(({ tasks }) => tasks)
    .flatMap(({ texts = {} }) => Object.entries(texts))
    .flatMap(([language, texts]) =>
      Object.entries(texts).map(([key, text]) => ({ key, language, text })),
    )
    .map((record, index) => ({ id: firstId + index, application: 'workflow', ...record }));
}

/** Texts by their keys, each in the first of the languages that has it. */
export function translate(
  keys: readonly string[],
  ownTexts: Table<OwnText>,
  wanted: string,
): Readonly<Record<string, string>> {
  const languages = [wanted, wanted.split('-')[0], 'en', 'en-us'];
  const records = ownTexts.all().filter(({ application }) => application === 'workflow');
  return Object.fromEntries(
    keys.flatMap((key) => {
      const texts = records.filter((record) => record.key === key);
      const found = languages.flatMap(
        (code) => texts.find(({ language }) => language === code) ?? [],
      );
      return found[0] ? [[key, found[0].text]] : [];
    }),
  );
}
