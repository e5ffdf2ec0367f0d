import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Message } from '#/ui/kit/Message';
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
      <Button basic size="small" onClick={onRetry}>
        {formatMessage({ id: 'ui.failure.try_again' })}
      </Button>
    </Message>
  );
}
