import type { FeatureFlags, TenantFeatureKey } from '#/core/tenant/records';
import { USER_GROUP_NAMES, type User } from './records';
import { isManagerConfirmed } from './userRoleHelpers';

/** A menu item, tab or route that only some people see. */
export interface MenuPermissionEntry {
  /** The company's switch that hides it when it is exactly false. */
  readonly web_menu?: TenantFeatureKey;
  /** Role groups of which any one grants. */
  readonly permissions?: readonly string[];
  /** Role groups of which any one refuses. */
  readonly noPermissions?: readonly string[];
}

/** Hand it the person from `getCurrentUser`: the flag `is_admin` alone doesn't count here. */
export function hasMenuPermission(
  { web_menu, permissions, noPermissions }: MenuPermissionEntry,
  user: User | null | undefined,
  flags?: FeatureFlags | null,
): boolean {
  if (web_menu && flags?.[web_menu] === false) return false;

  const groups = user?.groups ?? [];
  const isAdmin = groups.includes(USER_GROUP_NAMES.ADMIN);
  const isNamed = groups.some((group) => noPermissions?.includes(group));
  if (isAdmin && !isNamed) return true;

  // An administrator whom the entry names isn't refused, but needs one of its roles like everybody else.
  const isRefused = isNamed && !isAdmin;
  if (!permissions) return !isRefused;
  if (!isManagerConfirmed(user) || isRefused) return false;
  return groups.some((group) => permissions.includes(group));
}
