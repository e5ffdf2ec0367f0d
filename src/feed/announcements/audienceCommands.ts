/*
 * Loads the job roles and departments that can be chosen, and works out how many people a group
 * reaches and how long that takes. The two loads report through start, success and fail actions in
 * the store and resolve to a boolean. The counting commands return their result instead and let
 * errors through to the caller; `getUserCount` combines them, first finding the count and then
 * asking for the time it needs.
 */
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { describeFailure } from '#/backend/http/describeFailure';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forExtras } from '#/backend/http/forExtras';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import { announcementActions } from './announcementActions';
import {
  GROUP_DIMENSIONS,
  type AnnouncementGroup,
  type AudienceOption,
  type DimensionValue,
  type RecipientCount,
} from './records';

interface NamedRecord extends UnknownRecord {
  readonly id: number;
  readonly name: string;
}

const NOBODY: RecipientCount = { timeLimit: 0, userCount: 0 };

/** Who can be addressed, and how many they are. */
export const audienceThunks = {
  /** Job roles as choices, "None" first: `announcement.jobRoles`. Tells whether they are there. */
  loadJobRoles: (): Command<Promise<boolean>> => async (dispatch, getState) => {
    // False here means only that this call loaded nothing; the request already running may still
    // succeed.
    if (getState().announcement.loadStates.jobRoles.loading) return false;
    dispatch(announcementActions.loadJobRolesStart());
    try {
      const roles = await dispatch(fetchOptions('qvrUser.jobRoles'));
      if (roles === 'dropped') return false;
      // Its null value matches what the audience form passes to the dropdown for a role that isn't
      // picked.
      const none = { key: 0, text: formatMessage({ id: 'label.none' }), value: null };
      dispatch(announcementActions.loadJobRolesSuccess([none, ...roles]));
      return true;
    } catch (error) {
      // Failures end up in the store and not in a rejection, so callers may ignore the promise.
      dispatch(announcementActions.loadJobRolesFail(describeFailure(error)));
      return false;
    }
  },

  /** Departments as choices: `announcement.departments`. Tells whether they are there. */
  loadDepartments: (): Command<Promise<boolean>> => async (dispatch, getState) => {
    // Departments have a load state of their own and can load alongside the job roles.
    if (getState().announcement.loadStates.departments.loading) return false;
    dispatch(announcementActions.loadDepartmentsStart());
    try {
      const departments = await dispatch(fetchOptions('qvrUser.department'));
      if (departments === 'dropped') return false;
      dispatch(announcementActions.loadDepartmentsSuccess(departments));
      return true;
    } catch (error) {
      dispatch(announcementActions.loadDepartmentsFail(describeFailure(error)));
      return false;
    }
  },

  /** How many a group would reach, and how long that takes. Rejects when that can't be told. */
  getUserCount:
    (group: AnnouncementGroup): Command<Promise<RecipientCount>> =>
    async (dispatch) => {
      const { adhoc_group: groupId } = group;
      const members = groupId ? await dispatch(audienceThunks.countMembers(groupId)) : undefined;
      // `??` keeps a count of 0 active members. With `||` it would fall through to `countUsers`,
      // and as the dimensions of a saved group are set to null, that would ask for everybody.
      const userCount = members?.active ?? (await dispatch(countUsers(group)));
      // Negated so that NaN or undefined is treated like 0 as well.
      if (!(userCount > 0)) return NOBODY;
      const timeLimit = await dispatch(audienceThunks.getTimeLimit(userCount));
      return { userCount, timeLimit, ...(members && { realMembers: members.real }) };
    },

  /** Who of a saved group can be reached, and how many belong to it. */
  countMembers:
    (group_id: number): Command<Promise<{ readonly active: number; readonly real: number }>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const path = 'qvrUserGroups.groups.instance.members_count';
      const url = apiEndpoints.genPath(path, { group_id });
      const { body } = await APIcall.get<MembersCount>({ url, token: true });
      // Turns "12" into 12; a missing field gives NaN and then 0.
      return { active: Number(body.active_members) || 0, real: Number(body.real_members) || 0 };
    },

  /** How many seconds it takes to reach so many. */
  getTimeLimit:
    (userCount: number): Command<Promise<number>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrNotification.processingTime');
      const query = { user_count: userCount };
      return (await APIcall.get<number>({ url, query, token: true })).body;
    },
};

interface MembersCount {
  readonly active_members?: unknown;
  readonly real_members?: unknown;
}

function countUsers(group: AnnouncementGroup): Command<Promise<number>> {
  return async (_dispatch, _getState, { APIcall }) => {
    // Only undefined counts as not chosen: a single null, meaning all, is enough to send the
    // request.
    if (GROUP_DIMENSIONS.every((key) => group[key] === undefined)) return 0;
    const url = apiEndpoints.genPath('qvrUser.users.userCount');
    const query = {
      department: writeDimension(group.department),
      include_remote: group.include_remote ?? false,
      job_role: writeDimension(group.job_role),
      location: writeDimension(group.location),
    };
    return (await APIcall.get<number>({ url, query, token: true })).body;
  };
}

/** An empty value asks for all of them, -1 for none. */
function writeDimension(value: DimensionValue): number | string {
  // Location 5, department null and job role undefined are sent as 5, '' and -1.
  return value === undefined ? -1 : (value ?? '');
}

function fetchOptions(
  endpoint: 'qvrUser.department' | 'qvrUser.jobRoles',
): Command<Promise<readonly AudienceOption[] | 'dropped'>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath(endpoint);
    const records = await fetchWholeList<NamedRecord>(forExtras(APIcall), { url, token: true });
    // Passed on before the mapping, as a string has no `map`.
    if (records === 'dropped') return records;
    return records.map(({ id, name }) => ({ key: id, text: name, value: id }));
  };
}
