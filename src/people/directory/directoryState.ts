import { original, type Draft } from '@reduxjs/toolkit';
import { tableReducer } from '#/core/store/tableReducer';
import type { UserFilterKey } from '../records';
import type { directoryActions } from './directoryActions';
import { DIRECTORY_SORT_ORDERS } from './directoryRecords';
import type { favoriteUserActions } from './favoriteUserActions';

/** The list of colleagues, by id, and the one that is looked at. */
export interface DirectoryState {
  /** The letter that the list stands at. */
  readonly alphabetLetter: string;
  readonly favoriteUserButton: { readonly error: unknown; readonly isLoading: boolean };
  readonly filterBy: UserFilterKey;
  readonly openAddEmployeeWorkflow: { readonly failed: boolean; readonly isLoading: boolean };
  readonly selectedUser: {
    /** Everybody who was selected before, each once. */
    readonly cache: readonly number[];
    readonly error: unknown;
    readonly id: number | null;
    readonly isLoading: boolean;
  };
  /** Sent to the server as it is. */
  readonly sortBy: string;
  readonly users: {
    readonly error: unknown;
    /** Null until a list has come. */
    readonly ids: readonly number[] | null;
    readonly isLoading: boolean;
    readonly isLoadingNext: boolean;
    readonly isLoadingPrev: boolean;
    readonly isPrependScrollFixRequired: boolean;
    readonly isScrollToActiveUserRequired: boolean;
    readonly isScrollToDividerRequired: boolean;
    /** Lead to the people after and before the loaded ones. */
    readonly pagination: { readonly next: string | null; readonly prev: string | null };
  };
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly directory: DirectoryState;
  }
}

const INITIAL: DirectoryState = {
  alphabetLetter: 'A',
  favoriteUserButton: { error: null, isLoading: false },
  filterBy: 'MY_TEAM',
  openAddEmployeeWorkflow: { failed: false, isLoading: false },
  selectedUser: { cache: [], error: null, id: null, isLoading: false },
  sortBy: DIRECTORY_SORT_ORDERS.LAST_NAME,
  users: {
    error: null,
    ids: null,
    isLoading: false,
    isLoadingNext: false,
    isLoadingPrev: false,
    isPrependScrollFixRequired: false,
    isScrollToActiveUserRequired: false,
    isScrollToDividerRequired: false,
    pagination: { next: null, prev: null },
  },
};

export const directoryReducer = tableReducer<
  DirectoryState,
  typeof directoryActions | typeof favoriteUserActions
