import { ACTION_TYPES } from '#/core/actionTypes';

export const appUIActions = {
  closeMoreMenu: () => ({ type: ACTION_TYPES.APP_UI_CLOSE_MORE_MENU }),
  toggleMoreMenu: () => ({ type: ACTION_TYPES.APP_UI_TOGGLE_MORE_MENU }),
  /** Opens the modal that runs a workflow request. */
  openWorkflowModal: (requestID: number) => ({
    type: ACTION_TYPES.APP_UI_OPEN_WORKFLOW_MODAL,
    requestID,
  }),
  closeWorkflowModal: () => ({ type: ACTION_TYPES.APP_UI_CLOSE_WORKFLOW_MODAL }),
  openDelegateCardSelector: (cardId: number, businessObjOwner: number | null) => ({
    type: ACTION_TYPES.APP_UI_OPEN_CARD_DELEGATE,
    cardId,
    businessObjOwner,
  }),
  closeDelegateCardSelector: () => ({ type: ACTION_TYPES.APP_UI_CLOSE_CARD_DELEGATE }),
  openDelegateCaseSelector: (taskId: number) => ({
    type: ACTION_TYPES.APP_UI_OPEN_CASE_DELEGATE,
    taskId,
  }),
  closeDelegateCaseSelector: () => ({ type: ACTION_TYPES.APP_UI_CLOSE_CASE_DELEGATE }),
  launchWorkflowStart: () => ({ type: ACTION_TYPES.APP_UI_LAUNCH_WF_START }),
  openWorkflowExistingEmployee: () => ({ type: ACTION_TYPES.APP_UI_OPEN_EE_WF }),
  openFeedbackModal: () => ({ type: ACTION_TYPES.APP_UI_OPEN_FEEDBACK_MODAL }),
  closeFeedbackModal: () => ({ type: ACTION_TYPES.APP_UI_CLOSE_FEEDBACK_MODAL }),
};
