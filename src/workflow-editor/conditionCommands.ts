import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { createOnce } from '#/backend/http/createOnce';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import { formActions } from '#/core/forms/formActions';
import { getFormValues } from '#/core/forms/formSelectors';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { joinRunning } from '#/core/store/runningWork';
import { createUuid } from '#/core/utilities/createUuid';
import {
  listInstances,
  toConditionValues,
  type ConditionValues,
  type EditedCondition,
} from './conditionValues';
import { createSet, removeRecord } from './linkCommands';
import { recordCall } from './recordCall';
import type { ConditionSet, EditedTask, ObjectInstance, WorkflowCondition } from './records';
import { fillSet, storeSavedTask } from './taskCommands';
import { workflowEditorActions } from './workflowEditorActions';

const FORM = 'ConditionForm';

/** What has to hold for people to go on from the task that is being edited. The page says why something has failed. */
export const conditionThunks = {
  /** Saves what the form holds. It then begins anew with the answer, in which new conditions have their addresses. */
  saveConditions:
    (taskId: number): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const { currentEditingTask: task, tasks } = getState().editor;
      const { url, condition_entry: stored = [] } = tasks.conditionSet;
      const values = getFormValues(getState(), FORM) as Partial<ConditionValues>;
      const { condition_entry: entries } = values;
      if (!Array.isArray(entries) || !url || task?.id !== taskId) {
        throw new Error('Error - This task ID doesnt exist or there is no condition set');
      }
      const conditions: readonly EditedCondition[] = entries;
      const removed = stored.filter(({ eid }) => !conditions.some((entry) => entry.eid === eid));
      dispatch(workflowEditorActions.loadConditionsSetStart());
      try {
        await Promise.all(removed.map((condition) => dispatch(removeRecord(condition.url))));
        const sent = await Promise.all(
          conditions.map(async (entry, place) => {
            if (entry.url) return entry;
            const { eid, url: address } = await dispatch(
              createCondition(entry, url, [...stored, ...conditions]),
            );
            // Should a later step fail, the next try finds it here, and makes no second one.
            const known = { ...entry, eid, url: address };
            dispatch(formActions.change(FORM, ['condition_entry', place], known));
            return known;
          }),
        );
        await Promise.all(
          conditions.map(async (entry) => {
            if (!entry.url) return;
            const known = stored.find(({ eid }) => eid === entry.eid);
            const before = known && writeCondition(listInstances(known), url);
            const data = findChanges(writeCondition(entry, url), before);
            if (Object.keys(data).length === 0) return;
            await forChanges(APIcall).patch({
              ...recordCall(entry.url),
              data,
              preventShowError: true,
            });
          }),
        );
        const { name, failure_workflow, failure_workflow_task } = values;
        const answer = await forChanges(APIcall).patch<ConditionSet>({
          ...recordCall(url),
          preventShowError: true,
          data: findChanges(
            { name, failure_workflow, failure_workflow_task },
            toConditionValues(tasks.conditionSet),
          ),
        });
        const written = sent.map((entry) => ({ ...entry, ...writeCondition(entry, url) }));
        const known = () => ({ ...tasks.conditionSet, condition_entry: written }) as ConditionSet;
        const place = { ...recordCall(url), key: 'url', known } as const;
        const set = fillSet(await readChanged(APIcall, answer, place));
        // Somebody may have gone on to another task by now.
        if (getState().editor.currentEditingTask?.id !== taskId) return;
        dispatch(workflowEditorActions.loadConditionsSetSuccess(set));
        dispatch(formActions.initialize(FORM, toConditionValues(set), 'replace', taskId));
        dispatch(formActions.finishSubmit(FORM));
      } catch (error) {
        dispatch(workflowEditorActions.loadConditionsSetFail());
        throw error;
      }
    },

  /** Opens the set that the task has by now, or gives it one without conditions. Two quick presses make one. */
  createFinalCondition:
    (taskId: number): Command<Promise<void>> =>
    (dispatch, getState) => {
      const open = async () => {
        dispatch(workflowEditorActions.loadConditionsSetStart());
        try {
          // Whoever has added a task behind this one since it was opened has given it a set, which leads there.
          const stored = await dispatch(fetchTask(taskId)).catch(passOver);
          const [task, set] = stored?.post_condition_group
            ? [stored, stored.post_condition_group]
            : await dispatch(giveSet(taskId));
          const isOpen = getState().editor.currentEditingTask?.id === taskId;
          dispatch(storeSavedTask(task));
          if (isOpen) dispatch(workflowEditorActions.loadConditionsSetSuccess(fillSet(set)));
        } catch (error) {
          dispatch(workflowEditorActions.loadConditionsSetFail());
          throw error;
        }
      };
      return joinRunning(`conditions of task ${taskId}`, open);
    },
};

