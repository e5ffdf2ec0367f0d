import { profileThunks } from '#/backend/session/profileCommands';
import { signInThunks } from '#/backend/session/signInCommands';
import { readFailure } from '#/backend/http/describeFailure';
import { formActions } from '#/core/forms/formActions';
import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { SubmitError } from '#/core/forms/runSubmit';
import type { Command } from '#/core/store/command';
import type { ProfileRecord } from '../records';
import { PROFILE_FORM, writeProfile } from './profileValues';

export const ownProfileThunks = {
  /** Saves what somebody has changed in the form about themselves. */
  save:
    (values: FormValues): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const before = getState().form[PROFILE_FORM]?.initialValues ?? {};
      const latest = (await dispatch(signInThunks.whoami())) as ProfileRecord;
      await dispatch(profileThunks.updateUserProfile(writeProfile(values, before, latest))).catch(
        (error: unknown) => {
          throw new SubmitError(readRefusedFields(error));
        },
      );
      // The record that came back takes the place of what was saved, but not of what was typed meanwhile.
      dispatch(formActions.initialize(PROFILE_FORM, values, 'merge'));
    },
};

/** The server's words for each field that it names. */
function readRefusedFields(error: unknown): FormErrors {
  const { errors } = readFailure(error) as { errors?: unknown };
  if (!Array.isArray(errors)) return {};
  const refusals = errors as readonly { parameterName?: string; message?: string }[];
  return Object.fromEntries(
    refusals.flatMap(({ parameterName: field, message }) => (field ? [[field, message]] : [])),
  );
}
