import { appHistory } from '#/core/routes/appHistory';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUserId } from '#/core/users/currentUser';
import { areValuesEqual } from './areValuesEqual';
import type { FormRecord, FormValues } from './formRecord';
import { isRecordPristine } from './formSelectors';

interface InterruptedForm extends Pick<FormRecord, 'initialValues' | 'subject' | 'values'> {
  readonly userID: number;
  readonly path: string;
}

/** By the form's name. They live as long as the page does, and never lie in storage. */
const interrupted = new Map<string, InterruptedForm>();

export const interruptedForms = {
  /** Keeps what somebody has typed whom the server sends away in the middle of it. */
  keep(state: RootState): void {
    const userID = getCurrentUserId(state);
    if (userID === null) return;
    const path = appHistory.location.pathname;
    for (const [name, record] of Object.entries(state.form)) {
      if (!isRecordPristine(record)) interrupted.set(name, { ...record, userID, path });
    }
  },

  /** Gives it back, once: to the same person, in the same place or a form about the same, that begins with the same values. */
  take(
    state: RootState,
    {
      form: name,
      subject,
      initialValues,
    }: Pick<FormRecord, 'initialValues' | 'subject'> & { form: string },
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
