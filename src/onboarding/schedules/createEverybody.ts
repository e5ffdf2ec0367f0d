import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { recipientGroupThunks } from '../recipientGroupCommands';
import type { RecipientGroup } from '../records';

/** A group that leaves nobody out yet. */
export function createEverybody(): Command<Promise<RecipientGroup>> {
  return async (dispatch) => ({
    departments: [],
    locations: [],
    job_roles: [],
    // How many they are is good to know, but nobody has to know it.
    ...(await dispatch(recipientGroupThunks.createNewGroup()).catch(passOver)),
  });
}
