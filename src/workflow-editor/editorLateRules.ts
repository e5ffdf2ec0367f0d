import type { Draft } from '@reduxjs/toolkit';
import { toFieldPath, writeField } from '#/core/forms/fieldPath';
import { hasErrors } from '#/core/forms/formSelectors';
import { createRandomId } from '#/core/utilities/createRandomId';
import { flattenInputs } from './blockInputs';
import { INITIAL_EDITOR, workflowEditorReducer, type EditorState } from './editorState';
import type { EditedBlock, EditedTask } from './records';
import type { workflowEditorActions } from './workflowEditorActions';
import type { workflowListActions } from './workflowListActions';

type State = Draft<EditorState>;
type Block = Draft<EditedBlock>;

const IDLE = INITIAL_EDITOR.newTask;

workflowEditorReducer.add<typeof workflowListActions>({
  LOAD_WORKFLOWS_START: ({ workflows }) => {
    workflows.isLoading = true;
    workflows.loadError = '';
  },
  LOAD_WORKFLOWS_SUCCESS: (state, { workflows }) => ({
    ...state,
    workflows: { ...state.workflows, isLoading: false, loadError: '', workflows },
  }),
  LOAD_WORKFLOWS_ERROR: ({ workflows }, { error }) => {
    workflows.isLoading = false;
    workflows.loadError = error;
  },
  WORKFLOW_CREATE_START: ({ workflows }) => endForm(workflows, true),
  WORKFLOW_EDIT_START: ({ workflows }) => endForm(workflows, true),
  WORKFLOW_CREATE_SUCESS: ({ workflows }) => endForm(workflows),
  WORKFLOW_CREATE_CLEAR_ERROR: ({ workflows }) => endForm(workflows),
  WORKFLOW_CREATE_ERROR: ({ workflows }, { formError }) => endForm(workflows, false, formError),
  WORKFLOW_EDIT_ERROR: ({ workflows }, { formError }) => endForm(workflows, false, formError),
  WORKFLOW_EDIT_SUCCESS: (state, { workflow }) => {
    // Whoever has gone on to another workflow meanwhile has that one's tasks here.
    const isOtherOpen = state.tasks.workflow !== null && state.tasks.workflow.id !== workflow.id;
    return {
      ...state,
      workflows: { ...state.workflows, isLoading: false, formError: '' },
      tasks: isOtherOpen ? state.tasks : { ...state.tasks, workflow },
    };
  },
});

