import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';

/** Says once that the page has to be loaded anew, for as long as it takes. */
export function askForReload(): Command {
  return (dispatch, getState) => {
    const title = formatMessage({ id: 'ui.page.needs_reload' });
    if (getState().toastNotifications.some((toast) => toast.title === title)) return;
    const action = formatMessage({ id: 'ui.page.reload' });
    const clickHandler = { action, click: () => window.location.reload() };
    dispatch(toastActions.warn({ title, clickHandler, dismissAfter: null }));
  };
}
