import { memo } from 'react';
import { ChatMessageAttachment } from '#/chat/attachment/ChatMessageAttachment';
import type { ChannelType, MessageMetadata } from '#/chat/records';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { classNames } from '#/ui/kit/classNames';
import type { BubblePlace, DownloadHandler } from './bubbles/BubbleFrame';
import { AuthorName } from './bubbles/AuthorName';
import { ChatMessageAvatar } from './bubbles/ChatMessageAvatar';
import { ChatMessageCheckbox } from './bubbles/ChatMessageCheckbox';
import { ChatMessageTextGroup } from './bubbles/ChatMessageTextGroup';
import styles from './ChatMessage.module.css';
import type { DateTimeFormat } from './dateTimeFormat';
import type { ChatInput } from './inputKinds';
import { ChatMessageInput } from './inputs/ChatMessageInput';

export interface ChatMessageProps extends BubblePlace {
  readonly messageText?: string;
  readonly attachment?: MessageMetadata | null;
  /** Asks for an answer. */
  readonly input?: ChatInput;
  /** Said once the answer was given. */
  readonly inputResponse?: string;
  /** Somebody is writing. */
  readonly typing?: boolean;
  readonly userId?: number | null;
  /** Of somebody who has no record. */
  readonly authorName?: string;
  readonly avatarUrl?: string;
  readonly isTellwyn?: boolean;
  readonly showTimeStamp?: boolean;
  readonly timeStamp?: string;
  readonly checked?: boolean;
  /** Puts a box before the entry, to pick it. */
  readonly onCheckboxClick?: () => void;
  /** Fetches a file in place of its link. */
  readonly onDownload?: DownloadHandler;
  readonly onImageLoaded?: (address: string) => void;
  readonly isCaseMgmt?: boolean;
  readonly isExpandable?: boolean;
  readonly isScoped?: boolean;
  readonly paramValues?: MessageMetadata['param_values'];
  readonly channelId?: string;
  readonly channelType?: ChannelType;
  readonly dateTimeFormat?: DateTimeFormat;
  /** The picture leads to the person's page. */
  readonly isProfileLink?: boolean;
  /** It arrived while the conversation was open: screen readers say it. */
  readonly isNew?: boolean;
  /** False where the arrow keys lead to it from another entry. */
  readonly isTabStop?: boolean;
}

/**
 * One entry of a conversation: a picture, and beside it bubbles of text, a file or a question.
 * `<ChatMessage messageText="Lunch?" userId={12} isFirstMessage isLastMessage />`
 */
export const ChatMessage = memo(function ChatMessage({
  messageText = '',
  attachment,
  input,
  inputResponse,
  typing = false,
  userId,
  authorName,
  avatarUrl,
  isTellwyn,
  checked,
  onCheckboxClick,
  onDownload,
  onImageLoaded,
  isCaseMgmt,
  isProfileLink,
  isNew = false,
  isTabStop = true,
  channelId,
  isExpandable,
  isScoped,
  paramValues,
  channelType,
  dateTimeFormat,
  ...place
}: ChatMessageProps) {
  const { isMe = false, isFirstMessage = false, isLastMessage = false, hideAvatar } = place;
  const isLaunch = input?.type === 'BUTTON' && input.value === null;
  const isQuestion = input !== undefined && input.type !== 'BUTTON';
  const avatar = (
    <ChatMessageAvatar
      userId={userId}
      avatarUrl={avatarUrl}
      isTellwyn={isTellwyn}
      isProfileLink={isProfileLink && !isMe}
      empty={!isFirstMessage || hideAvatar || isLaunch || isQuestion}
    />
  );
  return (
    <article
      data-component="ChatMessage"
      // oxlint-disable-next-line jsx-a11y/no-noninteractive-tabindex -- reading goes from message to message
      tabIndex={isTabStop ? 0 : -1}
      aria-live={isNew ? undefined : 'off'}
      className={classNames(
        styles.entry,
        isFirstMessage && styles.first,
        isLastMessage && styles.last,
      )}
    >
      <Boundaries resetKey={input ?? attachment ?? messageText}>
        {onCheckboxClick && (
          <ChatMessageCheckbox checked={checked} onCheckboxClick={onCheckboxClick} />
        )}
        {!input && (
          <AuthorName userId={userId} givenName={authorName} isMe={isMe} isTellwyn={isTellwyn} />
        )}
        {(!isMe || isLaunch) && avatar}
        {(typing || (messageText && !input)) && (
          <ChatMessageTextGroup
            {...place}
            text={messageText}
            typing={typing}
            userId={userId}
            isTellwyn={isTellwyn}
            isExpandable={isExpandable}
            isScoped={isScoped}
            paramValues={paramValues}
            channelId={channelId}
            channelType={channelType}
            dateTimeFormat={dateTimeFormat}
          />
        )}
        {attachment && (
          <ChatMessageAttachment
            {...place}
            attachment={attachment}
            onDownload={onDownload}
            onImageLoaded={onImageLoaded}
          />
        )}
        {input && (
          <ChatMessageInput
            {...place}
            input={input}
            inputResponse={inputResponse}
            messageText={messageText}
            channelId={channelId}
            isCaseMgmt={isCaseMgmt}
          />
        )}
        {isMe && !isLaunch && !isQuestion && avatar}
      </Boundaries>
    </article>
  );
});
