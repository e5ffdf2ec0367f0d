/*
 * Draws the administration links as a list, with a group that unfolds for an entry that has links
 * of its own.
 */
import type { ComponentProps, ElementType } from 'react';
import { classNames } from '#/ui/kit/classNames';
import frameMenu from '#/ui/panels/frameMenu.module.css';
import styles from './AdminNav.module.css';
import { NavLink, type NavLinkEntry } from './NavLink';
import { NavLinkMenu, type NavMenuEntry } from './NavLinkMenu';

export interface AdminNavProps extends ComponentProps<'nav'> {
  readonly as?: ElementType;
  readonly links: readonly (NavLinkEntry | NavMenuEntry)[];
}

/** The way to the administration pages. An entry with `links` opens and closes over them. */
export function AdminNav({ as: Element = 'nav', links, ...rest }: AdminNavProps) {
  // The mere presence of the `links` key picks the menu, so a plain entry must not carry it, even
  // as undefined. Labels serve as keys and must differ within the list.
  return (
    <Element {...rest}>
      <ul className={classNames(frameMenu.menu, styles.links)}>
        {links.map((entry) => (
          <li key={entry.label}>
            {'links' in entry ? <NavLinkMenu {...entry} /> : <NavLink {...entry} />}
          </li>
        ))}
      </ul>
    </Element>
  );
}
