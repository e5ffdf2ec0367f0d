import { formActions } from '#/core/forms/formActions';
import { getFormValue } from '#/core/forms/formSelectors';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { isGroupReady } from '../announcementBody';
import { audienceThunks } from '../audienceCommands';
import { GROUP_DIMENSIONS, type AnnouncementGroup } from '../records';

type Groups = readonly AnnouncementGroup[];

/**
 * Puts a changed group into the form and counts whom it reaches now. Until that is known it has no `user_count`, and
 * nothing is published: it could go to people of whom its writer doesn't know. See `isCountMissing`.
 */
export function changeGroup(
  form: string,
  groups: Groups,
  index: number,
  group: AnnouncementGroup,
): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const isReady = isGroupReady(group);
    const changed = { ...group, time_limit: 0, real_members: undefined };
    const uncounted = { ...changed, user_count: isReady ? undefined : 0 };
    dispatch(formActions.change(form, 'groups', groups.with(index, uncounted)));
    if (!isReady) return;

    const count = await dispatch(audienceThunks.getUserCount(group)).catch(passOver);
    // By now it may stand elsewhere, mean others or be gone.
    const latest = (getFormValue(getState(), form, 'groups') ?? []) as Groups;
    const counted = latest.map((other) =>
      other.user_count === undefined && isSameAudience(other, group)
        ? {
            ...other,
            user_count: count?.userCount,
            time_limit: count?.timeLimit,
            real_members: count?.realMembers,
          }
        : other,
    );
    if (latest.some((other, place) => other !== counted[place])) {
      dispatch(formActions.change(form, 'groups', counted));
    }
  };
}

/** It could not be counted. While it is on its way, the group has a `time_limit`. */
export function isCountMissing(group: AnnouncementGroup): boolean {
  return isGroupReady(group) && group.user_count === undefined && group.time_limit === undefined;
}

function isSameAudience(one: AnnouncementGroup, other: AnnouncementGroup): boolean {
  return [...GROUP_DIMENSIONS, 'adhoc_group' as const, 'include_remote' as const].every(
    (key) => one[key] === other[key],
  );
}
