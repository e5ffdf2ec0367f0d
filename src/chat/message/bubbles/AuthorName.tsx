import { useAppSelector } from '#/core/store/hooks';
import { getUserById } from '#/core/users/getUserById';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { formatUserName } from '#/people/names/formatUserName';

interface AuthorNameProps {
  readonly userId?: number | null;
  /** Of somebody who has no record. */
  readonly givenName?: string;
  readonly isMe: boolean;
  readonly isTellwyn?: boolean;
}

/** Says who speaks, to those who can't see the pictures and the sides. The picture has the record loaded. */
export function AuthorName({ userId, givenName, isMe, isTellwyn }: AuthorNameProps) {
  const { formatMessage } = useIntl();
  const user = useAppSelector((state) => getUserById(state, userId));
  let name = givenName ?? formatUserName(user ?? {});
  if (isTellwyn) name = formatMessage({ id: 'label.navigation_tellwyn' });
  if (isMe) name = formatMessage({ id: 'ui.chat.you' });
  return <span className="only-heard">{withLabel(name)}</span>;
}
