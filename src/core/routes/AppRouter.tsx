import type { History } from 'history';
import { useCallback, useMemo, useSyncExternalStore, type ReactNode } from 'react';
import { appHistory } from './appHistory';
import { readRouteLocation } from './routeLocation';
import { HistoryContext, RouterContext } from './routerContext';

interface AppRouterProps {
  readonly history?: History;
  readonly children?: ReactNode;
}

/** Gives the views below it the page's history and where it stands. */
export function AppRouter({ history = appHistory, children }: AppRouterProps) {
  const subscribe = useCallback((onChange: () => void) => history.listen(onChange), [history]);
  const location = useSyncExternalStore(subscribe, () => history.location);
  const router = useMemo(
    () => ({ history, location: readRouteLocation(location) }),
    [history, location],
  );
  return (
    <HistoryContext value={history}>
      <RouterContext value={router}>{children}</RouterContext>
    </HistoryContext>
  );
}
