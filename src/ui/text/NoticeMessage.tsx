import type { ComponentProps, ReactNode } from 'react';
import { Message, type MessageProps } from '#/ui/kit/Message';
import { EmptyPicture } from '#/ui/pictures/EmptyPicture';
import styles from './NoticeMessage.module.css';

interface NoticeMessageProps extends Pick<MessageProps, 'icon' | 'size'> {
  readonly header?: ReactNode;
  readonly content?: ReactNode;
  /** Something is wrong. */
  readonly negative?: boolean;
  /** For a list that is empty: the picture of what there is none of, instead of a box. */
  readonly picture?: ComponentProps<typeof EmptyPicture>['of'];
}

/**
 * Says in a list or panel why there is nothing else: `<NoticeMessage negative header="Error" content={reason} />`,
 * `<NoticeMessage picture="search" content="No matching results" />`.
 */
export function NoticeMessage({ header, content, negative, picture, ...rest }: NoticeMessageProps) {
  if (!picture) {
    return (
      <Message {...rest} kind={negative ? 'error' : 'info'} header={header}>
        {content}
      </Message>
    );
  }
  return (
    <div className={styles.empty}>
      <EmptyPicture of={picture} />
      {header != null && <p className={styles.header}>{header}</p>}
      {content != null && <p>{content}</p>}
    </div>
  );
}
