import { toastActions } from '#/backend/toasts/toastActions';
import { formatMessage } from '#/i18n/formatMessage';
import type { MessageId } from '#/i18n/messageIds';

/** Says that a file is of the wrong kind. */
export const refuseFile = (reason: MessageId) =>
  toastActions.error({
    title: formatMessage({ id: 'label.error' }),
    message: formatMessage({ id: reason }),
  });
