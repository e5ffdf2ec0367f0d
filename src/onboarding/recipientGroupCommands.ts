import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { readChanged } from '#/backend/http/readChanged';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import { pickChanges } from '#/core/forms/pickChanges';
import type { Command } from '#/core/store/command';
import { creationThunks } from './creationCommands';
import { onboardActivityActions } from './onboardActivityActions';
import type { RecipientGroup } from './records';

/** What narrows people down; all of them where nothing does. */
interface AudienceQuery {
  readonly location?: number | null;
  readonly department?: number | null;
  readonly job_role?: number | null;
  readonly include_remote?: boolean;
}

interface SavedGroups {
  /** As they stand now: where one could not be stored, the others have their addresses all the same. */
  readonly groups: readonly RecipientGroup[];
  /** Why not all is stored. */
  readonly failure?: unknown;
}

/** Who receives the activities of a schedule. */
export const recipientGroupThunks = {
  /**
   * Stores what was changed in the groups of a form, then deletes those that it no longer has. `before` are the groups
   * with which it began: what others have added since stays.
   */
  saveAllGroups:
    (
      scheduleID: number,
      groups: readonly RecipientGroup[],
      before: readonly RecipientGroup[],
    ): Command<Promise<SavedGroups>> =>
    async (dispatch) => {
      const findKnown = ({ id, url }: RecipientGroup) =>
        url ? before.find((known) => known.id === id) : undefined;
      const saved: RecipientGroup[] = [];
      let failure: unknown;
      // One after the other: of two that are alike, sent at once, the client sends only one.
      for (const group of groups) {
        try {
          const known = findKnown(group);
          saved.push(
            areValuesEqual(known, group)
              ? group
              : await dispatch(recipientGroupThunks.saveGroup(group, scheduleID, known)),
          );
        } catch (error) {
          saved.push(group);
          failure ??= error;
        }
      }
      if (failure) return { groups: saved, failure };
      const kept = new Set(groups.map(({ id }) => id));
      const removed = before.filter(({ id }) => !kept.has(id));
      const deletions = await Promise.allSettled(
        removed.map((group) => dispatch(recipientGroupThunks.deleteGroup(group))),
      );
      return { groups: saved, failure: findFailure(deletions) };
    },

  /** Gives the group as the server keeps it. What was the same `before` isn't sent: a colleague may have changed it. */
  saveGroup:
    (
      group: RecipientGroup,
      scheduleID: number,
      before: RecipientGroup = {},
    ): Command<Promise<RecipientGroup>> =>
    async (dispatch, getState, { APIcall }) => {
      if (group.url) {
        const data = pickChanges(group, before);
        const call = { url: group.url, data, token: true, preventShowError: true };
        const answer = await forChanges(APIcall).patch<RecipientGroup>(call);
        const saved = await readChanged(APIcall, answer, { known: () => group });
        dispatch(onboardActivityActions.updateGroupSavedSuccess(saved));
        return saved;
      }
      const { list } = getState().onboardActivity.schedule;
      const known = list.find(({ id }) => id === scheduleID)?.groups ?? [];
      const added = await dispatch(creationThunks.postGroup(scheduleID, group, known));
      dispatch(onboardActivityActions.updateGroupAddedSuccess(added));
      return added;
    },

  /** Does nothing about a group that was never stored. Somebody else may have deleted it already. */
  deleteGroup:
    ({ id, url, todo_schedule: scheduleID }: RecipientGroup): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      if (!url) return;
      try {
        await forChanges(APIcall).del({ url, token: true, preventShowError: true });
      } catch (error) {
        if (!isHttpFailure(error) || error.status !== 404) throw error;
      }
      dispatch(onboardActivityActions.updateGroupDeletedSuccess(id, scheduleID));
    },

  /** A group of everybody, to begin with. */
  createNewGroup: (): Command<Promise<RecipientGroup>> => async (dispatch) => {
    const count = await dispatch(recipientGroupThunks.getUserCount({ include_remote: false }));
    return { include_remote: false, user_count: count };
  },

  getUserCount:
    ({
      location,
      department,
      job_role: jobRole,
      include_remote: includeRemote = false,
    }: AudienceQuery = {}): Command<Promise<number>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrUser.users.userCount');
      // Left out, they would count nobody.
      const query = {
        department: department ?? '',
        include_remote: includeRemote,
        job_role: jobRole ?? '',
        location: location ?? '',
      };
      return (await forExtras(APIcall).get<number>({ url, query, token: true })).body;
    },
};

function findFailure(results: readonly PromiseSettledResult<unknown>[]): unknown {
  return results.find((result) => result.status === 'rejected')?.reason;
}
