import { tableReducer } from '#/core/store/tableReducer';
import type {
  ActivitySchedule,
  ActivityTemplate,
  ProgressSummary,
  ScheduledTemplateEntry,
} from './records';

/** The administration of onboarding: who is how far, the schedules and the activities. */
export interface OnboardActivityState {
  readonly performance: {
    readonly count: number;
    readonly isLoading: boolean;
    readonly isSearching: boolean;
    readonly list: readonly ProgressSummary[];
    readonly loadingDeleteID: number | null;
    readonly loadingEscalateID: number | null;
    readonly searchTerm: string;
  };
  readonly schedule: {
    readonly count: number;
    readonly isLoading: boolean;
    readonly isLoadingCreating: boolean;
    readonly isLoadingDepartment: boolean;
    readonly isLoadingLocation: boolean;
    readonly isSearching: boolean;
    readonly list: readonly ActivitySchedule[];
    readonly loadingDeleteID: number | null;
    readonly searchTerm: string;
    /** The activities of the schedule that is open. */
    readonly templateSelected: readonly ScheduledTemplateEntry[];
  };
  readonly template: {
    readonly category: string;
    readonly isLoading: boolean;
    readonly items: readonly ActivityTemplate[];
    readonly next: string | null;
  };
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly onboardActivity: OnboardActivityState;
  }
}

const INITIAL: OnboardActivityState = {
  performance: {
    count: 0,
    isLoading: false,
    isSearching: false,
    list: [],
    loadingDeleteID: null,
    loadingEscalateID: null,
    searchTerm: '',
  },
  schedule: {
    count: 0,
    isLoading: false,
    isLoadingCreating: false,
    isLoadingDepartment: false,
    isLoadingLocation: false,
    isSearching: false,
    list: [],
    loadingDeleteID: null,
    searchTerm: '',
    templateSelected: [],
  },
  template: { category: 'Watch a Video', isLoading: false, items: [], next: null },
};

export const onboardActivityReducer = tableReducer<OnboardActivityState>(INITIAL, {});
