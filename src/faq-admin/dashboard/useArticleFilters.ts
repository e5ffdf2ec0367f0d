import { useCallback, useMemo } from 'react';
import { useRouter } from '#/core/routes/routerContext';
import { readQueryText, writeQueryText } from '#/core/urls/queryText';
import {
  getSearchQueryFromFilter,
  readArticleFilters,
  type KBDashboardFilterSet,
} from './articleFilters';

/** The filters of the knowledge dashboard stand in its address. Changing them makes no step on the way back. */
export function useArticleFilters() {
  const { history, location } = useRouter();
  const { search } = location;
  const filters = useMemo(() => readArticleFilters(search), [search]);
  const query = useMemo(() => readQueryText(search), [search]);
  const change = useCallback(
    (describe: (now: KBDashboardFilterSet) => Partial<KBDashboardFilterSet>) => {
      const { search: current } = history.location;
      const now = readArticleFilters(current);
      const next = getSearchQueryFromFilter(readQueryText(current), { ...now, ...describe(now) });
      history.replace({ ...history.location, search: `?${writeQueryText(next)}` });
    },
    [history],
  );
  return { filters, query, change };
}
