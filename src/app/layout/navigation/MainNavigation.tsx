import { useEffect, useRef } from 'react';
import { selectUnreadTotalOrZero } from '#/app/root/unreadSelectors';
import { appUIActions } from '#/core/appUI/appUIActions';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { User } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { ProfileHero } from '#/people/hero/ProfileHero';
import { UserAvatar } from '#/ui/avatars/UserAvatar';
import { classNames } from '#/ui/kit/classNames';
import { Icon } from '#/ui/kit/Icon';
import { isEntryOffered } from './isEntryOffered';
import styles from './MainNavigation.module.css';
import { MAIN_ENTRIES, MORE_ENTRIES } from './navigationEntries';
import { NavigationLink } from './NavigationLink';
import { UnreadBadge } from './UnreadBadge';
import { useMenuSituation } from './useMenuSituation';

/** The ways into the application: a column beside the page, on a phone a bar below it. */
export function MainNavigation({ currentUser }: { readonly currentUser: User }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isMoreOpen = useAppSelector(({ appUI }) => appUI.isMoreMenuOpen);
  const unreadCount = useAppSelector(selectUnreadTotalOrZero);
  const moreButton = useRef<HTMLButtonElement>(null);
  const situation = useMenuSituation(currentUser);
  const close = () => void dispatch(appUIActions.closeMoreMenu());
  const main = MAIN_ENTRIES.filter((entry) => isEntryOffered(entry, situation));
  const more = MORE_ENTRIES.filter((entry) => isEntryOffered(entry, situation));

  useEffect(() => {
    if (!isMoreOpen) return undefined;
    const handleKey = (event: KeyboardEvent) => {
      if (event.key !== 'Escape' || event.defaultPrevented) return;
      dispatch(appUIActions.closeMoreMenu());
      moreButton.current?.focus();
    };
    document.addEventListener('keydown', handleKey);
    return () => document.removeEventListener('keydown', handleKey);
  }, [dispatch, isMoreOpen]);

  return (
    <nav
      id="qvr-nav"
      className={styles.navigation}
      aria-label={formatMessage({ id: 'ui.frame.navigation' })}
    >
      <div className={styles.hero}>
        <ProfileHero small user={currentUser} avatar={<UserAvatar userId={currentUser.id} />} />
      </div>
      <ul className={classNames('main-nav', styles.main)}>
        {main.map((entry) => (
          <li key={entry.id}>
            <NavigationLink entry={entry} user={currentUser} hasIcon onChoose={close}>
              {entry.id === 'nav-socialize' && <UnreadBadge count={unreadCount} />}
            </NavigationLink>
          </li>
        ))}
        {more.length > 0 && (
          <li>
            <button
              ref={moreButton}
              type="button"
              id="menu-open"
              aria-expanded={isMoreOpen}
              aria-controls="more-nav"
              onClick={() => dispatch(appUIActions.toggleMoreMenu())}
            >
              <Icon name="ellipsis horizontal" className="qvr-icon" />
              <span>
                {formatMessage({
                  id: isMoreOpen ? 'label.navigation_less' : 'label.navigation_more',
                })}
              </span>
            </button>
          </li>
        )}
      </ul>
      <ul id="more-nav" className={classNames('more-nav', styles.more)} hidden={!isMoreOpen}>
        {more.map((entry) => (
          <li key={entry.id}>
            <NavigationLink entry={entry} user={currentUser} onChoose={close} />
          </li>
        ))}
      </ul>
    </nav>
  );
}
