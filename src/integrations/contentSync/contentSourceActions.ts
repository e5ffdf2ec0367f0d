import { ACTION_TYPES } from '#/core/actionTypes';
import './contentSourceLateRules';
import type { ConfluenceCredentials, ConnectionAnswer } from './records';

/** The connections to the places where companies keep their articles. */
export const contentSourceActions = {
  getConfluenceCredentialsStart: () => ({ type: ACTION_TYPES.GET_CONFLUENCE_CREDENTIALS_START }),
  getConfluenceCredentialsSuccess: (response: ConfluenceCredentials) => ({
    type: ACTION_TYPES.GET_CONFLUENCE_CREDENTIALS_SUCCESS,
    response,
  }),
  getConfluenceCredentialsFail: (errors: unknown) => ({
    type: ACTION_TYPES.GET_CONFLUENCE_CREDENTIALS_FAIL,
    errors,
  }),
  setConfluenceCredentialsStart: () => ({ type: ACTION_TYPES.SET_CONFLUENCE_CREDENTIALS_START }),
  setConfluenceCredentialsSuccess: (response: ConfluenceCredentials) => ({
    type: ACTION_TYPES.SET_CONFLUENCE_CREDENTIALS_SUCCESS,
    response,
  }),
  setConfluenceCredentialsFail: (errors: unknown) => ({
    type: ACTION_TYPES.SET_CONFLUENCE_CREDENTIALS_FAIL,
    errors,
  }),
  testConfluenceSettingsStart: () => ({ type: ACTION_TYPES.TEST_CONFLUENCE_SETTINGS_START }),
  testConfluenceSettingsSuccess: (results: ConnectionAnswer) => ({
    type: ACTION_TYPES.TEST_CONFLUENCE_SETTINGS_SUCCESS,
    results,
  }),
  testConfluenceSettingsFail: () => ({ type: ACTION_TYPES.TEST_CONFLUENCE_SETTINGS_FAILURE }),

  testSharepointSettingsStart: () => ({ type: ACTION_TYPES.TEST_SHAREPOINT_SETTINGS_START }),
  testSharepointSettingsSuccess: (results: ConnectionAnswer) => ({
    type: ACTION_TYPES.TEST_SHAREPOINT_SETTINGS_SUCCESS,
    results,
  }),
  testSharepointSettingsFail: () => ({ type: ACTION_TYPES.TEST_SHAREPOINT_SETTINGS_FAILURE }),
};
