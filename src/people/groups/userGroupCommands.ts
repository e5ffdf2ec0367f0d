import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { createOnce } from '#/backend/http/createOnce';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import { isHttpFailure } from '#/backend/http/httpFailure';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readList } from '#/backend/http/readList';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import { joinExpression, mergeExpression } from './groupExpression';
import type { GroupMember, GroupParts, UserGroup } from './records';

const NEWEST_FIRST = '-sys_date_created';
const SEARCH_LIMIT = 20;
const PICKER_LIMIT = 100;

export interface ListPart {
  readonly limit?: number;
  readonly offset?: number;
}

/** What makes use of a group, so that it can't be deleted. */
export interface GroupUse {
  readonly id: number;
  readonly name: string;
}

/** Saved audiences. Views that call these tell of failures themselves. */
export const userGroupThunks = {
  getGroups: (part: ListPart): Command<Promise<ListAnswer<UserGroup>>> =>
    loadGroups(filterActive(), { ...part, order_by: NEWEST_FIRST }),

  /** For pickers, while somebody types. */
  searchGroup:
    (text: string): Command<Promise<readonly UserGroup[]>> =>
    async (dispatch) => {
      const filter = filterActive().contains('name', text);
      const query = { limit: SEARCH_LIMIT, order_by: NEWEST_FIRST };
      return (await dispatch(loadGroups(filter, query))).results;
    },

  /** For pickers, when they open. */
  getAllActiveGroups: (): Command<Promise<readonly UserGroup[]>> => async (dispatch) =>
    (await dispatch(loadGroups(filterActive(), { limit: PICKER_LIMIT }))).results,

  /** Also one that was deleted since. */
  findGroup:
    (id: number): Command<Promise<UserGroup | undefined>> =>
    async (dispatch) => {
      const sameGroup = new FilterQueryBuilder().equalTo('id', id);
      return (await dispatch(loadGroups(sameGroup, { limit: 1 }))).results[0];
    },

  createGroup:
    (name: string, parts: GroupParts): Command<Promise<UserGroup>> =>
    (dispatch) => {
      const url = apiEndpoints.genPath('qvrUserGroups.groups');
      return dispatch(addGroup(url, { active: true, filter: joinExpression(parts), name }));
    },

  /** Sends what was changed, and nothing else. Whom a colleague has added or taken out meanwhile stays so. */
  updateGroup:
    (group: UserGroup, name: string, parts: GroupParts): Command<Promise<UserGroup>> =>
    async (dispatch, _getState, { APIcall }) => {
      const before = group.filter ?? '';
      const data: { name?: string; filter?: string } = {};
      if (name !== group.name) data.name = name;
      if (mergeExpression(before, parts, before) !== before) {
        const sameGroup = filterActive().equalTo('id', group.id);
        const [latest] = (await dispatch(loadGroups(sameGroup, { limit: 1 }))).results;
        if (!latest) throw new Error(formatMessage({ id: 'console.groups.gone' }));
        data.filter = mergeExpression(before, parts, latest.filter ?? '');
      }
      const url = genGroupPath(group);
      const answer = await forChanges(APIcall).patch<UserGroup>({ url, data, ...QUIETLY });
      return readChanged(APIcall, answer, { known: () => group });
    },

  cloneGroup:
    ({ id }: UserGroup, name: string): Command<Promise<UserGroup>> =>
    (dispatch) => {
      const url = apiEndpoints.genPath('qvrUserGroups.groups.instance.clone', { group_id: id });
      return dispatch(addGroup(url, { name }));
    },

  /** Gives the announcements that still need the group: then it stays. */
  deleteGroup:
    (group: UserGroup): Command<Promise<readonly GroupUse[]>> =>
    async (_dispatch, _getState, { APIcall }) => {
      try {
        await forChanges(APIcall).patch({
          url: genGroupPath(group),
          data: { active: false },
          ...QUIETLY,
        });
        return [];
      } catch (error) {
        const ids = listAnnouncements(error);
        if (ids.length === 0) throw error;
        return Promise.all(
          ids.map(async (notificationID) => {
            const url = apiEndpoints.genPath('qvrNotification.notification', { notificationID });
            return (await APIcall.get<GroupUse>({ url, ...QUIETLY })).body;
          }),
        );
      }
    },

  /** Whom an expression means; without one, everybody. */
  getMembers:
    (filter: string, query: ListPart): Command<Promise<ListAnswer<GroupMember>>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const call = { query: { ...query }, ...QUIETLY };
      return readList(
        filter
          ? await APIcall.post<ListAnswer<GroupMember>>({
              url: apiEndpoints.genPath('qvrUserGroups.filter.execute'),
              data: { filter },
              ...call,
            })
          : await APIcall.get<ListAnswer<GroupMember>>({
              url: apiEndpoints.genPath('qvrUserGroups.filter'),
              ...call,
            }),
      );
    },
};

const QUIETLY = { token: true, preventShowError: true } as const;

function addGroup(url: string, data: Omit<UserGroup, 'id'>): Command<Promise<UserGroup>> {
  return (dispatch, _getState, { APIcall }) =>
    createOnce<UserGroup>({
      url,
      data,
      create: async () =>
        readRecord(await forChanges(APIcall).post<UserGroup>({ url, data, ...QUIETLY })),
      find: async (isOurs) => {
        const newest = { limit: SEARCH_LIMIT, order_by: NEWEST_FIRST };
        const { results } = await dispatch(loadGroups(filterActive(), newest));
        return results.find(isOurs);
      },
    });
}

function loadGroups(
  filter: FilterQueryBuilder,
  query: ListPart & { readonly order_by?: string },
): Command<Promise<ListAnswer<UserGroup>>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrUserGroups.groups');
    return await fetchList<UserGroup>(APIcall, {
      url,
      query: { qvr_filters: filter.asQueryString(), ...query },
      ...QUIETLY,
    });
  };
}

function filterActive(): FilterQueryBuilder {
  return new FilterQueryBuilder().equalTo('active', 'True');
}

function genGroupPath({ id }: UserGroup): string {
  return apiEndpoints.genPath('qvrUserGroups.groups.instance', { group_id: id });
}

interface Refused {
  readonly errors?: readonly {
    readonly message?: string;
    readonly reason?: { readonly QvrAnnouncement?: readonly { readonly id: number }[] };
  }[];
}

function listAnnouncements(error: unknown): readonly number[] {
  const answer = isHttpFailure(error) ? (error.response?.body as Refused | undefined) : undefined;
  const first = answer?.errors?.[0];
  if (!first?.message?.includes('announcements')) return [];
  return first.reason?.QvrAnnouncement?.map(({ id }) => id) ?? [];
}
