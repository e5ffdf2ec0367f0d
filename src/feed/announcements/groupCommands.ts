import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { announcementActions } from './announcementActions';
import { isSameText } from './announcementBody';
import { NEW_ANNOUNCEMENT, type AnnouncementGroup, type AnnouncementId } from './records';

interface GroupsToSave {
  readonly id: AnnouncementId;
  /** As they stand in the form. */
  readonly groups: readonly AnnouncementGroup[];
  /** As the form knew them before anybody changed something. Groups that others have added since stay. */
  readonly before: readonly AnnouncementGroup[];
}

export const groupThunks = {
  /**
   * Stores what was changed, and deletes what was removed once all else is stored. Gives the groups as they stand then:
   * where one could not be stored, the others have their ids, so that the next try doesn't add them again.
   */
  saveAllGroups:
    ({ id, groups, before }: GroupsToSave): Command<Promise<SavedGroups>> =>
    async (dispatch) => {
      const results = await Promise.allSettled(
        groups.map(async (group) =>
          before.some((known) => isSameText(known, group))
            ? group
            : dispatch(groupThunks.saveGroup(group, id)),
        ),
      );
      const saved = results.map((result, index) =>
        result.status === 'fulfilled' ? result.value : groups[index],
      ) as readonly AnnouncementGroup[];
      if (results.some(({ status }) => status === 'rejected')) {
        return { groups: saved, isComplete: false };
      }
      const removed = before.filter((known) => !groups.some((group) => group.id === known.id));
      const deletions = await Promise.allSettled(
        removed.map((group) => dispatch(groupThunks.deleteGroup(group))),
      );
      return { groups: saved, isComplete: deletions.every(({ status }) => status === 'fulfilled') };
    },

  /** Gives the group as the server keeps it. */
  saveGroup:
    (group: AnnouncementGroup, id: AnnouncementId): Command<Promise<AnnouncementGroup>> =>
    async (dispatch, _getState, { APIcall }) => {
      const isNew = group.notification === NEW_ANNOUNCEMENT;
      const data = { ...group, notification: isNew ? Number(id) : group.notification };
      if (group.url) {
        const call = { url: group.url, data, token: true };
        const answer = await forChanges(APIcall).patch<AnnouncementGroup>(call);
        const saved = await readChanged(APIcall, answer);
        dispatch(announcementActions.updateGroupSavedSuccess(saved));
        return saved;
      }
      const path = 'qvrNotification.notification.groups';
      const url = apiEndpoints.genPath(path, { notificationID: id });
      const answer = await forChanges(APIcall).post<AnnouncementGroup>({ url, data, token: true });
      const added = readRecord(answer);
      dispatch(announcementActions.updateGroupAddedSuccess(added));
      return added;
    },

  /** Does nothing about a group that was never stored. */
  deleteGroup:
    ({ id, url, notification }: AnnouncementGroup): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      if (!url) return;
      await forChanges(APIcall).del({ url, token: true });
      dispatch(announcementActions.updateGroupDeletedSuccess(id, notification));
    },
};

interface SavedGroups {
  readonly groups: readonly AnnouncementGroup[];
  readonly isComplete: boolean;
}
