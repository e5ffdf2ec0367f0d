import type { ComponentPropsWithoutRef, ElementType } from 'react';
import { useIntl } from '#/i18n/useIntl';
import styles from './SectionTabs.module.css';

export interface SectionLink {
  readonly label: string;
  /** What draws the link: "a", or the router's `NavLink`, which marks the page that is open. */
  readonly linkComponent?: ElementType;
  readonly linkComponentProps?: ComponentPropsWithoutRef<'a'> & { readonly to?: string };
}

/** The pages of a section, side by side above the one that is open. */
export function SectionTabs({ links }: { readonly links: readonly SectionLink[] }) {
  const { formatMessage } = useIntl();
  return (
    <nav className={styles.tabs} aria-label={formatMessage({ id: 'console.frame.section' })}>
      {links.map(({ label, linkComponent: Link = 'a', linkComponentProps }) => (
        <Link key={label} {...linkComponentProps}>
          {linkComponentProps?.children ?? label}
        </Link>
      ))}
    </nav>
  );
}
