import type { JobStatus } from '#/backend/http/pollJob';
import { ACTION_TYPES } from '#/core/actionTypes';
import './vtnSyncLateRules';

/** The import of the platform's own library of answers. A company that has never had one has no job. */
export const vtnSyncActions = {
  runVtnStart: () => ({ type: ACTION_TYPES.VTN_RUN_SYNC_START }),
  runVtnSuccess: (job: JobStatus) => ({ type: ACTION_TYPES.VTN_RUN_SYNC_SUCCESS, job }),
  loadLastVtnJobSuccess: (job: Partial<JobStatus> | undefined) => ({
    type: ACTION_TYPES.VTN_LOAD_LAST_JOB_SUCCESS,
    job,
  }),
};
