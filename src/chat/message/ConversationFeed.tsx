import { useMemo, type KeyboardEvent } from 'react';
import { getTellwynID } from '#/agent/tellwynSelectors';
import { platformDetect } from '#/backend/shells/platformDetect';
import { KbArticleModal } from '#/chat/article/KbArticleModal';
import { parseMarkdown } from '#/chat/markdown/parseMarkdown';
import { MarkdownParserContext } from '#/chat/markdown/useChatNodes';
import type { ChannelType, Message } from '#/chat/records';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { SYSTEM_AVATAR_IMAGES } from '#/ui/pictures/systemAvatars';
import { FeedEntry } from './feed/FeedEntry';
import { markEntry } from './feed/markEntry';
import { useDrawnPart } from './feed/useDrawnPart';
import styles from './ConversationFeed.module.css';
import { SystemNotice } from './SystemNotice';

/** Somebody in a conversation that isn't stored. */
export interface FeedUser {
  readonly id?: number | string;
  /** For those who hear the conversation, where there is no record to take it from. */
  readonly name?: string;
  readonly imageUrl?: string | null;
  readonly isTellwyn?: boolean;
}

export interface ConversationFeedProps {
  /** Oldest first, with a placeholder for each person who is typing. */
  readonly messages: readonly Message[];
  readonly currentUser?: { readonly id?: number };
  readonly channelId?: string;
  readonly channelType?: ChannelType;
  /** The options of the newest message are offered as buttons in the conversation. */
  readonly inlineButtonActive?: boolean;
  /** A service agent looks on: questions can't be answered. */
  readonly isCaseMgmt?: boolean;
  /** It belongs to a case. */
  readonly isScoped?: boolean;
  /** Long texts show only their beginning at first. */
  readonly isExpandable?: boolean;
  readonly hideTellwyn?: boolean;
  /** Whose messages are left out. */
  readonly hideUserID?: readonly number[] | null;
  /** Places of the picked messages among those that are shown. */
  readonly messagesChecked?: readonly number[];
  /** Lets people pick messages. */
  readonly onCheckboxClick?: (position: number) => void;
  /** The other person has left. */
  readonly userDisabled?: boolean;
  /** Who takes part, where the conversation isn't stored. */
  readonly users?: readonly FeedUser[];
  /** Pictures don't lead to people's pages. */
  readonly noAvatarLinks?: boolean;
  /** Somebody has come to the oldest message. Load older ones: what is being read stays in its place. */
  readonly onTopReached?: () => void;
}

/**
 * A conversation: runs of messages by the same person, notices, questions of the agent, and the viewer of its articles.
 * It stands in a `ScrollArea` and draws the newest messages first. Give it the channel's id as its `key`.
 */
export function ConversationFeed({
  messages,
  currentUser,
  channelId = '',
  inlineButtonActive = false,
  isCaseMgmt = false,
  isScoped = false,
  isExpandable = true,
  hideTellwyn = false,
  hideUserID,
  messagesChecked = [],
  onCheckboxClick,
  userDisabled = false,
  users,
  noAvatarLinks = false,
  onTopReached,
  channelType,
}: ConversationFeedProps) {
  const { formatMessage } = useIntl();
  const agentId = useAppSelector(getTellwynID);
  const shown = useMemo(
    () =>
      hideTellwyn || hideUserID?.length
        ? messages.filter(
            ({ user_id: author }) =>
              !(hideTellwyn && author === agentId) && !hideUserID?.includes(Number(author)),
          )
        : messages,
    [messages, agentId, hideTellwyn, hideUserID],
  );
  const { top, first, openedAt } = useDrawnPart(shown, onTopReached);
  const newest = messages.at(-1);
  const drawn = shown.slice(first);
  const hasIds = drawn.every(({ id }) => id);

  return (
    <MarkdownParserContext value={parseMarkdown}>
      {/* oxlint-disable-next-line jsx-a11y/no-static-element-interactions -- the keys are for the entries, which take the focus */}
      <div
        data-component="ConversationFeed"
        className={styles.feed}
        aria-live="polite"
        onKeyDown={moveFocus}
      >
        <div ref={top} />
        {drawn.map((message, index) => {
          const position = first + index;
          // One that isn't drawn yet changes nothing: the page would move for it.
          const previous = drawn[index - 1];
          const author = Number(message.user_id);
          const user = users?.find(({ id }) => Number(id) === author);
          return (
            <FeedEntry
              key={hasIds ? message.id : position}
              {...markEntry(message, previous, shown[position + 1])}
              message={message}
              isMe={author === currentUser?.id}
              authorName={user?.name}
              isTellwyn={user?.isTellwyn ?? (agentId !== null && author === agentId)}
              avatarUrl={user?.isTellwyn ? undefined : findPicture(user)}
              isNewest={message === newest}
              isNew={message.sys_date_created > openedAt}
              hasButtons={inlineButtonActive && position === shown.length - 1}
              channelId={channelId}
              channelType={channelType}
              isCaseMgmt={isCaseMgmt}
              isScoped={isScoped}
              isExpandable={isExpandable}
              isProfileLink={!noAvatarLinks && !users}
              position={onCheckboxClick ? position : 0}
              checked={messagesChecked.includes(position)}
              onCheckboxClick={onCheckboxClick}
            />
          );
        })}
        {userDisabled && (
          <SystemNotice text={formatMessage({ id: 'message.user_has_been_disabled' })} />
        )}
        <KbArticleModal />
      </div>
    </MarkdownParserContext>
  );
}

/** In a shell, the pictures of the system's own people lie beside the page. */
function findPicture(user: FeedUser | undefined): string | undefined {
  const address = user?.imageUrl ?? undefined;
  const isInShell = platformDetect.isMobileShell() || platformDetect.isDesktopShell();
  return (isInShell && address && SYSTEM_AVATAR_IMAGES[address]) || address;
}

/** The arrow keys go from message to message. */
function moveFocus(event: KeyboardEvent<HTMLElement>): void {
  const step = { ArrowUp: -1, ArrowDown: 1 }[event.key];
  const entries = [
    ...event.currentTarget.querySelectorAll<HTMLElement>('[data-component=ChatMessage]'),
  ];
  const current = entries.findIndex((entry) => entry === event.target);
  if (!step || current < 0) return;
  event.preventDefault();
  entries[current + step]?.focus();
}
