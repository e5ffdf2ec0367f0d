import { createSelector } from '@reduxjs/toolkit';
import type { BundlePermissions } from '#/catalog/records';
import type { RootState } from '#/core/store/rootState';

/** The job roles that may see a bundle, by their names. */
export const getJobRolePermissionsOfBundle = createSelector(
  [
    ({ bundles }: RootState) => bundles.job_role_permissions,
    (_state: RootState, bundleID: number | undefined) => bundleID,
  ],
  (permissions, bundleID): BundlePermissions =>
    Object.fromEntries(
      Object.entries(permissions).filter(
        ([, { bundles = [] }]) => bundleID !== undefined && bundles.includes(bundleID),
      ),
    ),
);
