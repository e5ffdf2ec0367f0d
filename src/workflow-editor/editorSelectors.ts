import type { FormRecord } from '#/core/forms/formRecord';
import { hasErrors } from '#/core/forms/formSelectors';
import type { RootState } from '#/core/store/rootState';

/** The forms of the edited task: those of its blocks, and of the frame around them. */
export function listTaskForms({
  form: forms,
}: RootState): readonly (readonly [string, FormRecord])[] {
  return Object.entries(forms).filter(([form]) => form.startsWith('TaskEditor.'));
}

/** Whether any of them holds back the save. `taskFormHasErrors` knows only the one that was checked last. */
export function hasWrongForms(state: RootState): boolean {
  return listTaskForms(state).some(([, { syncErrors }]) => hasErrors(syncErrors));
}
