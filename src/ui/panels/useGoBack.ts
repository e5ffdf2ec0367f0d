import type { History } from 'history';
import { useRouter } from '#/core/routes/routerContext';
import { findWayBack, WAY_BACK } from '../movement/findWayBack';

/**
 * Leads back to where the person came from, as long as that lies in the application; else to the given address as
 * they have left it, or nowhere. The first two pages don't count: they are the way in.
 */
export function useGoBack(fallbackUrl?: string): () => void {
  const { history } = useRouter();
  return () => {
    if (countPages(history) > 2) history.back();
    else if (fallbackUrl) history.push(findWayBack(fallbackUrl), WAY_BACK);
  };
}

/** The browser's own count includes other sites that were open in this tab, and those must not come back. */
function countPages(history: History): number {
  const position = 'index' in history ? history.index : (window.history.state as HistoryState)?.idx;
  return Number(position ?? 0) + 1;
}

type HistoryState = { readonly idx?: number } | null;
