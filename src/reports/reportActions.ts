/*
 * Builds the plain actions through which the report commands tell the store how far they are;
 * nothing here fetches or decides. A job goes through `getStatusUrlStart` and its success or
 * error, then `loadDataStart`, then rows and mostly a summary, or an error. The commands read
 * `reportId`, `jobStatusUrl` and `callCost` back from the state, so these actions also hand values
 * from one command to the next.
 */
import { ACTION_TYPES } from '#/core/actionTypes';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import './adminReportsLateRules';
import type { ReportSummary } from './records';

export const reportActions = {
  getDeploymentDateStart: () => ({ type: ACTION_TYPES.GET_DEPLOYMENT_DATE_START }),
  getDeploymentDateSuccess: (date: string) => ({
    type: ACTION_TYPES.GET_DEPLOYMENT_DATE_SUCCESS,
    date,
  }),
  getDeploymentDateFail: () => ({ type: ACTION_TYPES.GET_DEPLOYMENT_DATE_FAIL }),
  /** Timers that a page has to stop when it is left. */
  addIntervalId: (intervalId: number) => ({ type: ACTION_TYPES.ADD_INTERVAL_ID, intervalId }),
  removeIntervalId: (intervalId: number) => ({
    type: ACTION_TYPES.REMOVE_INTERVAL_ID,
    intervalId,
  }),
  clearIntervalIds: () => ({ type: ACTION_TYPES.CLEAR_INTERVAL_IDS }),
  /** For pages that open: nothing of another report may be there. */
  resetReportsData: () => ({ type: ACTION_TYPES.RESET_REPORTS_DATA }),
  getCallCostSuccess: (callCost: number) => ({
    type: ACTION_TYPES.REPORTS_CALL_COST_SUCCESS,
    callCost,
  }),
  getIDSuccess: (reportId: number) => ({ type: ACTION_TYPES.REPORTS_GET_ID_SUCCESS, reportId }),
  /** The job that makes a report is being started. What an earlier one has made goes with the first new answer. */
  getStatusUrlStart: () => ({ type: ACTION_TYPES.GET_STATUS_URL_START }),
  // Jobs for charts and for files both send this, so a command has to read the address before
  // another job starts.
  getStatusUrlSuccess: (jobStatusUrl: string) => ({
    type: ACTION_TYPES.GET_STATUS_URL_SUCCESS,
    jobStatusUrl,
  }),
  getStatusUrlError: (error: unknown) => ({ type: ACTION_TYPES.GET_STATUS_URL_ERROR, error }),
  loadDataStart: () => ({ type: ACTION_TYPES.REPORTS_LOAD_DATA_START }),
  loadDataSuccess: (data: readonly UnknownRecord[]) => ({
    type: ACTION_TYPES.REPORTS_LOAD_DATA_SUCCESS,
    data,
  }),
  loadDataError: (error: unknown) => ({ type: ACTION_TYPES.REPORTS_LOAD_DATA_ERROR, error }),
  // Ends the waiting without rows or an error: `startJob` sends it when a chart's job can't be
  // started.
  loadDataEnd: () => ({ type: ACTION_TYPES.REPORTS_LOAD_DATA_END }),
  loadSummaryDataSuccess: (data: ReportSummary) => ({
    type: ACTION_TYPES.REPORTS_LOAD_SUMMARY_DATA_SUCCESS,
    data,
  }),
  // `null` means that no survey has the identifier.
  loadSurveySuccess: (survey: UnknownRecord | null) => ({
    type: ACTION_TYPES.REPORTS_LOAD_SURVEY,
    survey,
  }),
  loadReportStart: () => ({ type: ACTION_TYPES.REPORTS_LOAD_REPORT_START }),
  loadReportSuccess: () => ({ type: ACTION_TYPES.REPORTS_LOAD_REPORT_SUCCESS }),
  loadReportError: () => ({ type: ACTION_TYPES.REPORTS_LOAD_REPORT_ERROR }),
  setDisplayOptions: (displayOptions: readonly unknown[]) => ({
    type: ACTION_TYPES.REPORTS_SET_DISPLAY_OPTIONS,
    displayOptions,
  }),
};
