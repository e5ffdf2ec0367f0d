import type { History } from 'history';
import { createContext, useContext } from 'react';
import type { RouteLocation } from './routeLocation';

interface RouterContextValue {
  readonly history: History;
  readonly location: RouteLocation;
}

export const RouterContext = createContext<RouterContextValue | null>(null);

/** The history alone: it stays the same, so its readers don't draw again at every navigation. */
export const HistoryContext = createContext<History | null>(null);

export function useHistory(): History {
  return read(useContext(HistoryContext));
}

/** The history and the current location of the router around this view. */
export function useRouter(): RouterContextValue {
  return read(useContext(RouterContext));
}

function read<Value>(value: Value | null): Value {
  if (!value) throw new Error('This view needs an <AppRouter> around it.');
  return value;
}
