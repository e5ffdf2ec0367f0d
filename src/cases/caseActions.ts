import { ACTION_TYPES } from '#/core/actionTypes';
import type { SectionChoices } from '#/core/store/filterSections';
import type { HierarchyNode } from '#/people/hierarchy/records';
import type {
  ServiceDepartment,
  ServiceTeamMembership,
  TaskCategory,
} from '#/service-desk/records';
import './casesLateRules';
import type { CasesFilterState } from './casesFilterState';
import type {
  CasePagination,
  DepartmentSummary,
  FoundTeam,
  LocationUser,
  Task,
  TaskNote,
} from './records';
import { caseSubscriberActions } from './subscriberActions';

const feedActions = {
  loadCaseFeedStart: () => ({ type: ACTION_TYPES.CASE_FEED_START }),
  loadCaseFeedSuccess: (
    count: number | undefined,
    tasks: readonly Task[],
    pagination: CasePagination,
    reset = false,
  ) => ({ type: ACTION_TYPES.CASE_FEED_SUCCESS, count, tasks, pagination, reset }),
  loadCaseFeedFailure: (errorMsg: string) => ({ type: ACTION_TYPES.CASE_FEED_FAIL, errorMsg }),
  loadApprovalFeedStart: () => ({ type: ACTION_TYPES.APPROVAL_FEED_START }),
  loadApprovalFeedSuccess: (tasks: readonly Task[], pagination: CasePagination, reset = false) => ({
    type: ACTION_TYPES.APPROVAL_FEED_SUCCESS,
    tasks,
    pagination,
    reset,
  }),
  loadApprovalFeedFailure: (errorMsg: string) => ({
    type: ACTION_TYPES.APPROVAL_FEED_FAIL,
    errorMsg,
  }),
  resetTasks: () => ({ type: ACTION_TYPES.RESET_TASKS }),
  updateCasesFilter: (newFilters: Partial<CasesFilterState>) => ({
    type: ACTION_TYPES.CASES_FILTER_UPDATE,
    newFilters,
  }),
  resetCasesFilter: () => ({ type: ACTION_TYPES.CASES_FILTER_RESET }),
  /** Takes what the list filter reports. */
  updateApprovalsFilter: (approvalsFilters: SectionChoices) => ({
    type: ACTION_TYPES.APPROVALS_FILTER_UPDATE,
    approvalsFilters,
  }),
};

/** What happens to one task, and that something is happening to it. */
const taskActions = {
  taskUpdateStart: (task?: Task) => ({ type: ACTION_TYPES.CASE_TASK_UPDATE_START, task }),
  taskUpdate: (task: Task) => ({ type: ACTION_TYPES.CASE_TASK_UPDATE, task }),
  taskUpdateFail: (taskId?: number, errorMsg?: string) => ({
    type: ACTION_TYPES.CASE_TASK_UPDATE_FAIL,
    taskId,
    errorMsg,
  }),
  loadCaseTaskStart: (taskId: number) => ({ type: ACTION_TYPES.CASE_TASK_START, taskId }),
  loadCaseTaskSuccess: (
    taskId: number,
    task: Task,
    teamMembers?: readonly ServiceTeamMembership[],
  ) => ({ type: ACTION_TYPES.CASE_TASK_SUCCESS, taskId, task, teamMembers }),
  loadCaseTaskFailure: (taskId: number, errorMsg: string) => ({
    type: ACTION_TYPES.CASE_TASK_FAIL,
    taskId,
    errorMsg,
  }),
  actionStart: (taskId: number) => ({ type: ACTION_TYPES.CASE_ACTION_START, taskId }),
  actionEnd: (taskId: number, error: string | null = null) => ({
    type: ACTION_TYPES.CASE_ACTION_END,
    taskId,
    error,
  }),
  toggleCardIsOpen: (taskId: number) => ({ type: ACTION_TYPES.CASE_TOGGLE_CARD_OPEN, taskId }),
  assignToMeStart: (taskId: number) => ({ type: ACTION_TYPES.CASE_ASSING_TO_ME_START, taskId }),
  assignToStart: (taskId: number, userId: number) => ({
    type: ACTION_TYPES.CASE_ASSING_TO_START,
    taskId,
    userId,
  }),
  discardTaskStart: (taskId: number) => ({ type: ACTION_TYPES.CASE_DISCARD_START, taskId }),
  reOpenTaskStart: (taskId: number) => ({ type: ACTION_TYPES.CASE_REOPEN_START, taskId }),
  resolveTaskStart: (taskId: number) => ({ type: ACTION_TYPES.CASE_RESOLVE_START, taskId }),
  deleteCase: (taskId: number) => ({ type: ACTION_TYPES.DELETE_CASE, taskId }),
  postCaseNoteStart: (taskId: number) => ({ type: ACTION_TYPES.POST_CASE_NOTE_START, taskId }),
  postCaseNoteSuccess: (taskId: number, note: TaskNote) => ({
    type: ACTION_TYPES.POST_CASE_NOTE_SUCCESS,
    taskId,
    note,
  }),
  postCaseNoteFailure: (taskId: number, errorMsg: string) => ({
    type: ACTION_TYPES.POST_CASE_NOTE_FAIL,
    taskId,
    errorMsg,
  }),
};

