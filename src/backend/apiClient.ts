import { interruptedForms } from '#/core/forms/interruptedForms';
import { appHistory } from '#/core/routes/appHistory';
import { appRoutes } from '#/core/routes/appRoutes';
import { getReturnPath } from '#/core/routes/getReturnPath';
import type { RootState } from '#/core/store/rootState';
import { apiEndpoints } from './endpoints/apiEndpoints';
import { errorReporter } from './errorReporter';
import { createApiUrlKey } from './errorsApi/createApiUrlKey';
import { createErrorToasts } from './errorsApi/createErrorToasts';
import { errorsApiActions } from './errorsApi/errorsApiActions';
import { normalizeApiError, type NormalizedApiError } from './errorsApi/normalizeApiError';
import { HttpClient } from './http/HttpClient';
import type { CompletedCallOptions, HttpFailure } from './http/httpTypes';
import { mockAPIcall } from './mock/mockApiClient';
import { sessionActions } from './session/sessionActions';
import { toastActions, type ToastOptions } from './toasts/toastActions';

const client = new HttpClient({
  refusesPages: true,
  onAnyError: handleFailure,
  onAnySuccess: (_response, { url }) => {
    client.store?.dispatch(errorsApiActions.resetErrors(createApiUrlKey(url)));
  },
});

/** Only for development: `VITE_API_CLIENT=mock` lets commands run without any server, the application itself can't. */
const isMocked = !import.meta.env.PROD && import.meta.env.VITE_API_CLIENT === 'mock';

/** The road to the server. The store imports this module, and is handed over later with `setStore`. */
export const APIcall = isMocked ? (mockAPIcall as unknown as HttpClient) : client;

/** What happens after every failed call, whoever made it. */
function handleFailure(failure: HttpFailure, _response: unknown, options: CompletedCallOptions) {
  if (isExempt(options) || isOfEndedSession(options)) return;
  const exit = findExit(failure.status, options);
  if (exit) {
    if (isAtHome(exit)) return;
    rememberPlace(failure.status);
    appHistory.push(exit);
    return;
  }
  const { preventShowError } = options;
  const isTold =
    !preventShowError || (preventShowError !== true && preventShowError !== failure.status);
  const error = normalizeApiError(failure, createApiUrlKey(options.url), isTold);
  report(failure, error);
  tell(error);
}

/** The session has ended somewhere else: this window goes where a call would lead it that was refused for that. */
export function leaveEndedSession(): void {
  const exit = findExit(401, {});
  if (!exit || appHistory.location.pathname === appRoutes.genPath('logout')) return;
  rememberPlace(401);
  appHistory.push(exit);
}

/** Whoever has signed out, or in anew, is not thrown out for a late answer to what was asked before. */
function isOfEndedSession({ token, authorization }: CompletedCallOptions): boolean {
  return token === true && authorization !== client.getAccessToken({ token });
}

/** Where a refusal sends the person; another host's refusal says nothing about our session. */
function findExit(
  status: number | undefined,
  { preventKickOut, isExternalAPI }: Pick<CompletedCallOptions, 'preventKickOut' | 'isExternalAPI'>,
): string | undefined {
  if (isExternalAPI) return undefined;
  const isStaying = preventKickOut === true || preventKickOut === status;
  if (status === 401 && !isStaying) return `${appRoutes.genPath('logout')}?isLocalOnly=`;
  if (status === 410 || (status === 403 && !isStaying)) return appRoutes.genPath('app');
  return undefined;
}

/**
 * Whoever is led home and stands there already stays: the page would start over, ask again and be refused again. People
 * who haven't signed in come from there to the login.
 */
function isAtHome(exit: string): boolean {
  const home = appRoutes.genPath('app');
  const { pathname } = appHistory.location;
  return (
    exit === home &&
    [home, appRoutes.genPath('app.toDo'), appRoutes.genPath('login')].includes(pathname)
  );
}

/** For people who have to sign in again in the middle of their work. Of several refusals, the first finds them at it. */
function rememberPlace(status: number | undefined): void {
  const { store } = client;
  const { location } = appHistory;
  if (!store || location.pathname === appRoutes.genPath('logout')) return;
  interruptedForms.keep(store.getState() as RootState);
  if (status === 401) store.dispatch(sessionActions.userSetPreviousUrl(getReturnPath(location)));
}

function report(failure: HttpFailure, error: NormalizedApiError): void {
  const { response } = failure;
  if (error.errorFormat) errorReporter.report('improperly formatted by the API', { response });
  if (!error.isToastEnabled && error.status !== 502) return;
  errorReporter.report('app endpoint error', {
    error: failure,
    normalizedError: error,
    xRequestID: response?.headers.get('X-Request-ID'),
  });
}

function tell(error: NormalizedApiError): void {
  const { store } = client;
  if (error.isToastEnabled) {
    for (const toast of createErrorToasts(error)) {
      takeBack(toast);
      store?.dispatch(toastActions.error(toast));
    }
  }
  if (error.fieldError) store?.dispatch(errorsApiActions.setErrors(error.errors ?? []));
}

/** When a server is in trouble, many calls fail at once, and one notice says it for all of them. */
function takeBack({ title, message }: ToastOptions): void {
  const { store } = client;
  const told = (store?.getState() as RootState | undefined)?.toastNotifications ?? [];
  for (const toast of told) {
    const isSame = toast.title === title && toast.message === message;
    if (isSame) store?.dispatch(toastActions.removeToast(toast.key));
  }
}

/** The two places that stand for "no place yet" may be missing on the server. */
function isExempt({ method, url }: CompletedCallOptions): boolean {
  return (
    method === 'GET' &&
    [1, 1626].some(
      (locationID) => url === apiEndpoints.genPath('qvrPlaces.locations.instance', { locationID }),
    )
  );
}
