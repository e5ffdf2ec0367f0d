import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { readRecord } from '#/backend/http/readRecord';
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
    const url = apiEndpoints.genPath('widgets.instance.action', { widgetID });
    const call = forChanges(APIcall).post<MessageWidget>({ url, data: answer, token: true });
    const widget = readRecord(await call, 'eid');
    dispatch(chatMessageActions.updateWidgetSuccess(channelId, messageId, widget));
    return widget;
  };
}
