import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { ApiClient, Query } from '#/backend/http/httpTypes';
import type { ReportDefinition } from '../reportRecords';
import type { ReportPeriod } from '../records';
import { readStatusUrl, type StartedJob } from './readStatusUrl';
import { waitForRows } from './waitForRows';

/** Has the server make one of the reports that are lists, and gives what it counts in each period. */
export async function makeReport(
  APIcall: ApiClient,
  template: NonNullable<ReportDefinition['custom_url']>,
  query: Query,
  signal: AbortSignal,
): Promise<readonly ReportPeriod[] | 'dropped'> {
  const url = apiEndpoints.genPath(`reporting.templates.${template}`);
  const start = await APIcall.get<StartedJob>({ url, query, token: true });
  return waitForRows<ReportPeriod>(APIcall, readStatusUrl(start), signal);
}
