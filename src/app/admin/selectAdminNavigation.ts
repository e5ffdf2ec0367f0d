import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store/rootState';
import { getTenantFeatureFlags, getTenantGroupPermissions } from '#/core/tenant/tenantSelectors';
import { getCurrentUser } from '#/core/users/currentUser';
import { hasMenuPermission, type MenuPermissionEntry } from '#/core/users/hasMenuPermission';
import { USER_GROUP_NAMES } from '#/core/users/records';
import { listAdminNavEntries, type AdminNavEntry } from './adminNavigation';

/** The company's own role groups, or the usual ones until they are known. These two exist everywhere. */
const selectRoleGroups = createSelector([getTenantGroupPermissions], (ownGroups) => {
  const hasOwn = Object.keys(ownGroups).length > 0;
  return { ...(hasOwn ? ownGroups : USER_GROUP_NAMES), SERVICE_LEAD: true, SERVICE_AGENT: true };
});

/** What the signed-in person finds in the console's menu. A group stays, even when none of its links does. */
export const selectAdminNavigation: (state: RootState) => readonly AdminNavEntry[] = createSelector(
  [getCurrentUser, getTenantFeatureFlags, selectRoleGroups],
  (user, flags, roleGroups) => {
    const isOffered = (entry: MenuPermissionEntry) => {
      // A role group that the company doesn't have lets nobody in.
      const permissions = entry.permissions?.filter((name) => Object.hasOwn(roleGroups, name));
      return hasMenuPermission({ ...entry, permissions }, user, flags);
    };
    return listAdminNavEntries({ hasActivities: Boolean(flags['activities']) })
      .filter(isOffered)
      .map((entry) =>
        'links' in entry ? { ...entry, links: entry.links.filter(isOffered) } : entry,
      );
  },
);
