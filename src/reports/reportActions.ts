import { ACTION_TYPES } from '#/core/actionTypes';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import './adminReportsLateRules';

export const reportActions = {
  /** The job that makes a report is being started. What an earlier one has made goes with the first new answer. */
  getStatusUrlStart: () => ({ type: ACTION_TYPES.GET_STATUS_URL_START }),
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
  loadSurveySuccess: (survey: UnknownRecord | null) => ({
    type: ACTION_TYPES.REPORTS_LOAD_SURVEY,
    survey,
  }),
  /** For pages that open: nothing of another report may be there. */
  resetReportsData: () => ({ type: ACTION_TYPES.RESET_REPORTS_DATA }),
};
