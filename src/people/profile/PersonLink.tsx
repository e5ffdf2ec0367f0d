import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { UserAvatar } from '../avatars/UserAvatar';
import { UserNameById } from '../names/UserNameById';
import styles from './profile.module.css';

/** Leads to another person's profile. Loads who it is when that isn't known. */
export function PersonLink({ userId }: { readonly userId: number }) {
  return (
    <Link
      className={styles.person}
      to={appRoutes.genPath('app.directory.detail', { userID: userId })}
    >
      <span className={styles.face}>
        <UserAvatar userId={userId} />
      </span>
      <UserNameById userId={userId} />
    </Link>
  );
}
