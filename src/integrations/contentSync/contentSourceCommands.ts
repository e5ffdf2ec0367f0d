import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { contentSourceActions } from './contentSourceActions';
import { readShaped } from '../readShaped';
import type { ConfluenceCredentials, ConnectionAnswer, SharepointCredentials } from './records';

type Source = 'confluence' | 'sharepoint';

/**
 * The connections to the places that articles come from. Without data the server tests what it has stored, and keeps it.
 * Whoever asks says how it went, also when the call has failed.
 */
export const contentSourceThunks = {
  getConfluenceCredentials: (): Command<Promise<ConfluenceCredentials>> => async (dispatch) => {
    dispatch(contentSourceActions.getConfluenceCredentialsStart());
    try {
      const answer = await dispatch(getCredentials<ConfluenceCredentials>('confluence'));
      dispatch(contentSourceActions.getConfluenceCredentialsSuccess(answer));
      return answer;
    } catch (error) {
      dispatch(contentSourceActions.getConfluenceCredentialsFail(error));
      throw error;
    }
  },

  setConfluenceCredentials:
    (data?: ConfluenceCredentials): Command<Promise<ConfluenceCredentials>> =>
    async (dispatch) => {
      dispatch(contentSourceActions.setConfluenceCredentialsStart());
      try {
        const answer = await dispatch(setCredentials('confluence', data));
        dispatch(contentSourceActions.setConfluenceCredentialsSuccess(answer));
        return answer;
      } catch (error) {
        dispatch(contentSourceActions.setConfluenceCredentialsFail(error));
        throw error;
      }
    },

  testConfluenceSettings:
    (data?: ConfluenceCredentials): Command<Promise<ConnectionAnswer>> =>
    async (dispatch) => {
      dispatch(contentSourceActions.testConfluenceSettingsStart());
      try {
        const answer = await dispatch(testCredentials('confluence', data));
        dispatch(contentSourceActions.testConfluenceSettingsSuccess(answer));
        return answer;
      } catch (error) {
        dispatch(contentSourceActions.testConfluenceSettingsFail());
        throw error;
      }
    },

  getSharepointCredentials: () => getCredentials<SharepointCredentials>('sharepoint'),

  setSharepointCredentials: (data?: SharepointCredentials) => setCredentials('sharepoint', data),

  testSharepointSettings:
    (data?: SharepointCredentials): Command<Promise<ConnectionAnswer>> =>
    async (dispatch) => {
      dispatch(contentSourceActions.testSharepointSettingsStart());
      try {
        const answer = await dispatch(testCredentials('sharepoint', data));
        dispatch(contentSourceActions.testSharepointSettingsSuccess(answer));
        return answer;
      } catch (error) {
        dispatch(contentSourceActions.testSharepointSettingsFail());
        throw error;
      }
    },
};

const getUrl = (source: Source) =>
  apiEndpoints.genPath(`qvrIntegration.integrations.${source}.setCredential`);

function getCredentials<Credentials extends object>(source: Source): Command<Promise<Credentials>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const call = { url: getUrl(source), token: true, preventShowError: true };
    return readShaped(await APIcall.get<Credentials>(call), {});
  };
}

function setCredentials<Credentials extends object>(
  source: Source,
  data?: Credentials,
): Command<Promise<Credentials>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const call = { url: getUrl(source), data, token: true, preventShowError: true };
    return (await forChanges(APIcall).post<Credentials | null>(call)).body ?? ({} as Credentials);
  };
}

function testCredentials(source: Source, data?: object): Command<Promise<ConnectionAnswer>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath(`qvrIntegration.integrations.${source}.testConnection`);
    const call = { url, data, token: true, preventShowError: true };
    const answer = await forChanges(APIcall).post<ConnectionAnswer>(call);
    return readRecord(answer, 'CONNECTION_IS_SET');
  };
}
