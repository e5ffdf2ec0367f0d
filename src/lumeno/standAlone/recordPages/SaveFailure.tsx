import { describeFailure } from '#/backend/http/describeFailure';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { useIntl } from '#/i18n/useIntl';
import { Message } from '#/ui/kit/Message';
import styles from './SaveFailure.module.css';

/** Why the last save has failed. What was typed is still in its fields. */
export function SaveFailure({ error }: { readonly error: Error | null }) {
  const { formatMessage } = useIntl();
  return (
    error && (
      <Message
        kind="error"
        className={styles.failure}
        header={formatMessage({ id: 'console.product.not_saved' })}
      >
        {isHttpFailure(error) && error.status === 401
          ? formatMessage({ id: 'ui.logout.hint' })
          : describeFailure(error)}
      </Message>
    )
  );
}
