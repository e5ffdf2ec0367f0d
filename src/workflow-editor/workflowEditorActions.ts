import { ACTION_TYPES } from '#/core/actionTypes';
import './editorLateRules';
import type {
  ConditionSet,
  EditedBlock,
  EditedTask,
  EditedWorkflow,
  ObjectMapping,
} from './records';

/** The tasks of a workflow, one after the other. */
const chainActions = {
  getTasksStart: () => ({ type: ACTION_TYPES.GET_TASKS_START }),
  getTasksSuccess: (workflow: EditedWorkflow, tasks: readonly EditedTask[]) => ({
    type: ACTION_TYPES.GET_TASKS_SUCCESS,
    workflow,
    tasks,
  }),
  getTasksFailure: (error: unknown) => ({ type: ACTION_TYPES.GET_TASKS_FAILURE, error }),
  /** The places at which the tasks stood, in their new order. */
  rearrangeTasks: (ordering: readonly number[]) => ({
    type: ACTION_TYPES.REARRANGE_TASKS,
    ordering,
  }),
  saveTasks: (tasks: readonly EditedTask[]) => ({ type: ACTION_TYPES.SAVE_TASKS_ORDER, tasks }),
  startSavingTasks: () => ({ type: ACTION_TYPES.START_SAVING_TASKS }),
  addTaskStart: () => ({ type: ACTION_TYPES.ADD_TASK_START }),
  addTaskSuccess: () => ({ type: ACTION_TYPES.ADD_TASK_SUCCESS }),
  addTaskFailure: (error: unknown) => ({ type: ACTION_TYPES.ADD_TASK_FAILURE, error }),
  removeTaskStart: () => ({ type: ACTION_TYPES.REMOVE_TASK_START }),
  removeTaskSuccess: () => ({ type: ACTION_TYPES.REMOVE_TASK_SUCCESS }),
  removeTaskFailure: (error: unknown) => ({ type: ACTION_TYPES.REMOVE_TASK_FAILURE, error }),
};

/** The task that is being edited. */
const taskActions = {
  selectCurrentEditingTask: (taskId: number) => ({
    type: ACTION_TYPES.SELECT_CURRENT_EDITING_TASK,
    taskId,
  }),
  startSaveTask: (task: EditedTask) => ({ type: ACTION_TYPES.SAVE_TASK_IN_PROGRESS, task }),
  getSaveTaskSuccess: (task: EditedTask) => ({ type: ACTION_TYPES.SAVE_TASK_SUCCESS, task }),
  getSaveTaskFailure: (error: unknown) => ({ type: ACTION_TYPES.SAVE_TASK_FAILURE, error }),
  updateTaskName: (name: string) => ({ type: ACTION_TYPES.SAVE_TASK_NAME, name }),
  registerFormChange: ({
    taskId,
    workflowId,
  }: {
    readonly taskId?: number;
    readonly workflowId?: number;
  }) => ({ type: ACTION_TYPES.TASK_FORM_IS_CHANGED, taskId, workflowId }),
  togglePreview: () => ({ type: ACTION_TYPES.TOGGLE_PREVIEW }),
  loadConditionsSetStart: () => ({ type: ACTION_TYPES.LOAD_CONDITION_TASK_START }),
  loadConditionsSetSuccess: (condition: Partial<ConditionSet>) => ({
    type: ACTION_TYPES.LOAD_CONDITION_TASK_SUCCESS,
    condition,
  }),
  loadConditionsSetFail: () => ({ type: ACTION_TYPES.LOAD_CONDITION_TASK_FAIL }),
  loadObjectMappingSuccess: (objectMappingList: readonly ObjectMapping[]) => ({
    type: ACTION_TYPES.LOAD_OBJECT_MAPPING_SUCCESS,
    objectMappingList,
  }),
  loadObjectMappingFail: (error: unknown) => ({
    type: ACTION_TYPES.LOAD_OBJECT_MAPPING_FAIL,
    error,
  }),
};

/** Its blocks. */
const blockActions = {
  addBlock: (taskId: number, blockType: string, multiInputMapping?: unknown) => ({
    type: ACTION_TYPES.ADD_BLOCK_TO_TASK,
    taskId,
    blockType,
    multiInputMapping,
  }),
  removeBlock: (taskId: number, blockIndex: number) => ({
    type: ACTION_TYPES.REMOVE_BLOCK_FROM_TASK,
    taskId,
    blockIndex,
  }),
  /** The places at which the blocks stood, in their new order. */
  rearrangeBlocks: (ordering: readonly number[], taskId: number) => ({
    type: ACTION_TYPES.REARRANGE_BLOCKS,
    ordering,
    taskId,
  }),
  addOptionToBlockAttribute: (
    blockId: EditedBlock['id'],
    blockAttrName: string,
    newOption: unknown,
  ) => ({ type: ACTION_TYPES.ADD_BLOCK_ATTR_OPTION, blockId, blockAttrName, newOption }),
  removeOptionFromBlockAttribute: (
    blockId: EditedBlock['id'],
    blockAttrName: string,
    optionIndex: number,
  ) => ({ type: ACTION_TYPES.REMOVE_BLOCK_ATTR_OPTION, blockId, blockAttrName, optionIndex }),
};

export const workflowEditorActions = { ...chainActions, ...taskActions, ...blockActions };
