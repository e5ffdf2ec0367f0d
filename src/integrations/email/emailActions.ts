/*
 * Builds the plain action objects with which the email commands report on a request: a start, then
 * a success with its data or an error. Importing this module also runs `emailLateRules`, which
 * adds the handlers for these actions to the integration reducer. That module takes back only the
 * type of `emailActions`, so the two don't import each other at run time.
 */
import { ACTION_TYPES } from '#/core/actionTypes';
import './emailLateRules';
import type { CaseGenerator, EmailCredential, FlatCredential } from './records';

/** The mailboxes of the company, and the test of one. */
export const emailActions = {
  // Raises the loading flag of the list, which the handlers lower again on the error or on a
  // success, so a start has to be followed by one of them.
  startGetEmailCredentials: () => ({ type: ACTION_TYPES.START_GET_EMAIL_CREDENTIALS }),
  errorGetEmailCredentials: () => ({ type: ACTION_TYPES.ERROR_GET_EMAIL_CREDENTIALS }),
  successGetEmailCredentials: (credentials: readonly EmailCredential[]) => ({
    type: ACTION_TYPES.SUCCESS_GET_EMAIL_CREDENTIALS,
    credentials,
  }),
  startAddEmailCredentials: () => ({ type: ACTION_TYPES.START_ADD_EMAIL_CREDENTIALS }),
  errorAddEmailCredentials: () => ({ type: ACTION_TYPES.ERROR_ADD_EMAIL_CREDENTIALS }),
  successAddEmailCredentials: (credentials: EmailCredential) => ({
    type: ACTION_TYPES.SUCCESS_ADD_EMAIL_CREDENTIALS,
    credentials,
  }),
  // Shares its loading flag with adding an account: the handlers of both set
  // `isloadingAddEmailCredentials`.
  startUpdateEmailCredentials: () => ({ type: ACTION_TYPES.START_UPDATE_EMAIL_CREDENTIALS }),
  errorUpdateEmailCredentials: () => ({ type: ACTION_TYPES.ERROR_UPDATE_EMAIL_CREDENTIALS }),
  successUpdateEmailCredentials: () => ({ type: ACTION_TYPES.SUCCESS_UPDATE_EMAIL_CREDENTIALS }),
  // Ends an update in place of `successUpdateEmailCredentials` when the account is the main one;
  // adding a main account dispatches it too.
  successUpdatePrimaryEmail: () => ({ type: ACTION_TYPES.SUCCESS_UPDATE_PRIMARY_EMAIL }),

  startEmailTestConnection: () => ({ type: ACTION_TYPES.START_EMAIL_TEST_CONNECTION }),
  // Carries the account type, so that the result in the store can be matched to the form that
  // asked for it.
  successEmailTestConnection: (emailAccountType: string) => ({
    type: ACTION_TYPES.SUCCESS_EMAIL_TEST_CONNECTION,
    emailAccountType,
  }),
  errorEmailTestConnection: (emailAccountType: string) => ({
    type: ACTION_TYPES.ERROR_EMAIL_TEST_CONNECTION,
    emailAccountType,
  }),
  resetEmailTestConnection: () => ({ type: ACTION_TYPES.RESET_EMAIL_TEST_CONNECTION }),
  setCurrentCredential: (credential: Partial<FlatCredential>) => ({
    type: ACTION_TYPES.SET_CURRENT_EMAIL_CREDENTIAL,
    credential,
  }),

  fetchPrimaryCredentialStart: () => ({
    type: ACTION_TYPES.EMAIL_INTEGRATION_PRIMARY_CREDENTIAL_LOAD_START,
  }),
  fetchPrimaryCredentialFail: () => ({
    type: ACTION_TYPES.EMAIL_INTEGRATION_PRIMARY_CREDENTIAL_LOAD_FAIL,
  }),
  // `undefined` is a valid answer and means that there is no main account.
  fetchPrimaryCredentialSuccess: (credential: EmailCredential | undefined) => ({
    type: ACTION_TYPES.EMAIL_INTEGRATION_PRIMARY_CREDENTIAL_LOAD_SUCCESS,
    credential,
  }),
  /** Only says that it is there. */
  addEmailCaseSuccess: (caseGenerator: CaseGenerator) => ({
    type: ACTION_TYPES.EMAIL_CASE_ADD_SUCCESS,
    caseGenerator,
  }),
  addGeneratorToPrimaryCredentialSuccess: () => ({
    type: ACTION_TYPES.EMAIL_INTEGRATION_PRIMARY_CREDENTIAL_ADD_GENERATOR_SUCCESS,
  }),
  removeGeneratorFromPrimaryCredentialSuccess: () => ({
    type: ACTION_TYPES.EMAIL_INTEGRATION_PRIMARY_CREDENTIAL_REMOVE_GENERATOR_SUCCESS,
  }),
};
