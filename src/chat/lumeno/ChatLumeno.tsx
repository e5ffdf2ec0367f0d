import { useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { selectEntity } from '#/core/entities/entitySelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUserId } from '#/core/users/currentUser';
import { Chat } from '#/lumeno/chat/Chat';
import { classNames } from '#/ui/kit/classNames';
import { getDirectChannelWithUser } from '../channelSelectors';
import { getChannelMessages } from '../chatMessageSelectors';
import { loadNews } from '../loadNews';
import { parseMarkdown } from '../markdown/parseMarkdown';
import { MarkdownParserContext } from '../markdown/useChatNodes';
import { useDrawnPart } from '../message/feed/useDrawnPart';
import { readMessage } from '../readMessage';
import type { Channel, Message } from '../records';
import { getChannelType, isSameConversation } from '../room/roomSelectors';
import styles from './ChatLumeno.module.css';
import { initializeChat, type ChatLumenoProps } from './initializeChat';
import { toChatKitMessages } from './toChatKitMessages';

const NOTHING: readonly Message[] = [];

/** A conversation to read, drawn with the chat kit: `<ChatLumeno withUserId={12} />`. */
export function ChatLumeno(props: ChatLumenoProps) {
  const currentUserId = useAppSelector(getCurrentUserId);
  const channel = useAppSelector((state) => selectShown(state, props), isSameConversation);
  const messages = useAppSelector((state) => getChannelMessages(state, channel?.id));
  const { top, first } = useDrawnPart(messages ?? NOTHING);
  const converted = useMemo(
    () => messages && toChatKitMessages(messages.slice(first).map(readMessage).reverse()),
    [messages, first],
  );
  useLoadedConversation(props, channel);

  return (
    <MarkdownParserContext value={parseMarkdown}>
      <div className={classNames(styles.place, props.supportChannelStart && styles.window)}>
        <Chat.Provider>
          <div ref={top} />
          <Chat messages={converted} sessionUserID={currentUserId} />
        </Chat.Provider>
      </div>
    </MarkdownParserContext>
  );
}

/** Loads the conversation, and after a lost connection what was said meanwhile. */
function useLoadedConversation(props: ChatLumenoProps, channel: Channel | undefined) {
  const { channelId, isApprovalConversation, isCaseMgmt, isChannelAdmin, withUserId } = props;
  const dispatch = useAppDispatch();
  useEffect(() => {
    const place = { channelId, isApprovalConversation, isCaseMgmt, isChannelAdmin, withUserId };
    dispatch(initializeChat(place)).catch(console.error);
  }, [dispatch, channelId, isApprovalConversation, isCaseMgmt, isChannelAdmin, withUserId]);

  const connection = useAppSelector(({ ws }) => (ws.open ? ws.times_opened : 0));
  const known = useRef(connection);
  const catchUp = useEffectEvent(() => {
    if (channel) dispatch(loadNews(channel.id, getChannelType(props, channel), isChannelAdmin));
  });
  useEffect(() => {
    if (connection === 0 || connection === known.current) return;
    known.current = connection;
    catchUp();
  }, [connection]);
}

function selectShown(
  state: RootState,
  { channelId, directChannelId, supportChannelStart, withUserId }: ChatLumenoProps,
): Channel | undefined {
  if (withUserId) return getDirectChannelWithUser(state, withUserId);
  const agentId = supportChannelStart ? state.tellwyn.selectedSupportChannel : undefined;
  return selectEntity(state, 'channels', channelId || directChannelId || agentId);
}
