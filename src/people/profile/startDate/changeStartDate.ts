import { formActions } from '#/core/forms/formActions';
import { getFormValue } from '#/core/forms/formSelectors';
import type { Command } from '#/core/store/command';
import { userChangeThunks } from '../../users/userChangeCommands';

/**
 * Moves somebody's first day, for the reason that stands in the form. Says whether that has worked; people hear of a
 * failure from the client.
 */
export function changeStartDate(
  form: string,
  userID: number,
  date: string,
): Command<Promise<boolean>> {
  return async (dispatch, getState) => {
    const reason = String(getFormValue(getState(), form, 'startDateMsg')).trim();
    // A second press, while the first is on its way.
    if (getState().usersAdmin.isLoading) return false;
    try {
      await dispatch(userChangeThunks.changeStartDateUser(userID, date, reason));
    } catch {
      return false;
    }
    // The next change has a reason of its own.
    dispatch(formActions.change(form, 'startDateMsg', ''));
    return true;
  };
}
