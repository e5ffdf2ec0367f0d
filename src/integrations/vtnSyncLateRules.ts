/*
 * Registers how the `vtnSync` state follows an import: a start raises the loading flag, and either
 * success replaces the whole state and lowers it.
 */
import { integrationReducer } from './integrationState';
import type { vtnSyncActions } from './vtnSyncActions';

integrationReducer.add<typeof vtnSyncActions>({
  VTN_RUN_SYNC_START: ({ vtnSync }) => {
    vtnSync.isSyncLoading = true;
  },
  VTN_RUN_SYNC_SUCCESS: (state, { job }) => {
    state.vtnSync = { isSyncLoading: false, lastJob: job };
  },
  VTN_LOAD_LAST_JOB_SUCCESS: (state, { job }) => {
    state.vtnSync = { isSyncLoading: false, lastJob: job };
  },
});
