import type { ComponentPropsWithoutRef, ElementType, ReactNode } from 'react';
import { Icon } from '#/ui/kit/Icon';
import type { IconName } from '#/ui/kit/icons';
import styles from './AdminNav.module.css';

export interface NavLinkEntry {
  readonly label: string;
  readonly icon?: IconName;
  /** What draws the link: "a", or the router's `NavLink`, which marks the page that is open. */
  readonly linkComponent?: ElementType;
  readonly linkComponentProps?: ComponentPropsWithoutRef<'a'> & { readonly to?: string };
  /** Stands at the far end. */
  readonly post?: ReactNode;
}

export function NavLink({
  label,
  icon,
  linkComponent: Link = 'a',
  linkComponentProps,
  post,
}: NavLinkEntry) {
  return (
    <Link {...linkComponentProps}>
      {icon && <Icon name={icon} />}
      <span className={styles.label}>{label}</span>
      {post}
    </Link>
  );
}
