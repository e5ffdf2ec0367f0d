import { useIntl } from '#/i18n/useIntl';
import { UserNameById } from '#/people/names/UserNameById';

interface AuthorNameProps {
  readonly userId?: number | null;
  readonly isMe: boolean;
  readonly isTellwyn?: boolean;
}

/** Says who speaks, to those who can't see the pictures and the sides. */
export function AuthorName({ userId, isMe, isTellwyn }: AuthorNameProps) {
  const { formatMessage } = useIntl();
  if (isMe || isTellwyn) {
    const id = isMe ? 'ui.chat.you' : 'label.navigation_tellwyn';
    return <span className="only-heard">{formatMessage({ id })}:</span>;
  }
  return userId ? <UserNameById className="only-heard" userId={userId} /> : null;
}
