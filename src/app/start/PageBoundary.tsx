import { Component, Suspense, type ReactNode } from 'react';
import { errorReporter } from '#/backend/errorReporter';
import { useIntl } from '#/i18n/useIntl';
import { Loader } from '#/ui/kit/Loader';
import { FailureFrame } from './FailureFrame';
import styles from './PageBoundary.module.css';

interface PageBoundaryProps {
  /** Stands in for a page that is still on its way. */
  readonly waiting?: ReactNode;
  /** A new value gives a failed page another chance: its address, for instance. */
  readonly resetKey?: string;
  readonly children?: ReactNode;
}

/** Keeps what a page does inside its place: the waiting for its code, and its failures, with "Try again". */
export function PageBoundary({ waiting, resetKey, children }: PageBoundaryProps) {
  return (
    <ErrorBoundary resetKey={resetKey}>
      <Suspense fallback={waiting ?? <PageLoader />}>{children}</Suspense>
    </ErrorBoundary>
  );
}

function PageLoader() {
  const { formatMessage } = useIntl();
  return <Loader className={styles.loader} aria-label={formatMessage({ id: 'ui.page.loading' })} />;
}

interface BoundaryState {
  readonly hasFailed: boolean;
  readonly resetKey?: string;
}

class ErrorBoundary extends Component<PageBoundaryProps, BoundaryState> {
  override readonly state: BoundaryState = { hasFailed: false, resetKey: this.props.resetKey };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  static getDerivedStateFromProps({ resetKey }: PageBoundaryProps, state: BoundaryState) {
    return resetKey === state.resetKey ? null : { hasFailed: false, resetKey };
  }

  override componentDidCatch(error: unknown): void {
    errorReporter.report('A page failed.', { error });
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return <FailureFrame of="page" onTryAgain={() => this.setState({ hasFailed: false })} />;
  }
}
