import { useCallback, useState } from 'react';
import { Redirect } from '#/core/routes/Redirect';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { writeQueryText } from '#/core/urls/queryText';
import { useIntl } from '#/i18n/useIntl';
import { AdvancedFilterTabs } from '#/lumeno/admin/filter/AdvancedFilterTabs';
import type { FilterParams } from '#/lumeno/admin/filter/filterRecords';
import { DEFAULT_LIST, readListAddress, writeListAddress } from '#/lumeno/admin/filter/listAddress';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { RecordList } from '#/lumeno/admin/page/RecordList';
import { clampPage } from '#/ui/paging/clampPage';
import { PerPagePagination, type PageChoice } from '#/ui/paging/PerPagePagination';
import { ArticleTable } from './ArticleTable';
import { listArticles, loadArticleAttributes } from './listArticles';

/** More than this many lines at once help nobody. */
const MOST_LINES = 1000;

/** What the agent can read, from all of the company's sources. The address holds the whole state of the list. */
export function KnowledgeArticlesPage({
  location: { pathname, search },
  history,
}: RouteViewProps<'admin.knowledgeArticles.table'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { filters, hasPaging, keyword, paging } = readListAddress(search);
  const load = useCallback(() => dispatch(listArticles(search)), [dispatch, search]);
  const { state, reload } = useLoad(load);
  // Without them the keyword still finds articles.
  const { answer: attributes } = useLoad(
    useCallback(() => dispatch(loadArticleAttributes()), [dispatch]),
  );
  const { articles, count } = useListedArticles(state === 'ready');

  // Most people look for words. Whoever has set conditions keeps them in sight, also after clearing them.
  const [hasFiltered, setFiltered] = useState(false);
  const isPlain = !hasFiltered && Object.keys(filters).length === 0;

  const lastPage = clampPage(paging.page, count, paging.limit);
  const isBeyond = state === 'ready' && count > 0 && lastPage < paging.page;
  if (!hasPaging) return <Redirect to={pathname + writeListAddress({}, paging)} />;
  if (isBeyond) {
    return <Redirect to={pathname + writeListAddress(filters, { ...paging, page: lastPage })} />;
  }

  const filter = (next: FilterParams = {}) => history.replace(pathname + writeListAddress(next));
  const turnTo = ({ limit, page }: PageChoice) => {
    const next = { limit, page: limit === paging.limit ? clampPage(page, count, limit) : 1 };
    history.push(pathname + writeListAddress(filters, next));
  };
  return (
    <ConsolePage title={formatMessage({ id: 'label.knowledge_articles' })}>
      <AdvancedFilterTabs
        attributesFilter={attributes}
        filterParams={writeQueryText(isPlain ? DEFAULT_LIST : filters)}
        minNumParams={1}
        searchItemName={formatMessage({ id: 'console.articles.search' })}
        searchTerm={keyword}
        onFilterChange={(conditions) => {
          setFiltered(true);
          filter(conditions);
        }}
        onSearchChange={(searchValue) => filter({ searchValue })}
      />
      <RecordList
        state={state}
        onRetry={reload}
        count={articles.length}
        onReset={Object.values(filters).some(Boolean) ? () => filter() : undefined}
        empty={formatMessage({ id: 'console.articles.none' })}
      >
        <PerPagePagination
          recordCount={count}
          currentPage={paging.page}
          itemsPerPageLimit={paging.limit}
          isAllOptionAvailable={count < MOST_LINES}
          entityNameSingular={formatMessage({ id: 'console.articles.one' })}
          entityNamePlural={formatMessage({ id: 'label.knowledge_articles' })}
          isLoading={state === 'loading'}
          onPaginationChange={turnTo}
        >
          <ArticleTable articles={articles} />
        </PerPagePagination>
      </RecordList>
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
