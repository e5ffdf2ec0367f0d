import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';

/** One thing that a task draws: a text, a field, a choice ... Its other fields depend on the template. */
export interface WorkflowBlock {
  readonly id: number | string;
  readonly template: string;
  readonly type: string;
  readonly [property: string]: unknown;
}

/** The frame around the blocks. */
export interface WorkflowNav {
  readonly background?: UnknownRecord;
  readonly quarvelLogo: boolean;
  readonly footer: { readonly hide: boolean; readonly next: string; readonly skip: string };
  readonly progress: boolean;
  readonly toolbar: {
    readonly hide: boolean;
    readonly next: string;
    readonly prev: string;
    readonly title: string;
  };
}

/** The one workflow request that runs, and the task that it shows. */
export interface WorkflowState {
  readonly OTPisLoading: boolean;
  /** The task's data, by number. */
  readonly attributes: Readonly<Record<string, UnknownRecord>>;
  /** What the server's steps hand on to later tasks. */
  readonly backendScratch: UnknownRecord;
  readonly blob: { readonly blocks: readonly WorkflowBlock[]; readonly nav: WorkflowNav };
  /** The field that was left last. */
  readonly blurField: string | null;
  readonly eidToID: Readonly<Record<string, number>>;
  readonly errors: UnknownRecord;
  readonly frontendIntl: UnknownRecord;
  /** What this client hands on to later tasks. */
  readonly frontendScratch: UnknownRecord;
  readonly loading: boolean;
  readonly overLoading: boolean;
  readonly payload: UnknownRecord;
  readonly progress: { readonly max_steps: number; readonly steps_completed: number };
  readonly sessionId: {
    readonly code: string | null;
    readonly onboardID: number | string | null;
    readonly ref: string | null;
    readonly setEntryDone: boolean;
    readonly userAssignedTo: number | null;
    readonly userRequestedFor: number | null;
    readonly workflowID: number | null;
    readonly workflowName: string | null;
    readonly workflowRequestID: number | null;
    readonly workflowTaskID: number | null;
    readonly workflowTaskName: string | null;
  };
  readonly step: number;
  /** Of a task with steps of its own. */
  readonly taskProgress: { readonly stepsCompleted: number; readonly stepsCount: number } | null;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly workflowState: WorkflowState;
  }
}

const INITIAL: WorkflowState = {
  OTPisLoading: false,
  attributes: {},
  backendScratch: {},
  blob: {
    blocks: [{ id: 0, template: 'loading01', type: 'loading' }],
    nav: {
      quarvelLogo: false,
      footer: { hide: true, next: '', skip: '' },
      progress: false,
      toolbar: { hide: true, next: '', prev: '', title: '' },
    },
  },
  blurField: null,
  eidToID: {},
  errors: {},
  frontendIntl: {},
  frontendScratch: {},
  loading: false,
  overLoading: false,
  payload: {},
  progress: { max_steps: 0, steps_completed: 0 },
  sessionId: {
    code: null,
    onboardID: null,
    ref: null,
    setEntryDone: false,
    userAssignedTo: null,
    userRequestedFor: null,
    workflowID: null,
    workflowName: null,
    workflowRequestID: null,
    workflowTaskID: null,
    workflowTaskName: null,
  },
  step: 1,
  taskProgress: null,
};

export const workflowStateReducer = tableReducer<WorkflowState>(INITIAL, {});
