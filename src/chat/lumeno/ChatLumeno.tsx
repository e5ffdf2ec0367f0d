import { useEffect, useMemo } from 'react';
import { selectEntity } from '#/core/entities/entitySelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUserId } from '#/core/users/currentUser';
import { Chat } from '#/lumeno/chat/Chat';
import { classNames } from '#/ui/kit/classNames';
import { getDirectChannelWithUser } from '../channelSelectors';
import { getChannelMessages } from '../chatMessageSelectors';
import { parseMarkdown } from '../markdown/parseMarkdown';
import { MarkdownParserContext } from '../markdown/useChatNodes';
import { readMessage } from '../readMessage';
import styles from './ChatLumeno.module.css';
import { initializeChat, type ChatLumenoProps } from './initializeChat';
import { toChatKitMessages } from './toChatKitMessages';

/** A conversation to read, drawn with the chat kit: `<ChatLumeno withUserId={12} />`. */
export function ChatLumeno(props: ChatLumenoProps) {
  const { channelId, supportChannelStart, withUserId } = props;
  const { isApprovalConversation, isCaseMgmt, isChannelAdmin } = props;
  const dispatch = useAppDispatch();
  const currentUserId = useAppSelector(getCurrentUserId);
  const messages = useAppSelector((state) =>
    getChannelMessages(state, selectShownId(state, props)),
  );
  // A new list scrolls to its end: nobody could read back if every change in the store made one.
  const converted = useMemo(
    () => messages && toChatKitMessages(messages.map(readMessage).reverse()),
    [messages],
  );

  useEffect(() => {
    const place = { channelId, isApprovalConversation, isCaseMgmt, isChannelAdmin, withUserId };
    dispatch(initializeChat(place)).catch(console.error);
  }, [dispatch, channelId, isApprovalConversation, isCaseMgmt, isChannelAdmin, withUserId]);

  return (
    <MarkdownParserContext value={parseMarkdown}>
      <div className={classNames(styles.place, supportChannelStart && styles.window)}>
        <Chat.Provider>
          <Chat messages={converted} sessionUserID={currentUserId} />
        </Chat.Provider>
      </div>
    </MarkdownParserContext>
  );
}

function selectShownId(
  state: RootState,
  { channelId, directChannelId, supportChannelStart, withUserId }: ChatLumenoProps,
): string | undefined {
  if (withUserId) return getDirectChannelWithUser(state, withUserId)?.id;
  const agentId = supportChannelStart ? state.tellwyn.selectedSupportChannel : undefined;
  return selectEntity(state, 'channels', channelId || directChannelId || agentId)?.id;
}
