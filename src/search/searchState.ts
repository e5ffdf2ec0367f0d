import type { Draft } from '@reduxjs/toolkit';
import { tableReducer } from '#/core/store/tableReducer';
import type { User } from '#/core/users/records';
import type { SearchContextName, SearchResult, UserResult } from './records';
import type { searchActions } from './searchActions';

interface Search<Result> {
  /** What the server said to the last search that it refused. */
  readonly error: unknown;
  readonly isLoading: boolean;
  /** Null until a search has been answered. */
  readonly results: readonly Result[] | null;
  readonly userInput: string;
}

/** The search of the header, and beside it the one that the pickers of people use. */
export interface SearchState extends Search<SearchResult> {
  /** What is searched, by the page that is open. */
  readonly contextName: SearchContextName | null;
  readonly userSearch: Search<UserResult | User> & {
    /** Chosen before anybody picks. */
    readonly defaultSelection: User | null;
  };
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly search: SearchState;
  }
}

const IDLE = { error: null, isLoading: false, results: null, userInput: '' };

const INITIAL: SearchState = {
  ...IDLE,
  contextName: null,
  userSearch: { ...IDLE, defaultSelection: null },
};

export const searchReducer = tableReducer<SearchState, typeof searchActions>(INITIAL, {
  SET_SEARCH_USER_INPUT: (state, { userInput }) => type(state, userInput),
  SET_SEARCH_CONTEXT_NAME: (_state, { contextName }) => ({
    ...INITIAL,
    contextName,
  }),
  SEARCH_START: (state) => start(state),
  SEARCH_SUCCESS: (state, { results }) => {
    state.isLoading = false;
    state.results = results as Draft<SearchResult>[];
  },
  SEARCH_FAIL: (state, { error }) => fail(state, error),
  SET_USER_SEARCH_INPUT: ({ userSearch }, action) => type(userSearch, action.userInput),
  USER_SEARCH_START: ({ userSearch }) => start(userSearch),
  USER_SEARCH_SUCCESS: ({ userSearch }, action) => {
    userSearch.isLoading = false;
    userSearch.results = action.results as Draft<UserResult | User>[];
  },
  USER_SEARCH_FAIL: ({ userSearch }, { error }) => fail(userSearch, error),
  USER_SEARCH_SET_DEFAULT: ({ userSearch }, { user }) => {
    userSearch.defaultSelection = user as Draft<User> | null;
  },
});

type AnySearch = Draft<Search<unknown>>;

/** An empty box has found nothing, whatever is still on its way. */
function type(search: AnySearch, userInput: string): void {
  if (!userInput.trim()) Object.assign(search, IDLE);
  search.userInput = userInput;
}

function start(search: AnySearch): void {
  search.error = null;
  search.isLoading = true;
}

function fail(search: AnySearch, error: unknown): void {
  search.isLoading = false;
  search.error = error;
}
