import { JOB_STATES, type JobState } from '#/core/utilities/jobStates';
import type { ApiClient } from './httpTypes';
import { pollServer, type PollOptions } from './pollServer';

/** A long-running job of the server. */
export interface JobStatus {
  readonly id: number;
  readonly status: JobState;
  readonly result_details?: {
    /** Why it failed, or what else there is to say. */
    readonly message?: string;
    readonly [detail: string]: unknown;
  } | null;
  readonly sys_custom_fields?: { readonly file?: string } | null;
  readonly sys_date_updated?: string;
  /** The path of the request that started it. */
  readonly api_path?: string;
}

type JobOptions = Omit<PollOptions<JobStatus>, 'isRunning' | 'token'>;

/**
 * Waits for a job of the server: an import, an export, a report. Its address is `commons.jobStatus.instance` with the
 * id that the start has told, or the `status_url` that it gave:
 *
 *     const job = await pollJob(APIcall, { url: status_url, wait: 3000, bound: 100, signal });
 *     if (job === 'dropped') return;
 *     if (job.status !== JOB_STATES.COMPLETED) throw new Error(job.result_details?.message || 'The import failed.');
 *
 * A job that failed comes back like one that succeeded, and after `bound` answers so does one that still runs. A signal
 * ends the waiting with its page; the person's sign-out always does. Both give 'dropped'.
 */
export async function pollJob(
  APIcall: ApiClient,
  options: JobOptions,
): Promise<JobStatus | 'dropped'> {
  const answer = await pollServer<JobStatus>(APIcall, {
    ...options,
    token: true,
    isRunning: ({ body }) => !ENDED.includes(body.status),
  });
  return answer === 'dropped' ? answer : answer.body;
}

const ENDED: readonly JobState[] = [JOB_STATES.COMPLETED, JOB_STATES.FAILED];
