import { createSelector } from '@reduxjs/toolkit';
import { selectIsImpersonating, selectSession } from '#/backend/session/sessionSelectors';
import { getCurrentUser } from '#/core/users/currentUser';

const NOBODY: readonly number[] = [];

/** In whose place the signed-in person may act. For somebody who already does, they themselves come first. */
export const selectDelegators = createSelector(
  [selectSession, selectIsImpersonating, getCurrentUser],
  ({ impersonation }, isImpersonating, user): readonly number[] => {
    if (!isImpersonating) return user?.delegate_of ?? NOBODY;
    const { originalUser, original_delegate_of: delegators, impersonatingUser } = impersonation;
    const others = (delegators ?? []).filter((id) => id !== impersonatingUser);
    return originalUser === null ? others : [originalUser, ...others];
  },
);
