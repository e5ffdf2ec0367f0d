import { isHttpFailure } from '#/backend/http/httpFailure';
import type { Command } from '#/core/store/command';
import { userLoadThunks } from '#/people/users/userLoadCommands';

/** Whose names and pictures stand in a list. For who may not know them (403) they are left out. */
export function loadPeople(ids: readonly (number | null | undefined)[]): Command<Promise<void>> {
  return async (dispatch) => {
    const known = new Set(ids.filter((id) => typeof id === 'number'));
    try {
      await dispatch(userLoadThunks.getListUsersByID([...known], false, true));
    } catch (error) {
      if (!isHttpFailure(error) || error.status !== 403) throw error;
    }
  };
}
