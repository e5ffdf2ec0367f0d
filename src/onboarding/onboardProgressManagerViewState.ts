import { tableReducer } from '#/core/store/tableReducer';
import type { ProgressSummary } from './records';

/** Whose new colleagues are listed. The server only knows the last. */
export type ProgressFilter = 'ALL_MANAGERS' | 'ALL_MANAGERS_DIRECTS' | 'MY_DIRECT_REPORTS';

/** How far a manager's new colleagues are. */
export interface OnboardProgressManagerViewState {
  readonly filterBy: ProgressFilter;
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

type List = OnboardProgressManagerViewState['getOnboardProgressManagerView'];

export const EMPTY_MANAGER_VIEW_LIST: List = {
  failed: false,
  isLoading: false,
  isLoadingNext: false,
  pagination: { next: null, prev: null },
  values: null,
};

/** Those who need help come first. */
export const FIRST_MANAGER_VIEW_OPTIONS = {
  filterBy: 'MY_DIRECT_REPORTS',
  sortBy: '-priority',
} as const;

export const onboardProgressManagerViewReducer = tableReducer<OnboardProgressManagerViewState>(
  {
    ...FIRST_MANAGER_VIEW_OPTIONS,
    getOnboardProgressManagerView: EMPTY_MANAGER_VIEW_LIST,
    selectedUserID: null,
  },
  {},
);
