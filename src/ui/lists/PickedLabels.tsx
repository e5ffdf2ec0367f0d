import type { ReactNode } from 'react';
import styles from './PickedLabels.module.css';

/** What is picked already, above the control that picks more. */
export function PickedLabels({ children }: { readonly children: readonly ReactNode[] }) {
  return children.length > 0 && <div className={styles.picked}>{children}</div>;
}
