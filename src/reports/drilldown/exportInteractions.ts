import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { Query } from '#/backend/http/httpTypes';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { pollJob } from '#/backend/http/pollJob';
import { saveBlobAsFile } from '#/backend/shells/saveBlobAsFile';
import { tellFailure } from '#/backend/toasts/tellFailure';
import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { JOB_STATES } from '#/core/utilities/jobStates';
import { formatMessage } from '#/i18n/formatMessage';

const WAIT = 10_000;
const MOST_QUESTIONS = 10_000;

/**
 * Has the server write a file with the interactions, and gives its address; nothing where it has told that it failed. An
 * abort, with the page or because somebody cancels, ends the server's work, too.
 */
export function exportInteractions(
  query: Query,
  signal: AbortSignal,
): Command<Promise<string | undefined>> {
  return async (dispatch, _getState, { APIcall }) => {
    const { body } = await forChanges(APIcall).get<{ readonly id: number }>({
      url: apiEndpoints.genPath('qvrTellwyn.report9Data.csv'),
      query,
      token: true,
    });
    const statusID = body.id;
    try {
      const job = await pollJob(APIcall, {
        url: apiEndpoints.genPath('commons.jobStatus.instance', { statusID }),
        firstWait: WAIT,
        wait: WAIT,
        bound: MOST_QUESTIONS,
        signal,
      });
      if (job === 'dropped') return undefined;
      const file = job.sys_custom_fields?.file;
      if (job.status === JOB_STATES.COMPLETED && file) return file;
      const title = formatMessage({ id: 'console.drill_down.export_failed' });
      dispatch(toastActions.error({ title, message: job.result_details?.message ?? '' }));
      return undefined;
    } finally {
      // Whatever is left of it isn't needed any more. Nobody waits for that.
      const url = apiEndpoints.genPath('commons.jobStatus.instance.cancel', { statusID });
      const call = { url, token: true, preventShowError: true, preventKickOut: true };
      APIcall.get(call).catch(passOver);
    }
  };
}

/** Saves the file that an export has left. */
export function downloadInteractions(url: string): Command<Promise<void>> {
  return async (dispatch, _getState, { APIcall }) => {
    try {
      const { body } = await forChanges(APIcall).get<Blob>({
        url,
        token: true,
        responseType: 'blob',
      });
      const file = new Blob([body], { type: 'text/csv' });
      await saveBlobAsFile(file, `Interaction_Dashboard_${new Date().toISOString()}`);
    } catch (error) {
      // The client tells of a failed request, but not of a device that refuses the file.
      if (!isHttpFailure(error)) dispatch(tellFailure('console.toast.error', error));
    }
  };
}
