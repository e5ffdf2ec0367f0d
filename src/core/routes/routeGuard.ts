import type { History } from 'history';
import { SIGN_IN_REFUSED } from '#/backend/session/records';
import { sessionActions } from '#/backend/session/sessionActions';
import { appStorage } from '#/backend/storage/appStorage';
import type { Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUser } from '#/core/users/currentUser';
import { appHistory } from './appHistory';
import { appRoutes } from './appRoutes';
import { genLandingPath } from './genLandingPath';
import { cutLogin, getReturnPath } from './getReturnPath';
import type { GuardFlags } from './pageTable';
import { canOpenPath, getAdminLandingPath } from './routePermissions';
import type { RouteKey } from './routeTable';

/** What a guard found: only "open" shows the page. "hidden" leads away from it on the way back, all others always. */
export type GuardVerdict = 'open' | 'hidden' | 'signedOut' | 'inactive' | 'refused';

export function judgeRoute(
  state: RootState,
  pathname: string,
  { isLoginRequired, isAnonsOnly, isPermissionsProtected, guardedAs }: GuardFlags,
): GuardVerdict {
  const user = getCurrentUser(state);
  if (isAnonsOnly) return user?.is_active ? 'hidden' : 'open';
  if (isLoginRequired) {
    if (!appStorage.get('SESSION')?.accessToken) return 'signedOut';
    if (user?.is_active === false) return 'inactive';
  }
  const path = guardedAs ? appRoutes.genPath(guardedAs) : pathname;
  return isPermissionsProtected && !canOpenPath(user, path) ? 'refused' : 'open';
}

/** Takes the person where the verdict leads. `guardedAs` is that of the page's row. */
export function leaveRoute(verdict: GuardVerdict, history: History, guardedAs?: RouteKey): Command {
  return (dispatch, getState) => {
    if (verdict === 'signedOut') dispatch(askToSignIn(history));
    if (verdict === 'inactive') dispatch(dropInactiveSession(history));
    if (verdict === 'refused') {
      const path = guardedAs && appRoutes.genPath(guardedAs);
      dispatch(checkRoutePermissions(history, path));
    }
    // Somebody has gone back to the sign-in that lies behind them.
    if (verdict === 'hidden' && history.action === 'POP')
      history.replace(genLandingPath(getState()));
  };
}

/** Sends a person away from a page that needs another role. True when it did. */
export function checkRoutePermissions(
  history: History = appHistory,
  pathname = history.location.pathname,
): Command<boolean> {
  return (dispatch, getState) => {
    if (canOpenPath(getCurrentUser(getState()), pathname)) return false;
    const { location } = history;
    dispatch(sessionActions.userSetPreviousUrl(cutLogin(location.pathname) + location.search));
    const catalog = appRoutes.genPath('admin.dpc');
    const landing = location.pathname.includes(catalog) ? getAdminLandingPath(getState()) : '/';
    history.replace(landing.includes(catalog) ? '/' : landing);
    return true;
  };
}

function askToSignIn(history: History): Command {
  return (dispatch) => {
    // A page inside another company page can't leave for the sign-in by itself.
    if (window.top !== window) {
      history.replace(appRoutes.genPath('widgetAuthRequired'));
      return;
    }
    const previousUrl = getReturnPath(history.location);
    appStorage.put('SESSION', { previousUrl });
    dispatch(sessionActions.userSetPreviousUrl(previousUrl));
    history.replace(appRoutes.genPath('login'));
  };
}

function dropInactiveSession(history: History): Command {
  return (dispatch) => {
    dispatch(sessionActions.userAuthFailure(SIGN_IN_REFUSED));
    appStorage.remove('SESSION');
    history.replace(appRoutes.genPath('auth.inactive'));
  };
}
