import { ACTION_TYPES } from '#/core/actionTypes';
import './onboardActivityLateRules';
import type {
  ActivityProgress,
  ActivitySchedule,
  ActivityTemplate,
  ProgressSummary,
  RecipientGroup,
  ScheduledTemplateEntry,
  ScheduleInterval,
  ScheduleTemplateLink,
} from './records';

export const onboardActivityActions = {
  escalateProgressStart: (userID: number) => ({
    type: ACTION_TYPES.ESCALATE_PROGRESS_START,
    userID,
  }),
  escalateProgressSuccess: (response: unknown) => ({
    type: ACTION_TYPES.ESCALATE_PROGRESS_SUCCESS,
    response,
  }),
  escalateProgressFail: (error: unknown) => ({ type: ACTION_TYPES.ESCALATE_PROGRESS_FAIL, error }),
  loadPerformanceListStart: () => ({ type: ACTION_TYPES.LOAD_ONBOARD_PERFORMANCE_LIST_START }),
  loadPerformanceListSuccess: (performances: readonly ProgressSummary[], count: number) => ({
    type: ACTION_TYPES.LOAD_ONBOARD_PERFORMANCE_LIST_SUCCESS,
    performances,
    count,
  }),
  loadPerformanceListFail: () => ({ type: ACTION_TYPES.LOAD_ONBOARD_PERFORMANCE_LIST_FAIL }),
  loadPerformanceDetailStart: () => ({ type: ACTION_TYPES.LOAD_ONBOARD_PERFORMANCE_DETAIL_START }),
  loadPerformanceDetailSuccess: (performances: readonly ActivityProgress[], userID: number) => ({
    type: ACTION_TYPES.LOAD_ONBOARD_PERFORMANCE_DETAIL_SUCCESS,
    performances,
    userID,
  }),
  loadPerformanceDetailFail: () => ({ type: ACTION_TYPES.LOAD_ONBOARD_PERFORMANCE_DETAIL_FAIL }),
  setSearchPerformanceTerm: (term = '') => ({
    type: ACTION_TYPES.SET_TERM_SEARCH_PERFORMANCE_ACTIVITY,
    term,
  }),
  setIsSearchingPerformanceTerm: () => ({ type: ACTION_TYPES.SET_IS_SEARCHING_PERFORMANCE }),
  deletePerformanceStart: (performanceSummaryID: number) => ({
    type: ACTION_TYPES.DELETE_ONBOARD_PERFORMANCE_SUMMARY_START,
    performanceSummaryID,
  }),
  deletePerformanceFail: () => ({ type: ACTION_TYPES.DELETE_ONBOARD_PERFORMANCE_SUMMARY_FAIL }),
  deletePerformanceSuccess: (performanceSummaryID: number) => ({
    type: ACTION_TYPES.DELETE_ONBOARD_PERFORMANCE_SUMMARY_SUCCESS,
    performanceSummaryID,
  }),

  /** One schedule, or something in it, is being loaded or changed. */
  loadScheduleActivityStart: () => ({ type: ACTION_TYPES.LOAD_ONBOARD_SCHEDULE_START }),
  loadScheduleActivityEnd: () => ({ type: ACTION_TYPES.LOAD_ONBOARD_SCHEDULE_END }),
  loadScheduleActivityListStart: () => ({ type: ACTION_TYPES.LOAD_ONBOARD_SCHEDULE_LIST_START }),
  loadScheduleActivityListSuccess: (schedules: readonly ActivitySchedule[], count: number) => ({
    type: ACTION_TYPES.LOAD_ONBOARD_SCHEDULE_LIST_SUCCESS,
    schedules,
    count,
  }),
  loadScheduleOneActivityListSuccess: (schedule: ActivitySchedule) => ({
    type: ACTION_TYPES.LOAD_ONBOARD_ONE_SCHEDULE_SUCCESS,
    schedule,
  }),
  loadScheduleActivityListFail: () => ({ type: ACTION_TYPES.LOAD_ONBOARD_SCHEDULE_LIST_FAIL }),
  saveScheduleStart: () => ({ type: ACTION_TYPES.SAVE_ONBOARD_SCHEDULE_START }),
  /** `stillLoading`: its groups or activities are still to be stored. */
  saveScheduleSuccess: (schedule: ActivitySchedule, stillLoading = false) => ({
    type: ACTION_TYPES.SAVE_ONBOARD_SCHEDULE_SUCCESS,
    schedule,
    stillLoading,
  }),
  deleteScheduleActivityStart: (deletedID: number) => ({
    type: ACTION_TYPES.DELETE_ONBOARD_SCHEDULE_START,
    deletedID,
  }),
  deleteScheduleActivityFail: () => ({ type: ACTION_TYPES.DELETE_ONBOARD_SCHEDULE_FAIL }),
  deleteScheduleActivitySuccess: (scheduleID: number) => ({
    type: ACTION_TYPES.DELETE_ONBOARD_SCHEDULE_SUCCESS,
    scheduleID,
  }),
  saveStatusSuccess: (scheduleId: number, status: string) => ({
    type: ACTION_TYPES.SAVE_SCHEDULE_STATUS_SUCCESS,
    scheduleId,
    status,
  }),
  setSearchScheduleTerm: (term = '') => ({
    type: ACTION_TYPES.SET_TERM_SEARCH_SCHEDULE_ACTIVITY,
    term,
  }),
  setIsSearchingScheduleTerm: () => ({ type: ACTION_TYPES.SET_IS_SEARCHING_SCHEDULE }),
  updateGroupSavedSuccess: (group: RecipientGroup) => ({
    type: ACTION_TYPES.SCHEDULE_SAVE_GROUP_SUCCESS,
    group,
  }),
  updateGroupAddedSuccess: (group: RecipientGroup) => ({
    type: ACTION_TYPES.SCHEDULE_ADDED_GROUP_SUCCESS,
    group,
  }),
  updateGroupDeletedSuccess: (groupId?: number, scheduleId?: number) => ({
    type: ACTION_TYPES.SCHEDULE_DELETED_GROUP_SUCCESS,
    groupId,
    scheduleId,
  }),

  loadTemplateInterval: (templateSelected: readonly ScheduledTemplateEntry[]) => ({
    type: ACTION_TYPES.LOAD_TEMPLATE_INTERVAL_SELECTED,
    templateSelected,
  }),
  updateTemplateSelectedInterval: (
    interval: ScheduleInterval,
    intervalID: number,
    templateID: number,
  ) => ({ type: ACTION_TYPES.UPDATE_TEMPLATE_INTERVAL, interval, intervalID, templateID }),
  /** Notes in an activity's link where it has moved to. Its sister below replaces the link. */
  updateTemplateSelectedscheduleToTemplate: (id: number, intervalID: number) => ({
    type: ACTION_TYPES.UPDATE_TEMPLATE_SCHEDULE,
    id,
    intervalID,
  }),
  updateTemplateSelectedScheduleToTemplate: (
    scheduleToTemplate: ScheduleTemplateLink,
    intervalID: number,
  ) => ({
    type: ACTION_TYPES.UPDATE_TEMPLATE_SCHEDULE_TO_TEMPLATE,
    scheduleToTemplate,
    intervalID,
  }),
  deleteTemplateSelectedInterval: (intervalID: number, templateID: number) => ({
    type: ACTION_TYPES.DELETE_TEMPLATE_INTERVAL_SELECTED,
    intervalID,
    templateID,
  }),
  createActivityIntervalStart: () => ({ type: ACTION_TYPES.ADD_NEW_TEMPLATE_INTERVAL_START }),
  createActivityIntervalFail: () => ({ type: ACTION_TYPES.ADD_NEW_TEMPLATE_INTERVAL_FAIL }),
  createActivityIntervalSuccess: (templateSelected: ScheduledTemplateEntry) => ({
    type: ACTION_TYPES.ADD_NEW_TEMPLATE_INTERVAL_SUCCESS,
    templateSelected,
  }),
  resetTemplateInterval: () => ({ type: ACTION_TYPES.RESET_TEMPLATE_INTERVAL_SELECTED }),

  loadTemplateActivityListStart: () => ({ type: ACTION_TYPES.LOAD_ONBOARD_TEMPLATE_LIST_START }),
  /** Without `keepCurrent` these are all that is held. */
  loadTemplateActivityListSuccess: (
    templates: readonly ActivityTemplate[],
    keepCurrent = false,
  ) => ({ type: ACTION_TYPES.LOAD_ONBOARD_TEMPLATE_LIST_SUCCESS, templates, keepCurrent }),
  addTemplateActivityListSuccess: (
    templates: readonly ActivityTemplate[],
    next: string | null,
  ) => ({ type: ACTION_TYPES.ADD_ONBOARD_TEMPLATE_LIST_SUCCESS, templates, next }),
  changeStatusTemplateActivityListSuccess: (templateID: number, status: string) => ({
    type: ACTION_TYPES.CHANGE_STATUS_ONBOARD_TEMPLATE,
    templateID,
    status,
  }),
  loadTemplateActivityListFail: () => ({ type: ACTION_TYPES.LOAD_ONBOARD_TEMPLATE_LIST_FAIL }),
};
