/*
 * Registers with inboxesReducer how the inbox state changes while inboxes are loaded, added,
 * edited, deleted and tested. Importing the module is what adds the rules, since it exports
 * nothing. A START action raises a busy flag and the matching success or failure action lowers it
 * again. Rules with fixed results go through `always`; those that need the payload or the present
 * list call `put` themselves.
 */
import type { Draft } from '@reduxjs/toolkit';
import { inboxesReducer, type InboxesState } from '../inboxesState';
import type { inboxActions } from './inboxActions';

/**
 * Merges into the draft in place and shallowly: keys missing from `changes` keep their values,
 * while a list that is given replaces the old one whole. `void` drops the draft that Object.assign
 * returns.
 */
const put = (state: Draft<InboxesState>, changes: Partial<InboxesState>): void =>
  void Object.assign(state, changes);

/**
 * The changes are built once, at registration, and reused for each dispatch, so this suits
 * constants but nothing read from a payload or from the state.
 */
const always = (changes: Partial<InboxesState>) => (state: Draft<InboxesState>) =>
  put(state, changes);

const NOT_TESTED = {
  isLoadingTellwynTestConnection: false,
  tellwynTestConnectionSuccess: false,
  tellwynTestConnectionSent: false,
};

inboxesReducer.add<typeof inboxActions>({
  TELLWYN_INBOXES_LOAD_START: always({ isLoadingTellwynInboxes: true }),
  TELLWYN_INBOXES_LOAD_ERROR: always({ isLoadingTellwynInboxes: false }),
  TELLWYN_INBOXES_LOAD_SUCCESS: (state, { tellwynBoxes }) =>
    put(state, { tellwynInboxes: tellwynBoxes, isLoadingTellwynInboxes: false }),
  TELLWYN_INBOX_ADD_START: always({ isAddingTellwynInbox: true }),
  TELLWYN_INBOX_ADD_FAIL: always({ isAddingTellwynInbox: false }),
  TELLWYN_INBOX_ADD_SUCCESS: (state, { caseInbox }) =>
    put(state, {
      tellwynInboxes: [...state.tellwynInboxes, caseInbox],
      isAddingTellwynInbox: false,
    }),
  TELLWYN_INBOX_UPDATE_START: always({ isUpdatingTellwynInbox: true }),
  TELLWYN_INBOX_UPDATE_FAIL: always({ isUpdatingTellwynInbox: false }),
  // Swaps the inbox with the same id in its place. An id that isn't in the list changes nothing
  // and isn't appended.
  TELLWYN_INBOX_UPDATE_SUCCESS: (state, { caseInbox }) =>
    put(state, {
      tellwynInboxes: state.tellwynInboxes.map((inbox) =>
        inbox.id === caseInbox.id ? caseInbox : inbox,
      ),
      isUpdatingTellwynInbox: false,
    }),
  TELLWYN_INBOX_CREDENTIAL_UPDATE_START: always({ isUpdatingTellwynInboxCredential: true }),
  TELLWYN_INBOX_CREDENTIAL_UPDATE_ERROR: always({ isUpdatingTellwynInboxCredential: false }),
  // Matches on the account, not on the inbox, because inboxes can share one: with inboxes 1 and 2
  // both on account 7, a new credential 7 reaches both.
  TELLWYN_INBOX_CREDENTIAL_UPDATE_SUCCESS: (state, { credential }) =>
    put(state, {
      tellwynInboxes: state.tellwynInboxes.map((inbox) =>
        inbox.email_account === credential.id ? { ...inbox, credential } : inbox,
      ),
      isUpdatingTellwynInboxCredential: false,
    }),
  TELLWYN_INBOX_DELETE_START: always({ isDeletingTellwynInbox: true }),
  TELLWYN_INBOX_DELETE_FAIL: always({ isDeletingTellwynInbox: false }),
  TELLWYN_INBOX_DELETE_SUCCESS: (state, { id }) =>
    put(state, {
      tellwynInboxes: state.tellwynInboxes.filter((inbox) => inbox.id !== id),
      isDeletingTellwynInbox: false,
    }),

  // Keeps the errors apart from the flag that shows them: confirming lowers the flag but leaves
  // the list, cancelling does both.
  TELLWYN_INBOX_FORM_ERRORS: (state, { showErrors }) =>
    put(state, { showEmailFormErrors: showErrors, isEmailFormErrors: true }),
  TELLWYN_INBOX_CANCEL_EMAIL_INBOX_ERRORS: always({
    showEmailFormErrors: [],
    isEmailFormErrors: false,
  }),
  TELLWYN_INBOX_CONFIRM_EMAIL_INBOX_ERRORS: always({ isEmailFormErrors: false }),

  // The spread has to come first: it resets an earlier outcome, and the loading flag after it
  // overrides the false it brings.
  TELLWYN_EMAIL_TEST_CONNECTION_START: (state, { caseBox }) =>
    put(state, {
      ...NOT_TESTED,
      isLoadingTellwynTestConnection: true,
      isNewFormInbox: false,
      isOnlyTestingConnection: false,
      testedCaseBox: caseBox,
    }),
  TELLWYN_EMAIL_TEST_CONNECTION_SUCCESS: (
    state,
    { caseBox, isNewFormInbox, isOnlyTestingConnection },
  ) =>
    put(state, {
      isLoadingTellwynTestConnection: false,
      tellwynTestConnectionSuccess: true,
      tellwynTestConnectionSent: true,
      testedCaseBox: caseBox,
      isNewFormInbox,
      isOnlyTestingConnection,
    }),
  // Sent without success is what tells a failed test from one never made. testedCaseBox stays as
  // START set it.
  TELLWYN_EMAIL_TEST_CONNECTION_ERROR: (state, { isNewFormInbox, isOnlyTestingConnection }) =>
    put(state, {
      isLoadingTellwynTestConnection: false,
      tellwynTestConnectionSuccess: false,
      tellwynTestConnectionSent: true,
      isNewFormInbox,
      isOnlyTestingConnection,
    }),
  TELLWYN_EMAIL_TEST_CONNECTION_CLOSE: always(NOT_TESTED),
});
