/*
 * Renders a single article, picked by the `eid` of the query string, under a header with the
 * tenant's name and logo. The fetch is a store command that `useLoad` runs; its state, answer and
 * failure decide whether a loader, an error with a retry or the article's markdown appears. The
 * page also mounts a `KbArticleModal` of its own, so an article that is opened in the store while
 * the page stands shows over it.
 */
import { useCallback } from 'react';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { describeFailure } from '#/backend/http/describeFailure';
import { MarkdownWithImages } from '#/chat/markdown/MarkdownWithImages';
import { usePageTitle } from '#/core/routes/pageTitles';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { readQueryText } from '#/core/urls/queryText';
import { useIntl } from '#/i18n/useIntl';
import { useTenantImage } from '#/tenant/images/useTenantImage';
import { Image } from '#/ui/kit/Image';
import { Loader } from '#/ui/kit/Loader';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { KbArticleModal } from './KbArticleModal';
import styles from './StandAloneArticlePage.module.css';

/**
 * Both fields may be null or missing. The page then leaves out the heading and renders empty
 * markdown.
 */
interface OwnArticle {
  readonly title?: string | null;
  readonly plain_text?: string | null;
}

/** An article that the company has written here, in a window of its own: "/kbview?eid=...". */
export function StandAloneArticlePage({ location }: RouteViewProps<'standAloneKb'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { eid } = readQueryText(location.search);
  // The callback keeps its identity until `eid` changes, so a render for another reason hands
  // `useLoad` the same function. An `eid` that is missing, empty or no plain string resolves to
  // undefined without a request.
  const load = useCallback(
    async () => (typeof eid === 'string' && eid ? dispatch(fetchOwnArticle(eid)) : undefined),
    [dispatch, eid],
  );
  // The loader below also requires that `article` is missing: an answer that is already there
  // stays readable without a loader beside it.
  const { state, answer: article, failure, reload } = useLoad(load);
  const name = useAppSelector((store) => getTenantRecord(store)?.name ?? '');
  const logo = useTenantImage('logo');
  usePageTitle(article?.title ?? '');
  return (
    <div className={styles.page}>
      <header className={styles.head}>
        <h1>{name}</h1>
        {logo && <Image src={logo} alt="" className={styles.logo} />}
      </header>
      <main className={styles.article}>
        {failure !== undefined && (
          <LoadFailure
            header={formatMessage({ id: 'label.error' })}
            reason={describeFailure(failure)}
            onTry={reload}
          />
        )}
        {state === 'loading' && !article && (
          <Loader aria-label={formatMessage({ id: 'ui.page.loading' })} />
        )}
        {article?.title && <h2>{article.title}</h2>}
        <MarkdownWithImages content={article?.plain_text ?? ''} />
      </main>
      <KbArticleModal />
    </div>
  );
}

function fetchOwnArticle(eid: string): Command<Promise<OwnArticle>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrTellwyn.faqKbs.faqResponseLookup');
    // The page shows the failure itself, with a retry, through `LoadFailure`.
    const options = { url, query: { eid }, token: true, preventShowError: true };
    const { body } = await APIcall.get<OwnArticle | null>(options);
    // A request can succeed with an empty body. Throwing turns that into a failure with a retry,
    // where returning null would leave a blank page.
    if (!body) throw new Error('The answer is no article.');
    return body;
  };
}
