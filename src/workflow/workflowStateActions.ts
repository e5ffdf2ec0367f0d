import { ACTION_TYPES } from '#/core/actionTypes';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { User } from '#/core/users/records';
import type { FrontendBlob, OnboardActivity, WorkflowError, WorkflowRequest } from './records';
import './workflowLateRules';

/** A task that says nothing can still be left. */
const EMPTY_BLOB: FrontendBlob = { blocks: [], nav: { toolbar: {} } };

export const workflowStateActions = {
  /** A request to show, or its next task. The person whom it is about comes along when it is opened. */
  resumeWorkflowSuccess: (request: WorkflowRequest, requestedForUserData: User | null = null) => {
    const task = request.current_workflowtask;
    return {
      type: ACTION_TYPES.RESUME_WORKFLOW_SUCCESS,
      attributes: task?.attributes ?? null,
      backendScratch: request.backend_scratch,
      blob: task && (task.frontend_blob ?? EMPTY_BLOB),
      frontendIntl: task?.frontend_intl,
      frontendScratch: request.frontend_scratch,
      progress: {
        max_steps: request.max_steps ?? 0,
        steps_completed: request.steps_completed ?? 0,
      },
      requestedForUserData,
      userAssignedTo: request.assigned_to,
      userRequestedFor: request.requested_for ?? null,
      workflowID: request.current_workflow,
      workflowName: request.current_workflow_name ?? null,
      workflowRequestID: request.id,
      workflowTaskID: task?.id ?? null,
      workflowTaskName: task?.name ?? null,
    };
  },
  /** There is no task to show; the blob says so. */
  resumeWorkflowFail: (fallbackFrontendBlob: FrontendBlob) => ({
    type: ACTION_TYPES.RESUME_WORKFLOW_FAIL,
    fallbackFrontendBlob,
  }),
  /** Saving the answers has ended, well or badly. */
  setEntrySuccess: () => ({ type: ACTION_TYPES.SET_ENTRY_WORKFLOW_SUCCESS }),
  updateRequestedForUserSuccess: (requestedForUser: User) => ({
    type: ACTION_TYPES.UPDATE_WORKFLOW_REQUESTED_FOR_USER_SUCCESS,
    requestedForUser,
  }),
  /** Of a task with steps of its own. */
  reportTaskProgress: (stepsCompleted: number, stepsCount: number) => ({
    type: ACTION_TYPES.REPORT_WORKFLOW_TASK_PROGRESS,
    stepsCompleted,
    stepsCount,
  }),
  /** The first page of an invitation is there; nobody is signed in yet. */
  loginDone: (
    payload: OnboardActivity,
    workflowID: number,
    onboardID: number | string,
    ref: string | null,
    code: string | null,
  ) => ({ type: ACTION_TYPES.WK_LOGIN_DONE, code, onboardID, payload, ref, workflowID }),
  loading: () => ({ type: ACTION_TYPES.WK_LOADING }),
  exitLoading: () => ({ type: ACTION_TYPES.WK_EXIT_LOADING }),
  /** Another request is being opened: nothing of the one before stays. */
  overLoading: () => ({ type: ACTION_TYPES.WK_OVERLOADING }),
  /** Texts by block id, or the error of a failed call. */
  setBlockErrors: (errors?: UnknownRecord | WorkflowError) => ({
    type: ACTION_TYPES.WK_SET_ERRORS,
    errors,
  }),
  saveScratchStart: () => ({ type: ACTION_TYPES.WK_SAVE_SCRATCH_START }),
  saveScratchSuccess: (data: UnknownRecord) => ({
    type: ACTION_TYPES.WK_SAVE_SCRATCH_SUCESS,
    data,
  }),
  saveScratchFail: (errorMesagae: unknown) => ({
    type: ACTION_TYPES.WK_SAVE_SCRATCH_FAIL,
    errorMesagae,
  }),
  saveBEScratchStart: () => ({ type: ACTION_TYPES.WK_SAVE_BE_SCRATCH_START }),
  saveBEScratchSuccess: (data: UnknownRecord) => ({
    type: ACTION_TYPES.WK_SAVE_BE_SCRATCH_SUCCESS,
    data,
  }),
  saveBEScratchFail: (errorMesagae: unknown) => ({
    type: ACTION_TYPES.WK_SAVE_BE_SCRATCH_FAIL,
    errorMesagae,
  }),
  addEIDToIDMapping: (workflowEID: string, workflowID: number) => ({
    type: ACTION_TYPES.ADD_WORKFLOW_EID_TO_ID_MAPPING,
    workflowEID,
    workflowID,
  }),
  otpStart: () => ({ type: ACTION_TYPES.OTP_START }),
  otpSuccess: (message: unknown) => ({ type: ACTION_TYPES.OTP_SUCCESS, message }),
  otpError: (error: unknown) => ({ type: ACTION_TYPES.OTP_ERROR, error }),
  onBlurField: (id: string) => ({ type: ACTION_TYPES.WF_ON_BLUR_FIELD, id }),
  /** What the server's steps have found goes into the attributes of the same names. */
  updateAttributesFromBEScratch: () => ({
    type: ACTION_TYPES.WF_UPDATE_ATTRIBUTES_FROM_BESCRATCH,
  }),
};
