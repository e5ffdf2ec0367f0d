import type { ToastOptions } from '#/backend/toasts/toastActions';
import { appHistory } from '#/core/routes/appHistory';
import type { NormalizedApiError } from './normalizeApiError';

const UNEXPLAINED = ' SEE CONSOLE ';

/** What a person is told about a failed call; the first reason that fits counts. */
export function createErrorToasts({
  isTimeout,
  isNetworkError,
  status,
  errors = [],
}: NormalizedApiError): ToastOptions[] {
  if (isTimeout) return [{ title: 'Connection Timeout', message: 'Try again later.' }];
  if (isNetworkError) return [{ title: 'Network Failure', message: 'Try again later.' }];
  if (status === 502) {
    const action = 'There was an error, please click this message to reload.';
    return [
      { title: 'Network Failure', clickHandler: { action, click: () => appHistory.push('/') } },
    ];
  }
  if (status === 404) return [{ title: status, message: 'Not found' }];
  if (errors.length === 0) return [{ title: status, message: UNEXPLAINED }];
  return errors.map(({ message }) => ({ title: status, message: String(message ?? UNEXPLAINED) }));
}
