import type { MouseEvent, ReactNode } from 'react';
import { classNames } from '#/ui/kit/classNames';
import styles from './BubbleFrame.module.css';

/** Where a bubble stands in its run, which decides about its corners. */
export interface BubblePlace {
  readonly isMe?: boolean;
  readonly isFirstMessage?: boolean;
  readonly isLastMessage?: boolean;
  readonly hideAvatar?: boolean;
}

export type DownloadHandler = (event: MouseEvent<HTMLAnchorElement>) => void;

interface BubbleFrameProps extends BubblePlace {
  readonly userId?: number | null;
  /** Makes the bubble a link to a file. */
  readonly download?: string;
  readonly onDownload?: DownloadHandler;
  /** Makes it a button. */
  readonly onPress?: () => void;
  readonly className?: string;
  readonly children: ReactNode;
}

/** The box in which something is said. Inside a run the corners on the sender's side are small. */
export function BubbleFrame({
  userId,
  download,
  onDownload,
  onPress,
  className,
  children,
  ...place
}: BubbleFrameProps) {
  const props = {
    'data-component': 'ChatMessageBubble',
    'data-uid': userId ?? undefined,
    className: classNames(
      getBubbleClass(place),
      (download || onPress) && styles.pressable,
      className,
    ),
  };
  if (download) {
    return (
      <a {...props} href={download} download target="_blank" rel="noreferrer" onClick={onDownload}>
        {children}
      </a>
    );
  }
  return onPress ? (
    <button type="button" {...props} onClick={onPress}>
      {children}
    </button>
  ) : (
    <div {...props}>{children}</div>
  );
}

/** The look of a bubble, for pictures and players too. */
export function getBubbleClass({
  isMe = false,
  isFirstMessage = false,
  isLastMessage = false,
  hideAvatar = false,
}: BubblePlace): string {
  return classNames(
    styles.bubble,
    isMe && styles.mine,
    isFirstMessage && styles.first,
    isLastMessage && styles.last,
    isFirstMessage && !hideAvatar && styles.pointing,
  );
}
