import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';
import type { User } from '#/core/users/records';
import type { Task } from './records';

interface TaskCardFlags {
  readonly isOpen?: boolean;
  readonly isDoingAction?: boolean;
  readonly hasError?: boolean;
}

/** The lists of cases and approvals, and what the forms and pickers of a case work with. */
export interface CasesState {
  /** The knowledge article chosen to teach the agent with. */
  readonly KBTitle: string | null;
  readonly KBid: string | null;
  readonly approveAllLoading: boolean;
  /** By service team. */
  readonly areFeedsRead: Readonly<Record<number, boolean>>;
  readonly tellwynSearchResults: readonly UnknownRecord[];
  /** By task. */
  readonly cardsState: Readonly<Record<number, TaskCardFlags>>;
  readonly childrenTasks: readonly Task[];
  readonly count: number;
  readonly errorMsg: string;
  readonly isCreatingNewCase: boolean;
  readonly isListLoading: boolean;
  readonly isLoadingTellwynSearch: boolean;
  readonly isLoadingCreateCase: boolean;
  readonly isLoadingServiceDepartment: boolean;
  readonly isLoadingSetApprovalQuestions: boolean;
  readonly isLoadingTaskCategory: boolean;
  /** Whether a rejection needs a reason; absent until the setting has been read. */
  readonly isRejectionReasonConfigEnabled?: boolean;
  readonly isRejectionReasonConfigSet?: boolean;
  readonly loaded: boolean;
  readonly pagination: { readonly next?: string | null; readonly prev?: string | null };
  readonly parentTask: Partial<Task>;
  readonly service_department?: UnknownRecord;
  readonly subscribersSelect: {
    readonly defaultSubscribers?: readonly UnknownRecord[];
    readonly forTaskId: number | null;
    readonly isLoading: boolean;
    readonly isModalOpen: boolean;
    readonly subscriptionScope: { readonly location?: readonly number[] };
    /** Picked, not saved yet. */
    readonly tmpSelectedLocationId: number | null;
    readonly tmpSelectedLocationName: string;
  };
  readonly taskCategoryResults: readonly UnknownRecord[];
  readonly taskLocation: {
    readonly isLoading: boolean;
    readonly location: UnknownRecord;
    readonly locationDetail: UnknownRecord;
    readonly userLocations: readonly UnknownRecord[];
  };
  readonly teamSelect: {
    readonly count: number;
    readonly isLoading: boolean;
    readonly isSearching: boolean;
    readonly next: string | null;
    readonly searchTerm: string;
    /** Departments with their teams. */
    readonly summaryList: readonly UnknownRecord[];
    /** What the search found. */
    readonly teamsList: readonly UnknownRecord[];
  };
  readonly usersListServiceTeam: readonly User[];
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly cases: CasesState;
  }
}

const INITIAL: CasesState = {
  KBTitle: null,
  KBid: null,
  approveAllLoading: false,
  areFeedsRead: {},
  tellwynSearchResults: [],
  cardsState: {},
  childrenTasks: [],
  count: 0,
  errorMsg: '',
  isCreatingNewCase: false,
  isListLoading: false,
  isLoadingTellwynSearch: false,
  isLoadingCreateCase: false,
  isLoadingServiceDepartment: false,
  isLoadingSetApprovalQuestions: false,
  isLoadingTaskCategory: false,
  loaded: false,
  pagination: {},
  parentTask: {},
  subscribersSelect: {
    forTaskId: null,
    isLoading: false,
    isModalOpen: false,
    subscriptionScope: {},
    tmpSelectedLocationId: null,
    tmpSelectedLocationName: '',
  },
  taskCategoryResults: [],
  taskLocation: { isLoading: false, location: {}, locationDetail: {}, userLocations: [] },
  teamSelect: {
    count: 0,
    isLoading: false,
    isSearching: false,
    next: null,
    searchTerm: '',
    summaryList: [],
    teamsList: [],
  },
  usersListServiceTeam: [],
};

export const casesReducer = tableReducer<CasesState>(INITIAL, {});
