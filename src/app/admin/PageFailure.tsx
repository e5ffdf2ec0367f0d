import { useEffect, useRef } from 'react';
import { errorReporter } from '#/backend/errorReporter';
import { useLocation } from '#/core/routes/useLocation';
import { ErrorFallback, type ErrorFallbackProps } from '#/ui/boundary/ErrorFallback';

/** Stands in for a page that failed, until somebody tries again or goes to another one. */
export function PageFailure({ error, resetErrorBoundary }: ErrorFallbackProps) {
  const location = useLocation();
  const failedAt = useRef(location);
  useEffect(() => errorReporter.report('A page failed.', { error }), [error]);
  useEffect(() => {
    if (location !== failedAt.current) resetErrorBoundary?.();
  }, [location, resetErrorBoundary]);
  return <ErrorFallback resetErrorBoundary={resetErrorBoundary} />;
}
