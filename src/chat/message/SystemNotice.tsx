import type { ReactNode } from 'react';
import type { Message } from '#/chat/records';
import styles from './SystemNotice.module.css';

interface SystemNoticeProps {
  readonly comment?: Message | null;
  /** Stands in where there is no message. */
  readonly text?: ReactNode;
}

/** A line between the messages: something happened, and nobody said it. `<SystemNotice text="User has been deactivated" />` */
export function SystemNotice({ comment, text = '' }: SystemNoticeProps) {
  return (
    <div className={styles.notice}>
      <span className="message">{comment ? comment.text : text}</span>
    </div>
  );
}
