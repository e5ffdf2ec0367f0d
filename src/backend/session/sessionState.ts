import { appStorage } from '#/backend/storage/appStorage';
import { webStorage } from '#/backend/storage/webStorage';
import type { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import { tableReducer } from '#/core/store/tableReducer';
import type { Impersonation, UserAccessTokens } from './records';
import type { sessionActions } from './sessionActions';

export interface SessionState {
  readonly accessToken: string | null;
  /** Why the last single sign-on failed. */
  readonly auth_error_msg: string;
  readonly currentUser: number | null;
  /** A refused password sign-in leaves the answer's fields and its `status` here. */
  readonly error: unknown;
  /** The server has said whether this company signs in elsewhere. */
  readonly externalLoginChecked: boolean;
  /** The identity provider's address, where there is one. */
  readonly externalLoginRedirectUri?: string;
  readonly externalLogoutHtmlDoc: string;
  readonly impersonation: Impersonation;
  readonly isLoading: boolean;
  readonly isLoadingUserImage: boolean;
  /** Where to go after the sign-in. */
  readonly previousUrl: string | null;
  /** Of a SAML session; the logout sends it back. */
  readonly sessionIndex: string | null;
  /** Seconds; set at sign-in. */
  readonly tokenCreation: number | null;
  readonly tokenRetrievalStarted: boolean;
  readonly userAccessTokens: Readonly<Record<string, UserAccessTokens>>;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly session: SessionState;
  }
}

const SIGNED_OUT: SessionState = {
  accessToken: null,
  auth_error_msg: '',
  currentUser: null,
  error: null,
  externalLoginChecked: false,
  externalLoginRedirectUri: '',
  externalLogoutHtmlDoc: '',
  impersonation: {
    impersonatingUser: null,
    impersonatingUserEid: null,
    originalUser: null,
    original_delegate_of: null,
  },
  isLoading: false,
  isLoadingUserImage: false,
  previousUrl: null,
  sessionIndex: null,
  tokenCreation: null,
  tokenRetrievalStarted: false,
  userAccessTokens: {},
};

/** Starts from the stored session, at load and at every reset of the store. */
export const sessionReducer = tableReducer<
  SessionState,
  typeof sessionActions | typeof appBootstrapActions
>(readStoredSession, {
  CLEAR_SESSION: () => SIGNED_OUT,
  APP_BOOTSTRAP_SUCCESS: (state, { me }) => {
    if (!me.id) return;
    state.isLoading = false;
    state.currentUser = me.id;
  },
  USER_LOGIN_START: (state) => {
    state.externalLogoutHtmlDoc = '';
    state.isLoading = true;
    state.error = null;
  },
  USER_LOGIN_SUCCESS: (state, action) => {
    state.isLoading = false;
    state.tokenCreation = action.timeStamp;
    state.previousUrl = null;
    state.currentUser = action.currentUser.id;
  },
  USER_LOGIN_FAILURE: (state, action) => {
    state.isLoading = false;
    state.error = action.error;
  },
  USER_UPLOAD_IMG_START: (state) => {
    state.isLoadingUserImage = true;
    state.error = null;
  },
  USER_UPLOAD_IMG_SUCCESS: (state) => {
    state.isLoadingUserImage = false;
    state.error = null;
  },
  USER_UPLOAD_IMG_FAIL: (state, action) => {
    state.isLoadingUserImage = false;
    state.error = action.error;
  },
  UPDATE_USER_ENTITY_SUCCESS: endLoading,
  UPDATE_SESSION_SUCCESS: endLoading,
  USER_AUTH_FAILURE: (state, action) => {
    state.auth_error_msg = action.errorMsg;
  },
  USER_SET_PREVIOUSURL: (state, action) => {
    state.previousUrl = action.previousUrl;
  },
  SET_TOKEN: (state, action) => {
    state.accessToken = action.accessToken;
  },
  EXTERNAL_LOGIN_CHECKED: (state, action) => {
    state.externalLoginRedirectUri = action.externalLoginRedirectUri;
    state.externalLoginChecked = true;
  },
  CLEAR_TENANT: (state) => {
    state.externalLoginRedirectUri = '';
    state.externalLogoutHtmlDoc = '';
    state.externalLoginChecked = false;
  },
  IMPERSONATING_START: (state) => {
    state.impersonation.impersonatingUser = null;
    state.impersonation.impersonatingUserEid = null;
  },
  IMPERSONATING_SET: (state, action) => {
    state.impersonation.impersonatingUser = action.userId;
    state.impersonation.impersonatingUserEid = action.eid;
  },
  IMPERSONATING_SAVE_ORIGINAL_USER: (state, action) => {
    state.impersonation.originalUser = action.userId;
    state.impersonation.original_delegate_of = action.delegators && [...action.delegators];
  },
  ADMIN_SET_USER_ACCESS_TOKENS_START: (state, { userName }) => {
    state.userAccessTokens[userName] = { isLoading: true };
  },
  ADMIN_SET_USER_ACCESS_TOKENS_SUCCESS: ({ userAccessTokens }, { userName, response }) => {
    Object.assign(userAccessTokens, {
      [userName]: 'results' in response ? { ...response, isLoading: false } : { isLoading: false },
    });
  },
  ADMIN_SET_USER_ACCESS_TOKENS_ERROR: ({ userAccessTokens }, { userName, errors }) => {
    userAccessTokens[userName] = { ...userAccessTokens[userName], errors, isLoading: false };
  },
  LOGOUT_REGISTER_EXTERNAL_HTML: (state, action) => {
    state.externalLogoutHtmlDoc = action.htmlDoc;
  },
  SET_SESSION_INDEX: (state, action) => {
    state.sessionIndex = action.sessionIndex;
  },
  SSO_TOKEN_RETRIEVAL_START: (state) => {
    state.tokenRetrievalStarted = true;
  },
  SSO_TOKEN_RETRIEVAL_END: (state) => {
    state.tokenRetrievalStarted = false;
  },
});

function endLoading(state: { isLoading: boolean; error: unknown }): void {
  state.isLoading = false;
  state.error = null;
}

function readStoredSession(): SessionState {
  const stored = appStorage.get('SESSION');
  if (stored) return { ...SIGNED_OUT, ...stored };
  // Only the web view's copy: the mobile shell may still hold a session that start-up brings back.
  webStorage.removeItem(appStorage.storageKeyFor('SESSION'));
  return SIGNED_OUT;
}
