import type { Command } from '#/core/store/command';
import type { User } from '#/core/users/records';
import { userLoadThunks } from './userLoadCommands';

/** Those whose ids a record holds, for a field that names them. */
export function lookUpPeople(ids: readonly unknown[]): Command<Promise<readonly User[]>> {
  return (dispatch) =>
    Promise.all(ids.map((id) => dispatch(userLoadThunks.addUserEntity(Number(id), false, true))));
}
