import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { fetchActiveBundles } from '#/catalog/bundles/bundleLoadCommands';
import type { Bundle } from '#/catalog/records';
import { ACTION_TYPES } from '#/core/actionTypes';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { Command } from '#/core/store/command';

export interface JobRole extends UnknownRecord {
  readonly id: number;
  readonly name: string;
}

/** A job role, and the ids of the bundles from which its people choose. */
export interface JobRoleWithBundles extends JobRole {
  readonly url: string;
  readonly availableBundles: readonly number[];
}

interface BundlePermissions {
  readonly job_role_permissions?: Readonly<
    Record<string, { readonly id: number; readonly bundles?: readonly number[] }>
  >;
}

export const jobRoleThunks = {
  /** All job roles, or the one with the id. */
  getJobRoles:
    (jobRoleID?: number): Command<Promise<readonly JobRole[]>> =>
    async (dispatch, _getState, { APIcall }) => {
      const answer = await fetchList<JobRole>(APIcall, {
        url: apiEndpoints.genPath('qvrUser.jobRoles'),
        query: { limit: 1000, qvr_filters: jobRoleID && `id__EQ=${jobRoleID}` },
        token: true,
      });
      const { results } = answer;
      dispatch({ type: ACTION_TYPES.GET_JOB_ROLES_SUCCESS, jobRoles: results });
      return results;
    },

  /** The job roles that may see bundles, with those that can be chosen now. */
  getJobRolesWithBundles:
    (): Command<
      Promise<{
        readonly jobRoles: readonly JobRoleWithBundles[];
        readonly allBundles: readonly Bundle[];
      }>
    > =>
    async (dispatch, _getState, { APIcall }) => {
      const { body } = await APIcall.get<BundlePermissions>({
        url: apiEndpoints.genPath('qvrUser.jobRoles.permissions'),
        query: { application: 'catalog', entity_type: 'qvrbundle', permission: 'view' },
        token: true,
        preventShowError: true,
      });
      const jobRoles = Object.entries(body.job_role_permissions ?? {}).map(
        ([name, { id, bundles = [] }]) => ({
          id,
          url: apiEndpoints.genPath('qvrUser.jobRoles.instance', { jobRoleID: id }),
          name,
          availableBundles: bundles,
        }),
      );
      const ids = [...new Set(jobRoles.flatMap((role) => role.availableBundles))];
      const allBundles = await dispatch(fetchActiveBundles(ids));
      dispatch({ type: ACTION_TYPES.GET_JOB_ROLES_WITH_BUNDLES_SUCCESS, jobRoles, allBundles });
      return { jobRoles, allBundles };
    },
};
