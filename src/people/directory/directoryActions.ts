import { ACTION_TYPES } from '#/core/actionTypes';
import type { User } from '#/core/users/records';
import type { UserFilterKey } from '../records';

interface ListLinks {
  readonly next: string | null;
  readonly prev: string | null;
}

export const directoryActions = {
  /** With `noResetList` the list stays on the screen until the new one is there. */
  getDirectoryUsersStart: (noResetList = false) => ({
    type: ACTION_TYPES.GET_DIRECTORY_USERS_START,
    noResetList,
  }),
  getDirectoryUsersSuccess: (
    users: readonly User[],
    totalCount: number,
    pagination: ListLinks,
    isScrollToActiveUserRequired = false,
  ) => ({
    type: ACTION_TYPES.GET_DIRECTORY_USERS_SUCCESS,
    isScrollToActiveUserRequired,
    pagination,
    totalCount,
    users,
  }),
  getDirectoryUsersFailure: (error: unknown) => ({
    type: ACTION_TYPES.GET_DIRECTORY_USERS_FAILURE,
    error,
  }),
  getPrevDirectoryUsersStart: () => ({ type: ACTION_TYPES.GET_PREV_DIRECTORY_USERS_START }),
  getPrevDirectoryUsersSuccess: (users: readonly User[], prevUrl: string | null) => ({
    type: ACTION_TYPES.GET_PREV_DIRECTORY_USERS_SUCCESS,
    prevUrl,
    users,
  }),
  getPrevDirectoryUsersFailure: (error: unknown) => ({
    type: ACTION_TYPES.GET_PREV_DIRECTORY_USERS_FAILURE,
    error,
  }),
  getNextDirectoryUsersStart: () => ({ type: ACTION_TYPES.GET_NEXT_DIRECTORY_USERS_START }),
  getNextDirectoryUsersSuccess: (users: readonly User[], nextUrl: string | null) => ({
    type: ACTION_TYPES.GET_NEXT_DIRECTORY_USERS_SUCCESS,
    nextUrl,
    users,
  }),
  getNextDirectoryUsersFailure: (error: unknown) => ({
    type: ACTION_TYPES.GET_NEXT_DIRECTORY_USERS_FAILURE,
    error,
  }),

  setSortUsersBy: (sortBy: string) => ({ type: ACTION_TYPES.SET_SORT_USERS_BY, sortBy }),
  setFilterUsersBy: (filterBy: UserFilterKey) => ({
    type: ACTION_TYPES.SET_FILTER_USERS_BY,
    filterBy,
  }),
  setAlphabetLetter: (alphabetLetter: string) => ({
    type: ACTION_TYPES.SET_ALPHABET_LETTER,
    alphabetLetter,
  }),
  resetDirectoryOptions: () => ({ type: ACTION_TYPES.RESET_DIRECTORY_OPTIONS }),

  /** The list asks for a scroll with one, and says with the other that it is done. */
  scrollToDividerRequired: () => ({ type: ACTION_TYPES.DIRECTORY_SCROLL_TO_DIVIDER_REQUIRED }),
  scrolledToDivider: () => ({ type: ACTION_TYPES.DIRECTORY_SCROLLED_TO_DIVIDER }),
  scrolledToActiveUser: () => ({ type: ACTION_TYPES.DIRECTORY_SCROLLED_TO_ACTIVE_USER }),
  prependScrollFixed: () => ({ type: ACTION_TYPES.DIRECTORY_PREPEND_SCROLL_FIXED }),

  selectDirectoryUserStart: () => ({ type: ACTION_TYPES.SELECT_DIRECTORY_USER_START }),
  selectDirectoryUserSuccess: (user: User, manager: User | null = null) => ({
    type: ACTION_TYPES.SELECT_DIRECTORY_USER_SUCCESS,
    manager,
    user,
  }),
  /** Keeps the records of somebody who isn't asked for any more. */
  noSelectDirectoryUserSuccess: (user: User, manager: User | null = null) => ({
    type: ACTION_TYPES.NO_SELECT_DIRECTORY_USER_SUCCESS,
    manager,
    user,
  }),
  selectDirectoryUserFailure: (error: unknown) => ({
    type: ACTION_TYPES.SELECT_DIRECTORY_USER_FAILURE,
    error,
  }),

  openAddEmployeeWorkflowStart: () => ({ type: ACTION_TYPES.OPEN_ADD_EMPLOYEE_WORKFLOW_START }),
  openAddEmployeeWorkflowSuccess: () => ({
    type: ACTION_TYPES.OPEN_ADD_EMPLOYEE_WORKFLOW_SUCCESS,
  }),
  openAddEmployeeWorkflowFail: () => ({ type: ACTION_TYPES.OPEN_ADD_EMPLOYEE_WORKFLOW_FAIL }),
};
