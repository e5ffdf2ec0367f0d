/*
 * Loads, adds, changes, deletes and tests the inboxes of the agent, each made by joining a case
 * generator, the reader, to the account it reads through `email_account`. As these are separate
 * records on the server, a command takes several requests in a fixed order, and a later one can
 * fail after an earlier one has worked. The commands report to the store through `inboxActions`
 * and, except for the connection test, pass failures on to the caller. Whether other readers share
 * an account decides how much of it may be removed.
 */
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { addCreated } from '#/backend/http/partlyCreated';
import { deleteRecord } from '#/backend/toasts/deleteRecord';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { passOver } from '#/core/store/passOver';
import { caseGeneratorThunks } from './caseGeneratorCommands';
import { credentialThunks } from './credentialCommands';
import { emailActions } from './emailActions';
import { gmailThunks } from './gmailCommands';
import { inboxActions } from './inboxActions';
import type { CredentialChanges, EmailCredential, NewCredential, TellwynInbox } from './records';

/**
 * What a connection test needs; the two optional flags only travel on to the result actions.
 */
interface InboxTest {
  readonly emailData: Pick<EmailCredential, 'email_address' | 'id'>;
  /** For whom it is tested. */
  readonly emailAccountType: string;
  readonly isNewFormInbox?: boolean;
  readonly isOnlyTestingConnection?: boolean;
}

/**
 * Shared by all calls of `fetchBoxes`, so that loads that overlap are judged against each other.
 */
const inboxLoads = new NewestLoad();

