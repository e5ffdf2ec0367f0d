import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { readFailure } from '#/backend/http/describeFailure';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import { readList } from '#/backend/http/readList';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readRecord } from '#/backend/http/readRecord';
import { areValuesEqual, isPlain } from '#/core/forms/areValuesEqual';
import { formActions } from '#/core/forms/formActions';
import { getFormValues } from '#/core/forms/formSelectors';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { passOver } from '#/core/store/passOver';
import { formatMessage } from '#/i18n/formatMessage';
import { flattenInputs, packInputs } from './blockInputs';
import { listTaskForms } from './editorSelectors';
import { recordCall } from './recordCall';
import type {
  ConditionSet,
  EditedBlob,
  EditedBlock,
  EditedTask,
  ObjectMapping,
  TaskAttribute,
  TaskAttributes,
} from './records';
import { taskChanges } from './taskChanges';
import { workflowEditorActions } from './workflowEditorActions';

/** What the form of an attribute holds. */
export type AttributeValues = Pick<TaskAttribute, 'name' | 'action' | 'object' | 'storage'> & {
  readonly model: string;
  /** The number of the attribute that is edited; empty for a new one. */
  readonly attrKey: string;
  readonly is_object: boolean;
};

const shownSet = new NewestLoad();

/** The task that is being edited. People hear of a failure from the client. */
export const taskThunks = {
  /** Opens a task with nothing left of the one before: neither its conditions nor what was typed into its blocks. */
  selectTask:
    (taskId: number): Command =>
    (dispatch) => {
      dispatch(taskThunks.forgetTyped());
      dispatch(workflowEditorActions.selectCurrentEditingTask(taskId));
      dispatch(workflowEditorActions.loadConditionsSetSuccess({}));
      dispatch(taskThunks.loadConditionSet(taskId)).catch(passOver);
    },

  /** Whoever has left the task, or discarded what they had typed, has nothing to lose there. */
  forgetTyped: (): Command => (dispatch, getState) => {
    for (const [form] of listTaskForms(getState())) dispatch(forgetForm(form));
    dispatch(formActions.destroy('ConditionForm'));
  },

  /** The page says where this has failed. */
  loadConditionSet:
    (taskId: number): Command<Promise<'dropped' | void>> =>
    async (dispatch, getState, { APIcall }) => {
      shownSet.drop();
      if (!taskId) throw new Error('Error - no task Id has been passed');
      const task = getState().editor.tasks.items?.find(({ id }) => id === taskId);
      const url = task?.related_workflow_condition || task?.post_condition_group?.url;
      if (!url) return undefined;
      dispatch(workflowEditorActions.loadConditionsSetStart());
      try {
        const answer = await shownSet.begin(
          APIcall.get<ConditionSet>({ ...recordCall(url), preventShowError: true }),
        );
        if (answer === 'dropped') return answer;
        const set = readRecord(answer, 'url');
        dispatch(workflowEditorActions.loadConditionsSetSuccess(fillSet(set)));
        return undefined;
      } catch (error) {
        dispatch(workflowEditorActions.loadConditionsSetFail());
        throw error;
      }
    },

  /** The tasks take the conditions of the open one along when they load again. */
  restoreConditionSet:
    (taskId: number): Command =>
    (dispatch, getState) => {
      const { conditionSet, isLoading } = getState().editor.tasks;
      if (conditionSet.url || isLoading) return;
      dispatch(taskThunks.loadConditionSet(taskId)).catch(passOver);
    },

  removeBlock:
    (taskId: number, blockIndex: number): Command =>
    (dispatch, getState) => {
      const block = getState().editor.currentEditingTask?.frontend_blob?.blocks?.[blockIndex];
      dispatch(workflowEditorActions.removeBlock(taskId, blockIndex));
      if (block) dispatch(forgetForm(`TaskEditor.${block.id}`));
    },

  /** Saves the blocks and the frame. */
  saveTask:
    (taskId: number): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const { currentEditingTask: task } = getState().editor;
      if (task?.id !== taskId) {
        const error = `Cannot save, taskId ${taskId} not found`;
        dispatch(workflowEditorActions.getSaveTaskFailure(error));
        throw new Error(error);
      }
      const { frontend_blob: blob } = task;
      const forms = listTaskForms(getState());
      const blocks = blob?.blocks?.map((block) => {
        const { scratch } = getFormValues(getState(), `TaskEditor.${block.id}`);
        return addScratch(packInputs(block), scratch);
      });
      const own = { ...blob, ...(blocks && { blocks }) };
      const change = (stored: EditedTask) => {
        // A try whose answer was lost may have stored them already.
        if (!areValuesEqual(stored.frontend_blob, own)) dispatch(requireKnown(stored));
        return { frontend_blob: own };
      };
      await dispatch(patchTask(task, change, blob));
      // What is saved is no reason to hold back a reload. A form that has changed meanwhile still is one.
      for (const [form, { values }] of forms) {
        const isSaved = getState().form[form]?.values === values;
        if (isSaved) dispatch(formActions.initialize(form, values, 'merge'));
      }
    },

  /** The new name stands there at once; a failure brings the old one back. */
  updateTaskName:
    (task: EditedTask, name: string): Command<Promise<void>> =>
    async (dispatch, getState) => {
      dispatch(workflowEditorActions.updateTaskName(name));
      try {
        await dispatch(patchTask(task, () => ({ name })));
      } catch (error) {
        const isStillOpen = getState().editor.currentEditingTask?.id === task.id;
        if (isStillOpen) dispatch(workflowEditorActions.updateTaskName(task.name));
        throw error;
      }
    },

  /** Adds what the form "AddAttributeForm" holds to the task, or changes the attribute that was opened in it. */
  addAttributeToTask: (): Command<Promise<void>> => async (dispatch, getState) => {
    const task = getState().editor.currentEditingTask;
    if (!task) return;
    const values = getFormValues(getState(), 'AddAttributeForm') as AttributeValues;
    const { model, name, action, object, storage, attrKey } = values;
    const change = ({ attributes }: EditedTask) => {
      const known = attributes && Object.hasOwn(attributes, attrKey) && attributes[attrKey];
      const key = known ? attrKey : Math.max(0, ...Object.keys(attributes ?? {}).map(Number)) + 1;
      const attribute = {
        ...(known || { mandatory: true, object_filter: {} }),
        name,
        label: name,
        app_label: model,
        action,
        object,
        storage,
        attribute_value: values.is_object ? {} : '',
      };
      return { attributes: { ...attributes, [key]: attribute } };
    };
    await dispatch(patchTask(task, change));
  },

  /** With the attribute's number only that one goes, otherwise all with this name and object. */
  removeAttributeToTask:
    (name: string, object: string, key?: string): Command<Promise<void>> =>
    async (dispatch, getState) => {
      if (!name || !object) throw new Error('Error - No attribute name or Object passed');
      const task = getState().editor.currentEditingTask;
      if (!task) return;
      const change = ({ attributes }: EditedTask) => {
        const kept = Object.entries(attributes ?? {}).filter(([number, attribute]) => {
          if (key !== undefined) return number !== key;
          return attribute.name !== name || attribute.object !== object;
        });
        return { attributes: Object.fromEntries(kept) };
      };
      await dispatch(patchTask(task, change));
    },

  loadObjectMapping:
    (): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('workflow.objectMappings');
      try {
        const { results } = readList(
          await APIcall.get<ListAnswer<ObjectMapping>>({ url, token: true }),
        );
        dispatch(workflowEditorActions.loadObjectMappingSuccess(results));
      } catch (error) {
        dispatch(workflowEditorActions.loadObjectMappingFail(readFailure(error)));
        throw error;
      }
    },
};