workflowEditorReducer.add<typeof workflowEditorActions>({
  GET_TASKS_START: (state) => ({ ...state, tasks: { ...INITIAL_EDITOR.tasks, isLoading: true } }),
  GET_TASKS_SUCCESS: (state, { workflow, tasks }) => ({
    ...state,
    currentEditingTask: takeLinks(state.currentEditingTask, tasks),
    saveStatus: {
      ...state.saveStatus,
      workflowFormIsChanged: false,
      workflowFormSaveInProgress: false,
    },
    tasks: {
      ...state.tasks,
      isLoading: false,
      error: null,
      workflow,
      items: tasks.map(flattenInputs),
      ordering: tasks.map((_, place) => place),
    },
  }),
  GET_TASKS_FAILURE: ({ saveStatus, tasks }, { error }) => {
    saveStatus.workflowFormSaveInProgress = false;
    tasks.isLoading = false;
    tasks.error = error;
  },
  REARRANGE_TASKS: ({ saveStatus, tasks }, { ordering }) => {
    saveStatus.workflowFormIsChanged = true;
    tasks.items = reorder(tasks.items ?? [], ordering);
  },
  SAVE_TASKS_ORDER: (state, { tasks }) => ({ ...state, tasks: { ...state.tasks, items: tasks } }),
  START_SAVING_TASKS: ({ saveStatus }) => {
    saveStatus.workflowFormSaveInProgress = true;
  },
  ADD_TASK_START: (state) => ({ ...state, newTask: { ...IDLE, isLoading: true } }),
  ADD_TASK_SUCCESS: (state) => ({ ...state, newTask: IDLE }),
  ADD_TASK_FAILURE: (state, { error }) => ({ ...state, newTask: { ...IDLE, error } }),
  REMOVE_TASK_START: (state) => ({ ...state, removingTask: { ...IDLE, isLoading: true } }),
  REMOVE_TASK_SUCCESS: (state) => ({ ...state, removingTask: IDLE }),
  REMOVE_TASK_FAILURE: (state, { error }) => ({ ...state, removingTask: { ...IDLE, error } }),

  SELECT_CURRENT_EDITING_TASK: (state, { taskId }) => {
    state.selectedTaskId = taskId;
    state.currentEditingTask = state.tasks.items?.find(({ id }) => id === taskId) ?? null;
    // The copy that held the changes is gone.
    state.saveStatus.taskFormIsChanged = false;
  },
  SAVE_TASK_IN_PROGRESS: ({ saveStatus }) => {
    saveStatus.taskFormSaveInProgress = true;
  },
  SAVE_TASK_SUCCESS: (state, { task }) => {
    const { currentEditingTask: edited, saveStatus, tasks } = state;
    saveStatus.taskFormIsChanged = false;
    saveStatus.taskFormSaveInProgress = false;
    tasks.changedWorkflowId = null;
    // Somebody may have gone on to another task by now.
    if (edited?.id === task.id) {
      Object.assign(edited, {
        attributes: task.attributes,
        related_workflow_condition: task.related_workflow_condition,
      });
    }
    replaceTask(tasks, task);
  },
  SAVE_TASK_FAILURE: ({ saveStatus }) => {
    saveStatus.taskFormSaveInProgress = false;
  },
  SAVE_TASK_NAME: ({ currentEditingTask }, { name }) => {
    if (currentEditingTask) currentEditingTask.name = name;
  },
  CHANGE_TASK_NAME: ({ currentEditingTask }, { taskName }: { readonly taskName: string }) => {
    if (currentEditingTask) currentEditingTask.name = taskName;
  },
  TASK_FORM_IS_CHANGED: ({ saveStatus, tasks }, { workflowId }) => {
    saveStatus.taskFormIsChanged = true;
    tasks.changedWorkflowId = workflowId ?? null;
  },
  TOGGLE_PREVIEW: ({ tasks }) => {
    tasks.showPreview = !tasks.showPreview;
  },
  LOAD_CONDITION_TASK_START: ({ tasks }) => {
    tasks.isLoading = true;
  },
  LOAD_CONDITION_TASK_SUCCESS: (state, { condition }) => ({
    ...state,
    tasks: { ...state.tasks, isLoading: false, conditionSet: condition },
  }),
  LOAD_CONDITION_TASK_FAIL: ({ tasks }) => {
    tasks.isLoading = false;
  },
  LOAD_OBJECT_MAPPING_SUCCESS: (state, { objectMappingList }) => ({ ...state, objectMappingList }),

  ADD_BLOCK_TO_TASK: (state, { blockType }) => {
    const block = { id: createRandomId(), inputValue: { map: '', value: '' }, type: blockType };
    // Its author chooses the template.
    changeBlocks(state, (blocks) => [...blocks, block as Block]);
  },
  REMOVE_BLOCK_FROM_TASK: (state, { blockIndex }) => {
    changeBlocks(state, (blocks) => blocks.filter((_, place) => place !== blockIndex));
  },
  REARRANGE_BLOCKS: (state, { ordering }) => {
    changeBlocks(state, (blocks) => reorder(blocks, ordering));
  },
  ADD_BLOCK_ATTR_OPTION: (state, { blockId, blockAttrName: name, newOption }) => {
    changeBlock(state, blockId, (block) => ({
      ...block,
      [name]: [...toList(block[name]), newOption],
    }));
  },
  REMOVE_BLOCK_ATTR_OPTION: (state, { blockId, blockAttrName: name, optionIndex }) => {
    changeBlock(state, blockId, (block) => ({
      ...block,
      [name]: toList(block[name]).filter((_, place) => place !== optionIndex),
    }));
  },

  // The translation editor has changed a text of it.
  WF_INTL_LOAD_TASK_SUCCESS: ({ tasks }, { task }: { readonly task: EditedTask }) => {
    replaceTask(tasks, task);
  },

  // What is typed into the forms of the blocks and of the frame goes into the edited copy as well.
  'form/change': (state, { form, field, value }) => {
    const [editor, part] = form.split('.');
    if (editor !== 'TaskEditor' || !part) return;
    const path = toFieldPath(field);
    if (part !== 'nav') {
      changeBlock(state, part, (block) => writeField(block, path, value));
      return;
    }
    state.saveStatus.taskFormIsChanged = true;
    const blob = state.currentEditingTask?.frontend_blob;
    if (blob) blob.nav = writeField(blob.nav ?? {}, path, value);
  },
  'form/setSyncErrors': ({ saveStatus }, { form, errors }) => {
    if (form.split('.')[0] !== 'TaskEditor') return;
    saveStatus.taskFormHasErrors = hasErrors(errors);
  },
});

function endForm(workflows: State['workflows'], isLoading = false, formError = ''): void {
  Object.assign(workflows, { isLoading, formError });
}

function takeLinks(edited: EditedTask | null, tasks: readonly EditedTask[]): EditedTask | null {
  const fresh = tasks.find(({ id }) => id === edited?.id);
  if (!edited || !fresh) return edited;
  const { post_condition_group, related_workflow_condition } = fresh;
  return { ...edited, post_condition_group, related_workflow_condition };
}

function replaceTask(tasks: State['tasks'], task: EditedTask): void {
  const place = tasks.items?.findIndex(({ id }) => id === task.id) ?? -1;
  if (tasks.items && place >= 0) tasks.items[place] = flattenInputs(task) as Draft<EditedTask>;
}

/** An order names the places at which the entries stood. */
function reorder<Entry>(entries: readonly Entry[], ordering: readonly number[]): Entry[] {
  return ordering.flatMap((place) => entries.slice(place, place + 1));
}

function changeBlocks(state: State, change: (blocks: readonly Block[]) => Block[]): void {
  state.saveStatus.taskFormIsChanged = true;
  const task = state.currentEditingTask;
  if (!task) return;
  // Some tasks come with nothing to show, and get their first block here.
  const blob = task.frontend_blob ?? {};
  task.frontend_blob = { ...blob, blocks: change(blob.blocks ?? []) };
}

/** Forms name a block by text, also where its id is a number. */
function changeBlock(state: State, id: Block['id'], change: (block: Block) => Block): void {
  changeBlocks(state, (blocks) =>
    blocks.map((block) => (String(block.id) === String(id) ? change(block) : block)),
  );
}

function toList(value: unknown): readonly unknown[] {
  return Array.isArray(value) ? value : [];
}
