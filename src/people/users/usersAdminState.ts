import { tableReducer } from '#/core/store/tableReducer';
import type { AdminUserList, UserAssignment, UserFieldOption } from '../records';
import type { userEntityActions } from './userEntityActions';

export interface UsersAdminState {
  /** How many people match the last list request. */
  readonly count: number;
  readonly fieldOptions: readonly UserFieldOption[];
  readonly isLoading: boolean;
  /** The person whose record or role is on its way. */
  readonly isLoadingRole: number | null;
  readonly isSearching: boolean;
  /** The last page of the administration's table. */
  readonly list: AdminUserList;
  readonly next: string | null;
  /** What the searches look for. */
  readonly searchTerm: string;
  readonly userAssignment: Readonly<Record<number, UserAssignment>>;
  /** The last page of a list: position to id. */
  readonly users: Readonly<Record<number, number>>;
  /** What a picker has gathered over its pages. */
  readonly usersList: readonly number[];
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly usersAdmin: UsersAdminState;
  }
}

const INITIAL: UsersAdminState = {
  count: 0,
  fieldOptions: [],
  isLoading: false,
  isLoadingRole: null,
  isSearching: false,
  list: { count: 0, results: [] },
  next: null,
  searchTerm: '',
  userAssignment: {},
  users: {},
  usersList: [],
};

export const usersAdminReducer = tableReducer<UsersAdminState, typeof userEntityActions>(INITIAL, {
  ADD_USERS_ENTITIES_START: startLoading,
  REMOVE_USER_ENTITY_START: startLoading,
  LOAD_USER_START: startLoading,
  ADD_USER_START: startLoading,
  CHANGE_START_DATE_USER_START: startLoading,
  CHANGE_START_DATE_USER_SUCCESS: endLoading,
  CHANGE_START_DATE_USER_FAIL: endLoading,
  LOAD_USER_FAIL: endLoading,
  ADD_USER_SUCCESS: endLoading,
  ADD_USER_FAIL: endLoading,
  ADD_USER_SESSION_FAIL: endLoading,

  ADD_USER_ENTITY_START: (state, { userId }) => {
    state.isLoadingRole = userId;
  },
  ADD_USER_ENTITY_SUCCESS: endRole,
  ADD_USER_ENTITY_FAIL: endRole,
  REMOVE_USER_ENTITY: (state, { userId }) => {
    const results = state.list.results.filter(({ id }) => id !== userId);
    state.list.count -= state.list.results.length - results.length;
    state.list.results = results;
    state.count -= 1;
    state.isLoading = false;
    state.isLoadingRole = null;
  },

  ADD_USERS_ENTITIES_SUCCESS: (state, action) => {
    const ids = action.users.map(({ id }) => id);
    if (action.resetUsersList) Object.assign(state, { users: {}, usersList: [] });
    if (action.concate) state.usersList = [...new Set([...state.usersList, ...ids])];
    else state.users = Object.fromEntries(ids.entries());
    state.count = action.count;
    state.next = action.next;
    state.isLoading = false;
    state.isSearching = false;
  },
  ADD_USERS_ENTITIES_FAIL: (state) => {
    state.isLoading = false;
    state.isSearching = false;
  },
  IS_SEARCHING_USER_START: (state) => {
    state.isSearching = true;
  },
  SET_USER_SEARCH_TERM: (state, { searchTerm }) => {
    state.searchTerm = searchTerm;
  },
  RESET_USER_LIST: (state) => {
    state.users = {};
    state.usersList = [];
  },

  LOAD_USER_ASSIGNMENT_START: (state, { userID }) => {
    state.userAssignment[userID] = { isLoading: true, groups: {}, error: null };
  },
  LOAD_USER_ASSIGNMENT_SUCCESS: (state, { userID, groups }) => {
    state.userAssignment[userID] = {
      error: state.userAssignment[userID]?.error ?? null,
      groups,
      isLoading: false,
    };
  },
  LOAD_USER_ASSIGNMENT_ERROR: (state, { userID, error }) => {
    state.userAssignment[userID] = {
      error,
      groups: state.userAssignment[userID]?.groups ?? {},
      isLoading: false,
    };
  },

  LOAD_USER_OPTIONS_SUCCESS: (state, { options }) => ({ ...state, fieldOptions: options }),
  LOAD_USER_OPTIONS_FAIL: (state) => {
    state.fieldOptions = [];
  },
  ADD_USER_SESSION_SUCCESS: (state, { users, sessions }) => ({
    ...state,
    isLoading: false,
    list: {
      ...users,
      results: users.results.map((user) => ({
        ...user,
        last_logged_in: sessions && (sessions[user.username || user.email || ''] ?? null),
      })),
    },
  }),
});

function startLoading(state: { isLoading: boolean }) {
  state.isLoading = true;
}

function endLoading(state: { isLoading: boolean }) {
  state.isLoading = false;
}

function endRole(state: { isLoadingRole: number | null }) {
  state.isLoadingRole = null;
}
