import type { RootState } from '#/core/store/rootState';
import { getCurrentUser } from '#/core/users/currentUser';
import { getUserById } from '#/core/users/getUserById';
import { holdsGroup, isManagerConfirmed } from '#/core/users/userRoleHelpers';

const ROLES = ['MANAGER', 'HR_RECRUITER', 'HR_CONTACT'];

/** Whether the signed-in person looks after somebody who hasn't quite begun, in a role that decides on the first day. */
export function selectCanEditStartDate(state: RootState, userID: number): boolean {
  const viewer = getCurrentUser(state);
  const user = getUserById(state, userID);
  const contacts = state.usersAdmin.userAssignment[userID]?.groups;
  if (!viewer || !user || !contacts || isManagerConfirmed(user)) return false;
  if (user.is_active === false) return false;
  return (
    ROLES.some((role) => holdsGroup(viewer, role)) &&
    ROLES.some((role) => contacts[role] === viewer.id)
  );
}