/** `taskFormHasErrors` would go on telling of an error that nobody sees any more. */
function forgetForm(form: string): Command {
  return (dispatch) => {
    dispatch(formActions.setSyncErrors(form, {}));
    dispatch(formActions.destroy(form));
  };
}

interface TaskChanges {
  readonly attributes?: TaskAttributes;
  readonly frontend_blob?: EditedBlob;
  readonly name?: string;
}

/** Changes the task as it is by now: what a colleague has done to it since it was opened survives. */
function patchTask(
  task: EditedTask,
  change: (stored: EditedTask) => TaskChanges,
  savedBlob?: EditedTask['frontend_blob'],
): Command<Promise<void>> {
  return async (dispatch, _getState, { APIcall }) => {
    const call = recordCall(task.url);
    const { get, patch } = forChanges(APIcall);
    const save = async () => {
      const stored = readRecord(await get<EditedTask>(call));
      const data = change(stored);
      const answer = await patch<EditedTask>({ ...call, data });
      return readChanged(APIcall, answer, { ...call, known: () => stored });
    };
    dispatch(workflowEditorActions.startSaveTask(task));
    try {
      dispatch(storeSavedTask(await taskChanges.follow(save()), savedBlob));
    } catch (error) {
      dispatch(workflowEditorActions.getSaveTaskFailure(error));
      throw error;
    }
  };
}

/**
 * Blocks are saved as a whole. Where somebody else has changed them since they were opened here, the first try says so;
 * the next one puts the own ones in their place.
 */
function requireKnown(stored: EditedTask): Command {
  return (dispatch, getState) => {
    const opened = getState().editor.tasks.items?.find(({ id }) => id === stored.id);
    const fresh = flattenInputs(stored);
    if (!opened || areValuesEqual(opened.frontend_blob, fresh.frontend_blob)) return;
    dispatch(keepInChain(fresh));
    throw new Error(formatMessage({ id: 'console.workflow.changed_meanwhile' }));
  };
}

function keepInChain(task: EditedTask): Command {
  return (dispatch, getState) => {
    const items = getState().editor.tasks.items ?? [];
    dispatch(
      workflowEditorActions.saveTasks(items.map((one) => (one.id === task.id ? task : one))),
    );
  };
}

/** What was typed meanwhile, or wasn't part of the save, still waits for one. */
export function storeSavedTask(task: EditedTask, savedBlob?: EditedTask['frontend_blob']): Command {
  return (dispatch, getState) => {
    const { currentEditingTask: edited, saveStatus, tasks } = getState().editor;
    const isSaved = savedBlob !== undefined && edited?.frontend_blob === savedBlob;
    const isUnsaved = saveStatus.taskFormIsChanged && !isSaved;
    const opened = tasks.items?.find(({ id }) => id === task.id);
    dispatch(workflowEditorActions.getSaveTaskSuccess(task));
    // With a new name or attribute come the blocks as a colleague may have left them, which nobody has seen here yet.
    if (savedBlob === undefined && opened && opened.id === edited?.id) {
      dispatch(keepInChain({ ...task, frontend_blob: opened.frontend_blob }));
    }
    if (!isUnsaved) return;
    dispatch(
      workflowEditorActions.registerFormChange({
        taskId: edited?.id,
        workflowId: tasks.workflow?.id,
      }),
    );
  };
}

/** A set without conditions is one all the same. */
export function fillSet(set: ConditionSet): ConditionSet {
  return { ...set, condition_entry: set.condition_entry ?? [] };
}

function addScratch(block: EditedBlock, scratch: unknown): EditedBlock {
  if (!isPlain(scratch) || !scratch.isScratch) return block;
  return { ...block, scratchCondition: { name: scratch.conditionName } };
}
