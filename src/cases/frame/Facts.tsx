import type { ReactNode } from 'react';
import { withLabel } from '#/i18n/withLabel';
import { classNames } from '#/ui/kit/classNames';
import styles from './Facts.module.css';

interface FactsProps {
  /** For lists in which people work. */
  readonly isDense?: boolean;
  readonly children: ReactNode;
}

/** What there is to know of a task, each under its name: `<Facts><Fact label="Owner">Priya</Fact></Facts>`. */
export function Facts({ isDense = false, children }: FactsProps) {
  return <dl className={classNames(styles.facts, isDense && styles.dense)}>{children}</dl>;
}

interface FactProps {
  readonly label: string;
  readonly children: ReactNode;
}

export function Fact({ label, children }: FactProps) {
  return (
    <div className={styles.fact}>
      <dt>{withLabel(label)}</dt>
      <dd>{children}</dd>
    </div>
  );
}
