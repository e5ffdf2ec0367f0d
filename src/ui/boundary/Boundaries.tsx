import { Component, Suspense, type ComponentType, type ReactNode } from 'react';
import { errorReporter } from '#/backend/errorReporter';
import { ErrorFallback, type ErrorFallbackProps } from './ErrorFallback';
import { isDOM } from './isDOM';
import { SuspenseFallback } from './SuspenseFallback';

export interface BoundariesProps {
  /** Stands in for children that failed. */
  readonly ErrorComponent?: ComponentType<ErrorFallbackProps>;
  /** Stands in for children whose code is still on its way. */
  readonly SuspenseComponent?: ComponentType;
  /** A new value gives failed children another chance: the page's address, or the record that they show. */
  readonly resetKey?: unknown;
  readonly children?: ReactNode;
}

/**
 * Keeps a failure, and the waiting for late code, inside one region of the page:
 * `<Boundaries><CaseDetails /></Boundaries>`. It reports the failure; "Try again" draws the children anew.
 */
export function Boundaries({
  ErrorComponent = ErrorFallback,
  SuspenseComponent = SuspenseFallback,
  resetKey,
  children,
}: BoundariesProps) {
  if (!isDOM) return null;
  return (
    <Suspense fallback={<SuspenseComponent />}>
      <ErrorBoundary Fallback={ErrorComponent} resetKey={resetKey}>
        {children}
      </ErrorBoundary>
    </Suspense>
  );
}

interface ErrorBoundaryProps extends Pick<BoundariesProps, 'resetKey' | 'children'> {
  readonly Fallback: ComponentType<ErrorFallbackProps>;
}

interface ErrorBoundaryState {
  readonly failure?: { readonly error: unknown };
  readonly resetKey?: unknown;
}

class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  override readonly state: ErrorBoundaryState = { resetKey: this.props.resetKey };

  static getDerivedStateFromError = (error: unknown): ErrorBoundaryState => ({
    failure: { error },
  });

  static getDerivedStateFromProps({ resetKey }: ErrorBoundaryProps, state: ErrorBoundaryState) {
    return resetKey === state.resetKey ? null : { failure: undefined, resetKey };
  }

  override componentDidCatch(error: unknown): void {
    errorReporter.report('A part of the page failed.', { error });
  }

  private readonly reset = () => this.setState({ failure: undefined });

  override render() {
    const { Fallback, children } = this.props;
    const { failure } = this.state;
    return failure ? <Fallback error={failure.error} resetErrorBoundary={this.reset} /> : children;
  }
}
