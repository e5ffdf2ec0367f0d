import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';

interface Change {
  readonly error: unknown;
  readonly isLoading: boolean;
}

/** The workflow editor: the workflows, the tasks of the open one, and the task being edited. */
export interface EditorState {
  /** An unsaved copy. */
  readonly currentEditingTask: UnknownRecord | null;
  readonly isLoadingAssignDelegate: boolean;
  readonly newTask: Change;
  readonly objectMappingList: readonly UnknownRecord[] | null;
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
    readonly conditionSet: UnknownRecord;
    readonly error: unknown;
    readonly isLoading: boolean;
    /** In the order in which they run. */
    readonly items: readonly UnknownRecord[] | null;
    readonly ordering?: readonly number[];
    readonly selectedWorkflowId: number | null;
    readonly showPreview: boolean;
    readonly workflow: UnknownRecord | null;
  };
  readonly workflows: {
    readonly formError: string;
    readonly isLoading: boolean;
    readonly loadError: string;
    readonly modalOpen: boolean;
    readonly workflows: readonly UnknownRecord[];
    readonly workflowsOptions: readonly { readonly text: string; readonly value: string }[];
  };
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly editor: EditorState;
  }
}

const INITIAL: EditorState = {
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

export const workflowEditorReducer = tableReducer<EditorState>(INITIAL, {});
