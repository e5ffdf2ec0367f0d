import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import { addCreated } from '#/backend/http/partlyCreated';
import { readChanged } from '#/backend/http/readChanged';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import { formActions } from '#/core/forms/formActions';
import type { FormRecord } from '#/core/forms/formRecord';
import { pickChanges } from '#/core/forms/pickChanges';
import type { Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { creationThunks } from './creationCommands';
import { onboardActivityActions } from './onboardActivityActions';
import { recipientGroupThunks } from './recipientGroupCommands';
import type { ActivitySchedule, ScheduledTemplateEntry, ScheduleTemplateLink } from './records';
import { toAudience, toScheduleForm, type ScheduleFormValues } from './scheduleForm';
import { genScheduleFormName } from './scheduleFormName';

/**
 * Stores the form of a schedule: by its id, as "new", or as a "copy" of the one with the id `sourceID`. Gives its id. When
 * a new one fails half-way, `readCreated` finds it in the failure: hand it over as `begun`, and the next try completes it.
 */
export function saveSchedule(
  scheduleKey: number | 'new' | 'copy',
  sourceID?: number,
  begun?: ActivitySchedule,
): Command<Promise<number>> {
  return async (dispatch, getState) => {
    const form = getState().form[genScheduleFormName(sourceID ?? scheduleKey)];
    if (!form) throw new Error('Nobody is editing this schedule.');
    dispatch(onboardActivityActions.saveScheduleStart());
    try {
      if (typeof scheduleKey === 'number') await dispatch(change(scheduleKey, form));
      else return await dispatch(create(readValues(form.values), sourceID ?? 'new', begun));
      return scheduleKey;
    } finally {
      dispatch(onboardActivityActions.loadScheduleActivityEnd());
    }
  };
}

/** Sends only what has changed: a colleague may be at work on the rest. */
function change(scheduleID: number, form: FormRecord): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const name = genScheduleFormName(scheduleID);
    const values = readValues(form.values);
    const before = readValues(form.initialValues);
    const { groups: _groups, status: _status, ...words } = pickChanges(values, before);
    const saved = await dispatch(patchSchedule(scheduleID, words, values.groups));
    // A colleague may have published it meanwhile.
    if (saved.status) {
      dispatch(onboardActivityActions.saveStatusSuccess(scheduleID, saved.status));
    }
    const { groups, failure } = await dispatch(
      recipientGroupThunks.saveAllGroups(scheduleID, values.groups, before.groups),
    );
    if (failure) {
      // Those that are stored have their addresses now, so that the next try doesn't add them again.
      dispatch(formActions.change(name, 'groups', groups));
      throw failure;
    }
    const stored = findSchedule(getState(), scheduleID);
    // Whoever has left the page meanwhile gets no form back.
    if (getState().form[name])
      dispatch(formActions.initialize(name, { ...toScheduleForm(stored ?? saved) }));
  };
}

function create(
  values: ScheduleFormValues,
  origin: number | 'new',
  begun: ActivitySchedule | undefined,
): Command<Promise<number>> {
  return async (dispatch, getState) => {
    const entries = getState().onboardActivity.schedule.templateSelected.filter((entry) =>
      isPlacedIn(entry, origin),
    );
    const { name, description } = values;
    let created = begun;
    try {
      if (begun) await dispatch(catchUp(begun.id, values));
      else {
        const data = { name, description, groups: values.groups.map(toAudience) };
        const originalID = origin === 'new' ? undefined : origin;
        created = await dispatch(creationThunks.postSchedule<ActivitySchedule>(data, originalID));
        dispatch(onboardActivityActions.saveScheduleSuccess(created, true));
      }
      if (!created) throw new Error('The server has made no schedule.');
      const placed = await dispatch(placeAll(entries, created.id));
      dispatch(onboardActivityActions.loadTemplateInterval(placed));
      return created.id;
    } catch (error) {
      throw addCreated(error, created);
    }
  };
}

/** Gives a schedule that an earlier try has made what the form holds by now. */
function catchUp(scheduleID: number, values: ScheduleFormValues): Command<Promise<void>> {
  return async (dispatch) => {
    const { name, description, groups } = values;
    const saved = await dispatch(patchSchedule(scheduleID, { name, description }, groups));
    const stored = saved.groups ?? [];
    if (areValuesEqual(stored.map(toAudience), groups.map(toAudience))) return;
    const { failure } = await dispatch(
      recipientGroupThunks.saveAllGroups(scheduleID, groups, stored),
    );
    if (failure) throw failure;
  };
}

function patchSchedule(
  scheduleID: number,
  words: Partial<Pick<ScheduleFormValues, 'description' | 'name'>>,
  groups: ScheduleFormValues['groups'],
): Command<Promise<ActivitySchedule>> {
  return async (dispatch, getState, { APIcall }) => {
    const answer = await forChanges(APIcall).patch<ActivitySchedule>({
      url: apiEndpoints.genPath('qvrTodo.schedule.instance', { scheduleID }),
      data: { ...words, groups: groups.map(toAudience) },
      token: true,
      preventShowError: true,
    });
    const saved = await readChanged(APIcall, answer, {
      known: () => findSchedule(getState(), scheduleID) ?? { id: scheduleID },
      // The groups follow, one by one.
      changes: words,
    });
    dispatch(onboardActivityActions.saveScheduleSuccess(saved, true));
    return saved;
  };
}

/**
 * Gives the activities with their new links. All are tried, and those that an earlier try has placed aren't placed again.
 */
function placeAll(
  entries: readonly ScheduledTemplateEntry[],
  schedule: number,
): Command<Promise<readonly ScheduledTemplateEntry[]>> {
  return async (dispatch, _getState, { APIcall }) => {
    if (entries.length === 0) return [];
    const found = await fetchWholeList<ScheduleTemplateLink>(forChanges(APIcall), {
      url: apiEndpoints.genPath('qvrTodo.scheduleToTemplate'),
      query: { qvr_filters: `schedule__IN=${schedule}` },
      token: true,
      preventShowError: true,
    });
    const links = found === 'dropped' ? [] : found;
    const results = await Promise.allSettled(
      entries.map(async (entry) => {
        const data = { interval: entry.interval.id, schedule, template: entry.template.id };
        const scheduleToTemplate =
          links.find(
            ({ interval, template }) => interval === data.interval && template === data.template,
          ) ?? (await dispatch(creationThunks.postPlacement(data)));
        return { ...entry, scheduleToTemplate };
      }),
    );
    return results.map((result) => {
      if (result.status === 'rejected') throw result.reason;
      return result.value;
    });
  };
}

function findSchedule(
  { onboardActivity }: RootState,
  scheduleID: number,
): ActivitySchedule | undefined {
  return onboardActivity.schedule.list.find(({ id }) => id === scheduleID);
}

/** Whether an activity is one of this schedule, or of the "new" one. */
export function isPlacedIn(
  { scheduleToTemplate }: ScheduledTemplateEntry,
  schedule: number | string,
): boolean {
  return String(scheduleToTemplate.schedule) === String(schedule);
}

/** The fields that the form may not have yet are those of an empty one. */
function readValues(values: FormRecord['values']): ScheduleFormValues {
  return { ...toScheduleForm({}), ...values };
}
