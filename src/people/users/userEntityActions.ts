import type { ListAnswer } from '#/backend/http/httpTypes';
import { ACTION_TYPES } from '#/core/actionTypes';
import type { RoleContacts, User } from '#/core/users/records';
import type { DepartmentRecord, LastSignIns, UserFieldOption } from '../records';

interface LoadedUsers {
  readonly users: readonly User[];
  readonly count: number;
  readonly next?: string | null;
  readonly resetUsersList?: boolean;
  /** Adds to the ids gathered so far instead of showing one page. */
  readonly concate?: boolean;
}

export const userEntityActions = {
  addUserEntityStart: (userId: number) => ({ type: ACTION_TYPES.ADD_USER_ENTITY_START, userId }),
  addUserEntitySuccess: (userId: number, user: User, timestamp: number = Date.now()) => ({
    type: ACTION_TYPES.ADD_USER_ENTITY_SUCCESS,
    timestamp,
    user,
    userId,
  }),
  addUserEntityFail: (userId: number) => ({ type: ACTION_TYPES.ADD_USER_ENTITY_FAIL, userId }),
  removeUserEntityStart: () => ({ type: ACTION_TYPES.REMOVE_USER_ENTITY_START }),
  removeUserEntity: (userId: number) => ({ type: ACTION_TYPES.REMOVE_USER_ENTITY, userId }),

  addUsersEntitiesStart: () => ({ type: ACTION_TYPES.ADD_USERS_ENTITIES_START }),
  addUsersEntitiesSuccess: ({
    users,
    count,
    next = null,
    resetUsersList = false,
    concate = false,
  }: LoadedUsers) => ({
    type: ACTION_TYPES.ADD_USERS_ENTITIES_SUCCESS,
    users,
    count,
    next,
    resetUsersList,
    concate,
  }),
  addUsersEntitiesFail: () => ({ type: ACTION_TYPES.ADD_USERS_ENTITIES_FAIL }),
  isSearchingUser: () => ({ type: ACTION_TYPES.IS_SEARCHING_USER_START }),
  resetUsersList: () => ({ type: ACTION_TYPES.RESET_USER_LIST }),
  setSearchUsersTerm: (searchTerm: string) => ({
    type: ACTION_TYPES.SET_USER_SEARCH_TERM,
    searchTerm,
  }),

  createNewUserStart: () => ({ type: ACTION_TYPES.CREATE_NEW_USER_START }),
  createNewUserSuccess: () => ({ type: ACTION_TYPES.CREATE_NEW_USER_SUCCESS }),
  createNewUserFail: () => ({ type: ACTION_TYPES.CREATE_NEW_USER_FAIL }),

  loadUserAssignmentStart: (userID: number) => ({
    type: ACTION_TYPES.LOAD_USER_ASSIGNMENT_START,
    userID,
  }),
  loadUserAssignmentSuccess: (userID: number, groups: RoleContacts = {}) => ({
    type: ACTION_TYPES.LOAD_USER_ASSIGNMENT_SUCCESS,
    groups,
    userID,
  }),
  loadUserAssignmentError: (userID: number, error: unknown) => ({
    type: ACTION_TYPES.LOAD_USER_ASSIGNMENT_ERROR,
    error,
    userID,
  }),

  changeStartDateForUserStart: (userID: number) => ({
    type: ACTION_TYPES.CHANGE_START_DATE_USER_START,
    userID,
  }),
  changeStartDateForUserSuccess: (userID: number, startDate: string, reason: string) => ({
    type: ACTION_TYPES.CHANGE_START_DATE_USER_SUCCESS,
    reason,
    startDate,
    userID,
  }),
  changeStartDateForUserFail: (userID: number) => ({
    type: ACTION_TYPES.CHANGE_START_DATE_USER_FAIL,
    userID,
  }),

  changeDepartmentUserStart: (userID: number) => ({
    type: ACTION_TYPES.CHANGE_DEPARTMENT_USER_START,
    userID,
  }),
  changeDepartmentUserSuccess: (data: User, userID: number) => ({
    type: ACTION_TYPES.CHANGE_DEPARTMENT_USER_SUCCESS,
    data,
    userID,
  }),
  changeDepartmentUserFail: () => ({ type: ACTION_TYPES.CHANGE_DEPARTMENT_USER_FAIL }),
  getDepartmentIdStart: () => ({ type: ACTION_TYPES.GET_USER_DEPARTMENT_ID_START }),
  getDepartmentIdSuccess: (userID: number, department: DepartmentRecord) => ({
    type: ACTION_TYPES.GET_USER_DEPARTMENT_ID_SUCCESS,
    department,
    userID,
  }),
  getDepartmentIdFail: () => ({ type: ACTION_TYPES.GET_USER_DEPARTMENT_ID_FAIL }),

  loadUserOptionsSuccess: (options: readonly UserFieldOption[]) => ({
    type: ACTION_TYPES.LOAD_USER_OPTIONS_SUCCESS,
    options,
  }),
  loadUserOptionsFail: () => ({ type: ACTION_TYPES.LOAD_USER_OPTIONS_FAIL }),
  loadUserStart: () => ({ type: ACTION_TYPES.LOAD_USER_START }),
  loadUserFail: () => ({ type: ACTION_TYPES.LOAD_USER_FAIL }),
  addUserStart: () => ({ type: ACTION_TYPES.ADD_USER_START }),
  addUserSuccess: () => ({ type: ACTION_TYPES.ADD_USER_SUCCESS }),
  addUserFail: () => ({ type: ACTION_TYPES.ADD_USER_FAIL }),
  /** Without sessions nobody knows when they signed in. */
  addUserSessionSuccess: (users: ListAnswer<User>, sessions: LastSignIns | undefined) => ({
    type: ACTION_TYPES.ADD_USER_SESSION_SUCCESS,
    sessions,
    users,
  }),
  addUserSessionFail: () => ({ type: ACTION_TYPES.ADD_USER_SESSION_FAIL }),
};
