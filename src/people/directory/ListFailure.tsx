import { useIntl } from '#/i18n/useIntl';
import { LoadFailure } from '#/ui/text/LoadFailure';
import styles from './people.module.css';

/** Stands in the place of people who could not be loaded. */
export function ListFailure({ onRetry }: { readonly onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <LoadFailure
      header={formatMessage({ id: 'ui.people.list_failed' })}
      className={styles.failure}
      onTry={onRetry}
    />
  );
}
