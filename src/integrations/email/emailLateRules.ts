/*
 * Adds the handlers for the email actions to the shared integration reducer as a side effect of
 * being imported. Each handler gets the state and the action and changes only the fields of its
 * own request: loading flags, the list of accounts, the result of a connection test, the open
 * account and the main account. `always` serves where the change is the same every time, `put`
 * where it depends on the action or the state.
 */
import { always, put } from '../changeIntegration';
import { integrationReducer } from '../integrationState';
import type { emailActions } from './emailActions';

/**
 * The state without a test result. `testConnectionSent` tells it from a failed test: both have
 * `emailTestConnectionSuccess` false, but after a failure `testConnectionSent` is true.
 */
const NOT_TESTED = {
  isLoadingEmailTestConnection: false,
  emailTestConnectionSuccess: false,
  testConnectionSent: false,
  emailAccountTestConnection: '',
};

// Typed by `emailActions`, so that the handlers know which fields their action carries.
integrationReducer.add<typeof emailActions>({
  START_GET_EMAIL_CREDENTIALS: always({ isloadingEmailCredentials: true }),
  ERROR_GET_EMAIL_CREDENTIALS: always({ isloadingEmailCredentials: false }),
  // The given list takes the place of the old one; nothing is merged.
  SUCCESS_GET_EMAIL_CREDENTIALS: (state, { credentials }) =>
    put(state, { emailCredentials: credentials, isloadingEmailCredentials: false }),
  START_ADD_EMAIL_CREDENTIALS: always({ isloadingAddEmailCredentials: true }),
  ERROR_ADD_EMAIL_CREDENTIALS: always({ isloadingAddEmailCredentials: false }),
  // Appends to a new array instead of pushing, so whoever compares the list by identity sees the
  // change.
  SUCCESS_ADD_EMAIL_CREDENTIALS: (state, { credentials }) =>
    put(state, {
      emailCredentials: [...state.emailCredentials, credentials],
      isloadingAddEmailCredentials: false,
      isloadingEmailCredentials: false,
    }),
  START_UPDATE_EMAIL_CREDENTIALS: always({ isloadingAddEmailCredentials: true }),
  ERROR_UPDATE_EMAIL_CREDENTIALS: always({ isloadingAddEmailCredentials: false }),
  SUCCESS_UPDATE_EMAIL_CREDENTIALS: always({ isloadingAddEmailCredentials: false }),
  SUCCESS_UPDATE_PRIMARY_EMAIL: always({ isloadingAddEmailCredentials: false }),

  START_EMAIL_TEST_CONNECTION: always({ ...NOT_TESTED, isLoadingEmailTestConnection: true }),
  // Lowers the loading flag and records for which account type the test was made.
  SUCCESS_EMAIL_TEST_CONNECTION: (state, { emailAccountType }) =>
    put(state, {
      isLoadingEmailTestConnection: false,
      emailTestConnectionSuccess: true,
      testConnectionSent: true,
      emailAccountTestConnection: emailAccountType,
    }),
  // Differs from the success only in `emailTestConnectionSuccess`; the test still counts as sent.
  ERROR_EMAIL_TEST_CONNECTION: (state, { emailAccountType }) =>
    put(state, {
      isLoadingEmailTestConnection: false,
      emailTestConnectionSuccess: false,
      testConnectionSent: true,
      emailAccountTestConnection: emailAccountType,
    }),
  RESET_EMAIL_TEST_CONNECTION: always(NOT_TESTED),
  // Stores a shallow copy, so the object in the action isn't the one in the state.
  SET_CURRENT_EMAIL_CREDENTIAL: (state, { credential }) =>
    put(state, { emailIntegration: { currentCredential: { ...credential } } }),

  EMAIL_INTEGRATION_PRIMARY_CREDENTIAL_LOAD_START: always({
    isLoadingEmailIntegrationPrimaryCredential: true,
  }),
  EMAIL_INTEGRATION_PRIMARY_CREDENTIAL_LOAD_FAIL: always({
    isLoadingEmailIntegrationPrimaryCredential: false,
  }),
  EMAIL_INTEGRATION_PRIMARY_CREDENTIAL_LOAD_SUCCESS: (state, { credential }) =>
    put(state, {
      emailIntegrationPrimaryCredential: credential,
      isLoadingEmailIntegrationPrimaryCredential: false,
    }),
  // Writes into the stored record and returns nothing, unlike the handlers that go through `put`.
  // Without a loaded main account there is nothing to mark.
  EMAIL_INTEGRATION_PRIMARY_CREDENTIAL_ADD_GENERATOR_SUCCESS: (state) => {
    const { emailIntegrationPrimaryCredential: primary } = state;
    if (primary) primary.is_for_case = true;
  },
  EMAIL_INTEGRATION_PRIMARY_CREDENTIAL_REMOVE_GENERATOR_SUCCESS: (state) => {
    const { emailIntegrationPrimaryCredential: primary } = state;
    if (primary) primary.is_for_case = false;
  },
});
