/*
 * Loads job roles from the backend in three ways: as a list, by the address in a person's record,
 * and by their permission to see bundles. Each command waits for its answer, dispatches it through
 * `jobRoleActions` and also returns it, so a caller needn't read the store. A failed request
 * rejects the promise before anything is dispatched.
 */
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { forExtras } from '#/backend/http/forExtras';
import { fetchActiveBundles } from '#/catalog/bundles/bundleLoadCommands';
import type { Bundle, BundlePermissions } from '#/catalog/records';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { jobRoleActions } from './jobRoleActions';
import type { JobRole, JobRoleWithBundles } from './records';

export const jobRoleThunks = {
  /** All job roles, or the one with the id. */
  getJobRoles:
    (jobRoleID?: number): Command<Promise<readonly JobRole[]>> =>
    async (dispatch, _getState, { APIcall }) => {
      // Without an id the filter is undefined; with 7 it is `id__EQ=7`. The answer is a list in
      // both cases, so the one role comes as an array too.
      const answer = await fetchList<JobRole>(forExtras(APIcall), {
        url: apiEndpoints.genPath('qvrUser.jobRoles'),
        query: { limit: 1000, qvr_filters: jobRoleID && `id__EQ=${jobRoleID}` },
        token: true,
      });
      const { results } = answer;
      dispatch(jobRoleActions.getJobRolesSuccess(results));
      return results;
    },

  /** The job role of a person, whose record holds its address. */
  getUserJobRole:
    (url?: string | null): Command<Promise<JobRole>> =>
    async (dispatch, _getState, { APIcall }) => {
      // In an async function this rejects the promise, so callers meet a missing address in the
      // same way as a failed request.
      if (!url) throw new Error('no job_role_url provided');
      const role = readRecord(await forExtras(APIcall).get<JobRole>({ url, token: true }));
      dispatch(jobRoleActions.getJobRolesSuccess([role]));
      return role;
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
      const { body } = await APIcall.get<{ readonly job_role_permissions?: BundlePermissions }>({
        url: apiEndpoints.genPath('qvrUser.jobRoles.permissions'),
        query: { application: 'catalog', entity_type: 'qvrbundle', permission: 'view' },
        token: true,
        preventShowError: true,
      });
      // The answer is keyed by role name, and the address is built from the id. A role without
      // `bundles` gets an empty list, which the `flatMap` below relies on.
      const jobRoles = Object.entries(body.job_role_permissions ?? {}).map(
        ([name, { id, bundles = [] }]) => ({
          id,
          url: apiEndpoints.genPath('qvrUser.jobRoles.instance', { jobRoleID: id }),
          name,
          availableBundles: bundles,
        }),
      );
      // Several roles may see the same bundle, so ids are asked for once: [3, 5] and [5, 8] become
      // [3, 5, 8].
      const ids = [...new Set(jobRoles.flatMap((role) => role.availableBundles))];
      const allBundles = await dispatch(fetchActiveBundles(ids));
      dispatch(jobRoleActions.getJobRolesWithBundlesSuccess(jobRoles, allBundles));
      return { jobRoles, allBundles };
    },
};
