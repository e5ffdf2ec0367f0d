/*
 * Gives the reducer its handlers as a side effect of being imported, which the actions' module
 * does. The actions come in as a type alone, so the two modules form no cycle at run time.
 */
import type { csvCasesReportActions } from './csvCasesReportActions';
import { csvCasesReportReducer, NO_CASES_REPORT } from './csvCasesReportState';

csvCasesReportReducer.add<typeof csvCasesReportActions>({
  GET_CSV_CASES_REPORT_JOB_SUCCESS: (state, { jobID }) => {
    state.jobID = jobID;
  },
  LOAD_CSV_CASES_REPORT_START: (state) => {
    Object.assign(state, { isLoading: true, message: '' });
  },
  LOAD_CSV_CASES_REPORT_SUCCESS: (state, { results }) => {
    state.isLoading = false;
    state.downloadURL = results.tellwyn_case_report ?? '';
    state.message = results.message ?? '';
  },
  LOAD_CSV_CASES_REPORT_FAIL: (state) => {
    state.isLoading = false;
  },
  // Also clears `jobID`, which start and failure leave alone.
  RESET_CSV_CASES_REPORT: () => NO_CASES_REPORT,
});
