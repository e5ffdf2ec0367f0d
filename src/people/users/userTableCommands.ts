import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forExtras } from '#/backend/http/forExtras';
import type { ApiClient, ListAnswer, Query } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import { readRows } from '#/backend/http/readRows';
import type { ActiveSession } from '#/backend/session/records';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import type { User } from '#/core/users/records';
import type { LastSignIns, UserFieldOption, UserSearchResult } from '../records';
import { userEntityActions } from './userEntityActions';

const tableSessions = new NewestLoad();

/** For the administration's table of people: `usersAdmin.list`. */
export const userTableThunks = {
  /** Tells what it finds; the table gets it with `loadActiveSessions`. */
  getUsersBy_v2: (query: Query, orderBy = 'last_name'): Command<Promise<ListAnswer<User>>> =>
    loadForTable(async (APIcall) => {
      const url = apiEndpoints.genPath('qvrUser.users');
      const options = { url, query: { ...query, order_by: orderBy }, token: true };
      return await fetchList<User>(APIcall, { ...options, preventShowError: true });
    }),

  /** The same for a keyword. The search knows active people alone, and answers all of them at once. */
  loadUserElasticSearch: ({
    searchValue,
  }: {
    readonly searchValue: string;
  }): Command<Promise<ListAnswer<User>>> =>
    loadForTable(async (APIcall) => {
      const users = readRows(
        await APIcall.get<readonly UserSearchResult[]>({
          url: apiEndpoints.genPath('qvrSearch.users'),
          query: { q: searchValue },
          token: true,
          preventShowError: true,
        }),
      );
      return { count: users.length, next: null, previous: null, results: users.map(toUser) };
    }),

  /** Adds to a list of people when each signed in last, and shows it in the table. */
  loadActiveSessions:
    (users: ListAnswer<User>, names: readonly string[] = []): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      const filter = new FilterQueryBuilder().in('user.username', names);
      try {
        const sessions = await tableSessions.begin(
          fetchWholeList<ActiveSession>(forExtras(APIcall), {
            url: apiEndpoints.genPath('authentication.activeSessions'),
            query: { detail: 'yes', qvr_filters: filter.asQueryString() },
            token: true,
            preventShowError: true,
          }),
        );
        if (sessions === 'dropped') return;
        dispatch(userEntityActions.addUserSessionSuccess(users, readLastSignIns(sessions)));
      } catch (error) {
        dispatch(userEntityActions.addUserSessionFail());
        throw error;
      }
    },

  /** Which fields a person's record has, for the table's filter. */
  loadUserOptions:
    (): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      try {
        const answer = await forExtras(APIcall).get<
          ListAnswer<{ readonly fields_info: readonly UserFieldOption[] }>
        >({
          url: apiEndpoints.genPath('commons.object_mapping'),
          query: { fields_info: true, model: 'qvruser' },
          token: true,
        });
        dispatch(
          userEntityActions.loadUserOptionsSuccess(readList(answer).results[0]?.fields_info ?? []),
        );
      } catch (error) {
        dispatch(userEntityActions.loadUserOptionsFail());
        throw error;
      }
    },
};

function loadForTable<Answer>(
  load: (APIcall: ApiClient) => Promise<Answer>,
): Command<Promise<Answer>> {
  return async (dispatch, _getState, { APIcall }) => {
    dispatch(userEntityActions.loadUserStart());
    try {
      return await load(APIcall);
    } catch (error) {
      dispatch(userEntityActions.loadUserFail());
      throw error;
    }
  };
}

/** A find as the table shows it. People sign in by their address unless the search says otherwise. */
function toUser({ pk, display_value, email, images: _images, ...rest }: UserSearchResult): User {
  const address = email ?? '';
  return {
    full_name: display_value,
    username: address,
    ...rest,
    email: address,
    id: Number(pk),
    is_active: true,
  };
}

/** The newest session is the last one of its list. */
function readLastSignIns(sessions: readonly ActiveSession[]): LastSignIns {
  return Object.fromEntries(
    sessions.flatMap(({ username, details }) => {
      const last = details?.at(-1)?.last_logged_in;
      return username && last ? [[username, last]] : [];
    }),
  );
}
