import type { History } from 'history';
import type { ReactNode } from 'react';
import { appHistory } from './appHistory';
import { HistoryContext } from './routerContext';

interface AppRouterProps {
  readonly history?: History;
  readonly children?: ReactNode;
}

/** Gives the views below it the page's history and where it stands. */
export function AppRouter({ history = appHistory, children }: AppRouterProps) {
  return <HistoryContext value={history}>{children}</HistoryContext>;
}
