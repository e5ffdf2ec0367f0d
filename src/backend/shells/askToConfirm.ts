import { DIALOG_OK_INDEX, nativeDialogs } from './nativeDialogs';
import { formatMessage } from '#/i18n/formatMessage';
import type { MessageId } from '#/i18n/messageIds';

interface Question {
  readonly text: MessageId;
  /** In the mobile shell: the line above, where it isn't the text itself, and what stands below it. */
  readonly title?: MessageId;
  readonly content?: MessageId;
  /** What agrees in the mobile shell. */
  readonly agree?: MessageId;
}

/** Asks in the way of the shell. Resolves with whether the person agrees. */
export function askToConfirm({ text, title = text, content, agree }: Question): Promise<boolean> {
  return new Promise((resolve) => {
    const isAgreed = nativeDialogs.confirm(formatMessage({ id: text }), {
      title: formatMessage({ id: title }),
      ...(content && { content: formatMessage({ id: content }) }),
      ...(agree && {
        buttons: [formatMessage({ id: 'label.cancel' }), formatMessage({ id: agree })],
      }),
      callback: (button) => resolve(button === DIALOG_OK_INDEX),
    });
    // A browser answers at once, the mobile shell by its callback.
    if (isAgreed !== undefined) resolve(isAgreed);
  });
}
