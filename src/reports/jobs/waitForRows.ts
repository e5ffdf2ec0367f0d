import type { ApiClient } from '#/backend/http/httpTypes';
import { pollJob } from '#/backend/http/pollJob';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import { JOB_STATES } from '#/core/utilities/jobStates';

const PAUSE = 3000;

/** Waits for the job at the address and gives the rows that it has made. Rejects with why it failed. */
export async function waitForRows<Row = UnknownRecord>(
  APIcall: ApiClient,
  url: string,
  signal?: AbortSignal,
): Promise<readonly Row[] | 'dropped'> {
  const job = await pollJob(APIcall, { url, wait: PAUSE, signal });
  if (job === 'dropped') return job;
  if (job.status === JOB_STATES.FAILED) throw new Error(job.result_details?.message ?? '');
  const result = job.result_details?.result as
    | { readonly data?: readonly Row[] }
    | null
    | undefined;
  // One that is missing doesn't take the others with it.
  return result?.data?.filter(Boolean) ?? [];
}
