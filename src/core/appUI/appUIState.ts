import { camelCase } from 'es-toolkit/string';
import { tableReducer } from '#/core/store/tableReducer';
import type { appUIActions } from './appUIActions';
import type { appBootstrapActions, SignedUrlConfig } from './bootstrapActions';

/** What is open in the frame around the features, and the switches that the server sends at the start. */
export interface AppUIState {
  readonly cardDelegate: {
    readonly open: boolean;
    readonly cardId: number | null;
    readonly businessObjOwner: number | null;
  };
  readonly caseDelegate: { readonly open: boolean; readonly taskId: number | null };
  readonly employeeOnboarded: {
    readonly started: boolean;
    readonly workflowEID: string | null;
    readonly isEmployeeWFOpen: boolean;
  };
  readonly isTellwynOpened: boolean;
  readonly isFeedbackModalOpen: boolean;
  /** The start of the signed-in application has run, or is running. */
  readonly isHelloDone: boolean;
  readonly isHelloLoading: boolean;
  readonly isMoreMenuOpen: boolean;
  readonly rollbarEnabled: boolean;
  /** Name of the server's environment. */
  readonly rollbarEnvironment: string;
  readonly s3_signed_url_cfg: SignedUrlConfig;
  readonly workflowModal: {
    readonly isOpen: boolean;
    readonly requestID: number | null;
    readonly isLaunching: boolean;
  };
  /** The company's own menu labels, such as `shopLabel`; absent before the start has answered. */
  readonly menuCustomization?: Readonly<Record<string, string>>;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly appUI: AppUIState;
  }
}

const INITIAL: AppUIState = {
  cardDelegate: { open: false, cardId: null, businessObjOwner: null },
  caseDelegate: { open: false, taskId: null },
  employeeOnboarded: { started: false, workflowEID: null, isEmployeeWFOpen: false },
  isTellwynOpened: false,
  isFeedbackModalOpen: false,
  isHelloDone: false,
  isHelloLoading: false,
  isMoreMenuOpen: false,
  rollbarEnabled: false,
  rollbarEnvironment: 'devserver',
  s3_signed_url_cfg: { enabled: false, sign_buffer_duration: null, sign_duration: null },
  workflowModal: { isOpen: false, requestID: null, isLaunching: false },
};

export const appUIReducer = tableReducer<
  AppUIState,
  typeof appUIActions | typeof appBootstrapActions
>(INITIAL, {
  APP_UI_CLOSE_MORE_MENU: (state) => {
    state.isMoreMenuOpen = false;
  },
  APP_UI_TOGGLE_MORE_MENU: (state) => {
    state.isMoreMenuOpen = !state.isMoreMenuOpen;
  },

  APP_UI_OPEN_WORKFLOW_MODAL: (state, action) => {
    state.workflowModal.isOpen = true;
    state.workflowModal.requestID = action.requestID;
  },
  APP_UI_CLOSE_WORKFLOW_MODAL: (state) => {
    state.workflowModal = INITIAL.workflowModal;
  },
  APP_UI_LAUNCH_WF_START: (state) => {
    state.workflowModal.isLaunching = true;
  },
  APP_UI_OPEN_EE_WF: (state) => {
    state.workflowModal.isLaunching = true;
    state.employeeOnboarded.isEmployeeWFOpen = true;
  },

  APP_UI_OPEN_CARD_DELEGATE: (state, { cardId, businessObjOwner }) => {
    state.cardDelegate = { open: true, cardId, businessObjOwner };
  },
  APP_UI_CLOSE_CARD_DELEGATE: (state) => {
    state.cardDelegate = INITIAL.cardDelegate;
  },
  APP_UI_OPEN_CASE_DELEGATE: (state, { taskId }) => {
    state.caseDelegate = { open: true, taskId };
  },
  APP_UI_CLOSE_CASE_DELEGATE: (state) => {
    state.caseDelegate = INITIAL.caseDelegate;
  },

  OPEN_SUPPORT_CHANNEL: (state) => {
    state.isTellwynOpened = true;
  },
  CLOSE_SUPPORT_CHANNEL: (state) => {
    state.isTellwynOpened = false;
  },
  APP_UI_OPEN_FEEDBACK_MODAL: (state) => {
    state.isFeedbackModalOpen = true;
  },
  APP_UI_CLOSE_FEEDBACK_MODAL: (state) => {
    state.isFeedbackModalOpen = false;
  },

  APP_HELLO_ACTIONS_START: (state) => {
    state.isHelloDone = false;
    state.isHelloLoading = true;
  },
  APP_HELLO_ACTIONS_END: (state) => {
    state.isHelloDone = true;
    state.isHelloLoading = false;
  },
  APP_BOOTSTRAP_SUCCESS: (state, { bootstrapData }) => {
    state.menuCustomization = camelCaseKeys(bootstrapData.menu_customizations ?? {});
    state.rollbarEnabled = Boolean(bootstrapData.rollbar_enabled);
    state.employeeOnboarded.started = Boolean(bootstrapData.employee_onboarded);
    state.employeeOnboarded.workflowEID = bootstrapData.workflow_id ?? null;
    if (bootstrapData.environment) state.rollbarEnvironment = bootstrapData.environment;
    Object.assign(state.s3_signed_url_cfg, bootstrapData.s3_signed_url_cfg);
  },
});

/** Where two keys give the same name, the first one counts. */
function camelCaseKeys(labels: Readonly<Record<string, string>>): Record<string, string> {
  const entries = Object.entries(labels).map(([key, label]) => [camelCase(key), label]);
  return Object.fromEntries(entries.toReversed());
}
