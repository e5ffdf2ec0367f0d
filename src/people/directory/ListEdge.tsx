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
  const [status, setStatus] = useState<'idle' | 'loading' | 'failed'>('idle');
  const load = () => {
    setStatus('loading');
    onReach((error) => setStatus(error == null ? 'idle' : 'failed'));
  };

  return (
    <div className={styles.edge}>
      <NextPageMarker isReady={isReady && status !== 'failed'} onReach={load} />
      {/* A ring that turns out of sight would still slow the page down. */}
      {status === 'loading' && <Loader />}
      {status === 'failed' && <TryAgainButton size="small" onTry={() => setStatus('idle')} />}
    </div>
  );
}
