/*
 * Builds the toast action for something that went well, turning message ids into text before the
 * action is dispatched. Without an id the toast has only its title, and values fill the message,
 * not the title.
 */
import { formatMessage } from '#/i18n/formatMessage';
import type { MessageValues } from '#/i18n/formatText';
import type { MessageId } from '#/i18n/messageIds';
import { toastActions } from './toastActions';

interface SuccessWords {
  readonly title?: MessageId;
  /** What the text names. */
  readonly values?: MessageValues;
}

/** `dispatch(tellSuccess('message.new_code_been_sent'))` */
export function tellSuccess(
  id?: MessageId,
  { title = 'label.success', values }: SuccessWords = {},
) {
  return toastActions.success({
    title: formatMessage({ id: title }),
    message: id && formatMessage({ id, values }),
  });
}
