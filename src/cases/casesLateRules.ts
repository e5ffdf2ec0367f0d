import { applyChoices } from '#/core/store/filterSections';
import type { caseActions } from './caseActions';
import { approvalsFilterReducer } from './approvalsFilterState';
import { casesFilterReducer, NO_CASES_FILTER } from './casesFilterState';
import { casesReducer, INITIAL_CASES, type CasesState } from './casesState';
import type { CasePagination } from './records';

casesReducer.add<typeof caseActions>({
  CASE_FEED_START: (state) => ({ ...state, ...LOADING_FEED, pagination: {}, count: 0 }),
  CASE_FEED_SUCCESS: (state, { count = 0, pagination }) => endFeed(state, pagination, count),
  CASE_FEED_FAIL: (state, { errorMsg }) => ({
    ...state,
    ...FAILED_FEED,
    errorMsg,
    pagination: {},
    count: 0,
  }),
  APPROVAL_FEED_START: (state) => ({ ...state, ...LOADING_FEED }),
  APPROVAL_FEED_SUCCESS: (state, { pagination }) => endFeed(state, pagination, state.count),
  APPROVAL_FEED_FAIL: (state, { errorMsg }) => ({ ...state, ...FAILED_FEED, errorMsg }),

  DELETE_CASE: (state, { taskId }) => {
    state.goneTaskIds.push(taskId);
  },

  CASE_ACTION_START: (state, { taskId }) => {
    state.cardsState[taskId] = { ...state.cardsState[taskId], isDoingAction: true };
  },
  CASE_ACTION_END: (state, { taskId, error }) => {
    state.cardsState[taskId] = { isDoingAction: false, hasError: Boolean(error), isOpen: false };
  },
  CASE_TOGGLE_CARD_OPEN: (state, { taskId }) => {
    const flags = state.cardsState[taskId];
    state.cardsState[taskId] = { ...flags, isOpen: !flags?.isOpen };
  },
  APPROVE_ALL_ACTION_START: (state) => {
    state.approveAllLoading = true;
  },
  APPROVE_ALL_ACTION_END: (state, { error }) => {
    state.approveAllLoading = false;
    state.errorMsg = error ?? '';
  },
  SET_APPROVAL_TASK_QUESTIONS_START: (state) => {
    state.isLoadingSetApprovalQuestions = true;
  },
  SET_APPROVAL_TASK_QUESTIONS_SUCCESS: endQuestions,
  SET_APPROVAL_TASK_QUESTIONS_FAIL: endQuestions,
  SET_REJECTION_REASON_CONFIG: (state, { value }) => {
    state.isRejectionReasonConfigEnabled = value;
    state.isRejectionReasonConfigSet = true;
  },

  CASE_TASK_SUCCESS: (state, { teamMembers = [] }) => ({
    ...state,
    usersListServiceTeam: teamMembers,
  }),
  CASE_CREATING_NEW_START: (state) => {
    state.isCreatingNewCase = true;
  },
  CASE_CREATING_NEW_END: (state) => {
    state.isCreatingNewCase = false;
  },
  CREATE_CASE_START: (state) => {
    state.isLoadingCreateCase = true;
  },
  CREATE_CASE_SUCCESS: endCreating,
  CREATE_CASE_FAIL: endCreating,
  SET_PARENT_TASK: (state, { parentTask }) => ({ ...state, parentTask }),
  SET_CHILDREN_TASKS: (state, { childrenTasks }) => ({ ...state, childrenTasks }),

  LOAD_CASE_CATEGORIES_START: (state) => {
    state.isLoadingTaskCategory = true;
  },
  LOAD_CASE_CATEGORIES_FAIL: (state) => {
    state.isLoadingTaskCategory = false;
  },
  LOAD_CASE_CATEGORIES_SUCCESS: (state, { categories }) => {
    const known = new Map(
      [...state.taskCategoryResults, ...categories].map((category) => [category.id, category]),
    );
    return {
      ...state,
      isLoadingTaskCategory: false,
      taskCategoryResults: [...known.values()].toSorted((left, right) => left.id - right.id),
    };
  },

  LOAD_CASE_LOCATION_START: startLocation,
  LOAD_CASE_LOCATION_FAIL: endLocation,
  LOAD_CASE_LOCATION_SUCCESS: (state, { location }) => changeLocation(state, { location }),
  LOAD_USER_LOCATION_START: startLocation,
  LOAD_USER_LOCATION_FAIL: endLocation,
  LOAD_USER_LOCATION_SUCCESS: (state, { userLocations }) =>
    changeLocation(state, { userLocations }),
  LOAD_USER_LOCATION_DETAIL_START: startLocation,
  LOAD_USER_LOCATION_DETAIL_FAIL: endLocation,
  LOAD_USER_LOCATION_DETAIL_SUCCESS: (state, { locationDetail }) =>
    changeLocation(state, { locationDetail }),

  LOAD_CASE_SERVICE_DEPARTMENT_START: (state) => {
    state.isLoadingServiceDepartment = true;
  },
  LOAD_CASE_SERVICE_DEPARTMENT_FAIL: (state) => {
    state.isLoadingServiceDepartment = false;
  },
  LOAD_CASE_SERVICE_DEPARTMENT_SUCCESS: (state, { department }) => ({
    ...state,
    isLoadingServiceDepartment: false,
    service_department: department,
  }),

  CASE_LOAD_SUMMARY_START: startTeams,
  CASE_LOAD_SUMMARY_FAIL: (state) => {
    state.teamSelect.isLoading = false;
  },
  CASE_LOAD_SUMMARY_SUCCESS: (state, { teams, count = 0, next, resetTeamList, concate }) => {
    const before = concate && !resetTeamList ? state.teamSelect.summaryList : [];
    return changeTeams(state, { summaryList: [...before, ...teams], count, next });
  },
  CASE_RESET_TEAMS_LIST: (state) => ({ ...state, teamSelect: INITIAL_CASES.teamSelect }),
  CASE_IS_SEARCHING_TEAM: (state) => {
    state.teamSelect.isSearching = true;
  },
  CASE_SET_USER_SEARCH_TERM: (state, { searchTerm }) => {
    state.teamSelect.searchTerm = searchTerm;
  },
  CASE_LOAD_TEAMS_LIST_START: (state) => {
    state.teamSelect.teamsList = [];
    startTeams(state);
  },
  CASE_LOAD_TEAMS_LIST_FAIL: (state) => changeTeams(state, {}),
  CASE_LOAD_TEAMS_LIST_SUCCESS: (state, { teams }) => changeTeams(state, { teamsList: teams }),

  CASE_SET_KB_WF: (state, { KBid, KBTitle }) => {
    state.KBid = KBid;
    state.KBTitle = KBTitle;
  },
});

