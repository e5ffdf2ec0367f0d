import { isBug } from '../store/passOver';
import { formActions, type FormAction } from './formActions';
import type { FormErrors } from './formRecord';

/** What `onSubmit` rejects with when the server refuses some of the values; each text appears under its field. */
export class SubmitError extends Error {
  readonly errors: FormErrors;

  constructor(errors: FormErrors) {
    super('The server refused values of a form.');
    this.errors = errors;
  }
}

/** Hands valid values to the owner of a form, and writes down in the form how it goes. */
export async function runSubmit(
  form: string,
  isValid: boolean,
  onSubmit: () => unknown,
  dispatch: (action: FormAction) => unknown,
): Promise<void> {
  if (!isValid) {
    dispatch(formActions.failSubmit(form));
    return;
  }
  dispatch(formActions.startSubmit(form));
  try {
    await onSubmit();
    dispatch(formActions.finishSubmit(form));
  } catch (error) {
    dispatch(formActions.failSubmit(form, error instanceof SubmitError ? error.errors : {}));
    // Commands tell people of their failures themselves; a bug has nobody else to tell of it.
    if (isBug(error)) throw error;
  }
}
