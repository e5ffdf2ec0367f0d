import type { sessionActions } from '#/backend/session/sessionActions';
import type { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import { entityRules } from '#/core/entities/entityRules';
import { changeRecord, mergeRecords, removeRecord } from '#/core/entities/entityTable';
import type { User } from '#/core/users/records';
import type { directoryActions } from '../directory/directoryActions';
import type { usersProfileActions } from '../profile/usersProfileActions';
import type { userEntityActions } from './userEntityActions';

type Creators =
  | typeof appBootstrapActions
  | typeof directoryActions
  | typeof sessionActions
  | typeof userEntityActions
  | typeof usersProfileActions;

export const userRules = entityRules<User, Creators>({
  USER_LOGIN_SUCCESS: (users, { currentUser }) => mergeRecords(users, currentUser),
  APP_BOOTSTRAP_SUCCESS: (users, { me }) => mergeRecords(users, me),
  WHO_AM_I: (users, { me }) => mergeRecords(users, me),

  ADD_USER_ENTITY_SUCCESS: (users, { user }) => mergeRecords(users, user),
  ADD_USERS_ENTITIES_SUCCESS: (users, { users: loaded }) => mergeRecords(users, loaded),
  GET_DIRECTORY_USERS_SUCCESS: (users, { users: loaded }) => mergeRecords(users, loaded),
  GET_PREV_DIRECTORY_USERS_SUCCESS: (users, { users: loaded }) => mergeRecords(users, loaded),
  GET_NEXT_DIRECTORY_USERS_SUCCESS: (users, { users: loaded }) => mergeRecords(users, loaded),
  GET_USERS_PROFILE_SUCCESS: (users, { users: loaded }) => mergeRecords(users, loaded),
  SELECT_DIRECTORY_USER_SUCCESS: (users, { user, manager }) => mergeRecords(users, [user, manager]),
  NO_SELECT_DIRECTORY_USER_SUCCESS: (users, { user, manager }) =>
    mergeRecords(users, [user, manager]),
  REMOVE_USER_ENTITY: (users, { userId }) => removeRecord(users, userId),

  CHANGE_START_DATE_USER_SUCCESS: (users, { userID, startDate }) =>
    changeRecord(users, userID, () => ({ start_date: startDate })),
  CHANGE_DEPARTMENT_USER_SUCCESS: (users, { data }) => mergeRecords(users, data),
  GET_USER_DEPARTMENT_ID_SUCCESS: (users, { userID, department }) =>
    changeRecord(users, userID, () => ({ departmentId: department.id })),

  RESUME_WORKFLOW_SUCCESS: (
    users,
    { requestedForUserData }: { readonly requestedForUserData?: User },
  ) => mergeRecords(users, requestedForUserData),
  UPDATE_WORKFLOW_REQUESTED_FOR_USER_SUCCESS: (
    users,
    { requestedForUser }: { readonly requestedForUser: User },
  ) => mergeRecords(users, requestedForUser),
});
