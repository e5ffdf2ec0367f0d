import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { forChanges } from '#/backend/http/forChanges';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import { saveBlobAsFile } from '#/backend/shells/saveBlobAsFile';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { formatMessage } from '#/i18n/formatMessage';
import { downloadReportByType } from './jobs/interactionReport';
import { readStatusUrl, type StartedJob } from './jobs/readStatusUrl';
import { shapeReportRows } from './jobs/shapeReportRows';
import { summarizePeriods, summarizeReport } from './jobs/summarizeReport';
import { waitForRows } from './jobs/waitForRows';
import { writeCsv } from './jobs/writeCsv';
import type { AdminReportsState } from './adminReportsState';
import type { ReportPeriod, ReportQuery, Survey } from './records';
import { reportActions } from './reportActions';
import type { ReportDefinition } from './reportRecords';
import { reportSettingsThunks } from './reportSettingsCommands';

type Rows = readonly UnknownRecord[];

/**
 * The store has room for the rows of one report: what begins for another takes the place of the one before. A file that is
 * being made goes its own way.
 */
export const rowLoads = new NewestLoad();
const surveys = new NewestLoad();

/** Reports are made by jobs of the server. A page starts one, waits for it, and shows `adminReports.data`. */
export const reportThunks = {
  ...reportSettingsThunks,
  downloadReportByType,

  /** Empties the slice for a page that opens. What is still on its way for another doesn't reach it. */
  resetReports: (): Command => (dispatch) => {
    rowLoads.drop();
    dispatch(reportActions.resetReportsData());
  },

  /** The id of a template, also as `adminReports.reportId`. */
  getID:
    (eid: string): Command<Promise<number | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('reporting.templates');
      const filter = new FilterQueryBuilder().equalTo('eid', eid);
      const query = { qvr_filters: filter.asQueryString() };
      dispatch(reportActions.loadDataStart());
      try {
        const answer = await rowLoads.begin(
          APIcall.get<ListAnswer<{ readonly id: number }>>({ url, query, token: true }),
        );
        if (answer === 'dropped') return answer;
        const [template] = readList(answer).results;
        if (!template) throw new Error(formatMessage({ id: 'console.reports.no_template' }));
        dispatch(reportActions.getIDSuccess(template.id));
        return template.id;
      } catch (error) {
        dispatch(reportActions.loadDataError(error));
        throw error;
      }
    },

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
      { custom_url: template, export_url: file }: ReportDefinition,
      isExport = false,
    ): Command<Promise<void | 'dropped'>> =>
    async (dispatch, getState, { APIcall }) => {
      const key = (isExport && file) || template;
      const url = key
        ? apiEndpoints.genPath(`reporting.templates.${key}`)
        : apiEndpoints.genPath('reporting.templates.reportID', {
            reportID: getState().adminReports.reportId ?? '',
          });
      const loads = isExport ? new NewestLoad() : rowLoads;
      dispatch(reportActions.getStatusUrlStart());
      try {
        const answer = await loads.begin(
          // Who is refused a file keeps the chart.
          (isExport ? forChanges(APIcall) : APIcall).get<StartedJob>({
            url,
            query: { ...query },
            token: true,
          }),
        );
        if (answer === 'dropped') return answer;
        dispatch(reportActions.getStatusUrlSuccess(readStatusUrl(answer)));
      } catch (error) {
        dispatch(reportActions.getStatusUrlError(error));
        // Nobody waits any more for the rows that were on their way before.
        if (!isExport) dispatch(reportActions.loadDataEnd());
        throw error;
      }
    },

  /** Waits for the job that was started last, and stores its rows and what they come to. Rejects with why it failed. */
  updateJobStatus:
    (
      query: ReportQuery,
      definition: ReportDefinition,
      isCompact = false,
      signal?: AbortSignal,
    ): Command<Promise<void | 'dropped'>> =>
    async (dispatch, getState, { APIcall }) => {
      const url = readJobUrl(getState().adminReports);
      dispatch(reportActions.loadDataStart());
      try {
        const found = await rowLoads.add(waitForRows(APIcall, url, signal));
        if (found === 'dropped') return found;
        const callCost = getState().adminReports.callCost ?? 1;
        const rows = shapeReportRows(found, query, definition, { callCost, isCompact });
        dispatch(reportActions.loadDataSuccess(rows));
        if (definition.customSummary) return undefined;
        const summary = summarizeReport(rows, query.freq, definition.header.metric);
        dispatch(reportActions.loadSummaryDataSuccess(summary));
      } catch (error) {
        dispatch(reportActions.loadDataError(error));
        throw error;
      }
    },

  /** Has a file made of a report that has an `export_url`, and saves it. */
  exportData:
    (query: ReportQuery, definition: ReportDefinition): Command<Promise<void | 'dropped'>> =>
    async (dispatch, getState, { APIcall }) => {
      const start = await dispatch(reportThunks.startJob(query, definition, true));
      if (start === 'dropped') return start;
      const url = readJobUrl(getState().adminReports);
      try {
        const rows = await waitForRows(APIcall, url);
        if (rows === 'dropped') return rows;
        await dispatch(reportThunks.saveCSVFromArray(rows, 'Return-Of-Investment'));
      } catch (error) {
        dispatch(reportActions.loadDataError(error));
        throw error;
      }
    },

  /** Saves records as a table for spreadsheets. */
  saveCSVFromArray:
    (rows: Rows, fileName: string): Command<Promise<void>> =>
    () => {
      // The mark in front tells spreadsheets how the text is written.
      const parts = ['\uFEFF', writeCsv(rows)];
      return saveBlobAsFile(new Blob(parts, { type: 'text/csv;charset=utf-8' }), fileName);
    },

  /** The periods of a list that the server has at hand; with `isSummary` only the first records of two go to `adminReports.summary`. */
  loadGridData:
    (
      query: ReportQuery,
      { custom_url: template }: ReportDefinition & Required<Pick<ReportDefinition, 'custom_url'>>,
      isSummary = false,
    ): Command<Promise<readonly ReportPeriod[] | undefined | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath(`reporting.templates.${template}`);
      dispatch(reportActions.loadDataStart());
      try {
        const answer = await rowLoads.begin(
          APIcall.get<{ readonly data?: readonly ReportPeriod[] }>({
            url,
            query: { ...query },
            token: true,
          }),
        );
        if (answer === 'dropped') return answer;
        const periods = answer.body.data ?? [];
        if (!isSummary) return periods;
        dispatch(reportActions.loadSummaryDataSuccess(summarizePeriods(periods)));
        return undefined;
      } catch (error) {
        dispatch(reportActions.loadDataError(error));
        throw error;
      }
    },
};

function readJobUrl({ jobStatusUrl }: AdminReportsState): string {
  if (!jobStatusUrl) throw new Error('An URL must be provided');
  return jobStatusUrl;
}
