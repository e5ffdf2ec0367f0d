import { ACTION_TYPES } from '#/core/actionTypes';
import './authLateRules';
import type { AuthBackend, OktaTenant, RemoteUserCreateFlag } from './records';

/** The ways to sign in, among them the accounts at Azure and Okta. */
export const authActions = {
  getAuthBackendsStart: () => ({ type: ACTION_TYPES.GET_AUTH_BE_START }),
  getAuthBackendsSuccess: (results: readonly AuthBackend[]) => ({
    type: ACTION_TYPES.GET_AUTH_BE_SUCCESS,
    results,
  }),
  getAuthBackendsFail: (error: unknown) => ({ type: ACTION_TYPES.GET_AUTH_BE_FAILURE, error }),
  updateOrderingValue: (id: number, sortingValue: number) => ({
    type: ACTION_TYPES.UPDATE_ORDERING_VALUE,
    id,
    sortingValue,
  }),
  authBackendUpdateStart: (id: number) => ({ type: ACTION_TYPES.AUTH_BE_UPDATE_START, id }),
  authBackendUpdateSuccess: (id: number, authBackEnd: AuthBackend) => ({
    type: ACTION_TYPES.AUTH_BE_UPDATE_SUCCESS,
    id,
    authBackEnd,
  }),
  authBackendUpdateFailure: (id: number) => ({ type: ACTION_TYPES.AUTH_BE_UPDATE_FAIL, id }),
  authBackendDeleteSuccess: (id: number) => ({ type: ACTION_TYPES.AUTH_BE_DELETE_SUCCESS, id }),

  azureAccountLoadStart: () => ({ type: ACTION_TYPES.AZURE_ACCOUNT_LOAD_START }),
  azureAccountLoadSuccess: () => ({ type: ACTION_TYPES.AZURE_ACCOUNT_LOAD_SUCCESS }),
  azureAccountLoadFail: () => ({ type: ACTION_TYPES.AZURE_ACCOUNT_LOAD_FAILURE }),
  azureAccountSaveStart: () => ({ type: ACTION_TYPES.AZURE_ACCOUNT_SAVE_START }),
  /** An empty record changes no account. */
  azureAccountSaveSuccess: (azureAuth: Partial<AuthBackend>) => ({
    type: ACTION_TYPES.AZURE_ACCOUNT_SAVE_SUCCESS,
    azureAuth,
  }),
  azureAccountSaveFail: () => ({ type: ACTION_TYPES.AZURE_ACCOUNT_SAVE_FAILURE }),
  /** The account itself leaves the list with `authBackendDeleteSuccess`. */
  azureAccountDeleteStart: () => ({ type: ACTION_TYPES.AZURE_ACCOUNT_DELETE_START }),
  azureAccountDeleteSuccess: () => ({ type: ACTION_TYPES.AZURE_ACCOUNT_DELETE_SUCCESS }),
  azureAccountDeleteFail: () => ({ type: ACTION_TYPES.AZURE_ACCOUNT_DELETE_FAILURE }),
  remoteUserCreateFlagStart: () => ({ type: ACTION_TYPES.REMOTE_USER_CREATE_FLAG_START }),
  remoteUserCreateFlagSuccess: (data: RemoteUserCreateFlag) => ({
    type: ACTION_TYPES.REMOTE_USER_CREATE_FLAG_SUCCESS,
    data,
  }),
  remoteUserCreateFlagFail: () => ({ type: ACTION_TYPES.REMOTE_USER_CREATE_FLAG_FAIL }),

  oktaAccountLoadStart: () => ({ type: ACTION_TYPES.OKTA_ACCOUNT_START }),
  oktaAccountSaveStart: () => ({ type: ACTION_TYPES.OKTA_ACCOUNT_SAVE_START }),
  /** Ends a load as well as a save, as does the failure. */
  oktaAccountLoadSuccess: (oktaAuth: Partial<AuthBackend>) => ({
    type: ACTION_TYPES.OKTA_ACCOUNT_SUCCESS,
    oktaAuth,
  }),
  oktaAccountLoadFail: (error: unknown) => ({ type: ACTION_TYPES.OKTA_ACCOUNT_FAILURE, error }),
  setOktaTenantStart: () => ({ type: ACTION_TYPES.SET_OKTA_TENANT_START }),
  setOktaTenantSuccess: (data: Partial<OktaTenant>) => ({
    type: ACTION_TYPES.SET_OKTA_TENANT_SUCCESS,
    data,
  }),
  setOktaTenantFail: () => ({ type: ACTION_TYPES.SET_OKTA_TENANT_FAIL }),
};
