import { describeFailure } from '#/backend/http/describeFailure';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import type { MessageId } from '#/i18n/messageIds';

/** Runs a command and tells the person how it ended, and the caller whether it went well. */
export function runAndTell(
  command: Command<Promise<unknown>>,
  done: MessageId,
): Command<Promise<boolean>> {
  return async (dispatch) => {
    try {
      await dispatch(command);
      dispatch(tellSuccess(done));
      return true;
    } catch (error) {
      const reason = describeFailure(error, 'server');
      const message = formatMessage({ id: 'ui.chat.subscribers_failed', values: { reason } });
      dispatch(toastActions.error({ title: formatMessage({ id: 'label.error' }), message }));
      return false;
    }
  };
}
