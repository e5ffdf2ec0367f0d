import type { ReactNode } from 'react';
import styles from './CountedTitle.module.css';

interface CountedTitleProps {
  readonly count: ReactNode;
  readonly children: ReactNode;
}

/** Heads a section and says, at its far end, how much is in it. */
export function CountedTitle({ count, children }: CountedTitleProps) {
  return (
    <span className={styles.title}>
      {children}
      <span className={styles.count}>{count}</span>
    </span>
  );
}
