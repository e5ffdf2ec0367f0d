import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import type { User } from '#/core/users/records';
import { userLoadThunks } from './userLoadCommands';

/** Those whose ids a record holds, for a field that names them. Who can't be read is left out. */
export function lookUpPeople(ids: readonly unknown[]): Command<Promise<readonly User[]>> {
  return async (dispatch, getState) => {
    const loads = ids.map(Number).map((id) => {
      const { error = false, loading } = getState().containersStatus.users[id] ?? {};
      const isMissing = error && !loading && !selectEntity(getState(), 'users', id);
      return dispatch(userLoadThunks.addUserEntity(id, isMissing, true)).catch(passOver);
    });
    return (await Promise.all(loads)).filter((person) => person !== undefined);
  };
}
