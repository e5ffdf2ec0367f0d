import type { User } from '#/core/users/records';

/** The first characters of the nickname and the last name; a name may begin with an emoji. */
export function getUserInitials(user: Partial<User> | null | undefined): string {
  return [user?.nickname, user?.last_name].map((name) => Array.from(name ?? '')[0] ?? '').join('');
}
