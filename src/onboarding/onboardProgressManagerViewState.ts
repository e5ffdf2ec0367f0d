import { tableReducer } from '#/core/store/tableReducer';
import type { ProgressSummary } from './records';

/** How far a manager's new colleagues are. */
export interface OnboardProgressManagerViewState {
  readonly filterBy: 'ALL_MANAGERS' | 'ALL_MANAGERS_DIRECTS' | 'MY_DIRECT_REPORTS';
  readonly getOnboardProgressManagerView: {
    readonly failed: boolean;
    readonly isLoading: boolean;
    readonly isLoadingNext: boolean;
    readonly pagination: { readonly next: string | null; readonly prev: string | null };
    readonly values: readonly ProgressSummary[] | null;
  };
  readonly selectedUserID: number | null;
  /** Sent to the server as it is. */
  readonly sortBy: string;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly onboardProgressManagerView: OnboardProgressManagerViewState;
  }
}

const INITIAL: OnboardProgressManagerViewState = {
  filterBy: 'MY_DIRECT_REPORTS',
  getOnboardProgressManagerView: {
    failed: false,
    isLoading: false,
    isLoadingNext: false,
    pagination: { next: null, prev: null },
    values: null,
  },
  selectedUserID: null,
  sortBy: '-priority',
};

export const onboardProgressManagerViewReducer = tableReducer<OnboardProgressManagerViewState>(
  INITIAL,
  {},
);
