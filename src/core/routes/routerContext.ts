import type { History } from 'history';
import { createContext, useContext } from 'react';
import type { RouteLocation } from './routeLocation';

interface RouterContextValue {
  readonly history: History;
  readonly location: RouteLocation;
}

export const RouterContext = createContext<RouterContextValue | null>(null);

/** The history and the current location of the router around this view. */
export function useRouter(): RouterContextValue {
  const router = useContext(RouterContext);
  if (!router) throw new Error('This view needs an <AppRouter> around it.');
  return router;
}
