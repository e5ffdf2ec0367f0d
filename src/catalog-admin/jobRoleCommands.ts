import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { ACTION_TYPES } from '#/core/actionTypes';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { Command } from '#/core/store/command';

export interface JobRole extends UnknownRecord {
  readonly id: number;
  readonly name: string;
}

export const jobRoleThunks = {
  /** All job roles, or the one with the id. */
  getJobRoles:
    (jobRoleID?: number): Command<Promise<readonly JobRole[]>> =>
    async (dispatch, _getState, { APIcall }) => {
      const { body } = await APIcall.get<ListAnswer<JobRole>>({
        url: apiEndpoints.genPath('qvrUser.jobRoles'),
        query: { limit: 1000, qvr_filters: jobRoleID && `id__EQ=${jobRoleID}` },
        token: true,
      });
      dispatch({ type: ACTION_TYPES.GET_JOB_ROLES_SUCCESS, jobRoles: body.results });
      return body.results;
    },
};
