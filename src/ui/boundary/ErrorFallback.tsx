import { useIntl } from '#/i18n/useIntl';
import { Button } from '../kit/Button';
import { Message } from '../kit/Message';
import styles from './ErrorFallback.module.css';

export interface ErrorFallbackProps {
  readonly error?: unknown;
  readonly resetErrorBoundary?: () => void;
}

/** Says that a region failed, without the error's own words, and offers another try. */
export function ErrorFallback({ resetErrorBoundary }: ErrorFallbackProps) {
  const { formatMessage } = useIntl();
  return (
    <Message kind="error" size="tiny" header={formatMessage({ id: 'ui.lumeno.failed' })}>
      <Button negative size="small" className={styles.retry} onClick={() => resetErrorBoundary?.()}>
        {formatMessage({ id: 'ui.failure.try_again' })}
      </Button>
    </Message>
  );
}
