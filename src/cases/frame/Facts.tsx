import type { ReactNode } from 'react';
import styles from './Facts.module.css';

interface FactsProps {
  readonly children: ReactNode;
}

/** What there is to know of a task, each under its name: `<Facts><Fact label="Owner">Priya</Fact></Facts>`. */
export function Facts({ children }: FactsProps) {
  return <dl className={styles.facts}>{children}</dl>;
}

interface FactProps {
  readonly label: string;
  readonly children: ReactNode;
}

export function Fact({ label, children }: FactProps) {
  return (
    <div className={styles.fact}>
      <dt>{`${label}: `}</dt>
      <dd>{children}</dd>
    </div>
  );
}
