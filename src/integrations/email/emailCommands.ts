import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { caseGeneratorThunks } from './caseGeneratorCommands';
import { credentialThunks } from './credentialCommands';
import { emailActions } from './emailActions';
import { gmailThunks } from './gmailCommands';
import type { CredentialChanges, EmailCredential, FlatCredential, NewCredential } from './records';
import { toFlatCredential } from './toFlatCredential';

/**
 * The company's own mailbox. Whoever asks says why something has failed; only of its readers, which are cared for while
 * people go on, the client tells.
 */
export const emailThunks = {
  getEmailCredentials: credentialThunks.fetchCredentials,

  /** The agent reads a new main mailbox at once. */
  addEmailCredentials:
    (body: NewCredential): Command<Promise<EmailCredential>> =>
    async (dispatch) => {
      const credential = await dispatch(credentialThunks.createCredential(body));
      if (credential.primary) {
        await dispatch(credentialThunks.fetchPrimaryCredential());
        dispatch(emailActions.successUpdatePrimaryEmail());
        const fields = { email_account: credential.id };
        dispatch(caseGeneratorThunks.createCaseGenerator(fields)).catch(passOver);
      }
      return credential;
    },

  /** A mailbox that isn't the main one keeps its reader, unless that was switched off: it may serve a department. */
  updateEmailCredentials:
    (changes: CredentialChanges): Command<Promise<EmailCredential>> =>
    async (dispatch) => {
      dispatch(emailActions.startUpdateEmailCredentials());
      let credential: EmailCredential;
      try {
        credential = await dispatch(credentialThunks.patchCredential(changes));
      } catch (error) {
        dispatch(emailActions.errorUpdateEmailCredentials());
        throw error;
      }
      if (credential.primary) {
        await dispatch(credentialThunks.fetchPrimaryCredential());
        dispatch(emailActions.successUpdatePrimaryEmail());
        dispatch(caseGeneratorThunks.startCaseGeneratorOf(changes.id)).catch(passOver);
      } else {
        dispatch(emailActions.successUpdateEmailCredentials());
        if (changes.primary === false)
          dispatch(caseGeneratorThunks.removeCaseGeneratorOf(changes.id)).catch(passOver);
      }
      dispatch(emailActions.resetEmailTestConnection());
      dispatch(emailActions.successGetEmailCredentials([credential]));
      return credential;
    },

  /** The result stands in the store. */
  emailTestConnection:
    (
      emailData: Pick<EmailCredential, 'email_address' | 'id'>,
      emailAccountType: string,
    ): Command<Promise<void>> =>
    async (dispatch) => {
      dispatch(emailActions.startEmailTestConnection());
      try {
        await dispatch(gmailThunks.testEmailCredential(emailData.id, emailData));
        dispatch(emailActions.successEmailTestConnection(emailAccountType));
      } catch (error) {
        passOver(error);
        dispatch(emailActions.errorEmailTestConnection(emailAccountType));
      }
    },

  /** Keeps these fields of the account that is open, for whoever comes back to its page. */
  setCurrentCredential:
    (fields: readonly (keyof FlatCredential)[], credential: Partial<EmailCredential>): Command =>
    (dispatch) => {
      const flat = toFlatCredential(credential);
      const known = Object.fromEntries(fields.map((name) => [name, flat[name]]));
      dispatch(emailActions.setCurrentCredential(known));
    },
};