/** The mailboxes that the virtual agent reads: each is an account with a reader. */
export const inboxThunks = {
  /** Who asks says why it has failed. */
  fetchBoxes:
    (): Command<Promise<readonly TellwynInbox[] | 'dropped'>> => async (dispatch, getState) => {
      // Kept to compare by identity once the answer is there. If an inbox was added meanwhile and
      // the store holds a new array, the answer is thrown away and the list is loaded again.
      const known = getState().inboxes.tellwynInboxes;
      dispatch(inboxActions.fetchListStart());
      try {
        const inboxes = await inboxLoads.begin(dispatch(loadInboxes()));
        // A dropped load ends here without a success or failure action.
        if (inboxes === 'dropped') return inboxes;
        // What was changed meanwhile may be missing in the answer.
        if (getState().inboxes.tellwynInboxes !== known)
          return await dispatch(inboxThunks.fetchBoxes());
        dispatch(inboxActions.fetchListSuccess(inboxes));
        return inboxes;
      } catch (error) {
        dispatch(inboxActions.fetchListFail());
        throw error;
      }
    },

  /**
   * When a later step fails, the account is there already: `readCreated` finds it in the failure. Handed over as
   * `begun`, the next try completes it.
   */
  addInbox:
    (
      body: NewCredential,
      begun?: EmailCredential,
    ): Command<Promise<{ caseGenerator: TellwynInbox; credential: EmailCredential }>> =>
    async (dispatch) => {
      dispatch(inboxActions.addStart());
      // Declared outside the `try`, so the `catch` can hand over the account as far as it got. It
      // stays `undefined` if creating fails, and stays `begun` if patching that one fails.
      let credential = begun;
      try {
        // An account left by an earlier try is patched with the current form values, since
        // creating it again would meet the address already in use.
        credential = begun
          ? await dispatch(credentialThunks.patchCredential({ ...body, id: begun.id }))
          : await dispatch(createAccount(body));
        const caseGenerator = await dispatch(
          startReading(credential.id, body.qvr_service_department),
        );
        // The store gets the reader with its account inside, while the caller gets the two side by
        // side.
        dispatch(inboxActions.addSuccess({ ...caseGenerator, credential }));
        return { caseGenerator, credential };
      } catch (error) {
        dispatch(inboxActions.addFail());
        throw addCreated(error, credential);
      }
    },

  /** Changes the account, for all inboxes that read it. */
  editEmailCredentials:
    (changes: CredentialChanges): Command<Promise<EmailCredential>> =>
    async (dispatch) => {
      dispatch(inboxActions.updateCaseInboxCredentialStart());
      try {
        const credential = await dispatch(credentialThunks.patchCredential(changes));
        dispatch(inboxActions.updateCaseInboxCredentialSuccess(credential));
        return credential;
      } catch (error) {
        dispatch(inboxActions.updateCaseInboxCredentialError());
        throw error;
      }
    },

  // Changes the account first and its reader second. If the second request fails, the account
  // keeps its new values.
  editEmailCredentialsAndServiceDepartement:
    (
      changes: CredentialChanges & { readonly caseGeneratorID: number },
    ): Command<Promise<TellwynInbox>> =>
    async (dispatch) => {
      dispatch(inboxActions.updateStart());
      try {
        // Also reports through `emailActions`, so the loading flag of the account forms follows
        // this step.
        const credential = await dispatch(updateCredential(changes));
        const generator = await dispatch(
          caseGeneratorThunks.patchCaseGenerator(changes.caseGeneratorID, {
            email_account: changes.id,
            qvr_service_department: changes.qvr_service_department,
          }),
        );
        const inbox = { ...generator, credential };
        dispatch(inboxActions.updateSuccess(inbox));
        return inbox;
      } catch (error) {
        dispatch(inboxActions.updateFail());
        throw error;
      }
    },

  /** The account goes with its last inbox, unless the company's notifications come from it. People hear how it went. */
  deleteInbox:
    (
      caseGeneratorID: number,
      credentialId: number,
      isPrimary: boolean,
      isGmail = false,
    ): Command<Promise<{ caseGeneratorID: number; credentialId: number }>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(inboxActions.deleteStart());
      try {
        // Has to be known before anything is removed, as it decides on both the consent and the
        // account.
        const isShared = await dispatch(isReadByOthers(caseGeneratorID, credentialId));
        // Ending the consent would cut off the other readers of a shared account. It comes before
        // the deletion, while the account still exists.
        if (isGmail && !isShared) await dispatch(gmailThunks.disconnectGmailAccount(credentialId));
        await dispatch(caseGeneratorThunks.deleteCaseGenerator(caseGeneratorID));
        const url = apiEndpoints.genPath('emails.credentials.instance', { emailID: credentialId });
        // With readers 1 and 2 both on account 7, deleting reader 1 leaves account 7 untouched.
        // With reader 1 alone, account 7 is deleted, or, if it is the main one, kept with
        // `primary` set to false.
        if (isShared) {
          // The others go on.
        } else if (isPrimary)
          await forChanges(APIcall).patch({ url, data: { primary: false }, token: true });
        else await dispatch(deleteRecord(url));
        // Reached only when each step has worked, so nobody is told of a success that stopped
        // halfway.
        dispatch(tellSuccess('console.inboxes.deleted', { title: 'console.inboxes.inbox_title' }));
        dispatch(inboxActions.deleteSuccess(caseGeneratorID));
        return { caseGeneratorID, credentialId };
      } catch (error) {
        dispatch(inboxActions.deleteFail());
        throw error;
      }
    },

  /** Makes room for another Gmail account. Where others read the old one, only this inbox leaves it. */
  leaveGmailAccount:
    (caseGeneratorID: number, credentialId: number): Command<Promise<void>> =>
    async (dispatch) => {
      // `removeGmailAccount` ends the consent and deletes the account, which is allowed only if no
      // other reader depends on it.
      const isShared = await dispatch(isReadByOthers(caseGeneratorID, credentialId));
      await dispatch(
        isShared
          ? caseGeneratorThunks.deleteCaseGenerator(caseGeneratorID)
          : gmailThunks.removeGmailAccount(credentialId),
      );
    },

  /** Whether the server gets into the mailbox. */
  emailTestConnection:
    ({
      emailData,
      isNewFormInbox = false,
      isOnlyTestingConnection = false,
    }: InboxTest): Command<Promise<boolean>> =>
    async (dispatch) => {
      const flags = { isNewFormInbox, isOnlyTestingConnection };
      dispatch(inboxActions.startEmailTestConnection(emailData));
      try {
        await dispatch(gmailThunks.testEmailCredential(emailData.id, emailData));
        dispatch(inboxActions.successEmailTestConnection({ caseBox: emailData, ...flags }));
        return true;
      } catch (error) {
        // A failed test is an answer, not an error: the caller gets false and needs no `catch`.
        passOver(error);
        dispatch(inboxActions.errorEmailTestConnection(flags));
        return false;
      }
    },
};

/**
 * Fetches readers and accounts at the same time and joins them into inboxes; if either request
 * fails, the whole load fails.
 */
