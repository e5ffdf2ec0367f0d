import type { Command } from '#/core/store/command';
import { recipientGroupThunks } from '../recipientGroupCommands';
import type { RecipientGroup } from '../records';

/** A group that leaves nobody out yet. */
export function createEverybody(): Command<Promise<RecipientGroup>> {
  return async (dispatch) => ({
    departments: [],
    locations: [],
    job_roles: [],
    ...(await dispatch(recipientGroupThunks.createNewGroup())),
  });
}
