import { memo } from 'react';
import { UserAvatar } from '#/people/avatars/UserAvatar';
import styles from './ChatMessageAvatar.module.css';

interface ChatMessageAvatarProps {
  readonly userId?: number | null;
  /** A picture that came with the conversation. */
  readonly avatarUrl?: string;
  readonly isTellwyn?: boolean;
  /** Only keeps the place, so that a run stays in line. */
  readonly empty?: boolean;
  readonly isProfileLink?: boolean;
}

export const ChatMessageAvatar = memo(function ChatMessageAvatar({
  userId,
  avatarUrl,
  isTellwyn = false,
  empty = false,
  isProfileLink = false,
}: ChatMessageAvatarProps) {
  return (
    <div className={styles.avatar}>
      {!empty && (
        <UserAvatar
          userId={userId}
          userImgUrl={avatarUrl}
          isTellwyn={isTellwyn}
          isProfileLink={isProfileLink && !isTellwyn}
        />
      )}
    </div>
  );
});
