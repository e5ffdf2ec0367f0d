/*
 * Polls the server for the state of one job until it is no longer a running one, then turns the
 * last answer into an outcome: nothing when completed, `'dropped'` when the polling was dropped,
 * an error otherwise.
 */
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { ApiClient } from '#/backend/http/httpTypes';
import type { JobStatus } from '#/backend/http/pollJob';
import { pollServer } from '#/backend/http/pollServer';
import { JOB_STATES, type JobState } from '#/core/utilities/jobStates';
import { formatMessage } from '#/i18n/formatMessage';

interface FileJob {
  readonly statusID: number | string;
  /** Milliseconds from each answer to the next question. */
  readonly wait: number;
  readonly bound: number;
  readonly signal?: AbortSignal;
}

const RUNNING: readonly JobState[] = [JOB_STATES.SCHEDULED, JOB_STATES.IN_PROGRESS];

/** Waits until the server has written a file. Rejects with why there is none, in words for people. */
export async function waitForFile(
  APIcall: ApiClient,
  { statusID, ...options }: FileJob,
): Promise<void | 'dropped'> {
  const answer = await pollServer<JobStatus>(forChanges(APIcall), {
    ...options,
    url: apiEndpoints.genPath('commons.jobStatus.instance', { statusID }),
    token: true,
    preventShowError: true,
    isRunning: ({ body }) => RUNNING.includes(body.status),
  });
  if (answer === 'dropped') return answer;
  const { status, result_details: details } = answer.body;
  if (status === JOB_STATES.COMPLETED) return undefined;
  // Still scheduled or in progress after the polling has ended. This gets a message of its own,
  // since the job itself hasn't failed.
  if (RUNNING.includes(status)) throw new Error(formatMessage({ id: 'ui.reports.too_slow' }));
  // Only the message of a failed job is used. Without one, or in another state, `reason` is falsy
  // and the general words take its place.
  const reason = status === JOB_STATES.FAILED && details?.message;
  throw new Error(reason || formatMessage({ id: 'ui.reports.failed' }));
}
