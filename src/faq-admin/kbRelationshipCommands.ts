import type { KbSupportRecord } from '#/agent/records';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import type { Command } from '#/core/store/command';
import {
  KB_PAGE_SIZE,
  sortKbRelationships,
  toKbRelationshipItem,
  toKbRelationshipRow,
  type KbRelationship,
  type KbRelationshipItem,
  type KbRelationshipRow,
} from './kbRelationships';

const SEARCHED = ['short_description', 'article_opening', 'plain_text_ingested', 'number'];

/**
 * Which articles belong to a question. Nothing is kept in the store: `useLoad` and the views hold what comes. The client
 * tells of a failed change, the view of a failed load.
 */
export const kbRelationshipThunks = {
  loadKbRelationships:
    (intentID: string): Command<Promise<readonly KbRelationshipItem[]>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const { results } = await fetchList<KbRelationship>(APIcall, {
        url: apiEndpoints.genPath('qvrTellwyn.intents.instance.annotation', { intentID }),
        token: true,
        preventShowError: true,
      });
      return sortKbRelationships(results.map(toKbRelationshipItem));
    },

  /** Articles to choose from, a page of `KB_PAGE_SIZE` at a time. */
  searchKbArticles:
    (
      words: string,
      page = 1,
    ): Command<Promise<{ readonly count: number; readonly rows: readonly KbRelationshipRow[] }>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const text = words.trim();
      const terms = new FilterQueryBuilder();
      if (text) for (const field of SEARCHED) terms.contains(field, text).or();
      const { count, results } = await fetchList<KbSupportRecord>(APIcall, {
        url: apiEndpoints.genPath('qvrTellwyn.kbSupport.listCompletedKb'),
        query: {
          offset: page > 1 ? (page - 1) * KB_PAGE_SIZE : undefined,
          qvr_filters: terms.asQueryString() || undefined,
        },
        token: true,
        preventShowError: true,
      });
      return { count, rows: results.map(toKbRelationshipRow) };
    },

  addKbRelationships:
    (intentID: string, articles: readonly { readonly eid_kb: string }[]): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      await forChanges(APIcall).post({
        url: apiEndpoints.genPath('qvrTellwyn.intents.instance.bulkAnnotate', { intentID }),
        data: { data: articles.map(({ eid_kb }) => ({ eid_kb })) },
        token: true,
      });
    },

  saveKbRelationship:
    (
      intentID: string,
      {
        annotation,
        eid_kb: kbEid,
        order,
      }: Pick<KbRelationshipItem, 'annotation' | 'eid_kb' | 'order'>,
    ): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      await forChanges(APIcall).patch({
        url: apiEndpoints.genPath('qvrTellwyn.intents.instance.annotation.instance', {
          intentID,
          kbEid,
        }),
        data: { annotate: annotation || undefined, rank: Math.trunc(Number(order)) || undefined },
        token: true,
      });
    },

  deleteKbRelationship:
    (intentID: string, kbEid: string): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrTellwyn.intents.instance.annotation.instance', {
        intentID,
        kbEid,
      });
      await forChanges(APIcall).del({ url, token: true });
    },
};
