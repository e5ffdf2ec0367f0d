import type { History, Location } from 'history';
import { createContext, useCallback, useContext, useSyncExternalStore } from 'react';
import { readRouteLocation, type RouteLocation } from './routeLocation';

interface Router {
  readonly history: History;
  readonly location: RouteLocation;
}

/** Only the history, which stays the same: for a context that changes, React looks through every row of every list. */
export const HistoryContext = createContext<History | null>(null);

/** The history alone. Its readers don't draw again at every navigation. */
export function useHistory(): History {
  const history = useContext(HistoryContext);
  if (!history) throw new Error('This view needs an <AppRouter> around it.');
  return history;
}

/** The history and the current location of the router around this view. */
export function useRouter(): Router {
  const history = useHistory();
  const subscribe = useCallback((onChange: () => void) => history.listen(onChange), [history]);
  return useSyncExternalStore(subscribe, () => readRouter(history));
}

const routers = new WeakMap<Location, Router>();

/** The same record for as long as the location is the same. */
function readRouter(history: History): Router {
  const known = routers.get(history.location);
  if (known) return known;
  const router = { history, location: readRouteLocation(history.location) };
  routers.set(history.location, router);
  return router;
}
