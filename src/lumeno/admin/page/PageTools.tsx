import type { ReactNode } from 'react';
import { SearchField, type SearchFieldProps } from './SearchField';
import styles from './PageTools.module.css';

export interface PageToolsProps {
  readonly search?: SearchFieldProps;
  /** Stands at the far end: the buttons of a list that is one of several tabs, or the choice of columns. */
  readonly actions?: ReactNode;
  /** What narrows the content below: drop-downs, a period. */
  readonly children?: ReactNode;
}

/** The row above a list or above figures: `<PageTools search={{ value: term, onSearch: setTerm }}><Dropdown ... /></PageTools>`. */
export function PageTools({ search, actions, children }: PageToolsProps) {
  return (
    <div className={styles.tools}>
      {search && <SearchField {...search} />}
      {children}
      {actions && <div className={styles.actions}>{actions}</div>}
    </div>
  );
}