/** Once, though the answer gets lost: the next try then looks for one like it that isn't `known` yet. */
function createCondition(
  entry: EditedCondition,
  set: string,
  known: readonly Pick<EditedCondition, 'eid'>[],
): Command<Promise<WorkflowCondition>> {
  return (_dispatch, _getState, { APIcall }) => {
    const { get, post } = forChanges(APIcall);
    const url = apiEndpoints.genPath('workflow.conditions');
    const isSame = (stored: WorkflowCondition) =>
      areValuesEqual(
        writeCondition(entry, set, stored.description ?? ''),
        writeCondition(listInstances(stored), set),
      );
    return createOnce({
      url,
      data: writeCondition(entry, set),
      knownIds: known.map(({ eid }) => eid),
      rewritten: ['description'],
      create: async () => {
        const answer = await post<WorkflowCondition>({
          url,
          data: writeCondition(entry, set, `Condition ${createUuid()}`),
          token: true,
          preventShowError: true,
        });
        return readRecord(answer, 'url');
      },
      find: async (isOurs) => {
        const answer = await get<ConditionSet>({ ...recordCall(set), preventShowError: true });
        const { condition_entry: entries } = readRecord(answer, 'url');
        return entries?.find((one) => isOurs(one) && isSame(one));
      },
    });
  };
}

function fetchTask(taskID: number): Command<Promise<EditedTask>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('workflow.tasks.instance', { taskID });
    const { get } = forChanges(APIcall);
    return readRecord(await get<EditedTask>({ url, token: true, preventShowError: true }));
  };
}

function giveSet(taskID: number): Command<Promise<[EditedTask, ConditionSet]>> {
  return async (dispatch, getState, { APIcall }) => {
    const set = await dispatch(createSet());
    const answer = await forChanges(APIcall).patch<EditedTask>({
      url: apiEndpoints.genPath('workflow.tasks.instance', { taskID }),
      data: { post_condition: set.url },
      token: true,
      preventShowError: true,
    });
    const known = () => ({
      ...getState().editor.tasks.items?.find(({ id }) => id === taskID),
      post_condition_group: set,
    });
    return [await readChanged(APIcall, answer, { known }), set];
  };
}

type Fields = Readonly<Record<string, unknown>>;

/** A colleague may have changed the rest, above all which task comes next. */
function findChanges(values: Fields, before: Fields = {}): Fields {
  const changes = Object.entries(values).filter(([key, value]) => {
    return !areValuesEqual(value, before[key]);
  });
  return Object.fromEntries(changes);
}

function writeCondition(entry: EditedCondition, set: string, description = ''): Fields {
  const { object_instances: instances, ...condition } = entry;
  return {
    conditions: condition.conditions,
    description: condition.description || description,
    object_instances: instances?.length
      ? Object.fromEntries(Object.entries(instances.map(writeInstance)))
      : null,
    ordering: condition.ordering,
    success_workflow: condition.success_workflow,
    success_workflow_task: condition.success_workflow_task,
    workflow_condition_set: set,
  };
}

function writeInstance({ object_filter, app_label, ...instance }: ObjectInstance): ObjectInstance {
  return { ...instance, object_filter: object_filter ?? {}, app_label: app_label || null };
}
