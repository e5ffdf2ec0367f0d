import { delay } from 'es-toolkit/promise';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { describeFailure, findReason } from '#/backend/http/describeFailure';
import { HttpClient } from '#/backend/http/HttpClient';
import { isHttpFailure } from '#/backend/http/httpFailure';
import type { ApiClient, HttpResponse } from '#/backend/http/httpTypes';
import { appStorage } from '#/backend/storage/appStorage';
import { HANDOVER_KEYS } from '#/backend/storage/storageKeys';
import { tokenStore } from '#/backend/storage/tokenStore';
import { webStorage } from '#/backend/storage/webStorage';
import { appHistory } from '#/core/routes/appHistory';
import { appRoutes } from '#/core/routes/appRoutes';
import { genLandingPath } from '#/core/routes/genLandingPath';
import type { Command } from '#/core/store/command';
import { watchSession } from '#/core/store/sessionEnd';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { readUser } from '#/core/users/readUser';
import type { User } from '#/core/users/records';
import { formatMessage } from '#/i18n/formatMessage';
import { appBootstrapThunks } from './bootstrapCommands';
import { readSessionToken } from './readSessionToken';
import { SIGN_IN_REFUSED } from './records';
import { sessionActions } from './sessionActions';
import { completeEmbeddedSignIn, redirectAfterSignIn } from './signInCompletions';
import { storeSession } from './storeSession';

/** The identity provider's side needs a moment before its token is valid. */
const TOKEN_DELAY_MS = 3000;

export interface Credentials {
  readonly email: string;
  readonly password: string;
}

