import { Component, Suspense, type ComponentType, type ReactNode } from 'react';
import { ErrorFallback, type ErrorFallbackProps } from './ErrorFallback';
import { isDOM } from './isDOM';
import { SuspenseFallback } from './SuspenseFallback';

export interface BoundariesProps {
  /** Stands in for children that failed. */
  readonly ErrorComponent?: ComponentType<ErrorFallbackProps>;
  /** Stands in for children whose code is still on its way. */
  readonly SuspenseComponent?: ComponentType;
  readonly children?: ReactNode;
}

/**
 * Keeps a failure, and the waiting for late code, inside one region of the page:
 * `<Boundaries><CaseDetails /></Boundaries>`. "Try again" draws the children anew.
 */
export function Boundaries({
  ErrorComponent = ErrorFallback,
  SuspenseComponent = SuspenseFallback,
  children,
}: BoundariesProps) {
  if (!isDOM) return null;
  return (
    <Suspense fallback={<SuspenseComponent />}>
      <ErrorBoundary Fallback={ErrorComponent}>{children}</ErrorBoundary>
    </Suspense>
  );
}

interface ErrorBoundaryProps {
  readonly Fallback: ComponentType<ErrorFallbackProps>;
  readonly children?: ReactNode;
}

interface ErrorBoundaryState {
  readonly failure?: { readonly error: unknown };
}

class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  override readonly state: ErrorBoundaryState = {};

  static getDerivedStateFromError = (error: unknown): ErrorBoundaryState => ({
    failure: { error },
  });

  private readonly reset = () => this.setState({ failure: undefined });

  override render() {
    const { Fallback, children } = this.props;
    const { failure } = this.state;
    return failure ? <Fallback error={failure.error} resetErrorBoundary={this.reset} /> : children;
  }
}
