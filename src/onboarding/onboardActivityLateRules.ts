import type { Draft } from '@reduxjs/toolkit';
import type {
  departmentHierarchyActions,
  locationHierarchyActions,
} from '#/people/hierarchy/hierarchyActions';
import type { onboardActivityActions } from './onboardActivityActions';
import { onboardActivityReducer, type OnboardActivityState } from './onboardActivityState';
import type { ActivityTemplate } from './records';

type State = Draft<OnboardActivityState>;
type Hierarchy = typeof departmentHierarchyActions | typeof locationHierarchyActions;

onboardActivityReducer.add<typeof onboardActivityActions | Hierarchy>({
  ESCALATE_PROGRESS_START: ({ performance }, { userID }) => {
    performance.isLoading = true;
    performance.loadingEscalateID = userID;
  },
  ESCALATE_PROGRESS_SUCCESS: endEscalation,
  ESCALATE_PROGRESS_FAIL: endEscalation,
  LOAD_ONBOARD_PERFORMANCE_LIST_START: startPerformance,
  LOAD_ONBOARD_PERFORMANCE_DETAIL_START: startPerformance,
  LOAD_ONBOARD_PERFORMANCE_LIST_SUCCESS: (state, { performances, count }) => {
    const ended = { isLoading: false, isSearching: false };
    Object.assign(state.performance, ended, { count, list: performances });
  },
  LOAD_ONBOARD_PERFORMANCE_LIST_FAIL: endPerformance,
  LOAD_ONBOARD_PERFORMANCE_DETAIL_SUCCESS: endPerformance,
  LOAD_ONBOARD_PERFORMANCE_DETAIL_FAIL: endPerformance,
  SET_TERM_SEARCH_PERFORMANCE_ACTIVITY: ({ performance }, { term }) => {
    performance.searchTerm = term;
  },
  SET_IS_SEARCHING_PERFORMANCE: ({ performance }) => {
    performance.isSearching = true;
  },
  DELETE_ONBOARD_PERFORMANCE_SUMMARY_START: ({ performance }, { performanceSummaryID }) => {
    performance.loadingDeleteID = performanceSummaryID;
  },
  DELETE_ONBOARD_PERFORMANCE_SUMMARY_FAIL: ({ performance }) => {
    performance.loadingDeleteID = null;
  },
  DELETE_ONBOARD_PERFORMANCE_SUMMARY_SUCCESS: ({ performance }, { performanceSummaryID }) => {
    performance.list = performance.list.filter(({ id }) => id !== performanceSummaryID);
    performance.loadingDeleteID = null;
  },

  LOAD_ONBOARD_SCHEDULE_LIST_START: startSchedule,
  LOAD_ONBOARD_SCHEDULE_START: startSchedule,
  SAVE_ONBOARD_SCHEDULE_START: startSchedule,
  LOAD_ONBOARD_SCHEDULE_END: endSchedule,
  LOAD_ONBOARD_SCHEDULE_LIST_FAIL: endSchedule,
  LOAD_ONBOARD_SCHEDULE_LIST_SUCCESS: (state, { schedules, count }) => {
    const ended = { isLoading: false, isSearching: false };
    Object.assign(state.schedule, ended, { count, list: schedules });
  },
  LOAD_ONBOARD_ONE_SCHEDULE_SUCCESS: (state, { schedule: loaded }) => {
    const { schedule } = state;
    schedule.list.push(loaded as Draft<typeof loaded>);
    schedule.count += 1;
    schedule.isLoading = false;
  },
  SAVE_ONBOARD_SCHEDULE_SUCCESS: (state, { schedule: saved, stillLoading }) => {
    const known = findSchedule(state, saved.id);
    if (known) Object.assign(known, { name: saved.name, description: saved.description });
    else state.schedule.list.push(saved as Draft<typeof saved>);
    state.schedule.isLoading = stillLoading;
  },
  SET_TERM_SEARCH_SCHEDULE_ACTIVITY: ({ schedule }, { term }) => {
    schedule.searchTerm = term;
  },
  SET_IS_SEARCHING_SCHEDULE: ({ schedule }) => {
    schedule.isSearching = true;
  },
  DELETE_ONBOARD_SCHEDULE_START: ({ schedule }, { deletedID }) => {
    schedule.loadingDeleteID = deletedID;
  },
  DELETE_ONBOARD_SCHEDULE_FAIL: ({ schedule }) => {
    schedule.loadingDeleteID = null;
  },
  DELETE_ONBOARD_SCHEDULE_SUCCESS: ({ schedule }, { scheduleID }) => {
    schedule.list = schedule.list.filter(({ id }) => id !== scheduleID);
    schedule.loadingDeleteID = null;
  },
  SAVE_SCHEDULE_STATUS_SUCCESS: (state, { scheduleId, status }) => {
    const known = findSchedule(state, scheduleId);
    if (known) known.status = status;
  },

  SCHEDULE_SAVE_GROUP_SUCCESS: (state, { group }) => {
    const groups = findSchedule(state, group.todo_schedule)?.groups;
    const index = groups?.findIndex(({ id }) => id === group.id) ?? -1;
    if (index >= 0) groups?.splice(index, 1, group as Draft<typeof group>);
  },
  SCHEDULE_ADDED_GROUP_SUCCESS: (state, { group }) => {
    const known = findSchedule(state, group.todo_schedule);
    if (known) known.groups = [...(known.groups ?? []), group as Draft<typeof group>];
  },
  SCHEDULE_DELETED_GROUP_SUCCESS: (state, { groupId, scheduleId }) => {
    const known = findSchedule(state, scheduleId);
    if (known) known.groups = known.groups?.filter(({ id }) => id !== groupId);
  },
  GET_DEFAULT_SELECTED_DEPARTMENT_START: ({ schedule }) => {
    schedule.isLoadingDepartment = true;
  },
  GET_DEFAULT_SELECTED_DEPARTMENT_SUCCESS: ({ schedule }) => {
    schedule.isLoadingDepartment = false;
  },
  GET_DEFAULT_SELECTED_LOCATION_START: ({ schedule }) => {
    schedule.isLoadingLocation = true;
  },
  GET_DEFAULT_SELECTED_LOCATION_SUCCESS: ({ schedule }) => {
    schedule.isLoadingLocation = false;
  },

  LOAD_TEMPLATE_INTERVAL_SELECTED: ({ schedule }, { templateSelected }) => {
    schedule.templateSelected = templateSelected as Draft<typeof templateSelected>;
  },
  UPDATE_TEMPLATE_INTERVAL: (state, { interval, intervalID, templateID }) => {
    const entry = findEntry(state, intervalID, templateID);
    if (entry) entry.interval = interval;
  },
  UPDATE_TEMPLATE_SCHEDULE_TO_TEMPLATE: (state, { scheduleToTemplate, intervalID }) => {
    const entry = findEntry(state, intervalID);
    if (entry) entry.scheduleToTemplate = scheduleToTemplate;
  },
  UPDATE_TEMPLATE_SCHEDULE: (state, { id, intervalID }) => {
    const entry = findEntry(state, intervalID);
    if (entry) entry.scheduleToTemplate.interval = id;
  },
  DELETE_TEMPLATE_INTERVAL_SELECTED: ({ schedule }, { intervalID, templateID }) => {
    schedule.templateSelected = schedule.templateSelected.filter(
      ({ interval, template }) => interval.id !== intervalID || template.id !== templateID,
    );
    schedule.isLoading = false;
  },
  ADD_NEW_TEMPLATE_INTERVAL_START: ({ schedule }) => {
    schedule.isLoadingCreating = true;
  },
  ADD_NEW_TEMPLATE_INTERVAL_FAIL: ({ schedule }) => {
    schedule.isLoadingCreating = false;
  },
  ADD_NEW_TEMPLATE_INTERVAL_SUCCESS: ({ schedule }, { templateSelected }) => {
    schedule.templateSelected.push(templateSelected as Draft<typeof templateSelected>);
    schedule.isLoadingCreating = false;
  },
  RESET_TEMPLATE_INTERVAL_SELECTED: ({ schedule }) => {
    schedule.templateSelected = [];
  },

  LOAD_ONBOARD_TEMPLATE_LIST_START: ({ template }) => {
    template.isLoading = true;
  },
  LOAD_ONBOARD_TEMPLATE_LIST_SUCCESS: (state, { templates, keepCurrent }) => ({
    ...state,
    template: {
      ...state.template,
      isLoading: false,
      items: mergeOnboardTemplateItems(keepCurrent ? state.template.items : [], templates),
    },
  }),
  ADD_ONBOARD_TEMPLATE_LIST_SUCCESS: (state, { templates, next }) => {
    const incoming = new Set(templates.map(({ eid }) => eid));
    const others = state.template.items.filter(({ eid }) => !incoming.has(eid));
    return {
      ...state,
      template: { ...state.template, isLoading: false, next, items: [...others, ...templates] },
    };
  },
  LOAD_ONBOARD_TEMPLATE_LIST_FAIL: ({ template }) => {
    template.isLoading = false;
  },
  CHANGE_STATUS_ONBOARD_TEMPLATE: ({ template }, { templateID, status }) => {
    const known = template.items.find(({ id }) => id === Number(templateID));
    if (known) known.status = status;
    template.isLoading = false;
  },
});

