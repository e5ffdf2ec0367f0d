import { USER_GROUP_NAMES, type User } from './records';

type MaybeUser = User | null | undefined;

export function holdsGroup(user: MaybeUser, group: string): boolean {
  return Boolean(user?.groups?.includes(group));
}

/** Has a manager, or is one. */
export function isInTeam(user: MaybeUser): boolean {
  return Boolean(user?.manager) || isManagerGroup(user);
}

export function isManagerConfirmed(user: MaybeUser): boolean {
  return user?.user_state === 'MANAGER_CONFIRMED';
}

export function isAfterStartDate(user: MaybeUser): boolean {
  const date = user?.start_date;
  if (!date) return false;
  // A bare date would be read as midnight in Greenwich.
  return Date.now() > Date.parse(date.includes(':') ? date : `${date}T00:00`);
}

export function isManagerGroup(user: MaybeUser): boolean {
  return holdsGroup(user, USER_GROUP_NAMES.MANAGER);
}

export function isAdmin(user: MaybeUser): boolean {
  return holdsGroup(user, USER_GROUP_NAMES.ADMIN) || user?.is_admin === true;
}

export function isFaqAdmin(user: MaybeUser): boolean {
  return holdsGroup(user, USER_GROUP_NAMES.FAQ_ADMIN);
}

/** The virtual agent and other stand-ins have no id above 0. */
export function isRealUser(user: MaybeUser): boolean {
  return (user?.id ?? 0) > 0;
}
