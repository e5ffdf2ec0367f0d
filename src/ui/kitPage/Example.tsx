import type { ReactNode } from 'react';
import styles from './KitPage.module.css';

interface ExampleProps {
  readonly title: string;
  /** Lays the pieces out in a row. */
  readonly isRow?: boolean;
  readonly children: ReactNode;
}

/** A few pieces under a small title. */
export function Example({ title, isRow, children }: ExampleProps) {
  return (
    <div className={styles.example}>
      <h3>{title}</h3>
      <div className={isRow ? styles.row : undefined}>{children}</div>
    </div>
  );
}

/** Examples side by side while there is room. */
export function Columns({ children }: { readonly children: ReactNode }) {
  return <div className={styles.columns}>{children}</div>;
}
