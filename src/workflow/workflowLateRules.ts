import type { Draft } from '@reduxjs/toolkit';
import { isPlain } from '#/core/forms/areValuesEqual';
import type { WorkflowAttribute } from './records';
import { WORKFLOW_STATE_DEFAULTS, workflowStateReducer, type WorkflowState } from './workflowState';
import type { workflowStateActions } from './workflowStateActions';

type State = Draft<WorkflowState>;

workflowStateReducer.add<typeof workflowStateActions>({
  WK_OVERLOADING: () => ({ ...WORKFLOW_STATE_DEFAULTS, loading: true, overLoading: true }),
  RESUME_WORKFLOW_SUCCESS: (state, action) => {
    const { userAssignedTo, userRequestedFor, workflowID, workflowName } = action;
    const { workflowRequestID, workflowTaskID, workflowTaskName } = action;
    Object.assign(state.sessionId, { userAssignedTo, userRequestedFor, workflowID, workflowName });
    Object.assign(state.sessionId, { workflowRequestID, workflowTaskID, workflowTaskName });
    state.sessionId.setEntryDone = false;
    assign(state, {
      loading: false,
      overLoading: false,
      errors: {},
      blurField: null,
      progress: action.progress,
      taskProgress: null,
      frontendScratch: action.frontendScratch ?? {},
      backendScratch: action.backendScratch ?? {},
      frontendIntl: action.frontendIntl ?? {},
      // After the last task its blocks stay on the screen until somebody leaves.
      ...(action.blob && { blob: action.blob, attributes: action.attributes ?? {} }),
    });
  },
  RESUME_WORKFLOW_FAIL: (state, { fallbackFrontendBlob }) => {
    state.sessionId.setEntryDone = false;
    assign(state, { blob: fallbackFrontendBlob, loading: false });
  },
  WK_LOGIN_DONE: (state, { code, onboardID, payload, ref, workflowID }) => {
    Object.assign(state.sessionId, { code, onboardID, ref, workflowID });
    assign(state, {
      loading: false,
      payload,
      blob: payload.frontend_blob,
      frontendIntl: payload.frontend_intl ?? {},
      attributes: payload.attributes ?? {},
    });
  },

  SET_ENTRY_WORKFLOW_SUCCESS: (state) => {
    state.sessionId.setEntryDone = true;
  },
  REPORT_WORKFLOW_TASK_PROGRESS: (state, { stepsCompleted, stepsCount }) => {
    state.taskProgress = { stepsCompleted, stepsCount };
  },
  WK_SET_ERRORS: (state, { errors = {} }) => {
    state.errors = { ...errors };
    state.loading = false;
  },
  ADD_WORKFLOW_EID_TO_ID_MAPPING: (state, { workflowEID, workflowID }) => {
    state.eidToID[workflowEID] = workflowID;
  },
  WF_ON_BLUR_FIELD: (state, { id }) => {
    state.blurField = id;
  },
  WF_UPDATE_ATTRIBUTES_FROM_BESCRATCH: ({ attributes, backendScratch }) => {
    const found = backendScratch['scratch.temp_data'];
    if (!isPlain(found)) return;
    for (const attribute of Object.values<Draft<WorkflowAttribute>>(attributes)) {
      const value = Object.hasOwn(found, attribute.name ?? '') && found[attribute.name ?? ''];
      if (value) attribute.attribute_value = value;
    }
  },

  WK_SAVE_SCRATCH_SUCESS: (state, { data }) =>
    assign(state, { frontendScratch: data, loading: false }),
  WK_SAVE_BE_SCRATCH_SUCCESS: (state, { data }) =>
    assign(state, { backendScratch: data, loading: false }),

  OTP_START: (state) => {
    state.loading = true;
    state.OTPisLoading = true;
  },
  /** The scratch is saved next, and ends the loading. */
  OTP_SUCCESS: (state) => {
    state.OTPisLoading = false;
  },
  OTP_ERROR: (state) => {
    state.loading = false;
    state.OTPisLoading = false;
  },

  WK_LOADING: startLoading,
  WK_SAVE_SCRATCH_START: startLoading,
  WK_SAVE_BE_SCRATCH_START: startLoading,
  CREATE_NEW_USER_START: startLoading,
  CHANGE_START_DATE_USER_START: startLoading,
  CHANGE_DEPARTMENT_USER_START: startLoading,
  GET_USER_DEPARTMENT_ID_START: startLoading,

  WK_EXIT_LOADING: endLoading,
  WK_SAVE_SCRATCH_FAIL: endLoading,
  WK_SAVE_BE_SCRATCH_FAIL: endLoading,
  UPDATE_WORKFLOW_REQUESTED_FOR_USER_SUCCESS: endLoading,
  ADD_SELECTED_BUNDLE: endLoading,
  CREATE_NEW_USER_SUCCESS: endLoading,
  CREATE_NEW_USER_FAIL: endLoading,
  CHANGE_START_DATE_USER_SUCCESS: endLoading,
  CHANGE_START_DATE_USER_FAIL: endLoading,
  CHANGE_DEPARTMENT_USER_SUCCESS: endLoading,
  CHANGE_DEPARTMENT_USER_FAIL: endLoading,
  GET_USER_DEPARTMENT_ID_SUCCESS: endLoading,
  GET_USER_DEPARTMENT_ID_FAIL: endLoading,
});

function startLoading(state: State): void {
  state.loading = true;
}

function endLoading(state: State): void {
  state.loading = false;
}

/** For whole records of the server, which a draft would take for its own. */
function assign(state: State, fields: Partial<WorkflowState>): void {
  Object.assign(state, fields);
}
