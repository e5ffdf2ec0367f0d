import { countBy } from 'es-toolkit/array';
import type { KnowledgeArticle } from '#/agent/records';
import { writeArticleDate } from '../writeArticleDate';

/** An article as a line of the table. */
export interface ArticleRow {
  /** Of the line only: articles of two sources may share a number, and some have none. */
  readonly id: string;
  readonly articleId: string;
  readonly active: boolean;
  readonly updated: string;
  readonly updatedToDisplay: string;
  readonly shortDescription: string;
  readonly number: string;
  readonly totalSuggestion: number | undefined;
  readonly origin: string;
  readonly category: string;
}

export function normalizeKnowledgeArticlesRow(
  articles: readonly KnowledgeArticle[] | null | undefined,
): readonly ArticleRow[] | undefined {
  const lines = countBy(articles ?? [], writeStamp);
  return articles?.map((article) => ({
    id: writeStamp(article) + (lines[writeStamp(article)] === 1 ? '' : article.article_id),
    articleId: article.article_id,
    active: article.active === true,
    updated: article.sys_date_updated ?? '',
    updatedToDisplay: writeArticleDate(article.sys_date_updated),
    shortDescription: article.short_description ?? '',
    number: article.number ?? '',
    totalSuggestion: article.kb_articles_metrics?.total_suggestions ?? undefined,
    origin: article.origin_name || article.origin || '',
    category: article.category ?? '',
  }));
}

function writeStamp({ created, number }: KnowledgeArticle): string {
  return `${number ?? ''}${created ?? ''}`;
}
