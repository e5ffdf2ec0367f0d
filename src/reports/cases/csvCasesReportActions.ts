import { ACTION_TYPES } from '#/core/actionTypes';
import './csvCasesReportLateRules';

/** What the server says of a finished file. */
export interface CasesReportResult {
  /** Where the file is; empty where there are no cases. */
  readonly tellwyn_case_report?: string;
  readonly message?: string;
}

export const csvCasesReportActions = {
  getCsvCasesReportJobSuccess: (jobID: string) => ({
    type: ACTION_TYPES.GET_CSV_CASES_REPORT_JOB_SUCCESS,
    jobID,
  }),
  loadCsvCasesReportStart: () => ({ type: ACTION_TYPES.LOAD_CSV_CASES_REPORT_START }),
  loadCsvCasesReportSuccess: (results: CasesReportResult) => ({
    type: ACTION_TYPES.LOAD_CSV_CASES_REPORT_SUCCESS,
    results,
  }),
  loadCsvCasesReportFail: () => ({ type: ACTION_TYPES.LOAD_CSV_CASES_REPORT_FAIL }),
  /** Views dispatch the command `resetReport`, which also ends the waiting for a file. */
  resetDownloadURL: () => ({ type: ACTION_TYPES.RESET_CSV_CASES_REPORT }),
};
