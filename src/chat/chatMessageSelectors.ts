import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store/rootState';
import { readMessage } from './readMessage';
import { CHAT_MESSAGE_TYPES, type Message } from './records';

type Messages = readonly Message[];
type OptionalId = string | null | undefined;

const NOTHING: Messages = [];
const NOBODY: readonly number[] = [];

/** Absent until something of the conversation has come. */
export const getChannelMessages = (state: RootState, channelId: OptionalId): Messages | undefined =>
  channelId ? state.chatState.messages[channelId] : undefined;

/** Stands at the end for everybody who is typing. */
const getTypingMessages = createSelector(
  [
    (state: RootState, channelId: OptionalId) =>
      (channelId ? state.chatState.userTyping[channelId] : undefined) ?? NOBODY,
    (_state: RootState, channelId: OptionalId) => channelId ?? '',
    (_state: RootState, _channelId: OptionalId, typingDate?: string) => typingDate,
  ],
  (userIds, channel, typingDate): Messages => {
    if (userIds.length === 0) return NOTHING;
    const sys_date_created = typingDate ?? new Date().toISOString();
    return userIds.map((userId) => ({
      id: `typing_${userId}`,
      channel,
      user_id: userId,
      type: CHAT_MESSAGE_TYPES.TYPING,
      text: '',
      sys_date_created,
    }));
  },
);

/** Each conversation keeps its own result, so that two that are open don't disturb each other. */
const getDrawnMessages = createSelector(
  [getChannelMessages, getTypingMessages],
  (messages = NOTHING, typing): Messages => {
    const drawn = messages
      .filter(({ metadata, type }) => type !== CHAT_MESSAGE_TYPES.ATTACHMENT || metadata)
      .map(readMessage);
    return typing.length > 0 ? [...drawn, ...typing] : drawn;
  },
);

/** What a conversation shows: everything but plain messages without a word. */
export const getVisibleMessages = createSelector([getDrawnMessages], (messages) =>
  messages.filter(
    ({ metadata, text, type }) =>
      text ||
      type !== CHAT_MESSAGE_TYPES.MESSAGE ||
      metadata?.widget ||
      metadata?.user_input?.api_action_button,
  ),
);

/** What the agent's window shows: its conversation ends with the first message that closes it. */
export const getMessagesUntilDismiss = createSelector([getDrawnMessages], (messages) => {
  const end = messages.findIndex(({ metadata }) => metadata?.user_input?.dismiss);
  return end < 0 ? messages : messages.slice(0, end + 1);
});
