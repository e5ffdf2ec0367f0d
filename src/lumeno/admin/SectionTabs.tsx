import { useEffect, useRef, type ComponentPropsWithoutRef, type ElementType } from 'react';
import { useLocation } from '#/core/routes/useLocation';
import { useIntl } from '#/i18n/useIntl';
import styles from './SectionTabs.module.css';

export interface SectionLink {
  readonly label: string;
  /** It stands there, but leads nowhere yet. */
  readonly isOff?: boolean;
  /** What draws the link: "a", or the router's `NavLink`, which marks the page that is open. */
  readonly linkComponent?: ElementType;
  readonly linkComponentProps?: ComponentPropsWithoutRef<'a'> & {
    readonly to?: string;
    readonly area?: string;
    readonly exact?: boolean;
    readonly replace?: boolean;
  };
}

/** The pages of a section, side by side above the one that is open. */
export function SectionTabs({ links }: { readonly links: readonly SectionLink[] }) {
  const { formatMessage } = useIntl();
  const nav = useRef<HTMLElement>(null);
  const { pathname } = useLocation();
  // A phone shows a part of the tabs: the open one belongs to it, also once the phone is turned.
  useEffect(() => {
    const showOpen = () => {
      const open = nav.current?.querySelector<HTMLElement>('[aria-current]');
      if (!nav.current || !open) return;
      const middle = open.offsetLeft - (nav.current.clientWidth - open.offsetWidth) / 2;
      nav.current.scrollLeft = middle - nav.current.offsetLeft;
    };
    showOpen();
    window.addEventListener('resize', showOpen);
    return () => window.removeEventListener('resize', showOpen);
  }, [pathname]);
  return (
    <nav
      ref={nav}
      className={styles.tabs}
      aria-label={formatMessage({ id: 'console.frame.section' })}
    >
      {links.map(({ label, isOff, linkComponent: Link = 'a', linkComponentProps }) =>
        isOff ? (
          // oxlint-disable-next-line jsx-a11y/anchor-is-valid -- a link that is off has no address
          <a key={label} role="link" aria-disabled="true">
            {linkComponentProps?.children ?? label}
          </a>
        ) : (
          <Link key={label} {...linkComponentProps}>
            {linkComponentProps?.children ?? label}
          </Link>
        ),
      )}
    </nav>
  );
}
