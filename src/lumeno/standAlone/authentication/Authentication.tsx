import { QueryClientProvider } from '@tanstack/react-query';
import { lazy, Suspense, type ReactNode } from 'react';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { AuthProvider } from './AuthProvider';
import { KitErrorPage } from './KitErrorPage';
import { queryClient } from './queryClient';
import { TenantProvider } from './TenantProvider';

interface AuthenticationProps {
  /** Also shows what the pages have read, for their developers. */
  readonly hasDevtools?: boolean;
  readonly children?: ReactNode;
}

const Devtools = lazy(async () => {
  const { ReactQueryDevtools } = await import('@tanstack/react-query-devtools/production');
  return { default: ReactQueryDevtools };
});

/**
 * Lets people sign in, and then draws its children, whose `useAPIGet` and `useAPISet` speak to the company's server in
 * their name. It needs no store: `<Authentication><SectionList ... /></Authentication>`.
 */
export function Authentication({ hasDevtools = false, children }: AuthenticationProps) {
  return (
    <Boundaries ErrorComponent={KitErrorPage}>
      <TenantProvider>
        <AuthProvider>
          <QueryClientProvider client={queryClient}>
            {children}
            <Suspense>{hasDevtools && <Devtools initialIsOpen={false} />}</Suspense>
          </QueryClientProvider>
        </AuthProvider>
      </TenantProvider>
    </Boundaries>
  );
}
