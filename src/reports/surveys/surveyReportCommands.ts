/*
 * Loads the list of surveys, the figures for a survey's chart and a file with its answers, each
 * through a thunk. The list and the file report their start and end through surveyReportActions,
 * while the chart hands its work to the shared reportThunks. Each resolves to 'dropped' when its
 * result no longer counts, and a failure is rethrown after the state or the user has been told.
 * For the file, makeFile starts a job, waits for it and only then fetches what it made.
 */
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { describeFailure } from '#/backend/http/describeFailure';
import { forChanges } from '#/backend/http/forChanges';
import type { ApiClient, ListAnswer, Query } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import { saveBlobAsFile } from '#/backend/shells/saveBlobAsFile';
import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { unlessDropped } from '#/core/store/unlessDropped';
import { watchSession } from '#/core/store/sessionEnd';
import { formatMessage } from '#/i18n/formatMessage';
import { waitForFile } from '../jobs/waitForFile';
import type { ReportQuery, Survey } from '../records';
import { reportThunks } from '../reportCommands';
import { SURVEY_REPORT } from '../surveyReport';
import { tellReportFailure } from '../pages/tellReportFailure';
import { surveyReportActions } from './surveyReportActions';

/** Which answers a file has. Days are written "2027-02-01". */
export interface SurveyFileQuery {
  readonly surveyID: string;
  readonly startDate: string;
  /** The last day. */
  readonly endDate: string;
  /**
   * Sent the other way round, as `show_user_data`: true here becomes false there.
   */
  readonly anonymize_users: boolean;
  readonly interaction_data?: boolean;
}

/**
 * Shared by all calls of loadSurveyTypes: an object made for each call couldn't know of the
 * others.
 */
const lists = new NewestLoad();

export const surveyReportThunks = {
  /** The surveys, also as `surveys.surveyTypes`. */
  loadSurveyTypes:
    (query?: Query): Command<Promise<readonly Survey[] | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('surveys.surveys');
      dispatch(surveyReportActions.loadSurveyTypesStart());
      try {
        const answer = await lists.begin(
          APIcall.get<ListAnswer<Survey>>({ url, query, token: true }),
        );
        // A dropped answer leaves before the list is read, so it can't replace
        // `surveys.surveyTypes`.
        if (answer === 'dropped') return answer;
        const { results } = readList(answer);
        dispatch(surveyReportActions.loadSurveyTypesSuccess(results));
        return results;
      } catch (error) {
        dispatch(surveyReportActions.loadSurveyTypesFail());
        throw error;
      }
    },

  /** What was answered to a survey: `adminReports.data`. Rejects when that can't be had, which people have then heard. */
  reportDisplayChart:
    (query: ReportQuery, signal?: AbortSignal): Command<Promise<void | 'dropped'>> =>
    async (dispatch) => {
      const start = await dispatch(reportThunks.startJob(query, SURVEY_REPORT));
      // Whoever gave up while the job was being started gets 'dropped' before its status is asked
      // for.
      if (start === 'dropped' || signal?.aborted) return 'dropped';
      try {
        return await dispatch(reportThunks.updateJobStatus(query, SURVEY_REPORT, false, signal));
      } catch (error) {
        dispatch(tellReportFailure(error));
        throw error;
      }
    },

  /** Saves a file with all answers to a survey. Says so and rejects when there is none. */
  downloadSurveyReport:
    (query: SurveyFileQuery): Command<Promise<void | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(surveyReportActions.loadReportSurveyStart());
      try {
        // 'dropped' can also come from makeFile itself, when the wait for the job was dropped.
        // Either way nothing is saved and no message appears.
        const file = await unlessDropped(makeFile(APIcall, query), watchSession());
        if (file === 'dropped') return file;
        // Awaited inside the try, so that a failed save also ends in the message and the fail
        // action.
        await saveBlobAsFile(file, 'Survey Report');
        dispatch(surveyReportActions.loadReportSurveySuccess());
      } catch (error) {
        dispatch(toastActions.error({ message: describeFailure(error) }));
        dispatch(surveyReportActions.loadReportSurveyFail());
        throw error;
      }
    },
};

/**
 * The answer to the first request: the job to wait for, and where its file can be fetched once
 * it's done.
 */
interface StartedFile {
  readonly job: { readonly id: number };
  readonly download_url: string;
}

async function makeFile(
  APIcall: ApiClient,
  { surveyID, startDate, endDate, anonymize_users: isAnonymous, interaction_data }: SurveyFileQuery,
): Promise<Blob | 'dropped'> {
  // downloadSurveyReport already tells of a failure in its catch, so the requests are asked not to
  // show an error of their own.
  const call = { token: true, preventShowError: true };
  const client = forChanges(APIcall);
  const start = await client.get<StartedFile>({
    ...call,
    url: apiEndpoints.genPath('surveys.surveys.generateReport', { surveyID }),
    query: {
      start_date: startDate,
      end_date: endDate,
      show_user_data: !isAnonymous,
      show_interaction_data: interaction_data,
    },
  });
  const { job, download_url: url } = start.body;
  // The 100 waits of 500 ms come to 50 seconds, the time the test lets pass before it expects a
  // message.
  const end = await waitForFile(APIcall, { statusID: job.id, wait: 500, bound: 100 });
  if (end === 'dropped') return end;
  const { body, type } = await client.get<Blob>({ ...call, url, responseType: 'blob' });
  // With `responseType: 'blob'` a JSON answer arrives as a blob too and would be saved like a
  // report. Throwing sends it to the catch of the caller instead.
  if (type === 'application/json') {
    throw new Error(formatMessage({ id: 'console.survey_report.no_file' }));
  }
  return body;
}