casesFilterReducer.add<typeof caseActions>({
  CASES_FILTER_UPDATE: (_state, { newFilters }) => ({ ...NO_CASES_FILTER, ...newFilters }),
  CASES_FILTER_RESET: () => NO_CASES_FILTER,
});

approvalsFilterReducer.add<typeof caseActions>({
  APPROVALS_FILTER_UPDATE: (sections, { approvalsFilters }) =>
    sections.map((section) => applyChoices(section, approvalsFilters[section.title] ?? {})),
});

const LOADING_FEED = { loaded: false, isListLoading: true, errorMsg: '', goneTaskIds: [] };
const FAILED_FEED = { loaded: false, isListLoading: false };

function endFeed(state: CasesState, pagination: CasePagination, count: number): CasesState {
  return { ...state, loaded: true, isListLoading: false, errorMsg: '', pagination, count };
}

function endQuestions(state: { isLoadingSetApprovalQuestions: boolean }) {
  state.isLoadingSetApprovalQuestions = false;
}

function endCreating(state: { isLoadingCreateCase: boolean }) {
  state.isLoadingCreateCase = false;
}

/** One flag stands for all that is looked up about a place. */
function startLocation(state: { taskLocation: { isLoading: boolean } }) {
  state.taskLocation.isLoading = true;
}

function endLocation(state: { taskLocation: { isLoading: boolean } }) {
  state.taskLocation.isLoading = false;
}

function changeLocation(
  state: CasesState,
  fields: Partial<CasesState['taskLocation']>,
): CasesState {
  return { ...state, taskLocation: { ...state.taskLocation, ...fields, isLoading: false } };
}

function startTeams(state: { teamSelect: { isLoading: boolean } }) {
  state.teamSelect.isLoading = true;
}

function changeTeams(state: CasesState, fields: Partial<CasesState['teamSelect']>): CasesState {
  const ended = { isLoading: false, isSearching: false };
  return { ...state, teamSelect: { ...state.teamSelect, ...fields, ...ended } };
}
