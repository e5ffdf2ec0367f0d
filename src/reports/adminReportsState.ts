import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';
import type { ReportSummary } from './records';

/** One report: the server's job that makes it, and what came of it. */
export interface AdminReportsState {
  /** What one answered call saves. */
  readonly callCost: number | null;
  readonly data: readonly UnknownRecord[] | null;
  readonly deploymentDate: {
    readonly date: string;
    readonly isAlreadyLoaded: boolean;
    readonly isLoading: boolean;
  };
  readonly displayOptions?: readonly unknown[];
  readonly error?: unknown;
  /** Timers that pages have started, each once. */
  readonly intervalIds: readonly number[];
  readonly isLoadingData: boolean;
  readonly isLoadingReport: boolean;
  readonly isLoadingStatusUrl: boolean;
  readonly jobStatusUrl: string | null;
  readonly reportId: number | null;
  readonly summary: ReportSummary | null;
  readonly survey: UnknownRecord | null;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly adminReports: AdminReportsState;
  }
}

export const INITIAL_REPORTS: AdminReportsState = {
  callCost: null,
  data: null,
  deploymentDate: { date: '', isAlreadyLoaded: false, isLoading: false },
  intervalIds: [],
  isLoadingData: false,
  isLoadingReport: false,
  isLoadingStatusUrl: false,
  jobStatusUrl: null,
  reportId: null,
  summary: null,
  survey: null,
};

export const adminReportsReducer = tableReducer<AdminReportsState>(INITIAL_REPORTS, {});