>(INITIAL, {
  GET_DIRECTORY_USERS_START: (state, { noResetList }) => ({
    ...state,
    users: {
      ...(noResetList ? state.users : INITIAL.users),
      error: null,
      isLoading: true,
      // Their answers are no longer waited for.
      isLoadingNext: false,
      isLoadingPrev: false,
    },
  }),
  GET_DIRECTORY_USERS_SUCCESS: (state, action) => {
    state.users.isLoading = false;
    state.users.ids = action.users.map(({ id }) => id);
    state.users.pagination = action.pagination;
    state.users.isScrollToActiveUserRequired = action.isScrollToActiveUserRequired;
  },
  GET_DIRECTORY_USERS_FAILURE: (state, { error }) => {
    state.users.isLoading = false;
    state.users.error = error;
  },

  GET_PREV_DIRECTORY_USERS_START: ({ users }) => {
    users.isLoadingPrev = true;
  },
  GET_PREV_DIRECTORY_USERS_SUCCESS: ({ users }, { users: loaded, prevUrl }) => {
    const ids = original(users)?.ids ?? [];
    users.ids = [...findNewIds(loaded, ids), ...ids];
    users.isLoadingPrev = false;
    users.pagination.prev = prevUrl;
    users.isPrependScrollFixRequired = true;
  },
  GET_PREV_DIRECTORY_USERS_FAILURE: ({ users }) => {
    users.isLoadingPrev = false;
  },
  GET_NEXT_DIRECTORY_USERS_START: ({ users }) => {
    users.isLoadingNext = true;
  },
  GET_NEXT_DIRECTORY_USERS_SUCCESS: ({ users }, { users: loaded, nextUrl }) => {
    const ids = original(users)?.ids ?? [];
    users.ids = [...ids, ...findNewIds(loaded, ids)];
    users.isLoadingNext = false;
    users.pagination.next = nextUrl;
  },
  GET_NEXT_DIRECTORY_USERS_FAILURE: ({ users }) => {
    users.isLoadingNext = false;
  },

  SET_SORT_USERS_BY: (state, { sortBy }) => {
    state.sortBy = sortBy;
  },
  SET_FILTER_USERS_BY: (state, { filterBy }) => {
    state.filterBy = filterBy;
  },
  SET_ALPHABET_LETTER: (state, { alphabetLetter }) => {
    state.alphabetLetter = alphabetLetter;
  },
  RESET_DIRECTORY_OPTIONS: (state) => {
    const { alphabetLetter, filterBy, sortBy } = INITIAL;
    Object.assign(state, { alphabetLetter, filterBy, sortBy });
  },

  DIRECTORY_PREPEND_SCROLL_FIXED: ({ users }) => {
    users.isPrependScrollFixRequired = false;
  },
  DIRECTORY_SCROLLED_TO_ACTIVE_USER: ({ users }) => {
    users.isScrollToActiveUserRequired = false;
  },
  DIRECTORY_SCROLL_TO_DIVIDER_REQUIRED: ({ users }) => {
    users.isScrollToDividerRequired = true;
  },
  DIRECTORY_SCROLLED_TO_DIVIDER: ({ users }) => {
    users.isScrollToDividerRequired = false;
  },

  SELECT_DIRECTORY_USER_START: ({ selectedUser }) => {
    Object.assign(selectedUser, { error: null, id: null, isLoading: true });
  },
  SELECT_DIRECTORY_USER_SUCCESS: ({ selectedUser }, { user }) => {
    Object.assign(selectedUser, { error: null, id: user.id, isLoading: false });
    if (!selectedUser.cache.includes(user.id)) selectedUser.cache.push(user.id);
  },
  SELECT_DIRECTORY_USER_FAILURE: ({ selectedUser }, { error }) => {
    selectedUser.isLoading = false;
    selectedUser.error = error;
  },

  FAVORITE_USER_START: startFavorite,
  UNFAVORITE_USER_START: startFavorite,
  FAVORITE_USER_SUCCESS: (state) => {
    state.favoriteUserButton = { error: null, isLoading: false };
  },
  UNFAVORITE_USER_SUCCESS: (state, { userID }) => {
    state.favoriteUserButton = { error: null, isLoading: false };
    if (state.filterBy !== 'MY_FAVORITES' || !state.users.ids) return;
    state.users.ids = state.users.ids.filter((id) => id !== userID);
  },
  FAVORITE_USER_FAIL: failFavorite,
  UNFAVORITE_USER_FAIL: failFavorite,

  OPEN_ADD_EMPLOYEE_WORKFLOW_START: (state) => {
    state.openAddEmployeeWorkflow = { failed: false, isLoading: true };
  },
  OPEN_ADD_EMPLOYEE_WORKFLOW_SUCCESS: (state) => {
    state.openAddEmployeeWorkflow = { failed: false, isLoading: false };
  },
  OPEN_ADD_EMPLOYEE_WORKFLOW_FAIL: (state) => {
    state.openAddEmployeeWorkflow = { failed: true, isLoading: false };
  },
});

function startFavorite(state: Draft<DirectoryState>): void {
  state.favoriteUserButton = { error: null, isLoading: true };
}

function failFavorite(state: Draft<DirectoryState>, { error }: { readonly error: unknown }): void {
  state.favoriteUserButton = { error, isLoading: false };
}

/** Pages shift when somebody joins or leaves meanwhile. Nobody shall stand in the list twice for it. */
function findNewIds(loaded: readonly { readonly id: number }[], ids: readonly number[]): number[] {
  const known = new Set(ids);
  return loaded.map(({ id }) => id).filter((id) => !known.has(id));
}
