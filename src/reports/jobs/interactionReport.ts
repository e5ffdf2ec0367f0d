/*
 * Has the server prepare a report, polls until the file is there and saves it. The store hears of
 * the start and then of success or failure, and a failure is also thrown on to the caller.
 */
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { pollServer } from '#/backend/http/pollServer';
import { saveBlobAsFile } from '#/backend/shells/saveBlobAsFile';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import { reportActions } from '../reportActions';

/**
 * For each type, first the endpoint that starts the report, then the one that hands out its file.
 */
const ENDPOINTS = {
  9: ['qvrTellwyn.reports.report9', 'qvrTellwyn.reports.getReport9'],
  11: ['qvrTellwyn.reports.report11', 'qvrTellwyn.reports.getReport11'],
} as const;

/** Until the report is there, the server answers with a record in its place. */
const NOT_READY = 'application/json';

/** Saves a file of all interactions from one day to another, both "2027-02-01". 9 is the report as it was in earlier days. */
export function downloadReportByType(
  fromDate: string,
  toDate: string,
  reportType: keyof typeof ENDPOINTS = 11,
): Command<Promise<void | 'dropped'>> {
  return async (dispatch, _getState, { APIcall }) => {
    const [start, file] = ENDPOINTS[reportType];
    dispatch(reportActions.loadReportStart());
    try {
      const query = { from_date: fromDate, sort_date: 'Month', to_date: toDate };
      await forChanges(APIcall).get({ url: apiEndpoints.genPath(start), query, token: true });
      const answer = await pollServer<Blob>(forChanges(APIcall), {
        url: apiEndpoints.genPath(file),
        token: true,
        responseType: 'blob',
        wait: 500,
        bound: 100,
        // The type of the answer tells a waiting record from the file, since both arrive as a
        // blob.
        isRunning: ({ type }) => type === NOT_READY,
      });
      if (answer === 'dropped') return answer;
      // Polling has ended and the record is still there. The error is thrown inside the `try`, so
      // the store gets its `loadReportError` too.
      if (answer.type === NOT_READY) {
        throw new Error(formatMessage({ id: 'ui.reports.too_slow' }));
      }
      await saveBlobAsFile(answer.body, 'Tellwyn-Interaction-Report');
      dispatch(reportActions.loadReportSuccess());
    } catch (error) {
      dispatch(reportActions.loadReportError());
      throw error;
    }
  };
}
