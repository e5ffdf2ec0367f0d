import { useCallback, useEffect, useLayoutEffect, useRef, useState, type RefObject } from 'react';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { classNames } from '#/ui/kit/classNames';
import styles from './Chat.module.css';
import { chatItemRenderers, isDrawn, type ChatItem } from './chatItemRenderers';
import { ChatProvider } from './ChatProvider';
import { getAttached } from './getAttached';
import { getMessageAuthor, type ChatKitUsers } from './getMessageAuthor';
import { PLACEHOLDER_MESSAGES } from './placeholderMessages';
import type { ChatKitMessage } from './records';

export interface ChatProps {
  /** Oldest first. While there are none yet, placeholders stand in their place. */
  readonly messages?: readonly ChatKitMessage[];
  /** Whoever looks at it: their own messages stand at the other side. */
  readonly sessionUserID?: number | null;
  /** The authors by their ids. */
  readonly users?: ChatKitUsers;
}

/** A conversation, kept at its newest message: `<Chat.Provider><Chat messages={messages} sessionUserID={12} /></Chat.Provider>`. */
export const Chat = Object.assign(BoundedChat, { Provider: ChatProvider });

function BoundedChat(props: ChatProps) {
  const { messages } = props;
  return (
    <Boundaries>
      {/* Another list than that of the placeholders: else all that has been said would be read out as news. */}
      <MessageList key={messages ? 'messages' : 'placeholders'} {...props} />
    </Boundaries>
  );
}

function MessageList(props: ChatProps) {
  const { messages } = props;
  // One for all rows: it holds the row that came last.
  const anchor = useRef<HTMLLIElement>(null);
  // Newer browsers answer a scroll with a promise, which no effect may return.
  const handleScrollToBottom = useCallback(() => {
    anchor.current?.scrollIntoView?.({ block: 'end' });
  }, []);
  useLayoutEffect(handleScrollToBottom, [handleScrollToBottom]);
  const newestId = messages?.at(-1)?.id;
  useEffect(() => {
    anchor.current?.scrollIntoView?.({ block: 'nearest', behavior: 'smooth' });
  }, [newestId]);
  return (
    <ul
      data-component="Chat"
      className={classNames(styles.list, !messages && styles.placeholders)}
      aria-live="polite"
      aria-hidden={!messages}
    >
      <ListItems {...props} anchor={anchor} handleScrollToBottom={handleScrollToBottom} />
    </ul>
  );
}

interface ListItemsProps extends ChatProps {
  readonly anchor: RefObject<HTMLLIElement | null>;
  readonly handleScrollToBottom: () => void;
}

function ListItems({
  messages = PLACEHOLDER_MESSAGES,
  sessionUserID,
  users,
  anchor,
  handleScrollToBottom,
}: ListItemsProps) {
  const drawn = messages.filter(isDrawn);
  const [firstId] = useState(drawn[0]?.id);
  const start = drawn.findIndex(({ id }) => id === firstId);
  const items = drawn.flatMap((message, position) =>
    chatItemRenderers[message.type]({
      message,
      attached: getAttached(message, drawn[position - 1], drawn[position + 1]),
      isSessionUser: sessionUserID != null && message.user_id === sessionUserID,
      isTranslated: Boolean(message.isTranslated),
      messageAuthor: getMessageAuthor(users, message.user_id),
      // Whoever reads back to a picture stays there.
      handleScrollToBottom: position < start ? () => undefined : handleScrollToBottom,
    }),
  );
  return items.map((item) => <ListItem key={item.key} item={item} anchor={anchor} />);
}

interface ListItemProps {
  readonly item: ChatItem;
  readonly anchor: RefObject<HTMLLIElement | null>;
}

function ListItem({ item, anchor }: ListItemProps) {
  if ('children' in item) {
    return (
      <li ref={anchor} className={styles.free}>
        <Boundaries>{item.children}</Boundaries>
      </li>
    );
  }
  const { attached, contentPosition, gutter, message } = item;
  const isFollowing = attached === true || attached === 'bottom';
  return (
    <li
      ref={anchor}
      className={classNames(
        styles.item,
        isFollowing && styles.following,
        contentPosition === 'end' && styles.own,
      )}
    >
      <div className={styles.gutter}>{!isFollowing && gutter}</div>
      <div className={styles.message}>
        <Boundaries>{message}</Boundaries>
      </div>
    </li>
  );
}
