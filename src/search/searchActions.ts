import { ACTION_TYPES } from '#/core/actionTypes';
import type { User } from '#/core/users/records';
import type { SearchContextName, SearchResult, UserResult } from './records';

export const searchActions = {
  setUserInput: (userInput: string) => ({ type: ACTION_TYPES.SET_SEARCH_USER_INPUT, userInput }),
  /** Another place to search: what was typed and found goes. */
  setContextName: (contextName: SearchContextName | null) => ({
    type: ACTION_TYPES.SET_SEARCH_CONTEXT_NAME,
    contextName,
  }),
  searchStart: () => ({ type: ACTION_TYPES.SEARCH_START }),
  searchSuccess: (results: readonly SearchResult[]) => ({
    type: ACTION_TYPES.SEARCH_SUCCESS,
    results,
  }),
  searchFail: (error: unknown) => ({ type: ACTION_TYPES.SEARCH_FAIL, error }),
  setUserSearchInput: (userInput: string) => ({
    type: ACTION_TYPES.SET_USER_SEARCH_INPUT,
    userInput,
  }),
  searchUserStart: () => ({ type: ACTION_TYPES.USER_SEARCH_START }),
  searchUserSuccess: (results: readonly (UserResult | User)[]) => ({
    type: ACTION_TYPES.USER_SEARCH_SUCCESS,
    results,
  }),
  searchUserFail: (error: unknown) => ({ type: ACTION_TYPES.USER_SEARCH_FAIL, error }),
  setDefaultSearchUser: (user: User | null) => ({
    type: ACTION_TYPES.USER_SEARCH_SET_DEFAULT,
    user,
  }),
};
