import type { ReactNode } from 'react';
import { classNames } from '#/ui/kit/classNames';
import styles from './ChatMessageGroup.module.css';
import { ChatMessageTimeStamp } from './ChatMessageTimeStamp';

export interface ChatMessageGroupProps {
  readonly isMe?: boolean;
  /** As wide as the conversation, for what waits for an answer. */
  readonly isWide?: boolean;
  readonly isLastMessage?: boolean;
  readonly showTimeStamp?: boolean;
  readonly timeStamp?: string;
  readonly children?: ReactNode;
}

/** The column beside the avatar, on its sender's side, with the time below where it is due. */
export function ChatMessageGroup({
  isMe = false,
  isWide = false,
  isLastMessage = false,
  showTimeStamp = false,
  timeStamp,
  children,
}: ChatMessageGroupProps) {
  return (
    <div
      className={classNames(styles.group, isMe && !isWide && styles.mine, isWide && styles.wide)}
    >
      {children}
      {isLastMessage && showTimeStamp && timeStamp && (
        <ChatMessageTimeStamp timeStamp={timeStamp} />
      )}
    </div>
  );
}
