/*
 * Builds the plain actions that `profileReducer` answers; only the successful one carries data,
 * the people whose ids are kept.
 */
import { ACTION_TYPES } from '#/core/actionTypes';
import type { User } from '#/core/users/records';

export const usersProfileActions = {
  getUsersProfileStart: () => ({ type: ACTION_TYPES.GET_USERS_PROFILE_START }),
  getUsersSucess: (users: readonly User[]) => ({
    type: ACTION_TYPES.GET_USERS_PROFILE_SUCCESS,
    users,
  }),
  getUsersProfileError: () => ({ type: ACTION_TYPES.GET_USERS_PROFILE_ERROR }),
};
