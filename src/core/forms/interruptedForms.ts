import { appHistory } from '#/core/routes/appHistory';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUserId } from '#/core/users/currentUser';
import { areValuesEqual } from './areValuesEqual';
import type { FormRecord, FormValues } from './formRecord';

/** What there is to know of a form that is drawn. */
export interface DrawnForm extends Pick<FormRecord, 'initialValues' | 'subject' | 'values'> {
  readonly form: string;
}

interface InterruptedForm extends DrawnForm {
  readonly userID: number;
  readonly path: string;
}

/** By the form's name. They live as long as the page does, and never lie in storage. */
const interrupted = new Map<string, InterruptedForm>();

/** Those that the store doesn't know. */
const drawn = new Set<DrawnForm>();

export const interruptedForms = {
  /** Lets `keep` find a form outside the store, until what this gives back is called. */
  watch(form: DrawnForm): () => void {
    drawn.add(form);
    return () => void drawn.delete(form);
  },

  /** Whether somebody has typed into one of those that are drawn now. */
  hasOthers: (): boolean => [...drawn].some(isChanged),

  /** Keeps what somebody has typed whom the server sends away in the middle of it. */
  keep(state: RootState): void {
    const userID = getCurrentUserId(state);
    if (userID === null) return;
    const path = appHistory.location.pathname;
    const stored = Object.entries(state.form).map(([form, record]) => ({ ...record, form }));
    for (const record of [...stored, ...drawn]) {
      if (!isChanged(record)) continue;
      interrupted.set(record.form, { ...record, userID, path });
    }
  },

  /** Gives it back, once: to the same person, in the same place or a form about the same, that begins with the same values. */
  take(
    state: RootState,
    { form: name, subject, initialValues }: Omit<DrawnForm, 'values'>,
  ): FormValues {
    const form = interrupted.get(name);
    if (!form) return {};
    const isMeant =
      form.subject === subject &&
      form.userID === getCurrentUserId(state) &&
      // What it is about says more than where it stood: a workflow opens on any page.
      (subject !== undefined || form.path === appHistory.location.pathname) &&
      areValuesEqual(form.initialValues, initialValues);
    if (!isMeant) return {};
    interrupted.delete(name);
    return form.values;
  },
};

function isChanged({ values, initialValues }: DrawnForm): boolean {
  return !areValuesEqual(values, initialValues);
}
