import type { ReactNode } from 'react';
import type { LoadState } from '#/core/store/loadState';
import { SuspenseFallback } from '#/ui/boundary/SuspenseFallback';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import { LoadFailure } from '#/ui/text/LoadFailure';
import styles from './LoadFrame.module.css';

export interface LoadFrameProps {
  readonly state: LoadState;
  /** Loads again; offered when it has failed. */
  readonly onRetry?: () => void;
  /** Nothing is known yet, or nothing is there. */
  readonly isEmpty: boolean;
  /** What stands in place of the children when a load has found nothing. */
  readonly empty?: ReactNode;
  readonly children?: ReactNode;
}

/**
 * Shows what was loaded, or why there is nothing: on its way, failed, or really empty.
 *
 * `<LoadFrame state={state} onRetry={load} isEmpty={!team}><TeamCard team={team} /></LoadFrame>`
 */
export function LoadFrame({ state, onRetry, isEmpty, empty, children }: LoadFrameProps) {
  const { formatMessage } = useIntl();
  const isShown = !isEmpty && state !== 'failed';
  return (
    <>
      {(state === 'failed' || state === 'outdated') && (
        <LoadFailure
          header={formatMessage({ id: isShown ? 'console.page.outdated' : 'ui.load.failed' })}
          className={styles.failure}
          onTry={onRetry}
        />
      )}
      {isShown && (
        <div
          aria-busy={state === 'loading' || undefined}
          className={classNames(styles.content, state === 'loading' && styles.waiting)}
        >
          {children}
        </div>
      )}
      {isEmpty && state === 'loading' && (
        <div className={styles.nothing}>
          <SuspenseFallback />
        </div>
      )}
      {/* There from the start, so that it is read out when a search finds nothing. */}
      {/* oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- an output has no room for headings and buttons */}
      <div role="status">
        {isEmpty && state === 'ready' && <div className={styles.nothing}>{empty}</div>}
      </div>
    </>
  );
}
