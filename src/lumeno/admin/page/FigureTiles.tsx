import type { ReactNode } from 'react';
import { Stat } from '../../dashboard/Stat';
import styles from './FigureTiles.module.css';

export interface Figure {
  readonly label: string;
  /** Written out, with its unit; absent while it is on its way, and "–" where it can't be had. */
  readonly value?: ReactNode;
  /** A quieter line below, mostly what it was before. */
  readonly note?: ReactNode;
  /** Leads to what was counted. */
  readonly onClick?: () => void;
}

/** The few numbers that say most: `<FigureTiles figures={[{ label: 'Open cases', value: '128', note: '12 more than last week' }]} />`. */
export function FigureTiles({ figures }: { readonly figures: readonly Figure[] }) {
  return (
    <dl className={styles.tiles}>
      {figures.map(({ note, ...figure }) => (
        <Stat key={figure.label} fluid sub={note} {...figure} />
      ))}
    </dl>
  );
}
