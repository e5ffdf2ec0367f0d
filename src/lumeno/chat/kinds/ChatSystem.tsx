import type { ReactNode } from 'react';
import styles from './ChatSystem.module.css';

/** Between two lines across the list: what nobody has said. */
export function ChatSystem({ text }: { readonly text?: ReactNode }) {
  return <div className={styles.divider}>{text}</div>;
}
