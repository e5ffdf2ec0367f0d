import type { ReactNode } from 'react';
import { createKeys } from '../../createKeys';
import styles from './FactList.module.css';

export interface Fact {
  readonly label: string;
  /** Nothing reads "-". */
  readonly value?: ReactNode;
  /** Takes a whole row, for longer texts. */
  readonly isWide?: boolean;
}

/** What is known of a record, side by side where there is room: `<FactList facts={[{ label: 'Status', value: 'Active' }]} />`. */
export function FactList({ facts }: { readonly facts: readonly Fact[] }) {
  const keys = createKeys(facts.map(({ label }) => label));
  return (
    <dl className={styles.facts}>
      {facts.map(({ label, value, isWide }, index) => (
        <div key={keys[index]} className={isWide ? styles.wide : undefined}>
          <dt>{label}</dt>
          <dd>{value || '-'}</dd>
        </div>
      ))}
    </dl>
  );
}
