import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';
import type { faqAdminActions } from '#/faq-admin/faqAdminActions';
import type { HierarchyNode } from '#/people/hierarchy/records';
import type { caseMgmtActions } from '#/service-desk/caseMgmtActions';
import type {
  ServiceDepartment,
  ServiceTeamMembership,
  TaskCategory,
} from '#/service-desk/records';
import type { caseActions } from './caseActions';
import type { CasePagination, DepartmentSummary, FoundTeam, LocationUser, Task } from './records';
import type { SubscriptionScope } from './subscriberActions';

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
  /** Tasks that have left since the last page was asked for. Its answer may still know them. */
  readonly goneTaskIds: readonly number[];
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
  readonly pagination: CasePagination;
  readonly parentTask: Partial<Task>;
  /** Of the case in the form. */
  readonly service_department?: ServiceDepartment;
  readonly subscribersSelect: {
    /** Their ids; absent until they are loaded. */
    readonly defaultSubscribers?: readonly number[];
    readonly forTaskId: number | null;
    readonly isLoading: boolean;
    readonly isModalOpen: boolean;
    readonly subscriptionScope: SubscriptionScope;
    /** Picked, not saved yet. */
    readonly tmpSelectedLocationId: number | null;
    readonly tmpSelectedLocationName: string;
  };
  /** Whatever categories were loaded, by their ids. */
  readonly taskCategoryResults: readonly TaskCategory[];
  readonly taskLocation: {
    readonly isLoading: boolean;
    readonly location: Partial<HierarchyNode>;
    readonly locationDetail: Partial<HierarchyNode>;
    readonly userLocations: readonly LocationUser[];
  };
  readonly teamSelect: {
    readonly count: number;
    readonly isLoading: boolean;
    readonly isSearching: boolean;
    readonly next: string | null;
    readonly searchTerm: string;
    /** Departments with their teams. */
    readonly summaryList: readonly DepartmentSummary[];
    /** What the search found. */
    readonly teamsList: readonly FoundTeam[];
  };
  /** The team of the task that was read last. */
  readonly usersListServiceTeam: readonly ServiceTeamMembership[];
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly cases: CasesState;
  }
}

export const INITIAL_CASES: CasesState = {
  KBTitle: null,
  KBid: null,
  approveAllLoading: false,
  areFeedsRead: {},
  tellwynSearchResults: [],
  cardsState: {},
  childrenTasks: [],
  count: 0,
  errorMsg: '',
  goneTaskIds: [],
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

/** What pushes and other features change; the rest stands in `casesLateRules.ts`. */
export const casesReducer = tableReducer<
  CasesState,
  typeof caseActions | typeof caseMgmtActions | typeof faqAdminActions
>(INITIAL_CASES, {
  CASE_TASK_UPDATE: (state, { task }) => {
    if (task.service_team && task.is_feed_read !== undefined) {
      state.areFeedsRead[task.service_team.id] = task.is_feed_read;
    }
  },
  SET_ARE_FEEDS_READ: (state, { areFeedsRead }) => {
    for (const [teamId, isRead] of Object.entries(areFeedsRead)) {
      state.areFeedsRead[Number(teamId)] = isRead;
    }
  },
  FAQ_CASES_SEARCH_START: (state) => {
    state.isLoadingTellwynSearch = true;
    state.tellwynSearchResults = [];
  },
  FAQ_CASES_SEARCH_SUCCESS: (state, { results }) => {
    state.isLoadingTellwynSearch = false;
    state.tellwynSearchResults = [...results];
  },
});
