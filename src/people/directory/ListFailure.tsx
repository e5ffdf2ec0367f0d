import { useIntl } from '#/i18n/useIntl';
import { Message } from '#/ui/kit/Message';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
import styles from './people.module.css';

/** Stands in the place of people who could not be loaded. */
export function ListFailure({ onRetry }: { readonly onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <Message
      kind="error"
      header={formatMessage({ id: 'ui.people.list_failed' })}
      className={styles.failure}
    >
      <TryAgainButton size="small" onTry={onRetry} />
    </Message>
  );
}