const approvalActions = {
  approveAllStart: () => ({ type: ACTION_TYPES.APPROVE_ALL_ACTION_START }),
  approveAllEnd: (error: string | null = null) => ({
    type: ACTION_TYPES.APPROVE_ALL_ACTION_END,
    error,
  }),
  setApprovalTaskQuestionsStart: () => ({ type: ACTION_TYPES.SET_APPROVAL_TASK_QUESTIONS_START }),
  setApprovalTaskQuestionsSuccess: () => ({
    type: ACTION_TYPES.SET_APPROVAL_TASK_QUESTIONS_SUCCESS,
  }),
  setApprovalTaskQuestionsFail: () => ({ type: ACTION_TYPES.SET_APPROVAL_TASK_QUESTIONS_FAIL }),
  setRejectionReasonConfig: (value: boolean) => ({
    type: ACTION_TYPES.SET_REJECTION_REASON_CONFIG,
    value,
  }),
};

/** What the form of a case works with. */
const caseFormActions = {
  creatingNewCaseStart: () => ({ type: ACTION_TYPES.CASE_CREATING_NEW_START }),
  creatingNewCaseEnd: () => ({ type: ACTION_TYPES.CASE_CREATING_NEW_END }),
  createCaseStart: () => ({ type: ACTION_TYPES.CREATE_CASE_START }),
  createCaseFail: () => ({ type: ACTION_TYPES.CREATE_CASE_FAIL }),
  createCaseSuccess: (task: Task) => ({ type: ACTION_TYPES.CREATE_CASE_SUCCESS, task }),
  setParentTask: (parentTask: Partial<Task>) => ({
    type: ACTION_TYPES.SET_PARENT_TASK,
    parentTask,
  }),
  setChildrenTasks: (childrenTasks: readonly Task[]) => ({
    type: ACTION_TYPES.SET_CHILDREN_TASKS,
    childrenTasks,
  }),
  loadTaskCategoriesStart: () => ({ type: ACTION_TYPES.LOAD_CASE_CATEGORIES_START }),
  loadTaskCategoriesSuccess: (categories: readonly TaskCategory[]) => ({
    type: ACTION_TYPES.LOAD_CASE_CATEGORIES_SUCCESS,
    categories,
  }),
  loadTaskCategoriesFail: (errorMsg: string) => ({
    type: ACTION_TYPES.LOAD_CASE_CATEGORIES_FAIL,
    errorMsg,
  }),
  loadTaskLocationStart: () => ({ type: ACTION_TYPES.LOAD_CASE_LOCATION_START }),
  loadTaskLocationSuccess: (location: Partial<HierarchyNode>) => ({
    type: ACTION_TYPES.LOAD_CASE_LOCATION_SUCCESS,
    location,
  }),
  loadTaskLocationFail: (errorMsg?: unknown) => ({
    type: ACTION_TYPES.LOAD_CASE_LOCATION_FAIL,
    errorMsg,
  }),
  loadUserLocationStart: () => ({ type: ACTION_TYPES.LOAD_USER_LOCATION_START }),
  loadUserLocationSuccess: (userLocations: readonly LocationUser[]) => ({
    type: ACTION_TYPES.LOAD_USER_LOCATION_SUCCESS,
    userLocations,
  }),
  loadUserLocationFail: (errorMsg?: unknown) => ({
    type: ACTION_TYPES.LOAD_USER_LOCATION_FAIL,
    errorMsg,
  }),
  loadUserLocationDetailStart: () => ({ type: ACTION_TYPES.LOAD_USER_LOCATION_DETAIL_START }),
  loadUserLocationDetailSuccess: (locationDetail: Partial<HierarchyNode>) => ({
    type: ACTION_TYPES.LOAD_USER_LOCATION_DETAIL_SUCCESS,
    locationDetail,
  }),
  loadUserLocationDetailFail: (errorMsg?: unknown) => ({
    type: ACTION_TYPES.LOAD_USER_LOCATION_DETAIL_FAIL,
    errorMsg,
  }),
  loadServiceDepartmentStart: () => ({ type: ACTION_TYPES.LOAD_CASE_SERVICE_DEPARTMENT_START }),
  loadServiceDepartmentSuccess: (department: ServiceDepartment) => ({
    type: ACTION_TYPES.LOAD_CASE_SERVICE_DEPARTMENT_SUCCESS,
    department,
  }),
  loadServiceDepartmentFail: () => ({ type: ACTION_TYPES.LOAD_CASE_SERVICE_DEPARTMENT_FAIL }),
};

