import { useCallback, useMemo, useState } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Redirect } from '#/core/routes/Redirect';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { writeQueryText } from '#/core/urls/queryText';
import { useIntl } from '#/i18n/useIntl';
import { AdvancedFilterTabs } from '#/lumeno/admin/filter/AdvancedFilterTabs';
import type { FilterParams } from '#/lumeno/admin/filter/filterRecords';
import { AddressedList } from '#/lumeno/admin/page/AddressedList';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { useListAddress } from '#/lumeno/admin/page/useListAddress';
import { ArticleTable } from './ArticleTable';
import { listArticles, loadArticleAttributes } from './listArticles';
import { splitJoined } from './splitJoined';

/** More than this many lines at once help nobody. */
const MOST_LINES = 1000;

/** What the agent can read, from all of the company's sources. The address holds the whole state of the list. */
export function KnowledgeArticlesPage({
  location,
  history,
}: RouteViewProps<'admin.knowledgeArticles.table'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const address = useListAddress(location, { perPage: 10, afterResize: 'first page' });
  const { choices, paging } = address;
  const asked = useMemo(() => splitJoined(address.asked), [address.asked]);
  const { limit, page } = location.query;
  const hasPaging = Boolean(limit && page);
  const load = useCallback(
    async () => (hasPaging ? dispatch(listArticles(asked, paging)) : undefined),
    [dispatch, hasPaging, asked, paging],
  );
  const { state, reload } = useLoad(load);
  // Without them the keyword still finds articles.
  const { answer: attributes } = useLoad(
    useCallback(() => dispatch(loadArticleAttributes()), [dispatch]),
  );
  const { articles, count } = useListedArticles(state === 'ready');

  // Most people look for words. Whoever has set conditions keeps them in sight, also after clearing them.
  const [hasFiltered, setFiltered] = useState(false);
  const isPlain = !hasFiltered && Object.keys(asked).length === 0;

  if (!hasPaging) return <Redirect to={address.genFirstPath()} />;

  const filter = (next?: FilterParams) => history.replace(address.genFirstPath(next));
  return (
    <ConsolePage
      title={formatMessage({ id: 'label.knowledge_articles' })}
      backTo={appRoutes.genPath('admin.knowledgeArticles')}
    >
      <AdvancedFilterTabs
        attributesFilter={attributes}
        filterParams={writeQueryText(isPlain ? { searchValue: '' } : asked)}
        minNumParams={1}
        searchItemName={formatMessage({ id: 'console.articles.search' })}
        searchTerm={choices.searchValue}
        onFilterChange={(conditions) => {
          setFiltered(true);
          filter(conditions);
        }}
        onSearchChange={(searchValue) => filter({ searchValue })}
      />
      <AddressedList
        address={address}
        state={state}
        onRetry={reload}
        count={count}
        onReset={Object.values(asked).some(Boolean) ? () => filter() : undefined}
        empty={formatMessage({ id: 'console.articles.none' })}
        pager={{
          isAllOptionAvailable: count < MOST_LINES,
          entityNameSingular: formatMessage({ id: 'console.articles.one' }),
          entityNamePlural: formatMessage({ id: 'label.knowledge_articles' }),
        }}
      >
        <ArticleTable articles={articles} />
      </AddressedList>
    </ConsolePage>
  );
}

/** The store is empty while a page is on its way, and holds a single article after somebody has looked at that. */
function useListedArticles(isLoaded: boolean) {
  const stored = useAppSelector(({ adminFaqs }) => adminFaqs.kbSupport);
  const [listed, setListed] = useState<typeof stored>();
  if (isLoaded && stored.results && stored.results !== listed?.results) setListed(stored);
  return { articles: listed?.results ?? [], count: listed?.count ?? 0 };
}
