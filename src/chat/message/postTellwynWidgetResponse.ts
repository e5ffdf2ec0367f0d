import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { chatMessageActions } from '#/chat/chatMessageActions';
import type { MessageWidget } from '#/chat/records';
import type { Command } from '#/core/store/command';

/** Answers a survey of the agent. The server's widget, with the choice marked, takes the place of the message's own. */
export function postTellwynWidgetResponse(
  channelId: string,
  messageId: string,
  widgetID: string,
  answer: Readonly<Record<string, unknown>>,
): Command<Promise<MessageWidget>> {
  return async (dispatch, _getState, { APIcall }) => {
    const { body } = await APIcall.post<MessageWidget>({
      url: apiEndpoints.genPath('widgets.instance.action', { widgetID }),
      data: answer,
      token: true,
    });
    dispatch(chatMessageActions.updateWidgetSuccess(channelId, messageId, body));
    return body;
  };
}