export const signInThunks = {
  /** Signs in with a password. Where to go afterwards is the caller's business. */
  userLogin:
    ({ email, password }: Credentials): Command<Promise<User>> =>
    async (dispatch) => {
      dispatch(sessionActions.userLoginStart());
      try {
        // A client without the error policy: the form itself shows what went wrong.
        const { body } = await new HttpClient().post<{ key?: string } | null>({
          url: apiEndpoints.genPath('authentication.auth.login'),
          data: { email, password, username: email },
          preventShowError: true,
        });
        if (!body?.key) throw new Error(SIGN_IN_REFUSED);
        tokenStore.setToken(body.key);
        dispatch(sessionActions.setToken(body.key));
        const { me } = await dispatch(appBootstrapThunks.appBootstrap());
        dispatch(signInThunks.setSessionUser(me));
        return me;
      } catch (error) {
        dispatch(sessionActions.userLoginFailure(describeRefusal(error)));
        throw error;
      }
    },

  /** Takes over a token that was issued elsewhere. */
  startSessionWithToken:
    (token: string): Command<Promise<User>> =>
    async (dispatch) => {
      dispatch(sessionActions.setToken(token));
      try {
        const { me } = await dispatch(appBootstrapThunks.appBootstrap());
        dispatch(signInThunks.setSessionUser(me));
        return me;
      } catch (error) {
        dispatch(sessionActions.userLoginFailure(error));
        throw error;
      }
    },

  /** Makes the user the signed-in one, here and for the next page load. */
  setSessionUser:
    (user: User): Command =>
    (dispatch, getState) => {
      dispatch(sessionActions.userLoginSuccess(user, Math.floor(Date.now() / 1000)));
      dispatch(storeSession());
      const tenantUrl = getTenantRecord(getState())?.url;
      if (tenantUrl) appStorage.put('TENANT_URL', tenantUrl);
    },

  /**
   * Reads the signed-in person's record anew, `forExtras` or `forChanges` where that isn't for the whole page. Whoever becomes
   * somebody by it goes on with `setSessionUser`.
   */
  whoami:
    (choose?: (APIcall: ApiClient) => Pick<ApiClient, 'get'>): Command<Promise<User>> =>
    async (dispatch, _getState, { APIcall }) => {
      const hasSessionEnded = watchSession();
      const { get } = choose?.(APIcall) ?? APIcall;
      const { body } = await get<User>({
        url: apiEndpoints.genPath('qvrUser.whoAmI'),
        token: true,
      });
      if (hasSessionEnded()) throw new Error('This session has ended.');
      const me = readUser(body);
      dispatch(sessionActions.whoami(me));
      return me;
    },

  /** Forgets the session here at once, then at the server. Its answer may name a page that ends it elsewhere. */
  userLogout:
    (isLocalOnly = false): Command<Promise<HttpResponse<{ logout_url?: string } | null> | void>> =>
    async (dispatch, getState, { APIcall }) => {
      const url = apiEndpoints.genPath('authentication.auth.logout');
      const { sessionIndex, previousUrl } = getState().session;
      const token = readSessionToken(getState());
      // Another window may have signed in anew since this session ended. Its session lives on, here as well.
      const hasSuccessor = isLocalOnly && ![token, ''].includes(tokenStore.getToken());
      // First, because the store starts anew from what is stored.
      if (!hasSuccessor) appStorage.remove('SESSION');
      // The identity provider's pages lie between here and the page to come back to.
      if (!hasSuccessor && previousUrl) appStorage.put('SESSION', { previousUrl });
      dispatch(sessionActions.userLogout());
      if (isLocalOnly || !token) return;
      return APIcall.post({
        url,
        data: { session_index: sessionIndex },
        token,
        isPageExpected: true,
      });
    },

  /** Asks whether this company signs in with an identity provider. Without an answer the password form serves. */
  getAuthLogin:
    (): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('authentication.auth.login');
      const answer = await APIcall.get<{ redirect_uri?: string } | null>({
        url,
        token: false,
        preventShowError: true,
        preventKickOut: true,
      }).catch(() => null);
      dispatch(sessionActions.externalLoginChecked(answer?.body?.redirect_uri || undefined));
    },

  /** Finishes a sign-on that comes back with a query for the server to judge. */
  authenticateWithOAuth:
    (landingQuery: string): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      console.warn('sessionThunks.authenticateWithOAuth');
      const { previousUrl } = getState().session;
      dispatch(sessionActions.startSSOTokenRetrieval());
      try {
        await delay(TOKEN_DELAY_MS);
        const { body } = await APIcall.get<{ key: string } | null>({
          url: apiEndpoints.genPath('authentication.auth.login.azureGetToken'),
          query: landingQuery,
          token: false,
          // The landing page says itself why.
          preventShowError: true,
          preventKickOut: true,
        });
        if (!body) throw new Error(SIGN_IN_REFUSED);
        dispatch(sessionActions.setToken(body.key));
        const { me } = await dispatch(appBootstrapThunks.appBootstrap());
        dispatch(sessionActions.endSSOTokenRetrieval());
        // The mobile shell's sign-in window: the application behind it takes the session over.
        if (isInAppBrowser()) return;
        dispatch(signInThunks.setSessionUser(me));
        if (!completeEmbeddedSignIn()) dispatch(redirectAfterSignIn(previousUrl));
      } catch (error) {
        dispatch(sessionActions.endSSOTokenRetrieval());
        dispatch(sessionActions.userAuthFailure(describeSignOnFailure(error)));
      }
    },

  /** Finishes a sign-on whose landing page has left a token in web storage. */
  authenticateWithSAML: (): Command<Promise<void>> => async (dispatch, getState) => {
    console.warn('sessionThunks.authenticateWithSAML');
    const { previousUrl } = getState().session;
    dispatch(sessionActions.startSSOTokenRetrieval());
    const token = webStorage.getItem(HANDOVER_KEYS.authToken);
    const sessionIndex = webStorage.getItem(HANDOVER_KEYS.sessionIndex) ?? undefined;
    if (!token) {
      dispatch(sessionActions.endSSOTokenRetrieval());
      dispatch(sessionActions.userAuthFailure(SIGN_IN_REFUSED));
      appHistory.replace(appRoutes.genPath('auth.saml'));
      return;
    }
    try {
      await delay(TOKEN_DELAY_MS);
      dispatch(sessionActions.setSessionIndex(sessionIndex));
      await dispatch(signInThunks.startSessionWithToken(token));
      dispatch(sessionActions.endSSOTokenRetrieval());
      if (isInAppBrowser()) return;
      dropHandedOverToken();
      if (!completeEmbeddedSignIn()) dispatch(redirectAfterSignIn(previousUrl));
    } catch (error) {
      dispatch(sessionActions.endSSOTokenRetrieval());
      dispatch(sessionActions.userAuthFailure(describeSignOnFailure(error)));
      // The mobile shell still reads it from its sign-in window.
      if (!isInAppBrowser()) dropHandedOverToken();
    }
  },

  redirectToLandingPath: (): Command => (_dispatch, getState) => {
    appHistory.replace(genLandingPath(getState()));
  },
};

function isInAppBrowser(): boolean {
  return Boolean(webStorage.getItem(HANDOVER_KEYS.isInAppBrowser));
}

/** It lies there in the clear. */
function dropHandedOverToken(): void {
  webStorage.removeItem(HANDOVER_KEYS.authToken);
  webStorage.removeItem(HANDOVER_KEYS.sessionIndex);
}

/** For the landing page. A server that has refused says why; of any other failure people can only try again. */
function describeSignOnFailure(error: unknown): string {
  if (isHttpFailure(error) && error.response && error.response.status < 500) {
    return findReason(error.response.body) ?? SIGN_IN_REFUSED;
  }
  const hint = formatMessage({ id: 'ui.start.failed_hint' });
  const reason = describeFailure(error, 'own');
  return reason === SIGN_IN_REFUSED || reason === hint ? reason : `${hint} (${reason})`;
}

/** The fields of the server's refusal and its status; empty when there was no answer. */
function describeRefusal(error: unknown): object {
  if (!isHttpFailure(error) || !error.response) return {};
  const { body, status } = error.response;
  return { ...(typeof body === 'object' ? body : {}), status };
}
