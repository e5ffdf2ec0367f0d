import type { ReactNode } from 'react';
import styles from './ListFilterMenu.module.css';

interface ListFilterMenuProps {
  readonly open: boolean;
  readonly id?: string;
  readonly children?: ReactNode;
}

/** What unfolds below a filter's trigger, over the list. The element around both has to be positioned. */
export function ListFilterMenu({ open, id, children }: ListFilterMenuProps) {
  return (
    <div id={id} className={styles.menu} data-component="ListFilterMenu" data-open={open}>
      {children}
    </div>
  );
}
