import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { createOnce } from '#/backend/http/createOnce';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import type { ApiClient } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { emailActions } from './emailActions';
import type { CredentialChanges, EmailCredential, NewCredential } from './records';

/** The accounts of the company's mailboxes, for the commands of both pages. Whoever asks says why something has failed. */
export const credentialThunks = {
  fetchCredentials:
    (): Command<Promise<readonly EmailCredential[] | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(emailActions.startGetEmailCredentials());
      try {
        const credentials = await listCredentials(APIcall);
        if (credentials !== 'dropped')
          dispatch(emailActions.successGetEmailCredentials(credentials));
        return credentials;
      } catch (error) {
        dispatch(emailActions.errorGetEmailCredentials());
        throw error;
      }
    },

  /** The account from which the company's notifications come. */
  fetchPrimaryCredential:
    (): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(emailActions.fetchPrimaryCredentialStart());
      try {
        const credentials = await listCredentials(APIcall);
        if (credentials === 'dropped') return;
        const primary = credentials.find(({ is_primary }) => is_primary);
        dispatch(emailActions.fetchPrimaryCredentialSuccess(primary));
      } catch (error) {
        passOver(error);
        dispatch(emailActions.fetchPrimaryCredentialFail());
      }
    },

  createCredential:
    (body: NewCredential): Command<Promise<EmailCredential>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(emailActions.startAddEmailCredentials());
      try {
        const url = apiEndpoints.genPath('emails.credentials');
        const call = { url, data: body, token: true, preventShowError: true };
        const { email_address, email_type } = body;
        const credential = await createOnce<EmailCredential>({
          url,
          // Without the secrets, which people may correct before the next try.
          data: { email_address, email_type },
          create: async () => readRecord(await forChanges(APIcall).post<EmailCredential>(call)),
          find: async (isOurs) => {
            const known = await listCredentials(APIcall);
            const row = known === 'dropped' ? undefined : known.find(isOurs);
            return row && dispatch(credentialThunks.patchCredential({ ...body, id: row.id }));
          },
        });
        dispatch(emailActions.successAddEmailCredentials(credential));
        return credential;
      } catch (error) {
        dispatch(emailActions.errorAddEmailCredentials());
        throw error;
      }
    },

  patchCredential:
    (changes: CredentialChanges): Command<Promise<EmailCredential>> =>
    async (_dispatch, getState, { APIcall }) => {
      const { id: emailID } = changes;
      const url = apiEndpoints.genPath('emails.credentials.emailID', { emailID });
      const call = { url, data: changes, token: true, preventShowError: true };
      return readChanged(APIcall, await forChanges(APIcall).patch<EmailCredential>(call), {
        known: () =>
          getState().integration.emailCredentials.find(({ id }) => id === emailID) ?? {
            id: emailID,
          },
      });
    },
};

function listCredentials(APIcall: ApiClient) {
  const url = apiEndpoints.genPath('emails.credentials');
  return fetchWholeList<EmailCredential>(APIcall, { url, token: true, preventShowError: true });
}
