import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';
import type { FrontendBlob, OnboardActivity, WorkflowAttributes } from './records';

/** The one workflow request that runs, and the task that it shows. */
export interface WorkflowState {
  readonly OTPisLoading: boolean;
  /** The task's data, by number. */
  readonly attributes: WorkflowAttributes;
  /** What the server's steps hand on to later tasks. */
  readonly backendScratch: UnknownRecord;
  readonly blob: FrontendBlob;
  /** The field that was left last. */
  readonly blurField: string | null;
  readonly eidToID: Readonly<Record<string, number>>;
  /** Texts by block id, or the error of a failed call. */
  readonly errors: UnknownRecord;
  readonly frontendIntl: Readonly<Record<string, string>>;
  /** What this client hands on to later tasks. */
  readonly frontendScratch: UnknownRecord;
  readonly loading: boolean;
  readonly overLoading: boolean;
  /** The first page of an invitation, as it came. */
  readonly payload: Partial<OnboardActivity>;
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

export const WORKFLOW_STATE_DEFAULTS: WorkflowState = {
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

export const workflowStateReducer = tableReducer<WorkflowState>(WORKFLOW_STATE_DEFAULTS);
