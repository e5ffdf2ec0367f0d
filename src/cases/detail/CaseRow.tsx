import type { ReactNode } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { UserAvatar } from '#/people/avatars/UserAvatar';
import { UserNameById } from '#/people/names/UserNameById';
import styles from './CaseDetail.module.css';

interface CaseRowProps {
  readonly label: string;
  readonly labelId?: string;
  readonly children: ReactNode;
  /** What can be done about it. */
  readonly actions?: ReactNode;
  readonly actionsId?: string;
}

/** Who or what a case has to do with, and the buttons that change it. Rows stand below each other. */
export function CaseRow({ label, labelId, children, actions, actionsId }: CaseRowProps) {
  return (
    <fieldset aria-label={label}>
      <div className={styles.row}>
        <span id={labelId} className={styles.label}>
          {label}
        </span>
        <div className={styles.value}>{children}</div>
        {actions && (
          <div id={actionsId} className={styles.actions}>
            {actions}
          </div>
        )}
      </div>
    </fieldset>
  );
}

/** Somebody's picture and name; oneself is "Me". */
export function CasePerson({
  userId,
  meId,
}: {
  readonly userId: number;
  /** Id of the element with that word. */
  readonly meId?: string;
}) {
  const { formatMessage } = useIntl();
  const currentUserId = useAppSelector(getCurrentUserId);
  return (
    <span className={styles.person}>
      <span className={styles.face}>
        <UserAvatar userId={userId} isProfileLink />
      </span>
      {userId === currentUserId ? (
        <strong id={meId}>{formatMessage({ id: 'label.me' })}</strong>
      ) : (
        <UserNameById userId={userId} />
      )}
    </span>
  );
}
