/*
 * Starts a VTN import on the server and fetches the newest import job, reporting the steps to the
 * store through `vtnSyncActions`. `runVtnSync` dispatches the start, posts the request, reads the
 * job out of the answer and dispatches the success. `loadLastVtnJob` can be run by itself, and it
 * also serves as the `find` that `runVtnSync` hands to `readChanged`.
 */
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import type { ListAnswer } from '#/backend/http/httpTypes';
import type { JobStatus } from '#/backend/http/pollJob';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { vtnSyncActions } from './vtnSyncActions';

/** The newest import, whoever has started it. Some servers know the question only in these very words. */
const NEWEST_JOB =
  'offset=0&limit=1&order_by=-id&only_user_jobs=false&qvr_filters=api_path__IC=/vtn/';

/** After a failed `runVtnSync` its caller ends the waiting, with the job that is held. */
export const vtnSyncThunks = {
  loadLastVtnJob:
    (): Command<Promise<ListAnswer<JobStatus>>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = `${apiEndpoints.genPath('commons.jobStatus')}?${encodeURI(NEWEST_JOB)}`;
      const call = { url, token: true, preventShowError: true };
      const answer = await fetchList<JobStatus>(forExtras(APIcall), call);
      // An empty list has no `results[0]`, so the action then carries undefined as its job.
      dispatch(vtnSyncActions.loadLastVtnJobSuccess(answer.results[0]));
      return answer;
    },

  runVtnSync:
    (): Command<Promise<{ readonly job: JobStatus }>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(vtnSyncActions.runVtnStart());
      const url = apiEndpoints.genPath('qvrTellwyn.vtn.importAllVtn');
      const answer = await forChanges(APIcall).post<{ job: JobStatus }>({
        url,
        data: { forced: false },
        token: true,
      });
      // Going through the command instead of a bare request also puts the job that is found into
      // the store.
      const find = async () => {
        const { results } = await dispatch(vtnSyncThunks.loadLastVtnJob());
        // With no job in the list this gives undefined, not an object whose `job` is missing.
        return results[0] && { job: results[0] };
      };
      const body = await readChanged(APIcall, answer, { key: 'job', find });
      const started = readRecord({ body }, 'job');
      dispatch(vtnSyncActions.runVtnSuccess(started.job));
      return started;
    },
};
