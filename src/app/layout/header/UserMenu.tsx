import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import type { User } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { formatUserName } from '#/people/names/formatUserName';
import { UserAvatar } from '#/people/avatars/UserAvatar';
import { Button } from '#/ui/kit/Button';
import { Icon } from '#/ui/kit/Icon';
import { Menu } from '#/ui/kit/Menu';
import styles from './UserMenu.module.css';
import { useUserMenuItems } from './useUserMenuItems';

/** Who is signed in, and what concerns only them. */
export function UserMenu() {
  const user = useAppSelector(getCurrentUser);
  return user ? <KnownUserMenu user={user} /> : <WayOut />;
}

function KnownUserMenu({ user }: { readonly user: User }) {
  const { formatMessage } = useIntl();
  const items = useUserMenuItems(user);
  const name = formatUserName(user);
  return (
    <Menu
      placement="bottom end"
      trigger={
        <button
          type="button"
          className={styles.trigger}
          aria-label={formatMessage({ id: 'ui.frame.user_menu' }, { name })}
        >
          <span className={styles.picture}>
            <UserAvatar userId={user.id} />
          </span>
          <span className={styles.name}>{name}</span>
          <Icon name="chevron down" className={styles.arrow} />
        </button>
      }
      items={items}
    />
  );
}

/** While the start has not told who it is, and when it fails, people can still leave. */
function WayOut() {
  const { formatMessage } = useIntl();
  return (
    <Button
      transparent
      icon="sign out"
      aria-label={formatMessage({ id: 'label.navigation_logout' })}
      className={styles.wayOut}
      render={<Link to={appRoutes.genPath('logout')} />}
    />
  );
}
