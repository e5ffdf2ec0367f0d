/*
 * Builds the action objects for the agent's inboxes: adding, changing, deleting and listing them,
 * the errors of the inbox form and the connection test. `inboxThunks` dispatches a start before
 * its requests and then a success or a failure. Importing this module also loads `inboxLateRules`.
 */
import { ACTION_TYPES } from '#/core/actionTypes';
import './inboxLateRules';
import type { EmailCredential, TellwynInbox } from './records';

/**
 * The two fields that a connection test needs of an account.
 */
type TestedBox = Pick<EmailCredential, 'email_address' | 'id'>;

/**
 * Passed through unchanged from whoever asks for the test to the action that reports its result.
 */
interface TestFlags {
  readonly isNewFormInbox: boolean;
  readonly isOnlyTestingConnection: boolean;
}

/** The mailboxes that the virtual agent reads. */
export const inboxActions = {
  addStart: () => ({ type: ACTION_TYPES.TELLWYN_INBOX_ADD_START }),
  addFail: () => ({ type: ACTION_TYPES.TELLWYN_INBOX_ADD_FAIL }),
  // Carries the reader together with its account, as `addInbox` joins them.
  addSuccess: (caseInbox: TellwynInbox) => ({
    type: ACTION_TYPES.TELLWYN_INBOX_ADD_SUCCESS,
    caseInbox,
  }),
  updateStart: () => ({ type: ACTION_TYPES.TELLWYN_INBOX_UPDATE_START }),
  updateFail: () => ({ type: ACTION_TYPES.TELLWYN_INBOX_UPDATE_FAIL }),
  updateSuccess: (caseInbox: TellwynInbox) => ({
    type: ACTION_TYPES.TELLWYN_INBOX_UPDATE_SUCCESS,
    caseInbox,
  }),
  // Used when only the account changes; `updateStart` and its partners cover a change of the
  // account and its reader together.
  updateCaseInboxCredentialStart: () => ({
    type: ACTION_TYPES.TELLWYN_INBOX_CREDENTIAL_UPDATE_START,
  }),
  updateCaseInboxCredentialError: () => ({
    type: ACTION_TYPES.TELLWYN_INBOX_CREDENTIAL_UPDATE_ERROR,
  }),
  updateCaseInboxCredentialSuccess: (credential: EmailCredential) => ({
    type: ACTION_TYPES.TELLWYN_INBOX_CREDENTIAL_UPDATE_SUCCESS,
    credential,
  }),
  deleteStart: () => ({ type: ACTION_TYPES.TELLWYN_INBOX_DELETE_START }),
  deleteFail: () => ({ type: ACTION_TYPES.TELLWYN_INBOX_DELETE_FAIL }),
  // Takes the id of the reader, not that of the account.
  deleteSuccess: (id: number) => ({ type: ACTION_TYPES.TELLWYN_INBOX_DELETE_SUCCESS, id }),
  fetchListStart: () => ({ type: ACTION_TYPES.TELLWYN_INBOXES_LOAD_START }),
  fetchListFail: () => ({ type: ACTION_TYPES.TELLWYN_INBOXES_LOAD_ERROR }),
  fetchListSuccess: (tellwynBoxes: readonly TellwynInbox[]) => ({
    type: ACTION_TYPES.TELLWYN_INBOXES_LOAD_SUCCESS,
    tellwynBoxes,
  }),

  /** Why the last inbox could not be saved: records with a `message`, or texts. */
  inboxFormErrors: (showErrors: readonly unknown[]) => ({
    type: ACTION_TYPES.TELLWYN_INBOX_FORM_ERRORS,
    showErrors,
  }),
  cancelEmailInboxErrors: () => ({ type: ACTION_TYPES.TELLWYN_INBOX_CANCEL_EMAIL_INBOX_ERRORS }),
  confirmEmailInboxErrors: () => ({ type: ACTION_TYPES.TELLWYN_INBOX_CONFIRM_EMAIL_INBOX_ERRORS }),

  startEmailTestConnection: (caseBox: TestedBox) => ({
    type: ACTION_TYPES.TELLWYN_EMAIL_TEST_CONNECTION_START,
    caseBox,
  }),
  // Spreads the result, so `caseBox` and both flags stand beside `type` and not in a nested
  // object.
  successEmailTestConnection: (result: TestFlags & { readonly caseBox: TestedBox }) => ({
    type: ACTION_TYPES.TELLWYN_EMAIL_TEST_CONNECTION_SUCCESS,
    ...result,
  }),
  // Has no `caseBox`, unlike the start and the success.
  errorEmailTestConnection: (flags: TestFlags) => ({
    type: ACTION_TYPES.TELLWYN_EMAIL_TEST_CONNECTION_ERROR,
    ...flags,
  }),
  emailTestConnectionClose: () => ({ type: ACTION_TYPES.TELLWYN_EMAIL_TEST_CONNECTION_CLOSE }),
};
