import type { TypingSignal } from '#/backend/socket/frameHandlers';
import { ACTION_TYPES } from '#/core/actionTypes';
import type { Message } from './records';

/** What the server tells of its own accord. The socket needs these from the start, and no others. */
export const pushedMessageActions = {
  chatMessageReceived: (message: Message) => ({
    type: ACTION_TYPES.CHAT_MESSAGE_RECEIVED,
    message,
  }),
  registerUserTyping: (message: TypingSignal) => ({
    type: ACTION_TYPES.REGISTER_USER_TYPING,
    message,
  }),
  deRegisterUserTyping: (message: Pick<TypingSignal, 'channel_id' | 'userId'>) => ({
    type: ACTION_TYPES.DEREGISTER_USER_TYPING,
    message,
  }),
  /** `messageEid` holds the message's `id`. */
  deleteChatMessage: (channelId: string, messageEid: string) => ({
    type: ACTION_TYPES.DELETE_CHAT_MESSAGE,
    channelId,
    messageEid,
  }),
  deleteChaChannel: (channelId: string) => ({ type: ACTION_TYPES.DELETE_CHAT_CHANNEL, channelId }),
};
