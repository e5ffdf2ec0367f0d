import type { Command } from '#/core/store/command';
import { userChangeThunks } from '../../users/userChangeCommands';

/** Says whether the first day is another one now. People hear of a failure from the client. */
export function changeStartDate(
  userID: number,
  date: string,
  reason: string,
): Command<Promise<boolean>> {
  return async (dispatch, getState) => {
    // A second press, while the first is on its way.
    if (getState().usersAdmin.isLoading) return false;
    return dispatch(userChangeThunks.changeStartDateUser(userID, date, reason)).then(
      () => true,
      () => false,
    );
  };
}
