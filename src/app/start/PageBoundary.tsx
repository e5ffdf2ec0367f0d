import { useIntl } from '#/i18n/useIntl';
import { Boundaries, type BoundariesProps } from '#/ui/boundary/Boundaries';
import type { ErrorFallbackProps } from '#/ui/boundary/ErrorFallback';
import { Loader } from '#/ui/kit/Loader';
import { FailureFrame } from './FailureFrame';
import styles from './PageBoundary.module.css';

/** The `Boundaries` of a whole page: its loader and its failure fill the page's place. */
export function PageBoundary(props: Pick<BoundariesProps, 'resetKey' | 'children'>) {
  return <Boundaries {...props} ErrorComponent={PageFailure} SuspenseComponent={PageLoader} />;
}

function PageFailure({ resetErrorBoundary }: ErrorFallbackProps) {
  return <FailureFrame of="page" onTryAgain={() => resetErrorBoundary?.()} />;
}

function PageLoader() {
  const { formatMessage } = useIntl();
  return <Loader className={styles.loader} aria-label={formatMessage({ id: 'ui.page.loading' })} />;
}
