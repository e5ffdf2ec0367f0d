import { useId, useState } from 'react';
import { Icon } from '#/ui/kit/Icon';
import type { IconName } from '#/ui/kit/icons';
import styles from './AdminNav.module.css';
import { NavLink, type NavLinkEntry } from './NavLink';

export interface NavMenuEntry {
  readonly label: string;
  readonly icon?: IconName;
  readonly links: readonly NavLinkEntry[];
}

export function NavLinkMenu({ label, icon, links }: NavMenuEntry) {
  const id = useId();
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <button
        type="button"
        aria-expanded={isOpen}
        aria-controls={id}
        onClick={() => setOpen(!isOpen)}
      >
        {icon && <Icon name={icon} />}
        <span className={styles.label}>{label}</span>
        <span aria-hidden>{isOpen ? '−' : '+'}</span>
      </button>
      <ul id={id} aria-label={label} hidden={!isOpen}>
        {links.map((link) => (
          <li key={link.label}>
            <NavLink {...link} />
          </li>
        ))}
      </ul>
    </>
  );
}
