import { useIntl } from '#/i18n/useIntl';
import { Message } from '#/ui/kit/Message';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import styles from './ShopFailure.module.css';

/** Stands in the place of shelves, or of a product, that could not be loaded. */
export function ShopFailure({ onRetry }: { readonly onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <Message
      kind="error"
      header={formatMessage({ id: 'ui.shop.failed' })}
      className={styles.failure}
    >
      <TryAgainButton size="small" onTry={onRetry} />
    </Message>
  );
}
