import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Loader } from '#/ui/kit/Loader';
import styles from './ListEdge.module.css';

interface ListEdgeProps {
  /** False while the list may not be asked to go on. */
  readonly isReady: boolean;
  /** Loads what lies beyond, and tells how that ended. */
  readonly onReach: (tellOutcome: (error: unknown) => void) => void;
}

/** How far out of sight the edge counts as reached, so that the next people are there in time. */
const AHEAD = '800px 0px';

/** Where a list goes on, at its top or its bottom. Give it a key of the page that lies beyond. */
export function ListEdge({ isReady, onReach }: ListEdgeProps) {
  const { formatMessage } = useIntl();
  const edge = useRef<HTMLDivElement>(null);
  const [isReached, setReached] = useState(false);
  const [hasFailed, setFailed] = useState(false);

  useEffect(() => {
    if (!edge.current || typeof IntersectionObserver === 'undefined') return undefined;
    const root = edge.current.closest('.scroll-content');
    const observer = new IntersectionObserver(
      // On a busy page several changes may be told at once; the last one holds.
      (changes) => setReached(changes.at(-1)?.isIntersecting ?? false),
      { root, rootMargin: AHEAD },
    );
    observer.observe(edge.current);
    return () => observer.disconnect();
  }, []);

  const load = useEffectEvent(() => onReach((error) => setFailed(error != null)));
  const isWanted = isReached && isReady && !hasFailed;
  useEffect(() => {
    if (isWanted) load();
  }, [isWanted]);

  return (
    <div ref={edge} className={styles.edge}>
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
