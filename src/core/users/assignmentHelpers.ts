import { ASSIGNMENT_ROLES, type RoleContacts, type User } from './records';
import { isManagerConfirmed, isManagerGroup } from './userRoleHelpers';

type MaybeUser = User | null | undefined;

/** Who looks after each person: person id to contacts. */
export type UserAssignments = Readonly<
  Record<number, { readonly groups?: RoleContacts } | undefined>
>;

interface Viewing {
  readonly user: MaybeUser;
  readonly currentUser: MaybeUser;
  readonly isViewingMyself: boolean;
}

interface Assignment {
  readonly user: MaybeUser;
  readonly userAssignment: UserAssignments;
}

export function canViewNewHires(user: MaybeUser): boolean {
  if (!isManagerConfirmed(user)) return false;
  return isManagerGroup(user) || isAuthorizedAssignment({ currentUser: user });
}

export function isAuthorizedAssignment({ currentUser }: { currentUser: MaybeUser }): boolean {
  return getAssignmentGroup({ currentUser }).length > 0;
}

/** The roles in which the signed-in person may look after new hires. */
export function getAssignmentGroup({ currentUser }: { currentUser: MaybeUser }): string[] {
  const roles: readonly string[] = ASSIGNMENT_ROLES;
  return (currentUser?.groups ?? []).filter((group) => roles.includes(group));
}

export function isUserAssigned(assignment: Assignment): boolean {
  return listContacts(assignment).some((contact) => contact != null);
}

export function isUserAssignedToMe({
  currentUser,
  ...assignment
}: Assignment & { readonly currentUser: MaybeUser }): boolean {
  return currentUser != null && listContacts(assignment).includes(currentUser.id);
}

export function canTerminateUser({ user, currentUser, isViewingMyself }: Viewing): boolean {
  if (isViewingMyself || typeof user?.manager !== 'object') return false;
  return user.manager?.id != null && user.manager.id === currentUser?.id;
}

export function canTakeAssignment({ isViewingMyself, ...rest }: Viewing & Assignment): boolean {
  return !isViewingMyself && !isUserAssigned(rest) && isAuthorizedAssignment(rest);
}

export function canRemoveAssignment({ isViewingMyself, ...rest }: Viewing & Assignment): boolean {
  return !isViewingMyself && isAuthorizedAssignment(rest) && isUserAssignedToMe(rest);
}

function listContacts({ user, userAssignment }: Assignment): (number | null | undefined)[] {
  const contacts = user ? userAssignment[user.id]?.groups : undefined;
  return ASSIGNMENT_ROLES.map((role) => contacts?.[role]);
}
