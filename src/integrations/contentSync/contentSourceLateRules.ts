import type { Draft } from '@reduxjs/toolkit';
import { integrationReducer, type IntegrationState } from '../integrationState';
import type { contentSourceActions } from './contentSourceActions';
import type { ConfluenceCredentials, ConnectionAnswer } from './records';

type State = Draft<IntegrationState>;

integrationReducer.add<typeof contentSourceActions>({
  GET_CONFLUENCE_CREDENTIALS_START: ({ confluence }) => {
    confluence.settings.credentials.isLoading = true;
  },
  GET_CONFLUENCE_CREDENTIALS_SUCCESS: (state, { response }) => {
    keepCredentials(state, response);
    state.confluence.settings.credentials.isLoading = false;
  },
  GET_CONFLUENCE_CREDENTIALS_FAIL: ({ confluence }) => {
    confluence.settings.credentials.isLoading = false;
  },
  SET_CONFLUENCE_CREDENTIALS_START: ({ confluence }) => {
    confluence.settings.credentials.isSubmitting = true;
  },
  SET_CONFLUENCE_CREDENTIALS_SUCCESS: (state, { response }) => {
    // Some servers confirm without a word.
    if (response.url) keepCredentials(state, response);
    state.confluence.settings.credentials.isSubmitting = false;
  },
  SET_CONFLUENCE_CREDENTIALS_FAIL: ({ confluence }) => {
    confluence.settings.credentials.isSubmitting = false;
  },
  TEST_CONFLUENCE_SETTINGS_START: ({ confluence }) => {
    confluence.settings.isLoading = true;
  },
  TEST_CONFLUENCE_SETTINGS_SUCCESS: ({ confluence }, { results }) => {
    Object.assign(confluence.settings, readAnswer(results));
  },
  TEST_CONFLUENCE_SETTINGS_FAILURE: ({ confluence }) => {
    confluence.settings.isLoading = false;
  },
  TEST_SHAREPOINT_SETTINGS_START: ({ sharepoint }) => {
    sharepoint.settings.isLoading = true;
  },
  TEST_SHAREPOINT_SETTINGS_SUCCESS: ({ sharepoint }, { results }) => {
    Object.assign(sharepoint.settings, readAnswer(results));
  },
  TEST_SHAREPOINT_SETTINGS_FAILURE: ({ sharepoint }) => {
    sharepoint.settings.isLoading = false;
  },
});

function keepCredentials({ confluence }: State, response: ConfluenceCredentials) {
  const { url, username, api_token } = response;
  Object.assign(confluence.settings.credentials, { url, username, api_token });
}

function readAnswer(answer: ConnectionAnswer) {
  return {
    isLoading: false,
    isConnectionSet: answer.CONNECTION_IS_SET,
    isConnectionValid: answer.CONNECTION_IS_VALID,
  };
}
