import { ACTION_TYPES } from '#/core/actionTypes';
import type { User } from '#/core/users/records';
import type { ActiveSessionsAnswer } from './records';

export const sessionActions = {
  userLoginStart: () => ({ type: ACTION_TYPES.USER_LOGIN_START }),
  /** `timeStamp` in seconds. */
  userLoginSuccess: (currentUser: User, timeStamp: number) => ({
    type: ACTION_TYPES.USER_LOGIN_SUCCESS,
    currentUser,
    timeStamp,
  }),
  userLoginFailure: (error: unknown) => ({ type: ACTION_TYPES.USER_LOGIN_FAILURE, error }),
  userSetPreviousUrl: (previousUrl: string | null) => ({
    type: ACTION_TYPES.USER_SET_PREVIOUSURL,
    previousUrl,
  }),
  userAuthFailure: (errorMsg: string) => ({ type: ACTION_TYPES.USER_AUTH_FAILURE, errorMsg }),
  userImgUploadStart: () => ({ type: ACTION_TYPES.USER_UPLOAD_IMG_START }),
  userImgUploadFail: (error: unknown) => ({ type: ACTION_TYPES.USER_UPLOAD_IMG_FAIL, error }),
  userImgUploadSuccess: () => ({ type: ACTION_TYPES.USER_UPLOAD_IMG_SUCCESS }),
  userLogout: () => ({ type: ACTION_TYPES.USER_LOGOUT }),
  setToken: (accessToken: string | null) => ({ type: ACTION_TYPES.SET_TOKEN, accessToken }),
  whoami: (me: User) => ({ type: ACTION_TYPES.WHO_AM_I, me }),
  externalLoginChecked: (externalLoginRedirectUri?: string) => ({
    type: ACTION_TYPES.EXTERNAL_LOGIN_CHECKED,
    externalLoginRedirectUri,
  }),
  updateUserSuccess: () => ({ type: ACTION_TYPES.UPDATE_SESSION_SUCCESS }),
  assignDelegateStart: () => ({ type: ACTION_TYPES.ASSIGN_DELEGATE_START }),
  assignDelegateSuccess: () => ({ type: ACTION_TYPES.ASSIGN_DELEGATE_SUCCESS }),
  assignDelegateFail: () => ({ type: ACTION_TYPES.ASSIGN_DELEGATE_FAIL }),
  impersonatingStart: () => ({ type: ACTION_TYPES.IMPERSONATING_START }),
  /** Without a user the impersonation ends. */
  impersonatingSet: (userId: number | null = null, eid: string | null = null) => ({
    type: ACTION_TYPES.IMPERSONATING_SET,
    userId,
    eid,
  }),
  saveOriginalUser: (userId: number | null, delegators: readonly number[] | null) => ({
    type: ACTION_TYPES.IMPERSONATING_SAVE_ORIGINAL_USER,
    userId,
    delegators,
  }),
  loadUserAccessTokenStart: (userName: string) => ({
    type: ACTION_TYPES.ADMIN_SET_USER_ACCESS_TOKENS_START,
    userName,
  }),
  /** An empty list says that the user's sessions were ended. */
  loadUserAccessTokenSuccess: (userName: string, response: ActiveSessionsAnswer | readonly []) => ({
    type: ACTION_TYPES.ADMIN_SET_USER_ACCESS_TOKENS_SUCCESS,
    userName,
    response,
  }),
  loadUserAccessTokenError: (userName: string, errors: unknown) => ({
    type: ACTION_TYPES.ADMIN_SET_USER_ACCESS_TOKENS_ERROR,
    userName,
    errors,
  }),
  clearSession: () => ({ type: ACTION_TYPES.CLEAR_SESSION }),
  registerLogoutExternalHtml: (htmlDoc = '') => ({
    type: ACTION_TYPES.LOGOUT_REGISTER_EXTERNAL_HTML,
    htmlDoc,
  }),
  setSessionIndex: (sessionIndex = '') => ({ type: ACTION_TYPES.SET_SESSION_INDEX, sessionIndex }),
  startSSOTokenRetrieval: () => ({ type: ACTION_TYPES.SSO_TOKEN_RETRIEVAL_START }),
  endSSOTokenRetrieval: () => ({ type: ACTION_TYPES.SSO_TOKEN_RETRIEVAL_END }),
};
