import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import { readChanged } from '#/backend/http/readChanged';
import { chatMessageActions } from '#/chat/chatMessageActions';
import { getChannelMessages } from '#/chat/chatMessageSelectors';
import type { Message, MessageWidget } from '#/chat/records';
import type { Command } from '#/core/store/command';

/** Answers a survey of the agent. The server's widget, with the choice marked, takes the place of the message's own. */
export function postTellwynWidgetResponse(
  channelId: string,
  messageId: string,
  widgetID: string,
  answer: Readonly<Record<string, unknown>>,
): Command<Promise<MessageWidget>> {
  return async (dispatch, getState, { APIcall }) => {
    const url = apiEndpoints.genPath('widgets.instance.action', { widgetID });
    const response = await forChanges(APIcall).post<MessageWidget>({
      url,
      data: answer,
      token: true,
    });
    const widget = await readChanged(APIcall, response, {
      key: 'eid',
      find: async () => {
        const { body } = await forExtras(APIcall).get<Message>({
          url: apiEndpoints.genPath('qvrChat.messages.instance', { messageID: messageId }),
          token: true,
          preventShowError: true,
        });
        return body.metadata?.widget;
      },
      known: () =>
        getChannelMessages(getState(), channelId)?.find(({ id }) => id === messageId)?.metadata
          ?.widget,
    });
    dispatch(chatMessageActions.updateWidgetSuccess(channelId, messageId, widget));
    return widget;
  };
}
