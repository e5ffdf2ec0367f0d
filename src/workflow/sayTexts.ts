import { formatMessage } from '#/i18n/formatMessage';
import type { MessageId } from '#/i18n/messageIds';

/** What the agent says, in the language of the moment at which it is shown. */
export const sayTexts = (...ids: readonly MessageId[]) => ({
  messages: ids.map((id) => ({
    get text() {
      return formatMessage({ id });
    },
  })),
});
