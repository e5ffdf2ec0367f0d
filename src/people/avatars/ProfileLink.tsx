import type { ReactNode } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useAppSelector } from '#/core/store/hooks';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import type { User } from '#/core/users/records';
import { formatUserName } from '../names/formatUserName';
import styles from './avatars.module.css';

interface ProfileLinkProps {
  readonly user: User | null | undefined;
  readonly children: ReactNode;
}

/**
 * Makes a picture lead to the person's page, where the company allows it and the person still works there. Tab passes
 * it by, for the name beside it leads there, too.
 */
export function ProfileLink({ user, children }: ProfileLinkProps) {
  const isForbidden = useAppSelector((state) =>
    Boolean(getTenantFeatureFlags(state)['disableDirectory_disableLinksToProfiles']),
  );
  const canLink = user?.id && user.is_active !== false && !isForbidden;
  if (!canLink) return children;
  return (
    <Link
      className={styles.link}
      to={appRoutes.genPath('app.directory.detail', { userID: user.id })}
      tabIndex={-1}
      // Names the link as well: initials in it are a picture, and no other name of it.
      title={formatUserName(user)}
    >
      {children}
    </Link>
  );
}
