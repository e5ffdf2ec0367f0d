import type { ToastOptions } from '#/backend/toasts/toastActions';
import { appHistory } from '#/core/routes/appHistory';
import { formatMessage } from '#/i18n/formatMessage';
import type { NormalizedApiError } from './normalizeApiError';

const UNEXPLAINED = ' SEE CONSOLE ';

/** What a person is told about a failed call; the first reason that fits counts. */
export function createErrorToasts({
  isTimeout,
  isNetworkError,
  status,
  errors = [],
}: NormalizedApiError): ToastOptions[] {
  if (isTimeout || isNetworkError) {
    const id = isTimeout ? 'ui.failure.timeout' : 'ui.failure.network';
    const message = formatMessage({ id: 'ui.failure.network_hint' });
    return [{ title: formatMessage({ id }), message }];
  }
  if (status === 502) {
    const title = formatMessage({ id: 'ui.failure.network' });
    const action = formatMessage({ id: 'ui.failure.reload' });
    return [{ title, clickHandler: { action, click: () => appHistory.push('/') } }];
  }
  if (status === 404)
    return [{ title: status, message: formatMessage({ id: 'ui.failure.not_found' }) }];
  if (errors.length === 0) return [{ title: status, message: UNEXPLAINED }];
  return errors.map(({ message }) => ({ title: status, message: String(message ?? UNEXPLAINED) }));
}
