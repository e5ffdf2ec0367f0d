import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { getMessagesUntilDismiss, getVisibleMessages } from '../chatMessageSelectors';
import { CHAT_MESSAGE_TYPES } from '../records';
import { chooseRoomInput } from './chooseRoomInput';

/** What a room shows, and how people answer it. The window of the agent ends with its goodbye. */
export function useRoomMessages(channelId: string | undefined, inModal: boolean) {
  const currentUserId = useAppSelector(getCurrentUserId);
  const getMessages = inModal ? getMessagesUntilDismiss : getVisibleMessages;
  const messages = useAppSelector((state) => getMessages(state, channelId));
  const last = messages.at(-1);
  return {
    messages,
    /** May stand for somebody who is typing. */
    last,
    newest: messages.findLast(({ type }) => type !== CHAT_MESSAGE_TYPES.TYPING),
    input: chooseRoomInput(last, { currentUserId, inModal }),
  };
}
