import type { ReactNode } from 'react';
import styles from './FigureTiles.module.css';

export interface Figure {
  readonly label: string;
  /** Written out, with its unit; absent while it is on its way, and "–" where it can't be had. */
  readonly value?: ReactNode;
  /** A quieter line below, mostly what it was before. */
  readonly note?: ReactNode;
}

/** The few numbers that say most: `<FigureTiles figures={[{ label: 'Open cases', value: '128', note: '12 more than last week' }]} />`. */
export function FigureTiles({ figures }: { readonly figures: readonly Figure[] }) {
  return (
    <dl className={styles.tiles}>
      {figures.map(({ label, value, note }) => (
        <div key={label}>
          <dt>{label}</dt>
          <dd className={styles.value}>{value ?? <span className={styles.blank} />}</dd>
          {note && <dd className={styles.note}>{note}</dd>}
        </div>
      ))}
    </dl>
  );
}
