import { formatMessage } from '#/i18n/formatMessage';
import type { MessageId } from '#/i18n/messageIds';
import { toastActions } from './toastActions';

/** `dispatch(tellSuccess('message.new_code_been_sent'))` */
export const tellSuccess = (id: MessageId) =>
  toastActions.success({
    title: formatMessage({ id: 'label.success' }),
    message: formatMessage({ id }),
  });
