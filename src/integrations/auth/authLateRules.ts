import { listHelpers } from '#/core/utilities/listHelpers';
import { always, put } from '../changeIntegration';
import { integrationReducer } from '../integrationState';
import { putById } from '../putById';
import type { authActions } from './authActions';
import type { AuthBackend } from './records';

integrationReducer.add<typeof authActions>({
  GET_AUTH_BE_START: always({ isLoadingAuthBackedns: true }),
  GET_AUTH_BE_SUCCESS: (state, { results }) =>
    put(state, { authBackends: results, isLoadingAuthBackedns: false }),
  GET_AUTH_BE_FAILURE: always({ isLoadingAuthBackedns: false }),
  UPDATE_ORDERING_VALUE: ({ authBackends }, { id, sortingValue }) => {
    const moved = authBackends.find((one) => one.id === id);
    if (moved) moved.ordering = sortingValue;
  },
  AUTH_BE_UPDATE_SUCCESS: (state, { id, authBackEnd }) =>
    put(state, {
      authBackends: listHelpers.replace<AuthBackend>(
        state.authBackends,
        authBackEnd,
        (one) => one.id === id,
      ),
    }),
  AUTH_BE_DELETE_SUCCESS: ({ authBackends }, { id }) => {
    const place = authBackends.findIndex((one) => one.id === id);
    if (place >= 0) authBackends.splice(place, 1);
  },

  AZURE_ACCOUNT_LOAD_START: always({ isLoadingAzureAccount: true }),
  AZURE_ACCOUNT_LOAD_SUCCESS: always({ isLoadingAzureAccount: false }),
  AZURE_ACCOUNT_LOAD_FAILURE: always({ isLoadingAzureAccount: false }),
  AZURE_ACCOUNT_SAVE_START: always({ isLoadingAzureAccount: true }),
  AZURE_ACCOUNT_SAVE_SUCCESS: (state, { azureAuth }) => {
    state.isLoadingAzureAccount = false;
    if (azureAuth.id === undefined) return;
    put(state, { authBackends: putById(state.authBackends, azureAuth as AuthBackend) });
  },
  AZURE_ACCOUNT_SAVE_FAILURE: always({ isLoadingAzureAccount: false }),
  AZURE_ACCOUNT_DELETE_START: always({ isLoadingAzureDelete: true }),
  AZURE_ACCOUNT_DELETE_SUCCESS: always({ isLoadingAzureDelete: false }),
  AZURE_ACCOUNT_DELETE_FAILURE: always({ isLoadingAzureDelete: false }),
  REMOTE_USER_CREATE_FLAG_START: always({ isLoadingRemoteUserCreateFlag: true }),
  REMOTE_USER_CREATE_FLAG_SUCCESS: (state, { data }) =>
    put(state, { remoteUserCreateFlag: data, isLoadingRemoteUserCreateFlag: false }),
  REMOTE_USER_CREATE_FLAG_FAIL: always({ isLoadingRemoteUserCreateFlag: false }),

  OKTA_ACCOUNT_START: always({ isLoadingOktaAccount: true }),
  OKTA_ACCOUNT_SAVE_START: always({ isLoadingOktaAccount: true }),
  OKTA_ACCOUNT_SUCCESS: (state, { oktaAuth }) =>
    put(state, { oktaAccount: oktaAuth, isLoadingOktaAccount: false }),
  OKTA_ACCOUNT_FAILURE: always({ isLoadingOktaAccount: false }),
  SET_OKTA_TENANT_START: ({ oktaTenant }) => {
    Object.assign(oktaTenant, { isLoading: true, loaded: false });
  },
  SET_OKTA_TENANT_SUCCESS: (state, { data }) =>
    put(state, { oktaTenant: { isLoading: false, loaded: true, tenant: data } }),
  SET_OKTA_TENANT_FAIL: ({ oktaTenant }) => {
    Object.assign(oktaTenant, { isLoading: false, loaded: true });
  },
});
