import type { KnowledgeArticle } from '#/agent/records';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { ListAnswer, Query } from '#/backend/http/httpTypes';
import { pollJob } from '#/backend/http/pollJob';
import { readChanged } from '#/backend/http/readChanged';
import { readList } from '#/backend/http/readList';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { watchSession } from '#/core/store/sessionEnd';
import '../adminFaqsLateRules';
import { JOB_STATES } from '#/core/utilities/jobStates';
import { faqActions } from '../faqActions';

const JOB_PAUSE = 3000;

/** The page tells of a failure. */
const TOLD_HERE = { token: true, preventShowError: true } as const;

/** A page of the table and a single article fill the same place in the store. */
const shownArticles = new NewestLoad();
const runningSyncs = new Map<string, Promise<'dropped' | void>>();

/**
 * Reads and changes the articles that the company has imported: `adminFaqs.kbSupport`. Whoever calls tells people of a
 * failure.
 */
export const knowledgeArticleThunks = {
  loadKbSupport:
    (query: Query): Command<Promise<ListAnswer<KnowledgeArticle> | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(faqActions.loadKbSupportStart());
      const url = apiEndpoints.genPath('qvrTellwyn.kbSupport');
      try {
        const answer = await shownArticles.begin(
          APIcall.get<ListAnswer<KnowledgeArticle>>({
            url,
            query,
            token: true,
            preventShowError: true,
          }),
        );
        if (answer === 'dropped') return answer;
        const list = readList(answer);
        dispatch(faqActions.loadKbSupportSuccess(list.results, list.count));
        return list;
      } catch (error) {
        dispatch(faqActions.loadKbSupportError());
        throw error;
      }
    },

  /** The article alone is in the store then. */
  loadKnowledgeArticle:
    (id: string): Command<Promise<KnowledgeArticle | 'dropped'>> =>
    async (dispatch) => {
      requireId(id);
      dispatch(faqActions.loadKnowledgeArticleStart());
      try {
        const article = await shownArticles.begin(dispatch(fetchArticle(id)));
        if (article !== 'dropped') dispatch(faqActions.loadKnowledgeArticleSuccess(article));
        return article;
      } catch (error) {
        dispatch(faqActions.loadKnowledgeArticleError());
        throw error;
      }
    },

  updateKnowledgeArticle:
    (
      id: string,
      data: Partial<Pick<KnowledgeArticle, 'active' | 'meta'>>,
    ): Command<Promise<KnowledgeArticle>> =>
    async (dispatch, getState, { APIcall }) => {
      if (!data) throw new Error('Knowledge Article data is required');
      dispatch(faqActions.updateKnowledgeArticleStart());
      try {
        const url = apiEndpoints.genPath('qvrTellwyn.kbSupport.knowledgeArticle', { id });
        const call = { url, data, ...TOLD_HERE };
        const answer = await forChanges(APIcall).patch<KnowledgeArticle>(call);
        const article = await readChanged(APIcall, answer, {
          key: 'article_id',
          known: () =>
            getState().adminFaqs.kbSupport.results?.find(({ article_id }) => article_id === id),
        });
        dispatch(faqActions.updateKnowledgeArticleSuccess(article));
        return article;
      } catch (error) {
        dispatch(faqActions.updateKnowledgeArticleError());
        throw error;
      }
    },

  /**
   * Imports an article anew, and ends when that is done, wherever the person is then. Asked for twice, it still happens
   * once.
   */
  syncKnowledgeArticle:
    (id: string): Command<Promise<'dropped' | void>> =>
    async (dispatch) => {
      requireId(id);
      const running =
        runningSyncs.get(id) ??
        dispatch(importArticle(id)).finally(() => void runningSyncs.delete(id));
      runningSyncs.set(id, running);
      return running;
    },
};

function importArticle(id: string): Command<Promise<'dropped' | void>> {
  return async (dispatch, _getState, { APIcall }) => {
    const hasSessionEnded = watchSession();
    dispatch(faqActions.updateKnowledgeArticleStart());
    try {
      const { body: started } = await forChanges(APIcall).get<{ readonly id: number }>({
        url: apiEndpoints.genPath('qvrTellwyn.kbSupport.knowledgeArticle.runImportOne', { id }),
        ...TOLD_HERE,
      });
      if (hasSessionEnded()) return 'dropped';
      const url = apiEndpoints.genPath('commons.jobStatus.instance', { statusID: started.id });
      const job = await pollJob(APIcall, { url, wait: JOB_PAUSE, preventShowError: true });
      if (job === 'dropped') return job;
      if (job.status === JOB_STATES.FAILED) throw new Error('sync has failed');
      const article = await dispatch(fetchArticle(id));
      if (hasSessionEnded()) return 'dropped';
      // The person may be back at the table, which keeps its other lines.
      dispatch(faqActions.updateKnowledgeArticleSuccess(article));
    } catch (error) {
      if (hasSessionEnded()) return 'dropped';
      dispatch(faqActions.updateKnowledgeArticleError());
      throw error;
    }
  };
}

function fetchArticle(id: string): Command<Promise<KnowledgeArticle>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrTellwyn.kbSupport.knowledgeArticle', { id });
    const options = { url, token: true, preventShowError: true };
    return readRecord(await APIcall.get<KnowledgeArticle>(options), 'article_id');
  };
}

function requireId(id: string): void {
  if (!id) throw new Error('Knowledge Article ID is required');
}
