import { useCallback, useState } from 'react';
import { describeFailure } from '#/backend/http/describeFailure';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { toastActions } from '#/backend/toasts/toastActions';
import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { useFormEditing } from '#/lumeno/admin/page/useFormEditing';
import { Button } from '#/ui/kit/Button';
import { ExternalLink } from '#/ui/text/ExternalLink';
import type { KnowledgeArticle } from '#/agent/records';
import { knowledgeArticleThunks } from '../knowledgeArticleCommands';
import { MatchingIntents } from '../matching/MatchingIntents';
import { ARTICLE_FORM, ArticleForm } from './ArticleForm';
import styles from './KnowledgeArticlesDetail.module.css';

export function KnowledgeArticlesDetail({
  params,
}: RouteViewProps<'admin.knowledgeArticles.detail'>) {
  return <ArticleRecord key={params.id} id={params.id} />;
}

/** One article: what its source says, what the company notes about it, and which questions lead to it. */
function ArticleRecord({ id }: { readonly id: string }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isEditing, setEditing] = useFormEditing(ARTICLE_FORM);
  const article = useAppSelector(({ adminFaqs }) => findArticle(adminFaqs.kbSupport.results, id));
  const { state, reload } = useLoad(useCallback(() => dispatch(openArticle(id)), [dispatch, id]));
  const { isSyncing, sync } = useSync(id);
  return (
    <ConsolePage
      title={
        article
          ? article.short_description || article.number || id
          : formatMessage({ id: 'label.knowledge_article_detail' })
      }
      sub={formatMessage({ id: 'label.knowledge_articles' })}
      backTo={appRoutes.genPath('admin.knowledgeArticles.table')}
      actions={
        article && (
          <>
            {article.article_url && (
              <Button basic icon="external" render={<ExternalLink href={article.article_url} />}>
                {formatMessage({ id: 'console.articles.view' })}
              </Button>
            )}
            {/* It brings another record, under what somebody is typing. */}
            {!isEditing && (
              <>
                <Button basic icon="refresh" loading={isSyncing} onClick={() => void sync()}>
                  {formatMessage({ id: 'console.articles.sync' })}
                </Button>
                <Button basic disabled={isSyncing} onClick={() => setEditing(true)}>
                  {formatMessage({ id: 'label.edit' })}
                </Button>
              </>
            )}
          </>
        )
      }
    >
      <LoadFrame
        state={article ? 'ready' : state}
        onRetry={reload}
        isEmpty={!article}
        empty={formatMessage({ id: 'console.articles.unknown' })}
      >
        {article && (
          <div className={styles.record}>
            <ArticleForm
              article={article}
              isEditing={isEditing}
              onClose={() => setEditing(false)}
            />
            <div className={styles.matching} hidden={isEditing}>
              <MatchingIntents articleId={article.article_id} />
            </div>
          </div>
        )}
      </LoadFrame>
    </ConsolePage>
  );
}

/** Whoever comes from the table has it already. */
function openArticle(id: string): Command<Promise<unknown>> {
  return async (dispatch, getState) => {
    if (findArticle(getState().adminFaqs.kbSupport.results, id)) return undefined;
    try {
      return await dispatch(knowledgeArticleThunks.loadKnowledgeArticle(id));
    } catch (error) {
      if (isHttpFailure(error) && error.status === 404) return undefined;
      throw error;
    }
  };
}

function findArticle(articles: readonly KnowledgeArticle[] | null, id: string) {
  return articles?.find((article) => String(article.article_id) === id);
}

/** Imports the article anew. That goes on when somebody leaves the page, and is told wherever they are then. */
function useSync(id: string) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isSyncing, setSyncing] = useState(false);
  const sync = async () => {
    setSyncing(true);
    try {
      const outcome = await dispatch(knowledgeArticleThunks.syncKnowledgeArticle(id));
      if (outcome === 'dropped') return;
      dispatch(tellSuccess('console.articles.synced', { title: 'console.toast.success' }));
    } catch (error) {
      const title = formatMessage({ id: 'console.toast.error' });
      const message = isHttpFailure(error)
        ? describeFailure(error)
        : formatMessage({ id: 'console.articles.sync_failed' });
      dispatch(toastActions.error({ title, message }));
    } finally {
      setSyncing(false);
    }
  };
  return { isSyncing, sync };
}
