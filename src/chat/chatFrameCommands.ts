import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { WS_MESSAGE_KINDS } from '#/backend/socket/records';
import { wsActions } from '#/backend/socket/wsActions';
import type { Command } from '#/core/store/command';
import type { ChannelType, MessageOption } from './records';

/** The conversation that somebody takes part in, and the case behind it. */
export interface ConversationTarget {
  readonly channelId: string;
  readonly channelType?: ChannelType;
  readonly caseTaskId?: number | string;
  /** It is seen by the service agent who works on the case. */
  readonly isCaseMgmt?: boolean;
}

interface WrittenMessage {
  readonly message?: string;
  /** The text comes from a picker of this kind. */
  readonly isPicker?: boolean;
  readonly messageType?: string;
}

interface TypingPerson {
  readonly channelID?: string;
  readonly channelType?: ChannelType;
  readonly currentUserID?: number | null;
}

const CASE_COMMENT_QUERY = '?show_resolved=true&show_discarded=true&show_cancelled=true';

/** What leaves by the socket. Nothing of it is shown before the server sends it back. */
export const chatFrameThunks = {
  sendMessage: (
    { caseTaskId, channelId, channelType, isCaseMgmt }: ConversationTarget,
    { isPicker = false, message = '', messageType = '' }: WrittenMessage = {},
  ) =>
    wsActions.send({
      request:
        caseTaskId && isCaseMgmt
          ? `${apiEndpoints.genPath('task.tasks.instance.comment', { taskPK: caseTaskId })}${CASE_COMMENT_QUERY}`
          : apiEndpoints.genPath('qvrChat.messages'),
      body: {
        channel_id: channelId,
        channel_type: channelType,
        text: message,
        ...(isPicker && { metadata: { bot_metadata: { input_message: messageType } } }),
      },
    }),

  /** Answers the agent with one of the options that it has offered. */
  sendChoice: (
    channelId: string,
    kind: 'select' | 'confirm' | 'select_special',
    option: MessageOption,
    text = option.label,
  ) =>
    wsActions.send({
      request: apiEndpoints.genPath('qvrChat.messages'),
      body: { channel_id: channelId, metadata: { [kind]: option }, text },
    }),

  sendUserTyping:
    ({ channelID, channelType, currentUserID = null }: TypingPerson): Command =>
    (dispatch) => {
      if (!channelID) return;
      const channels = apiEndpoints.genPath(
        channelType === 'direct' ? 'qvrChat.directChannels' : 'qvrChat.channels',
      );
      dispatch(
        wsActions.send({
          request: `${channels}${channelID}/rte/`,
          body: { channel_id: channelID, type: 'typing', userId: currentUserID },
          rttype: WS_MESSAGE_KINDS.TYPING,
        }),
      );
    },

  /** Tells that the person has seen all of a conversation. */
  markRead: (target: ConversationTarget) =>
    wsActions.send({ request: getReadMarkAddress(target), body: {} }),
};

function getReadMarkAddress(target: ConversationTarget): string {
  const { caseTaskId, channelId: channelID, channelType, isCaseMgmt } = target;
  if (caseTaskId && isCaseMgmt)
    return apiEndpoints.genPath('task.tasks.instance.markReadAll', { taskPK: caseTaskId });
  return apiEndpoints.genPath(
    channelType === 'direct'
      ? 'qvrChat.directChannels.instance.markRead'
      : 'qvrChat.channels.instance.markRead',
    { channelID },
  );
}
