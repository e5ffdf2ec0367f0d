import { APIcall } from '#/backend/apiClient';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { SIGN_IN_REFUSED } from '#/backend/session/records';
import { sessionActions } from '#/backend/session/sessionActions';
import { HANDOVER_KEYS } from '#/backend/storage/storageKeys';
import { webStorage } from '#/backend/storage/webStorage';
import { appHistory } from '#/core/routes/appHistory';
import { appRoutes } from '#/core/routes/appRoutes';
import { parseAddress } from '#/core/urls/parseAddress';
import type { InAppWindow } from './shellGlobals';

export const SIGN_IN_WINDOW =
  'location=no,clearsessioncache=yes,clearcache=yes,hardwareback=no,cleardata=yes,footer=no,usewkwebview=yes';
const POLL_MS = 5;

/**
 * The identity provider's pages in a window over the application. When they lead back to the company's address, the
 * session is taken out of that window, and the application's own landing page finishes the sign-on.
 */
export function openSignInWindow(url: string): void {
  const signIn = window.mobileShell?.inAppBrowser?.open(url, '_blank', SIGN_IN_WINDOW);
  if (!signIn) return;
  let pagesLoaded = 0;
  let isOver = false;
  const finish = (path: string) => {
    isOver = true;
    signIn.close();
    appHistory.replace(path);
  };

  signIn.addEventListener('exit', () => {
    isOver = true;
  });
  signIn.addEventListener('loadstart', ({ url: address }) => {
    markWindow(signIn);
    pagesLoaded += 1;
    const page = pagesLoaded;
    const landing = findLanding(address);
    if (isOver || !landing) return;
    if (appRoutes.isPartialMatch('auth.oauth', landing.pathname)) {
      finish(appRoutes.genPath('auth.oauth') + landing.search);
    }
    if (appRoutes.isPartialMatch('auth.saml', landing.pathname)) {
      void takeToken(signIn, () => isOver || page !== pagesLoaded).then((token) => {
        if (token === null) return;
        if (!token) APIcall.store?.dispatch(sessionActions.userAuthFailure(SIGN_IN_REFUSED));
        finish(appRoutes.genPath(token ? 'auth.saml' : 'auth.inactive'));
      });
    }
  });
}

/** The copy of the application that loads in there must not finish the sign-on itself. */
export function markWindow(signIn: InAppWindow): void {
  signIn.executeScript({ code: `localStorage.setItem('${HANDOVER_KEYS.isInAppBrowser}', 'true')` });
}

/** The address, when it is the company's own: a provider's addresses may carry ours in their path or query. */
function findLanding(address: string): URL | undefined {
  const url = parseAddress(address);
  return url?.host === new URL(apiEndpoints.getApiServer()).host ? url : undefined;
}

/** Waits for the landing page to store a token, and copies it. Null when the window went on or was closed. */
async function takeToken(signIn: InAppWindow, isGone: () => boolean): Promise<string | null> {
  let token = await readItem(signIn, HANDOVER_KEYS.authToken);
  while (token === null && !isGone()) {
    await new Promise((resolve) => setTimeout(resolve, POLL_MS));
    token = await readItem(signIn, HANDOVER_KEYS.authToken);
  }
  if (isGone()) return null;
  if (token) {
    const sessionIndex = await readItem(signIn, HANDOVER_KEYS.sessionIndex);
    webStorage.setItem(HANDOVER_KEYS.authToken, token);
    if (sessionIndex) webStorage.setItem(HANDOVER_KEYS.sessionIndex, sessionIndex);
  }
  return token;
}

export function readItem(signIn: InAppWindow, key: string): Promise<string | null> {
  return new Promise((resolve) => {
    signIn.executeScript({ code: `localStorage.getItem('${key}')` }, ([value]) =>
      resolve(typeof value === 'string' ? value : null),
    );
  });
}
