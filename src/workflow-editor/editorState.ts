import { tableReducer } from '#/core/store/tableReducer';
import type { ConditionSet, EditedTask, EditedWorkflow, ObjectMapping } from './records';

interface Change {
  readonly error: unknown;
  readonly isLoading: boolean;
}

/** The workflow editor: the workflows, the tasks of the open one, and the task being edited. */
export interface EditorState {
  /** An unsaved copy. */
  readonly currentEditingTask: EditedTask | null;
  readonly isLoadingAssignDelegate: boolean;
  readonly newTask: Change;
  readonly objectMappingList: readonly ObjectMapping[] | null;
  readonly removingTask: Change;
  readonly saveStatus: {
    readonly taskFormHasErrors: boolean;
    readonly taskFormIsChanged: boolean;
    readonly taskFormSaveInProgress: boolean;
    readonly workflowFormIsChanged: boolean;
    readonly workflowFormSaveInProgress: boolean;
  };
  readonly selectedTaskId: number | null;
  readonly tasks: {
    readonly changedWorkflowId: number | null;
    /** Of the task being edited; empty until it is there. */
    readonly conditionSet: Partial<ConditionSet>;
    readonly error: unknown;
    readonly isLoading: boolean;
    /** In the order in which they run. */
    readonly items: readonly EditedTask[] | null;
    readonly ordering?: readonly number[];
    readonly selectedWorkflowId: number | null;
    readonly showPreview: boolean;
    readonly workflow: EditedWorkflow | null;
  };
  readonly workflows: {
    readonly formError: string;
    readonly isLoading: boolean;
    readonly loadError: unknown;
    readonly modalOpen: boolean;
    readonly workflows: readonly EditedWorkflow[];
    readonly workflowsOptions: readonly { readonly text: string; readonly value: string }[];
  };
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly editor: EditorState;
  }
}

export const INITIAL_EDITOR: EditorState = {
  currentEditingTask: null,
  isLoadingAssignDelegate: false,
  newTask: { error: null, isLoading: false },
  objectMappingList: null,
  removingTask: { error: null, isLoading: false },
  saveStatus: {
    taskFormHasErrors: false,
    taskFormIsChanged: false,
    taskFormSaveInProgress: false,
    workflowFormIsChanged: false,
    workflowFormSaveInProgress: false,
  },
  selectedTaskId: null,
  tasks: {
    changedWorkflowId: null,
    conditionSet: {},
    error: null,
    isLoading: false,
    items: null,
    selectedWorkflowId: null,
    showPreview: false,
    workflow: null,
  },
  workflows: {
    formError: '',
    isLoading: false,
    loadError: '',
    modalOpen: false,
    workflows: [],
    workflowsOptions: [{ text: '', value: '' }],
  },
};

export const workflowEditorReducer = tableReducer<EditorState>(INITIAL_EDITOR);
