import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { describeFailure } from '#/backend/http/describeFailure';
import { forChanges } from '#/backend/http/forChanges';
import type { ApiClient } from '#/backend/http/httpTypes';
import type { JobStatus } from '#/backend/http/pollJob';
import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { watchSession } from '#/core/store/sessionEnd';
import { unlessDropped } from '#/core/store/unlessDropped';
import { JOB_STATES } from '#/core/utilities/jobStates';
import { formatMessage } from '#/i18n/formatMessage';
import { readStatusUrl, type StartedJob } from '../jobs/readStatusUrl';
import { waitForFile } from '../jobs/waitForFile';
import { csvCasesReportActions, type CasesReportResult } from './csvCasesReportActions';

/** Which cases the file has, and what of them. Days are written "2027-02-01", and the end is the day after the last one. */
export interface CasesReportQuery {
  /** All of the person's teams, if nothing is said. */
  readonly service_team?: number;
  readonly start_date: string;
  readonly end_date: string;
  readonly show_order_items: boolean;
  readonly show_discarded_cases: boolean;
  readonly show_custom_case_fields: boolean;
}

/** The file that is being made. */
let run = new AbortController();

export const csvCasesReportThunks = {
  /** Forgets the file. One that is still being made is given up, and nobody hears of it any more. */
  resetReport: (): Command => (dispatch) => {
    run.abort();
    dispatch(csvCasesReportActions.resetDownloadURL());
  },

  /** Has the server write a file of cases: `csvCasesReport.downloadURL`. Says so and rejects when it can't. */
  downloadCsvCasesReport:
    (query: CasesReportQuery): Command<Promise<void | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      run.abort();
      run = new AbortController();
      const { signal } = run;
      const hasSessionEnded = watchSession();
      const isDropped = () => signal.aborted || hasSessionEnded();
      const handleJob = (jobID: string) => {
        if (!isDropped()) dispatch(csvCasesReportActions.getCsvCasesReportJobSuccess(jobID));
      };

      dispatch(csvCasesReportActions.loadCsvCasesReportStart());
      try {
        const result = await unlessDropped(
          makeReport(APIcall, query, { signal, onJob: handleJob }),
          isDropped,
        );
        if (result === 'dropped') return result;
        dispatch(csvCasesReportActions.loadCsvCasesReportSuccess(result));
      } catch (error) {
        dispatch(toastActions.error({ message: describeFailure(error) }));
        dispatch(csvCasesReportActions.loadCsvCasesReportFail());
        throw error;
      }
    },

  /** Gives the server's answer. When it refuses, the file is still being made. */
  cancelCsvCasesReport:
    (statusID: string): Command<Promise<{ readonly msg?: string }>> =>
    async (dispatch, getState, { APIcall }) => {
      const url = apiEndpoints.genPath('commons.jobStatus.instance.cancel', { statusID });
      const { body } = await forChanges(APIcall).post<{ readonly msg?: string } | null>({
        url,
        token: true,
        preventShowError: true,
      });
      // Somebody may have asked for another one meanwhile.
      const { jobID } = getState().csvCasesReport;
      if (jobID === null || jobID === statusID) dispatch(csvCasesReportThunks.resetReport());
      return body ?? {};
    },
};

interface RunOptions {
  readonly signal: AbortSignal;
  /** Hears which job writes the file. */
  readonly onJob: (jobID: string) => void;
}

async function makeReport(
  APIcall: ApiClient,
  query: CasesReportQuery,
  { signal, onJob }: RunOptions,
): Promise<CasesReportResult | 'dropped'> {
  const client = forChanges(APIcall);
  const start = await client.get<StartedJob>({
    url: apiEndpoints.genPath('reporting.templates.tellwyn_case_report'),
    query: { ...query },
    token: true,
    preventShowError: true,
  });
  const url = readStatusUrl(start);
  const statusID = url.split('/').at(-2) ?? '';
  onJob(statusID);
  const end = await waitForFile(APIcall, { statusID, wait: 600, bound: 500, signal });
  if (end === 'dropped') return end;
  const { body } = await client.get<JobStatus>({ url, token: true, preventShowError: true });
  if (body.status !== JOB_STATES.COMPLETED) {
    throw new Error(formatMessage({ id: 'label.error_label' }));
  }
  return body.result_details ?? {};
}
