import type { onboardProgressManagerViewActions } from './managerViewActions';
import {
  EMPTY_MANAGER_VIEW_LIST,
  FIRST_MANAGER_VIEW_OPTIONS,
  onboardProgressManagerViewReducer,
} from './onboardProgressManagerViewState';

onboardProgressManagerViewReducer.add<typeof onboardProgressManagerViewActions>({
  ONBOARD_PROGRESS_MANAGER_VIEW_SET_FILTER_BY: (state, { filterBy }) => {
    state.filterBy = filterBy;
  },
  ONBOARD_PROGRESS_MANAGER_VIEW_SET_SORT_BY: (state, { sortBy }) => {
    state.sortBy = sortBy;
  },
  RESET_ONBOARD_PROGRESS_MANAGER_VIEW_OPTIONS: (state) => ({
    ...state,
    ...FIRST_MANAGER_VIEW_OPTIONS,
  }),
  GET_ONBOARD_PROGRESS_MANAGER_VIEW_START: ({ getOnboardProgressManagerView: list }) => {
    list.isLoading = true;
  },
  GET_ONBOARD_PROGRESS_MANAGER_VIEW_SUCCESS: (state, { onboardProgress, pagination }) => ({
    ...state,
    getOnboardProgressManagerView: {
      ...EMPTY_MANAGER_VIEW_LIST,
      values: onboardProgress,
      pagination,
    },
  }),
  GET_ONBOARD_PROGRESS_MANAGER_VIEW_FAIL: (state) => ({
    ...state,
    getOnboardProgressManagerView: { ...EMPTY_MANAGER_VIEW_LIST, failed: true },
  }),
  GET_NEXT_ONBOARD_PROGRESS_MANAGER_VIEW_START: ({ getOnboardProgressManagerView: list }) => {
    list.isLoadingNext = true;
  },
  GET_NEXT_ONBOARD_PROGRESS_MANAGER_VIEW_SUCCESS: (state, { nextOnboardProgress, pagination }) => {
    const { getOnboardProgressManagerView: list } = state;
    const values = [...(list.values ?? []), ...nextOnboardProgress];
    Object.assign(list, { isLoadingNext: false, values, pagination });
  },
  GET_NEXT_ONBOARD_PROGRESS_MANAGER_VIEW_FAIL: ({ getOnboardProgressManagerView: list }) => {
    list.isLoadingNext = false;
  },
  ONBOARD_PROGRESS_MANAGER_VIEW_SELECT_USER: (state, { userID }) => {
    state.selectedUserID = userID;
  },
});
