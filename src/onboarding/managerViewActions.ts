import { ACTION_TYPES } from '#/core/actionTypes';
import './managerViewLateRules';
import type { ProgressFilter } from './onboardProgressManagerViewState';
import type { ProgressSummary } from './records';

interface Pagination {
  readonly next: string | null;
  readonly prev: string | null;
}

export const onboardProgressManagerViewActions = {
  setFilterBy: (filterBy: ProgressFilter) => ({
    type: ACTION_TYPES.ONBOARD_PROGRESS_MANAGER_VIEW_SET_FILTER_BY,
    filterBy,
  }),
  setSortBy: (sortBy: string) => ({
    type: ACTION_TYPES.ONBOARD_PROGRESS_MANAGER_VIEW_SET_SORT_BY,
    sortBy,
  }),
  resetOptions: () => ({ type: ACTION_TYPES.RESET_ONBOARD_PROGRESS_MANAGER_VIEW_OPTIONS }),
  getOnboardProgressManagerViewStart: () => ({
    type: ACTION_TYPES.GET_ONBOARD_PROGRESS_MANAGER_VIEW_START,
  }),
  getOnboardProgressManagerViewSuccess: (
    onboardProgress: readonly ProgressSummary[],
    pagination: Pagination,
  ) => ({
    type: ACTION_TYPES.GET_ONBOARD_PROGRESS_MANAGER_VIEW_SUCCESS,
    onboardProgress,
    pagination,
  }),
  getOnboardProgressManagerViewFail: () => ({
    type: ACTION_TYPES.GET_ONBOARD_PROGRESS_MANAGER_VIEW_FAIL,
  }),
  getNextOnboardProgressManagerViewStart: () => ({
    type: ACTION_TYPES.GET_NEXT_ONBOARD_PROGRESS_MANAGER_VIEW_START,
  }),
  getNextOnboardProgressManagerViewSuccess: (
    nextOnboardProgress: readonly ProgressSummary[],
    pagination: Pagination,
  ) => ({
    type: ACTION_TYPES.GET_NEXT_ONBOARD_PROGRESS_MANAGER_VIEW_SUCCESS,
    nextOnboardProgress,
    pagination,
  }),
  getNextOnboardProgressManagerViewFail: () => ({
    type: ACTION_TYPES.GET_NEXT_ONBOARD_PROGRESS_MANAGER_VIEW_FAIL,
  }),
  selectUser: (userID: number) => ({
    type: ACTION_TYPES.ONBOARD_PROGRESS_MANAGER_VIEW_SELECT_USER,
    userID,
  }),
};
