import { useIntl } from '#/i18n/useIntl';
import { UserNameById } from '#/people/names/UserNameById';
import { useTaskSurroundings } from './TaskSurroundings';

/** Somebody's name on a card; oneself is "Me". */
export function TaskPerson({ userId }: { readonly userId: number | undefined }) {
  const { formatMessage } = useIntl();
  const { currentUserId } = useTaskSurroundings();
  if (userId === currentUserId) return formatMessage({ id: 'label.me' });
  return <UserNameById userId={userId} />;
}
