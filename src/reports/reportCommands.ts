import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { pollJob } from '#/backend/http/pollJob';
import { readList } from '#/backend/http/readList';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { JOB_STATES } from '#/core/utilities/jobStates';
import type { ReportQuery, Survey } from './records';
import { reportActions } from './reportActions';
import type { ReportDefinition } from './reportRecords';

type Rows = readonly UnknownRecord[];

const PAUSE = 3000;

/** The store has room for one report: a job that starts takes the place of the one before. */
const jobs = new NewestLoad();
const surveys = new NewestLoad();

/** Reports are made by jobs of the server. A page starts one, waits for it, and shows `adminReports.data`. */
export const reportThunks = {
  /** The survey that has the identifier, also as `adminReports.survey`. */
  getSurveyId:
    (identifier: string): Command<Promise<Survey | undefined | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('surveys.surveys');
      const filter = new FilterQueryBuilder().equalTo('identifier', identifier);
      const query = { qvr_filters: filter.asQueryString() };
      const answer = await surveys.begin(
        APIcall.get<ListAnswer<Survey>>({ url, query, token: true }),
      );
      if (answer === 'dropped') return answer;
      const [survey] = readList(answer).results;
      dispatch(reportActions.loadSurveySuccess(survey ?? null));
      return survey;
    },

  /** Tells where the job stands: `adminReports.jobStatusUrl`. Rejects when it can't be started. */
  startJob:
    (
      query: ReportQuery,
      { custom_url: template }: Pick<ReportDefinition, 'custom_url'>,
    ): Command<Promise<void | 'dropped'>> =>
    async (dispatch, getState, { APIcall }) => {
      const url = template
        ? apiEndpoints.genPath(`reporting.templates.${template}`)
        : apiEndpoints.genPath('reporting.templates.reportID', {
            reportID: getState().adminReports.reportId ?? '',
          });
      dispatch(reportActions.getStatusUrlStart());
      try {
        const answer = await jobs.begin(
          APIcall.get<{ readonly status_url: string }>({ url, query: { ...query }, token: true }),
        );
        if (answer === 'dropped') return answer;
        dispatch(reportActions.getStatusUrlSuccess(answer.body.status_url));
      } catch (error) {
        dispatch(reportActions.getStatusUrlError(error));
        throw error;
      }
    },

  /** Waits for the job that was started last and stores its rows in the given shape. Rejects with why it failed. */
  updateJobStatus:
    (shape: (rows: Rows) => Rows, signal?: AbortSignal): Command<Promise<void | 'dropped'>> =>
    async (dispatch, getState, { APIcall }) => {
      const { jobStatusUrl: url } = getState().adminReports;
      if (!url) throw new Error('An URL must be provided');
      dispatch(reportActions.loadDataStart());
      try {
        const job = await jobs.add(pollJob(APIcall, { url, wait: PAUSE, signal }));
        if (job === 'dropped') return job;
        if (job.status === JOB_STATES.FAILED) throw new Error(job.result_details?.message ?? '');
        const result = job.result_details?.result as { readonly data?: Rows } | null | undefined;
        dispatch(reportActions.loadDataSuccess(shape(result?.data ?? [])));
      } catch (error) {
        dispatch(reportActions.loadDataError(error));
        throw error;
      }
    },
};
