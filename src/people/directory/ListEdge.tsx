import { useState } from 'react';
import { Loader } from '#/ui/kit/Loader';
import { NextPageMarker } from '#/ui/movement/NextPageMarker';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import styles from './ListEdge.module.css';

interface ListEdgeProps {
  /** False while the list may not be asked to go on. */
  readonly isReady: boolean;
  /** Loads what lies beyond, and tells how that ended. */
  readonly onReach: (tellOutcome: (error: unknown) => void) => void;
}

/** Where a list goes on, at its top or its bottom. Give it a key of the page that lies beyond. */
export function ListEdge({ isReady, onReach }: ListEdgeProps) {
  const [hasFailed, setFailed] = useState(false);
  const load = () => onReach((error) => setFailed(error != null));

  return (
    <div className={styles.edge}>
      <NextPageMarker isReady={isReady && !hasFailed} onReach={load} />
      {hasFailed ? <TryAgainButton size="small" onTry={() => setFailed(false)} /> : <Loader />}
    </div>
  );
}
