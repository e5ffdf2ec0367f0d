import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Loader } from '#/ui/kit/Loader';
import { NextPageMarker } from '#/ui/movement/NextPageMarker';
import styles from './ListEdge.module.css';

interface ListEdgeProps {
  /** False while the list may not be asked to go on. */
  readonly isReady: boolean;
  /** Loads what lies beyond, and tells how that ended. */
  readonly onReach: (tellOutcome: (error: unknown) => void) => void;
}

/** Where a list goes on, at its top or its bottom. Give it a key of the page that lies beyond. */
export function ListEdge({ isReady, onReach }: ListEdgeProps) {
  const { formatMessage } = useIntl();
  const [hasFailed, setFailed] = useState(false);
  const load = () => onReach((error) => setFailed(error != null));

  return (
    <div className={styles.edge}>
      <NextPageMarker isReady={isReady && !hasFailed} onReach={load} />
      {hasFailed ? (
        <Button basic size="small" onClick={() => setFailed(false)}>
          {formatMessage({ id: 'ui.failure.try_again' })}
        </Button>
      ) : (
        <Loader />
      )}
    </div>
  );
}
