import { ACTION_TYPES } from '#/core/actionTypes';
import './editorLateRules';
import type { EditedWorkflow } from './records';

export const workflowListActions = {
  loadWorkflowsStart: () => ({ type: ACTION_TYPES.LOAD_WORKFLOWS_START }),
  loadWorkflowsError: (error: unknown) => ({ type: ACTION_TYPES.LOAD_WORKFLOWS_ERROR, error }),
  loadWorkflowsSuccess: (workflows: readonly EditedWorkflow[]) => ({
    type: ACTION_TYPES.LOAD_WORKFLOWS_SUCCESS,
    workflows,
  }),
  createNewWorkflowStart: () => ({ type: ACTION_TYPES.WORKFLOW_CREATE_START }),
  createNewWorkflowSucess: () => ({ type: ACTION_TYPES.WORKFLOW_CREATE_SUCESS }),
  createNewWorkflowError: (formError: string) => ({
    type: ACTION_TYPES.WORKFLOW_CREATE_ERROR,
    formError,
  }),
  removeFormError: () => ({ type: ACTION_TYPES.WORKFLOW_CREATE_CLEAR_ERROR }),
  editWorkflowStart: () => ({ type: ACTION_TYPES.WORKFLOW_EDIT_START }),
  editWorkflowSucess: (workflow: EditedWorkflow) => ({
    type: ACTION_TYPES.WORKFLOW_EDIT_SUCCESS,
    workflow,
  }),
  editWorkflowError: (formError: string) => ({ type: ACTION_TYPES.WORKFLOW_EDIT_ERROR, formError }),
};