function loadInboxes(): Command<Promise<readonly TellwynInbox[] | 'dropped'>> {
  return async (dispatch) => {
    const [generators, credentials] = await Promise.all([
      dispatch(caseGeneratorThunks.listCaseGenerators({ preventShowError: true })),
      dispatch(credentialThunks.fetchCredentials()),
    ]);
    // Without the accounts the readers can't be joined, so the whole load counts as dropped.
    if (credentials === 'dropped') return credentials;
    // A reader with `email_account` 7 gets the account whose id is 7. Where none matches,
    // `credential` is `undefined` and the inbox still stays in the list.
    return generators.map((generator) => ({
      ...generator,
      credential: credentials.find(({ id }) => id === generator.email_account),
    }));
  };
}

/** There is one account for an address. One that nobody reads is left of an inbox that was half made or half deleted. */
function createAccount(body: NewCredential): Command<Promise<EmailCredential>> {
  return async (dispatch) => {
    try {
      return await dispatch(credentialThunks.createCredential(body));
    } catch (error) {
      // Only a status of 400 can mean that the address is taken; any other failure goes straight
      // to the caller.
      if (!isHttpFailure(error) || error.status !== 400) throw error;
      // A failure of this search is passed over, so the caller hears why the account was refused
      // and not why the search failed.
      const left = await dispatch(findUnreadAccount(body)).catch(passOver);
      if (!left) throw error;
      // The account that was found takes on the values of the new form and is then used like a
      // fresh one.
      return dispatch(credentialThunks.patchCredential({ ...body, id: left.id }));
    }
  };
}

function findUnreadAccount({
  email_address: address,
  email_type: type,
}: NewCredential): Command<Promise<EmailCredential | undefined>> {
  return async (dispatch) => {
    const credentials = await dispatch(credentialThunks.fetchCredentials());
    // Counts as nothing found, so the caller throws its first error.
    if (credentials === 'dropped') return undefined;
    const generators = await dispatch(
      caseGeneratorThunks.listCaseGenerators({ preventShowError: true }),
    );
    // Takes an account only if address and type match, neither flag marks it as the main one and
    // no reader points to it. Account 7 qualifies while the readers use 5 and 9, but not once one
    // of them uses 7.
    return credentials.find(
      ({ email_address, email_type, id, is_primary, primary }) =>
        email_address === address &&
        email_type === type &&
        !is_primary &&
        !primary &&
        generators.every(({ email_account }) => email_account !== id),
    );
  };
}

/**
 * Creates the reader of an account and, if a department is given, sets it in a second request.
 */
function startReading(
  credentialID: number,
  department?: number | null,
): Command<Promise<TellwynInbox>> {
  return async (dispatch) => {
    const fields = { email_account: credentialID, qvr_service_department: department };
    const generator = await dispatch(caseGeneratorThunks.createCaseGenerator(fields, true));
    // `null` and `undefined` both end here: without a department there is nothing to place.
    if (!department) return generator;
    // Prefers the department id from the server's answer and falls back to the requested one if
    // the answer has none.
    const placed = await dispatch(
      caseGeneratorThunks.patchCaseGenerator(generator.id, {
        qvr_service_department: generator.qvr_service_department?.id ?? department,
      }),
    );
    // Fields from the second answer win over those from the first.
    return { ...generator, ...placed };
  };
}

/** A colleague may have added another inbox since the list was loaded. */
function isReadByOthers(caseGeneratorID: number, credentialID: number): Command<Promise<boolean>> {
  return async (dispatch) => {
    const generators = await dispatch(caseGeneratorThunks.listCaseGenerators());
    // The reader in question is left out of the count. With reader 1 on account 7 and reader 2 on
    // account 5, the answer for 1 and 7 is false; once reader 2 moves to 7 it is true.
    return generators.some(
      ({ id, email_account }) => id !== caseGeneratorID && email_account === credentialID,
    );
  };
}

/**
 * Wraps the patch in the update actions of the account forms and throws a failure on, so the
 * calling command can report its own as well.
 */
function updateCredential(changes: CredentialChanges): Command<Promise<EmailCredential>> {
  return async (dispatch) => {
    dispatch(emailActions.startUpdateEmailCredentials());
    try {
      const credential = await dispatch(credentialThunks.patchCredential(changes));
      dispatch(emailActions.successUpdateEmailCredentials());
      return credential;
    } catch (error) {
      dispatch(emailActions.errorUpdateEmailCredentials());
      throw error;
    }
  };
}
