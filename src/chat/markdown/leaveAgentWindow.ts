import { supportChannelActions } from '#/agent/supportChannelActions';
import { DIALOG_OK_INDEX, nativeDialogs } from '#/backend/shells/nativeDialogs';
import { appHistory } from '#/core/routes/appHistory';
import { appRoutes } from '#/core/routes/appRoutes';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';

/** The window needs this long to close. */
const CLOSING_TIME = 500;

/**
 * Somebody follows a link of the agent into the application. Closing without asking goes there once the window is
 * closed; otherwise the link goes there by itself, whatever the answer.
 */
export function openInternaLinkFromTellwyn(
  path: string,
  closeWithoutAsking = false,
): Command<void> {
  return (dispatch) => {
    const close = () => void dispatch(supportChannelActions.closeSupportChannel());
    if (closeWithoutAsking) {
      close();
      setTimeout(() => appHistory.push(keepInPortal(path)), CLOSING_TIME);
      return;
    }
    const question = formatMessage({
      id: 'message.youre_about_to_follow_a_link_do_you_want_to_close_tellwyn_as_well',
    });
    const isAgreed = nativeDialogs.confirm(question, {
      content: question,
      title: formatMessage({ id: 'label.tellwyn_navigation_alert' }),
      buttons: [
        formatMessage({ id: 'label.keep_tellwyn_open_link_in_background' }),
        formatMessage({ id: 'label.yes_close_tellwyn' }),
      ],
      callback: (button) => {
        if (button === DIALOG_OK_INDEX) close();
      },
    });
    if (isAgreed) close();
  };
}

/** People on the agent's own page stay there when a link leads to the agent. */
function keepInPortal(path: string): string {
  const portal = appRoutes.genPath('portalTellwyn');
  const isInPortal = appHistory.location.pathname === portal;
  return isInPortal ? path.replace(appRoutes.genPath('app.tellwyn'), portal) : path;
}
