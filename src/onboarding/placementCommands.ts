import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { readRecord } from '#/backend/http/readRecord';
import { deleteRecord } from '#/backend/toasts/deleteRecord';
import type { Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { creationThunks } from './creationCommands';
import { findOrCreateInterval } from './findOrCreateInterval';
import { onboardActivityActions } from './onboardActivityActions';
import type {
  ActivityTemplate,
  ScheduledTemplateEntry,
  ScheduleInterval,
  ScheduleTemplateLink,
} from './records';

/** On which side of the first day an activity lies. */
export type TimingKind = 'day_before' | 'first_day' | 'day_after';

/** Something is at that time already, and nothing was changed. */
export interface AlreadyThere {
  readonly alreadyExist: true;
}

const ALREADY_THERE: AlreadyThere = { alreadyExist: true };

/** The activities of the schedule that is open, and their times. */
export const placementThunks = {
  /** `count` as it was typed; 1 for the first day. With an `action`, or for a "new" schedule, it stays here until that is saved. */
  createActivityInterval:
    (
      kind: TimingKind,
      count: number | string,
      templateID: number,
      scheduleID: number | string,
      action?: string,
    ): Command<Promise<AlreadyThere | void>> =>
    async (dispatch, getState) => {
      const { schedule, template } = getState().onboardActivity;
      dispatch(onboardActivityActions.createActivityIntervalStart());
      try {
        const interval = await dispatch(findOrCreateScheduleInterval(kind, count));
        const record = template.items.find(({ id }) => id === Number(templateID));
        if (!record) throw new Error('This template is not loaded.');
        if (findEntry(getState(), interval.id, templateID)) {
          dispatch(onboardActivityActions.createActivityIntervalFail());
          return ALREADY_THERE;
        }
        const link = { interval: interval.id, schedule: scheduleID, template: Number(templateID) };
        const isLocal = scheduleID === 'new' || Boolean(action);
        const scheduleToTemplate = isLocal
          ? { ...link, id: `new_${schedule.templateSelected.length + 1}` }
          : await dispatch(creationThunks.postPlacement(link));
        const entry = { interval, scheduleToTemplate, template: record };
        dispatch(onboardActivityActions.createActivityIntervalSuccess(entry));
      } catch (error) {
        dispatch(onboardActivityActions.createActivityIntervalFail());
        throw error;
      }
    },

  /** `localOnly`: the schedule isn't stored yet. */
  updateActivityInterval:
    (
      kind: TimingKind,
      count: number | string,
      oldIntervalID: number,
      templateID: number,
      localOnly = false,
    ): Command<Promise<AlreadyThere | void>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(onboardActivityActions.loadScheduleActivityStart());
      try {
        const interval = await dispatch(findOrCreateScheduleInterval(kind, count));
        if (findEntry(getState(), interval.id, templateID)) return ALREADY_THERE;
        const entry = findEntry(getState(), oldIntervalID, templateID);
        if (!entry) throw new Error('This activity is gone.');
        if (!localOnly) {
          const data = { interval: interval.id };
          const url = genLinkPath(entry);
          await forChanges(APIcall).patch({ url, data, token: true, preventShowError: true });
        }
        const { updateTemplateSelectedscheduleToTemplate, updateTemplateSelectedInterval } =
          onboardActivityActions;
        dispatch(updateTemplateSelectedscheduleToTemplate(interval.id, oldIntervalID));
        dispatch(updateTemplateSelectedInterval(interval, oldIntervalID, templateID));
      } finally {
        dispatch(onboardActivityActions.loadScheduleActivityEnd());
      }
    },

  deleteOneTemplateSelected:
    (intervalID: number, templateID: number, localOnly = false): Command<Promise<void>> =>
    async (dispatch, getState) => {
      dispatch(onboardActivityActions.loadScheduleActivityStart());
      try {
        const entry = findEntry(getState(), intervalID, templateID);
        if (!entry && !localOnly) throw new Error('This activity is gone.');
        if (entry && !localOnly) await dispatch(deleteRecord(genLinkPath(entry)));
      } catch (error) {
        dispatch(onboardActivityActions.loadScheduleActivityEnd());
        throw error;
      }
      dispatch(onboardActivityActions.deleteTemplateSelectedInterval(intervalID, templateID));
    },

  /** An activity with its time and its template. */
  loadScheduleTemplateInterval:
    (scheduleToTemplate: ScheduleTemplateLink): Command<Promise<ScheduledTemplateEntry>> =>
    async (_dispatch, getState, { APIcall }) => {
      const { interval: scheduleIntervalID, template: templateID } = scheduleToTemplate;
      const common = { token: true, preventShowError: true };
      const { items } = getState().onboardActivity.template;
      const [template, interval] = await Promise.all([
        items.find(({ id }) => id === Number(templateID)) ??
          APIcall.get<ActivityTemplate>({
            ...common,
            url: apiEndpoints.genPath('qvrTodo.template.instance', { templateID }),
          }).then(readRecord),
        APIcall.get<ScheduleInterval>({
          ...common,
          url: apiEndpoints.genPath('qvrTodo.scheduleInterval.instance', { scheduleIntervalID }),
        }).then(readRecord),
      ]);
      return { interval, scheduleToTemplate, template };
    },
};

function findOrCreateScheduleInterval(kind: TimingKind, count: number | string) {
  return findOrCreateInterval(kind === 'day_before' ? -Number(count) : count);
}

function findEntry(state: RootState, intervalID: number, templateID: number) {
  return state.onboardActivity.schedule.templateSelected.find(
    ({ interval, template }) =>
      interval.id === Number(intervalID) && template.id === Number(templateID),
  );
}

function genLinkPath({ scheduleToTemplate }: ScheduledTemplateEntry): string {
  const path = 'qvrTodo.scheduleToTemplate.instance';
  return apiEndpoints.genPath(path, { scheduleToTemplatelID: scheduleToTemplate.id });
}
