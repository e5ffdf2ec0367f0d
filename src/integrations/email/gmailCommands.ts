import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { deleteRecord } from '#/backend/toasts/deleteRecord';
import { unlessGone } from '#/backend/toasts/unlessGone';
import type { Command } from '#/core/store/command';
import type { EmailCredential } from './records';

type TestedBox = Pick<EmailCredential, 'email_address' | 'id'>;

/** What both pages do about an account that its owner has to agree to. Of a failure people hear from the client. */
export const gmailThunks = {
  /** Rejects where the server doesn't get into the mailbox, and tells nobody. */
  testEmailCredential:
    (emailID: number, data: TestedBox): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('emails.credentials.instance.test_connection', { emailID });
      await forChanges(APIcall).post({ url, data, token: true, preventShowError: true });
    },

  /** Leaves the application for the page on which the owner agrees. That one leads back to where we are. */
  connectGmailAccount:
    (emailID: number): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const { origin, pathname } = window.location;
      const url = apiEndpoints.genPath('emails.credentials.instance.oauth_connect', { emailID });
      const data = {
        landing_uri: `${origin}${pathname}?success=true&credentialId=${emailID}`,
        no_redirect: 1,
      };
      const { body } = await forChanges(APIcall).post<{ readonly redirect_uri?: string }>({
        url,
        data,
        token: true,
      });
      const { redirect_uri: address = '' } = body ?? {};
      if (!/^https?:\/\//i.test(address)) throw new Error('There is no page to agree on.');
      window.location.assign(address);
    },

  /** Keeps the account. */
  disconnectGmailAccount:
    (emailID: number): Command<Promise<void>> =>
    (dispatch) => {
      const url = apiEndpoints.genPath('emails.credentials.instance.oauth_disconnect', { emailID });
      const call = { url, data: {}, token: true, preventShowError: true };
      return dispatch(unlessGone(({ post }) => post(call)));
    },

  removeGmailAccount:
    (emailID: number): Command<Promise<void>> =>
    async (dispatch) => {
      await dispatch(gmailThunks.disconnectGmailAccount(emailID));
      await dispatch(
        deleteRecord(apiEndpoints.genPath('emails.credentials.instance', { emailID })),
      );
    },
};
