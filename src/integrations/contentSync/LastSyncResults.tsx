import type { LoadState } from '#/core/store/loadState';
import { useIntl } from '#/i18n/useIntl';
import { FactList, type Fact } from '#/lumeno/admin/page/FactList';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { LoadFailure } from '#/ui/text/LoadFailure';
import styles from './LastSyncResults.module.css';

interface LastSyncResultsProps {
  /** None where content has never been fetched. */
  readonly facts: readonly Fact[];
  readonly state: LoadState;
  readonly onRetry: () => void;
  readonly isSyncLoading: boolean;
  readonly disabled?: boolean;
  readonly setSync: () => void;
}

/** What came of the last time that content was fetched, and a button for the next. */
export function LastSyncResults({
  facts,
  state,
  onRetry,
  isSyncLoading,
  disabled,
  setSync,
}: LastSyncResultsProps) {
  const { formatMessage } = useIntl();
  return (
    <div className={styles.results}>
      <Header as="h3">{formatMessage({ id: 'console.sync.results' })}</Header>
      {facts.length > 0 && <FactList facts={facts} />}
      {state === 'failed' && (
        <LoadFailure header={formatMessage({ id: 'ui.load.failed' })} onTry={onRetry} />
      )}
      {facts.length === 0 && state !== 'failed' && (
        <p className={styles.never}>{formatMessage({ id: 'console.sync.never' })}</p>
      )}
      <Button basic icon="refresh" loading={isSyncLoading} disabled={disabled} onClick={setSync}>
        {formatMessage({ id: 'console.sync.now' })}
      </Button>
    </div>
  );
}
