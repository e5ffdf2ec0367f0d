/*
 * Builds the two actions that carry loaded job roles to the store; `jobRoleThunks` dispatches
 * them, and `jobRoleRules` puts their `jobRoles` into the table.
 */
import type { Bundle } from '#/catalog/records';
import { ACTION_TYPES } from '#/core/actionTypes';
import type { JobRole, JobRoleWithBundles } from './records';

export const jobRoleActions = {
  getJobRolesSuccess: (jobRoles: readonly JobRole[]) => ({
    type: ACTION_TYPES.GET_JOB_ROLES_SUCCESS,
    jobRoles,
  }),
  getJobRolesWithBundlesSuccess: (
    jobRoles: readonly JobRoleWithBundles[],
    allBundles: readonly Bundle[],
  ) => ({ type: ACTION_TYPES.GET_JOB_ROLES_WITH_BUNDLES_SUCCESS, jobRoles, allBundles }),
};
