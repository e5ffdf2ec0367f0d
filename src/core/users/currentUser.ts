import { createSelector } from '@reduxjs/toolkit';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { RootState } from '#/core/store/rootState';
import { USER_GROUP_NAMES, type User } from './records';

/** The id of the signed-in person. */
export const getCurrentUserId = (state: RootState) => state.session.currentUser;

/** The signed-in person's record. An administrator by flag has the role group ADMIN here, too. */
export const getCurrentUser = createSelector(
  [(state: RootState) => selectEntity(state, 'users', getCurrentUserId(state))],
  (user): User | undefined => {
    const groups = user?.groups ?? [];
    if (!user?.is_admin || groups.includes(USER_GROUP_NAMES.ADMIN)) return user;
    return { ...user, groups: [...groups, USER_GROUP_NAMES.ADMIN] };
  },
  { devModeChecks: { identityFunctionCheck: 'never' } },
);

/** Whether the signed-in person is an administrator by flag; the role group alone doesn't count. */
export const getCurrentUserIsAdmin = (state: RootState): boolean =>
  getCurrentUser(state)?.is_admin === true;
