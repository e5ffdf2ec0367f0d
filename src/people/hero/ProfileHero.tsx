import { isValidElement, type ReactElement, type ReactNode } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useLocation } from '#/core/routes/useLocation';
import type { User } from '#/core/users/records';
import { Button } from '#/ui/kit/Button';
import { classNames } from '#/ui/kit/classNames';
import type { IconName } from '#/ui/kit/icons';
import { UserAvatar } from '../avatars/UserAvatar';
import { formatUserName } from '../names/formatUserName';
import { UserName } from '../names/UserName';
import styles from './ProfileHero.module.css';

export interface HeroLink {
  readonly content: string;
  readonly icon?: IconName;
  readonly to: string;
}

interface ProfileHeroProps {
  readonly user: User;
  /** Stands in the place of the person's picture. It fills a round box. */
  readonly avatar?: ReactNode;
  /** The person's background picture. It covers the banner; without one the company's colour does. */
  readonly background?: ReactNode;
  /** Elements stay as they are; records become links that look like buttons. The small banner has none. */
  readonly buttons?: readonly (ReactElement | HeroLink)[];
  /** Stands in the upper corner. */
  readonly action?: ReactNode;
  /** For menus: the picture leads to the profile. */
  readonly small?: boolean;
}

/** The banner over a person's profile: who it is, what they do, and what can be done about them. */
export function ProfileHero({
  user,
  avatar = <UserAvatar userId={user.id} />,
  background,
  buttons = [],
  action,
  small = false,
}: ProfileHeroProps) {
  return (
    <div
      className={classNames(
        'qvr-hero',
        styles.hero,
        small && styles.small,
        background != null && styles.pictured,
      )}
    >
      {background != null && <div className={styles.background}>{background}</div>}
      {avatar &&
        (small ? <ProfileLink user={user}>{avatar}</ProfileLink> : <Avatar>{avatar}</Avatar>)}
      <div className={styles.content}>
        <div className={styles.who}>
          <UserName as="h2" className={styles.name} user={user} />
          {user.title && <p className={styles.title}>{user.title}</p>}
          {user.department && <p className={styles.group}>{user.department}</p>}
        </div>
        {!small && buttons.length > 0 && (
          <div className={styles.buttons}>{buttons.map(drawButton)}</div>
        )}
      </div>
      {action && <div className={styles.action}>{action}</div>}
    </div>
  );
}

function Avatar({ children }: { readonly children: ReactNode }) {
  return <div className={styles.avatar}>{children}</div>;
}

/** On the profile itself, and as long as there are no profiles, the picture leads nowhere. */
function ProfileLink({ user, children }: { readonly user: User; readonly children: ReactNode }) {
  const { pathname } = useLocation();
  const profile = appRoutes.genPath('app.directory.detail', { userID: user.id });
  if (pathname === profile) return <Avatar>{children}</Avatar>;
  return (
    <Link className={styles.avatar} to={profile} aria-label={formatUserName(user)}>
      {children}
    </Link>
  );
}

function drawButton(button: ReactElement | HeroLink, index: number) {
  if (isValidElement(button)) return <span key={index}>{button}</span>;
  const { content, icon, to } = button;
  return (
    <Button key={index} basic icon={icon} className={styles.link} render={<Link to={to} />}>
      {content}
    </Button>
  );
}
