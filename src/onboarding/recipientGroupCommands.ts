import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { onboardActivityActions } from './onboardActivityActions';
import type { ActivitySchedule, RecipientGroup } from './records';

/** What narrows people down; all of them where nothing does. */
interface AudienceQuery {
  readonly location?: number | null;
  readonly department?: number | null;
  readonly job_role?: number | null;
  readonly include_remote?: boolean;
}

/** Who receives the activities of a schedule. */
export const recipientGroupThunks = {
  /** Stores the groups of a form, then deletes those that it no longer has. */
  saveAllGroups:
    (
      savedSchedule: ActivitySchedule,
      formGroups: readonly RecipientGroup[] = [],
    ): Command<Promise<void>> =>
    async (dispatch) => {
      const { id, groups = [] } = savedSchedule;
      await Promise.all(
        formGroups.map((group) => dispatch(recipientGroupThunks.saveGroup(group, id))),
      );
      const kept = new Set(formGroups.map((group) => group.id));
      const removed = groups.filter((group) => !kept.has(group.id));
      await Promise.all(removed.map((group) => dispatch(recipientGroupThunks.deleteGroup(group))));
    },

  saveGroup:
    (group: RecipientGroup, scheduleID: number): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      const common = { token: true, preventShowError: true };
      if (group.url) {
        const call = { ...common, url: group.url, data: group };
        const saved = readRecord(await APIcall.patch<RecipientGroup>(call));
        dispatch(onboardActivityActions.updateGroupSavedSuccess(saved));
        return;
      }
      const url = apiEndpoints.genPath('qvrTodo.schedule.instance.groups', { scheduleID });
      const call = { ...common, url, data: { ...group, todo_schedule: scheduleID } };
      const added = readRecord(await APIcall.post<RecipientGroup>(call));
      dispatch(onboardActivityActions.updateGroupAddedSuccess(added));
    },

  /** Does nothing about a group that was never stored. */
  deleteGroup:
    ({ id, url, todo_schedule: scheduleID }: RecipientGroup): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      if (!url) return;
      await APIcall.del({ url, token: true, preventShowError: true });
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
      return (await APIcall.get<number>({ url, query, token: true })).body;
    },
};
