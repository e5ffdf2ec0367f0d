import { useEffect, useRef } from 'react';
import { appUIActions } from '#/core/appUI/appUIActions';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { User } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { Icon } from '#/ui/kit/Icon';
import styles from './MainNavigation.module.css';
import type { NavigationEntry } from './navigationEntries';
import { NavigationLink } from './NavigationLink';

interface MoreMenuProps {
  readonly entries: readonly NavigationEntry[];
  readonly user: User;
  readonly onChoose: () => void;
}

/** The last entry of the menu, and the list that it opens. */
export function MoreMenu({ entries, user, onChoose }: MoreMenuProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector(({ appUI }) => appUI.isMoreMenuOpen);
  const button = useRef<HTMLButtonElement>(null);

  useEffect(() => {
    if (!isOpen) return undefined;
    const handleKey = (event: KeyboardEvent) => {
      if (event.key !== 'Escape' || event.defaultPrevented) return;
      dispatch(appUIActions.closeMoreMenu());
      button.current?.focus();
    };
    document.addEventListener('keydown', handleKey);
    return () => document.removeEventListener('keydown', handleKey);
  }, [dispatch, isOpen]);

  return (
    <li>
      <button
        ref={button}
        type="button"
        id="menu-open"
        aria-expanded={isOpen}
        aria-controls="more-nav"
        onClick={() => dispatch(appUIActions.toggleMoreMenu())}
      >
        <Icon name="ellipsis horizontal" />
        <span>{formatMessage({ id: `label.navigation_${isOpen ? 'less' : 'more'}` })}</span>
      </button>
      <ul id="more-nav" className={styles.more} hidden={!isOpen}>
        {entries.map((entry) => (
          <li key={entry.id}>
            <NavigationLink entry={entry} user={user} onChoose={onChoose} />
          </li>
        ))}
      </ul>
    </li>
  );
}
