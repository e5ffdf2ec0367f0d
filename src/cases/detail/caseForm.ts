import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import type { RootState } from '#/core/store/rootState';
import { formatMessage } from '#/i18n/formatMessage';
import type { CaseValues } from '../caseChangeCommands';
import type { Task } from '../records';

export const LONGEST_SUMMARY = 160;
export const LONGEST_NOTE = 1000;

/** Stands for no substate, as people can choose it. */
export const NO_SUBSTATE = 'blank';

export const getCaseFormName = (caseID: number | string) => `caseMgmtInfo${caseID}`;
export const getNoteFormName = (caseID: number) => `caseNote${caseID}`;

/** What somebody has typed for a case and not saved. */
export function selectTypedSummary(state: RootState, caseID: number): string {
  return selectTyped(state, getCaseFormName(caseID), 'title');
}

export function selectTypedNote(state: RootState, caseID: number): string {
  return selectTyped(state, getNoteFormName(caseID), 'notes');
}

function selectTyped(state: RootState, form: string, field: string): string {
  const { initialValues, values } = state.form[form] ?? {};
  const text = values?.[field];
  return typeof text === 'string' && text !== initialValues?.[field] ? text : '';
}

/** What the form of a case begins with. The first three are saved together, the type at once. */
export function readCaseValues({ category, sub_status: substate, title, type }: Task) {
  return {
    title: title ?? '',
    category: category ?? '',
    sub_status: substate || NO_SUBSTATE,
    type: type ?? '',
  };
}

const SAVED = ['title', 'category', 'sub_status'] as const satisfies (keyof CaseValues)[];

/** What somebody has changed and not saved. Whatever a colleague changes meanwhile isn't sent back. */
export function findChanges(values: FormValues, stored: FormValues): CaseValues {
  const changed = SAVED.filter(
    (name) => values[name] !== undefined && values[name] !== stored[name],
  );
  return Object.fromEntries(changed.map((name) => [name, values[name]]));
}

export function validateCase({ category, title }: FormValues): FormErrors {
  return {
    ...(!title && { title: formatMessage({ id: 'label.summary_empty' }) }),
    ...(!category && { category: formatMessage({ id: 'label.select_category' }) }),
  };
}
