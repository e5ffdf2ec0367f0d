import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { contentSourceActions } from './contentSourceActions';
import type { ConfluenceCredentials, ConnectionAnswer, SharepointCredentials } from './records';

/** Without data the server tests what it has stored. Whoever asks says how it went, also when the call has failed. */
export const contentSourceThunks = {
  testConfluenceSettings:
    (data?: ConfluenceCredentials): Command<Promise<ConnectionAnswer>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(contentSourceActions.testConfluenceSettingsStart());
      const url = apiEndpoints.genPath('qvrIntegration.integrations.confluence.testConnection');
      const call = { url, data, token: true, preventShowError: true };
      try {
        const answer = readRecord(await APIcall.post<ConnectionAnswer>(call), 'CONNECTION_IS_SET');
        dispatch(contentSourceActions.testConfluenceSettingsSuccess(answer));
        return answer;
      } catch (error) {
        dispatch(contentSourceActions.testConfluenceSettingsFail());
        throw error;
      }
    },

  testSharepointSettings:
    (data?: SharepointCredentials): Command<Promise<ConnectionAnswer>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(contentSourceActions.testSharepointSettingsStart());
      const url = apiEndpoints.genPath('qvrIntegration.integrations.sharepoint.testConnection');
      const call = { url, data, token: true, preventShowError: true };
      try {
        const answer = readRecord(await APIcall.post<ConnectionAnswer>(call), 'CONNECTION_IS_SET');
        dispatch(contentSourceActions.testSharepointSettingsSuccess(answer));
        return answer;
      } catch (error) {
        dispatch(contentSourceActions.testSharepointSettingsFail());
        throw error;
      }
    },
};
