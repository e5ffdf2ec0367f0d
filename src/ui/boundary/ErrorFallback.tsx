import { useIntl } from '#/i18n/useIntl';
import { Message } from '../kit/Message';
import { TryAgainButton } from '../text/TryAgainButton';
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
      <TryAgainButton
        basic={false}
        negative
        size="small"
        className={styles.retry}
        onTry={() => resetErrorBoundary?.()}
      />
    </Message>
  );
}
