import { chunk } from 'es-toolkit/array';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forExtras } from '#/backend/http/forExtras';
import type { ApiClient, ListAnswer, Query } from '#/backend/http/httpTypes';
import { readRecord } from '#/backend/http/readRecord';
import { ACTION_TYPES } from '#/core/actionTypes';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import type { User } from '#/core/users/records';
import { isTimestampExpired } from '#/core/utilities/isTimestampExpired';
import type { DepartmentRecord } from '../records';
import { userEntityActions } from './userEntityActions';

/** A page of people, as `getUsersBy` asks for it. */
export interface UsersPage {
  readonly limit?: number;
  readonly offset?: number;
  /** A leading "-" turns the order round. */
  readonly orderBy?: string;
  /** Only the people whom the directory hides. */
  readonly getHideFromDirectory?: boolean;
  readonly getInactiveUsers?: boolean;
}

/** Servers refuse addresses that are much longer. */
const MOST_IDS = 200;

const runningLoads = new WeakMap<ApiClient, Map<number, Promise<User>>>();

export const userLoadThunks = {
  /**
   * Sees to it that a person's record is there. A known record comes back at once, while an expired one loads anew.
   * With `force` it always loads, and waits for the answer. After a failed load only `force` tries again. `isExtra` is
   * for pages that can do without the record.
   */
  addUserEntity:
    (userID: number, force = false, isExtra = false): Command<Promise<User>> =>
    async (dispatch, getState, { APIcall }) => {
      if (!userID) throw new Error('userID not provided');
      const state = getState();
      const known = selectEntity(state, 'users', userID);
      const { error, loading, timestamp } = state.containersStatus.users[userID] ?? {};
      const running = runningLoads.get(APIcall)?.get(userID);
      const isExpired = timestamp !== undefined && isTimestampExpired(timestamp, state);
      const isNeeded = !error && (known ? isExpired && !loading : !running);
      const load = force || isNeeded ? dispatch(loadUser(userID, isExtra)) : running;

      if (known && !force) {
        load?.catch(passOver);
        return known;
      }
      if (load) return load;
      throw new Error(`User ${userID} prevented from loading since has API errors: ${error}`);
    },

  /** All of them, however many pages they take. `preventShowError` is for pages that tell of a failure themselves. */
  getListUsersByID:
    (
      ids: readonly number[],
      includeHidden = false,
      preventShowError = false,
    ): Command<Promise<Pick<ListAnswer<User>, 'count' | 'results'>>> =>
    async (dispatch, _getState, { APIcall }) => {
      const load = (part: readonly number[]) =>
        fetchWholeList<User>(forExtras(APIcall), {
          url: apiEndpoints.genPath('qvrUser.users'),
          query: {
            qvr_filters: encodeURI(new FilterQueryBuilder().in('id', part).asQueryString()),
            hidden_user: includeHidden ? 'True' : undefined,
          },
          token: true,
          preventShowError,
        });
      dispatch(userEntityActions.addUsersEntitiesStart());
      try {
        const parts = ids.length > MOST_IDS ? chunk(ids, MOST_IDS) : [ids];
        const found = await Promise.all(parts.map(load));
        const users = found.flatMap((part) => (part === 'dropped' ? [] : part));
        dispatch(userEntityActions.addUsersEntitiesSuccess({ count: users.length, users }));
        return { count: users.length, results: users };
      } catch (error) {
        dispatch(userEntityActions.addUsersEntitiesFail());
        throw error;
      }
    },

  getUsersBy:
    ({
      limit = 24,
      offset,
      orderBy = 'last_name',
      getHideFromDirectory = false,
      getInactiveUsers = false,
    }: UsersPage = {}): Command<Promise<void>> =>
    async (dispatch) => {
      const isInactive = getInactiveUsers && !getHideFromDirectory;
      const filter = new FilterQueryBuilder().equalTo('is_active', isInactive ? 'False' : 'True');
      if (getHideFromDirectory) filter.isTrue('qvr_dict.confidential_hire');
      await dispatch(
        loadUserList({
          qvr_filters: encodeURI(filter.asQueryString()),
          hidden_user: getHideFromDirectory || isInactive || undefined,
          offset,
          limit,
          order_by: orderBy,
        }),
      );
    },

  /** Looks up the id of a person's department, of which the record holds only the name. */
  getDepartmentID:
    (userID: number): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const user = selectEntity(getState(), 'users', userID);
      if (!user) throw new Error("Error - this user doesn't exist");
      if (!user.department) return;
      dispatch(userEntityActions.getDepartmentIdStart());
      const filter = new FilterQueryBuilder().equalTo('name', user.department).asQueryString();
      try {
        const answer = await fetchList<DepartmentRecord>(APIcall, {
          url: apiEndpoints.genPath('qvrUser.department'),
          query: { qvr_filters: encodeURI(filter) },
          token: true,
        });
        const [department] = answer.results;
        dispatch(
          department
            ? userEntityActions.getDepartmentIdSuccess(userID, department)
            : { type: ACTION_TYPES.WK_EXIT_LOADING },
        );
      } catch (error) {
        dispatch(userEntityActions.getDepartmentIdFail());
        throw error;
      }
    },
};

function loadUser(userID: number, isExtra: boolean): Command<Promise<User>> {
  return (dispatch, _getState, { APIcall }) => {
    const loads = runningLoads.get(APIcall) ?? new Map<number, Promise<User>>();
    runningLoads.set(APIcall, loads);
    const load = dispatch(fetchUser(userID, isExtra)).finally(() => {
      if (loads.get(userID) === load) loads.delete(userID);
    });
    loads.set(userID, load);
    return load;
  };
}

function fetchUser(userID: number, isExtra: boolean): Command<Promise<User>> {
  return async (dispatch, _getState, { APIcall }) => {
    dispatch(userEntityActions.addUserEntityStart(userID));
    try {
      const url = apiEndpoints.genPath('qvrUser.users.instance', { userID });
      const client = isExtra ? forExtras(APIcall) : APIcall;
      const user = readRecord(await client.get<User>({ url, token: true, preventShowError: true }));
      dispatch(userEntityActions.addUserEntitySuccess(userID, user));
      return user;
    } catch (error) {
      dispatch(userEntityActions.addUserEntityFail(userID));
      throw error;
    }
  };
}

function loadUserList(query: Query): Command<Promise<ListAnswer<User>>> {
  return async (dispatch, _getState, { APIcall }) => {
    dispatch(userEntityActions.addUsersEntitiesStart());
    try {
      const url = apiEndpoints.genPath('qvrUser.users');
      const page = await fetchList<User>(APIcall, { url, query, token: true });
      const { count, results } = page;
      dispatch(userEntityActions.addUsersEntitiesSuccess({ count, users: results }));
      return page;
    } catch (error) {
      dispatch(userEntityActions.addUsersEntitiesFail());
      throw error;
    }
  };
}
