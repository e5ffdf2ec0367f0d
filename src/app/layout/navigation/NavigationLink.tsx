import type { ReactNode } from 'react';
import { Link } from '#/core/routes/Link';
import { useLocation } from '#/core/routes/useLocation';
import { useAppSelector } from '#/core/store/hooks';
import type { User } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { Icon } from '#/ui/kit/Icon';
import { getSectionName } from '../getSectionName';
import { getEntryPath } from './getEntryPath';
import type { NavigationEntry } from './navigationEntries';

interface NavigationLinkProps {
  readonly entry: NavigationEntry;
  readonly user: User;
  /** The entries behind "More" have only words. */
  readonly hasIcon?: boolean;
  /** Closes the menu behind "More". */
  readonly onChoose: () => void;
  readonly children?: ReactNode;
}

/** An entry is marked while any page of its section is open: each section has one entry. */
export function NavigationLink({ entry, user, hasIcon, onChoose, children }: NavigationLinkProps) {
  const { pathname } = useLocation();
  const text = useEntryText(entry);
  const path = getEntryPath(entry, user);
  const isActive =
    entry.route === 'app.directory.detail'
      ? pathname === path
      : getSectionName(pathname) === getSectionName(path);
  return (
    <Link
      to={path}
      id={entry.id}
      data-testid={entry.id}
      aria-current={isActive ? 'page' : undefined}
      onClick={onChoose}
    >
      {hasIcon && entry.icon && <Icon name={entry.icon} />}
      <span>{text}</span>
      {children}
    </Link>
  );
}

/** The company may have a name of its own for the shop. */
function useEntryText({ route, text }: NavigationEntry): string {
  const { formatMessage } = useIntl();
  const shopLabel = useAppSelector(({ appUI }) => appUI.menuCustomization?.shopLabel);
  return (route === 'app.catalog' && shopLabel) || formatMessage({ id: text });
}
