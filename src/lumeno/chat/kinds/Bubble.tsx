import type { ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import styles from './Bubble.module.css';

export interface BubbleProps {
  readonly authorName?: string;
  /** Whoever looks at it has written it. */
  readonly isSessionUser?: boolean;
  readonly timestamp?: string;
}

interface FilledBubbleProps extends BubbleProps {
  /** The kind of message. */
  readonly name: string;
  /** A small remark beside the time. */
  readonly details?: ReactNode;
  readonly children?: ReactNode;
}

/** What somebody has said, with who and when above it. */
export function Bubble({
  name,
  authorName,
  isSessionUser = false,
  timestamp,
  details,
  children,
}: FilledBubbleProps) {
  const { formatMessage } = useIntl();
  return (
    <div data-component={name} className={classNames(styles.bubble, isSessionUser && styles.own)}>
      <div className={styles.head}>
        {authorName && <span className={styles.author}>{authorName}</span>}
        {/* Others see it by the side on which it stands. */}
        {!authorName && isSessionUser && (
          <span className="only-heard">{formatMessage({ id: 'ui.chat.you' })}</span>
        )}
        {timestamp && <span>{timestamp}</span>}
        {details}
      </div>
      {children}
    </div>
  );
}