/** Known templates keep their places; new ones come first. */
function mergeOnboardTemplateItems(
  items: readonly ActivityTemplate[],
  templates: readonly ActivityTemplate[],
): ActivityTemplate[] {
  const known = new Set(items.map(({ id }) => id));
  const newest = new Map(templates.map((template) => [template.id, template]));
  return [
    ...templates.filter(({ id }) => !known.has(id)),
    ...items.map((item) => newest.get(item.id) ?? item),
  ];
}

function findSchedule({ schedule }: State, scheduleId: number | undefined) {
  return schedule.list.find(({ id }) => id === scheduleId);
}

/** The first activity at a distance; of one template, where it is given. */
function findEntry({ schedule }: State, intervalID: number, templateID?: number) {
  return schedule.templateSelected.find(
    ({ interval, template }) =>
      interval.id === Number(intervalID) &&
      (templateID === undefined || template.id === Number(templateID)),
  );
}

function startPerformance({ performance }: State): void {
  performance.isLoading = true;
}

function endPerformance({ performance }: State): void {
  performance.isLoading = false;
}

function endEscalation({ performance }: State): void {
  performance.isLoading = false;
  performance.loadingEscalateID = null;
}

function startSchedule({ schedule }: State): void {
  schedule.isLoading = true;
}

function endSchedule({ schedule }: State): void {
  schedule.isLoading = false;
}
