import { forChanges } from '#/backend/http/forChanges';
import { profileThunks } from '#/backend/session/profileCommands';
import { signInThunks } from '#/backend/session/signInCommands';
import { formActions } from '#/core/forms/formActions';
import type { FormValues } from '#/core/forms/formRecord';
import { readRefusedFields } from '#/core/forms/readRefusedFields';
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
      const latest = (await dispatch(signInThunks.whoami(forChanges))) as ProfileRecord;
      await dispatch(profileThunks.updateUserProfile(writeProfile(values, before, latest))).catch(
        (error: unknown) => {
          throw new SubmitError(readRefusedFields(error));
        },
      );
      // The record that came back takes the place of what was saved, but not of what was typed meanwhile.
      dispatch(formActions.initialize(PROFILE_FORM, values, 'merge'));
    },
};