/** To which team a case should go. */
const teamPickerActions = {
  loadCaseSummaryStart: () => ({ type: ACTION_TYPES.CASE_LOAD_SUMMARY_START }),
  loadCaseSummarySuccess: ({
    teams,
    count,
    next = null,
    resetTeamList = false,
    concate = false,
  }: {
    readonly teams: readonly DepartmentSummary[];
    readonly count?: number;
    readonly next?: string | null;
    readonly resetTeamList?: boolean;
    readonly concate?: boolean;
  }) => ({
    type: ACTION_TYPES.CASE_LOAD_SUMMARY_SUCCESS,
    teams,
    count,
    next,
    resetTeamList,
    concate,
  }),
  loadCaseSummaryFail: () => ({ type: ACTION_TYPES.CASE_LOAD_SUMMARY_FAIL }),
  resetTeamList: () => ({ type: ACTION_TYPES.CASE_RESET_TEAMS_LIST }),
  isSearchingTeam: () => ({ type: ACTION_TYPES.CASE_IS_SEARCHING_TEAM }),
  setSearchTeamsTerm: (searchTerm: string) => ({
    type: ACTION_TYPES.CASE_SET_USER_SEARCH_TERM,
    searchTerm,
  }),
  loadTeamsListStart: () => ({ type: ACTION_TYPES.CASE_LOAD_TEAMS_LIST_START }),
  loadTeamsListSuccess: (teams: readonly FoundTeam[]) => ({
    type: ACTION_TYPES.CASE_LOAD_TEAMS_LIST_SUCCESS,
    teams,
  }),
  loadTeamsListFail: () => ({ type: ACTION_TYPES.CASE_LOAD_TEAMS_LIST_FAIL }),
};

const tellwynActions = {
  updateCaseFromTellwynStart: () => ({ type: ACTION_TYPES.UPDATE_CASE_FROM_TELLWYN_START }),
  updateCaseFromTellwynFail: () => ({ type: ACTION_TYPES.UPDATE_CASE_FROM_TELLWYN_FAIL }),
  updateCaseFromTellwynSuccess: () => ({ type: ACTION_TYPES.UPDATE_CASE_FROM_TELLWYN_SUCCESS }),
  /** The article with which the virtual agent is to be taught. */
  setKBwf: (KBid: string | null, KBTitle: string | null) => ({
    type: ACTION_TYPES.CASE_SET_KB_WF,
    KBid,
    KBTitle,
  }),
};

/** Everything that happens to cases and approvals. */
export const caseActions = {
  ...feedActions,
  ...taskActions,
  ...approvalActions,
  ...caseFormActions,
  ...teamPickerActions,
  ...caseSubscriberActions,
  ...tellwynActions,
};
