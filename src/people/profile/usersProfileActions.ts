import type { User } from '#/core/users/records';

export const usersProfileActions = {
  getUsersProfileStart: () => ({ type: 'GET_USERS_PROFILE_START' }) as const,
  getUsersSucess: (users: readonly User[]) =>
    ({ type: 'GET_USERS_PROFILE_SUCCESS', users }) as const,
  getUsersProfileError: () => ({ type: 'GET_USERS_PROFILE_ERROR' }) as const,
};
