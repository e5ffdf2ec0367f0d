import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import type { ListAnswer } from '#/backend/http/httpTypes';
import type { Command } from '#/core/store/command';
import { KB_RELATIONSHIP_TYPES } from '../../kbRelationships';

/** A question that leads to an article, as the server tells it. */
interface IntentRelationRecord {
  readonly eid_kb: string;
  readonly eid_intent: string;
  readonly annotate?: string | null;
  readonly rank?: number | null;
  readonly title?: string | null;
  readonly intent?: { readonly name?: string | null; readonly FAQ?: boolean | null } | null;
}

export interface ArticleIntentRelation {
  readonly kbEID: string;
  readonly intentEID: string;
  readonly title: string;
  readonly isFAQ: boolean;
  /** One of `KB_RELATIONSHIP_TYPES`, or empty. */
  readonly annotation: string;
  /** Its place among the articles of the question. */
  readonly rank: number | null;
}

/** Something that people ask the agent for. */
export interface FoundIntent {
  readonly eid: string;
  readonly name?: string | null;
  readonly app_type?: string | null;
}

interface IntentSearch {
  readonly text: string;
  readonly limit: number;
  /** Counted from 1. */
  readonly page: number;
}

/** Which questions lead to an article. Whoever saves or deletes hears of a failure from the client. */
export const articleIntentThunks = {
  loadRelations:
    (articleId: string): Command<Promise<readonly ArticleIntentRelation[] | 'dropped'>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const records = await fetchWholeList<IntentRelationRecord>(APIcall, {
        url: apiEndpoints.genPath('qvrTellwyn.kbSupport.annotation', { kbArticleID: articleId }),
        token: true,
        preventShowError: true,
      });
      return records === 'dropped' ? records : listRelations(records);
    },

  saveAnnotation:
    (relation: ArticleIntentRelation, annotate: string): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const data = { annotate, rank: relation.rank };
      await forChanges(APIcall).put({
        url: genRelationPath(relation),
        data,
        token: true,
      });
    },

  deleteRelation:
    (relation: ArticleIntentRelation): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      await forChanges(APIcall).del({
        url: genRelationPath(relation),
        token: true,
      });
    },

  searchIntents:
    ({ text, limit, page }: IntentSearch): Command<Promise<ListAnswer<FoundIntent>>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const filter = text && new FilterQueryBuilder().contains('name', text).asQueryString();
      return await fetchList<FoundIntent>(APIcall, {
        url: apiEndpoints.genPath('qvrTellwyn.intents.annotationDetail'),
        query: { limit, offset: (page - 1) * limit, qvr_filters: filter || null },
        token: true,
        preventShowError: true,
      });
    },

  /** Those that lead to the article already stay as they are. */
  addRelations:
    (articleId: string, intentEids: readonly string[]): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      await forChanges(APIcall).post({
        url: apiEndpoints.genPath('qvrTellwyn.kbSupport.bulkAnnotation', {
          kbArticleID: articleId,
        }),
        data: { data: intentEids.map((eid) => ({ eid_intent: eid })) },
        token: true,
        preventShowError: true,
      });
    },
};

/** The promoted ones first, then the excluded ones, then all others. What is annotated in another way isn't ours. */
const ORDER = [KB_RELATIONSHIP_TYPES.PROMOTED, KB_RELATIONSHIP_TYPES.EXCLUDED, ''];

function listRelations(records: readonly IntentRelationRecord[]): readonly ArticleIntentRelation[] {
  return ORDER.flatMap((annotation) =>
    records
      .filter(({ annotate }) => (annotate ?? '') === annotation)
      .toSorted((left, right) => (left.title ?? '').localeCompare(right.title ?? ''))
      .map(({ eid_intent: intentEID, eid_kb: kbEID, intent, rank = null }) => ({
        kbEID,
        intentEID,
        title: intent?.name || intentEID,
        isFAQ: intent?.FAQ === true,
        annotation,
        rank,
      })),
  );
}

function genRelationPath({ intentEID, kbEID }: ArticleIntentRelation): string {
  return apiEndpoints.genPath('qvrTellwyn.kbSupport.annotation.intent', {
    kbArticleID: kbEID,
    intentEID,
  });
}
