import { formatMessage } from '#/i18n/formatMessage';
import type { MessageValues } from '#/i18n/formatText';
import type { MessageId } from '#/i18n/messageIds';
import { DIALOG_OK_INDEX, nativeDialogs } from './nativeDialogs';

export interface Question {
  /** Several texts follow each other. */
  readonly text: MessageId | readonly MessageId[];
  /** Fill the text's arguments. */
  readonly values?: MessageValues;
  /** Stands below the text as it is: the name of what is asked about, where the text has only a code. */
  readonly subject?: string;
  /** In the mobile shell: the line above, where it isn't the text itself, and what stands below it, if not the text. */
  readonly title?: MessageId;
  readonly content?: MessageId;
  /** What agrees in the mobile shell. */
  readonly agree?: MessageId;
}

/**
 * Asks in the way of the shell. Resolves with whether the person agrees.
 *
 * `if (await askToConfirm({ text: 'ui.chat.add_subscriber', values: { name } })) ...`
 */
export function askToConfirm({
  text,
  values,
  subject,
  title,
  content,
  agree = 'label.ok',
}: Question): Promise<boolean> {
  return new Promise((resolve) => {
    const words = [text].flat().map((id) => formatMessage({ id, values }));
    const question = [words.join(' '), subject].filter(Boolean).join('\n');
    const isAgreed = nativeDialogs.confirm(question, {
      // The shell shows no text beside these two.
      ...(title && { title: formatMessage({ id: title }), content: question }),
      ...(content && { content: formatMessage({ id: content }) }),
      buttons: [formatMessage({ id: 'label.cancel' }), formatMessage({ id: agree })],
      callback: (button) => resolve(button === DIALOG_OK_INDEX),
    });
    // A browser answers at once, the mobile shell by its callback.
    if (isAgreed !== undefined) resolve(isAgreed);
  });
}
