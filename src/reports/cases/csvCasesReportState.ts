/*
 * Declares the state of the cases report and a reducer that starts out with no handlers;
 * csvCasesReportLateRules adds them.
 */
import { tableReducer } from '#/core/store/tableReducer';

/** The file of cases that the server makes on request. */
export interface CsvCasesReportState {
  readonly downloadURL: string;
  readonly isLoading: boolean;
  /**
   * Null until the server has named a job, and again after a reset.
   */
  readonly jobID: string | null;
  readonly message: string;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly csvCasesReport: CsvCasesReportState;
  }
}

export const NO_CASES_REPORT: CsvCasesReportState = {
  downloadURL: '',
  isLoading: false,
  jobID: null,
  message: '',
};

export const csvCasesReportReducer = tableReducer<CsvCasesReportState>(NO_CASES_REPORT, {});
