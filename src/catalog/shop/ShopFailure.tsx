import { useIntl } from '#/i18n/useIntl';
import { LoadFailure } from '#/ui/text/LoadFailure';
import styles from './ShopFailure.module.css';

/** Stands in the place of shelves, or of a product, that could not be loaded. */
export function ShopFailure({ onRetry }: { readonly onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <LoadFailure
      header={formatMessage({ id: 'ui.load.failed' })}
      className={styles.failure}
      onTry={onRetry}
    />
  );
}
