import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import type { User } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { UserPicture } from '#/people/avatars/UserPicture';
import { UserName } from '#/people/names/UserName';
import styles from './progress.module.css';

interface NewHireHeaderProps {
  readonly user: User;
  readonly manager: User;
}

/** Who the new colleague is, whom they work for, and since when. */
export function NewHireHeader({ user, manager }: NewHireHeaderProps) {
  const { formatMessage, locale } = useIntl();
  const genPath = ({ id }: User) => appRoutes.genPath('app.directory.detail', { userID: id });
  const day = formatLocalizedDate(user.start_date, false, locale);
  return (
    <div className={styles.head}>
      <Link to={genPath(user)} aria-hidden tabIndex={-1}>
        <UserPicture user={user} thumb width={64} />
      </Link>
      <div>
        <h3 className={styles.name}>
          <Link to={genPath(user)}>
            <UserName user={user} />
          </Link>
        </h3>
        <div>
          {withLabel(formatMessage({ id: 'label.manager' }))}
          <Link to={genPath(manager)}>
            <UserName user={manager} />
          </Link>
        </div>
        {day && <div>{formatMessage({ id: 'ui.progress.start' }, { day })}</div>}
      </div>
    </div>
  );
}
