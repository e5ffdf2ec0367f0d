import { useIntl } from '#/i18n/useIntl';
import type { ErrorFallbackProps } from '#/ui/boundary/ErrorFallback';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { KitPageFrame } from './KitPageFrame';
import { storedSession } from './storedSession';

/** The stored session may be what has failed, so the next try begins without one. */
export function KitErrorPage({ resetErrorBoundary }: ErrorFallbackProps) {
  const { formatMessage } = useIntl();
  const handleRetry = () => {
    storedSession.remove();
    resetErrorBoundary?.();
  };
  return (
    <KitPageFrame>
      <Header>{formatMessage({ id: 'console.kit.oops' })}</Header>
      <p role="alert">{formatMessage({ id: 'console.kit.failed' })}</p>
      <Button primary onClick={handleRetry}>
        {formatMessage({ id: 'ui.failure.try_again' })}
      </Button>
    </KitPageFrame>
  );
}
