import type { User } from '#/core/users/records';
import { useUserData } from '#/people/users/useUserData';
import { useIntl } from '#/i18n/useIntl';
import { UserAvatar } from '#/people/avatars/UserAvatar';
import { SystemNotice } from '../message/SystemNotice';
import styles from './ConversationBeginning.module.css';

/** Above the first message of a conversation with a colleague: who that is. */
export function ConversationBeginning({ userId }: { readonly userId: number }) {
  const { formatMessage } = useIntl();
  const { userData } = useUserData(userId);
  if (!userData) return null;
  const person: User & { readonly about_me?: string | null } = userData;
  const { about_me: about, last_name: lastName, nickname } = person;
  return (
    <div className={styles.beginning}>
      <div className={styles.picture}>
        <UserAvatar userId={userId} />
      </div>
      {about && <p className={styles.about}>{about}</p>}
      <SystemNotice
        text={formatMessage(
          { id: 'message.this_is_the_beggining_of_conversation_with' },
          { name: `${nickname ?? ''} ${lastName ?? ''}`.trim() },
        )}
      />
    </div>
  );
}
