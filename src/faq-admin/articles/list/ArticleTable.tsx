import { omit } from 'es-toolkit/object';
import { useMemo, useState } from 'react';
import { tellFailure } from '#/backend/toasts/tellFailure';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useAppDispatch } from '#/core/store/hooks';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import type { DataDisplayEntry } from '#/lumeno/records';
import { Table } from '#/lumeno/table/Table';
import { useTableSortState } from '#/lumeno/table/useTableSortState';
import type { KnowledgeArticle } from '#/agent/records';
import { knowledgeArticleThunks } from '../knowledgeArticleCommands';
import { SuggestionCount } from '../SuggestionCount';
import { normalizeKnowledgeArticlesRow, type ArticleRow } from './articleRows';
import styles from './ArticleTable.module.css';

const ACTIONS = { modules: [{ module: 'edit' }] } as const;

/** A page of articles. They are switched on and off in their place. */
export function ArticleTable({ articles }: { readonly articles: readonly KnowledgeArticle[] }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const sorting = useTableSortState({ sortAttribute: 'shortDescription' });
  /** What is on its way to the server, by article: people see it at once. */
  const [sent, setSent] = useState<Readonly<Record<string, boolean>>>({});
  const rows = useMemo(
    () =>
      normalizeKnowledgeArticlesRow(articles)?.map((row) => ({
        ...row,
        active: sent[row.articleId] ?? row.active,
      })),
    [articles, sent],
  );
  const columns = useMemo<readonly DataDisplayEntry[]>(() => {
    const column = (attribute: keyof ArticleRow, id: MessageId): DataDisplayEntry => ({
      module: 'text',
      attribute,
      label: formatMessage({ id }),
      isEditable: false,
    });
    return [
      column('shortDescription', 'label.title'),
      { ...column('active', 'label.active'), module: 'checkbox', isEditable: true },
      column('number', 'console.articles.number'),
      column('origin', 'label.source'),
      column('category', 'label.category'),
      { ...column('totalSuggestion', 'console.articles.total_suggestions'), module: 'number' },
      column('updated', 'label.updated'),
    ];
  }, [formatMessage]);
  const save = async ({ active, articleId }: ArticleRow) => {
    setSent((others) => ({ ...others, [articleId]: active }));
    try {
      await dispatch(knowledgeArticleThunks.updateKnowledgeArticle(articleId, { active }));
    } catch (error) {
      dispatch(tellFailure('console.toast.error', error));
    } finally {
      setSent((others) => omit(others, [articleId]));
    }
  };
  return (
    <div className={styles.articles}>
      <Table
        aria-label={formatMessage({ id: 'label.knowledge_articles' })}
        data={rows}
        dataDisplay={columns}
        cells={CELLS}
        uniqueIdAttribute="id"
        sortable
        sortState={sorting}
        actions={ACTIONS}
        onAction={({ name }, row) => {
          if (name === 'edit.save' && row) void save(row);
        }}
      />
    </div>
  );
}

const CELLS = {
  shortDescription: (row: ArticleRow) => (
    <Link to={genDetailPath(row)}>{row.shortDescription || row.number || row.articleId}</Link>
  ),
  totalSuggestion: ({ number, totalSuggestion: total }: ArticleRow) =>
    total ? <SuggestionCount articleNumber={number} total={total} /> : total,
  // They are sorted by the moment itself.
  updated: ({ updatedToDisplay }: ArticleRow) => updatedToDisplay,
};

function genDetailPath({ articleId: id }: ArticleRow): string {
  return appRoutes.genPath('admin.knowledgeArticles.detail', { id });
}
