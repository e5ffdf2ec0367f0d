import type { Intent } from '#/agent/records';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import { forExtras } from '#/backend/http/forExtras';
import type { Query } from '#/backend/http/httpTypes';
import type { Command } from '#/core/store/command';
import { intentActions } from './intentActions';

const FOUND_AT_ONCE = 10;

/** What people can ask the agent for. */
export const intentThunks = {
  /** Replaces `tellwyn.intents.list`. The query is the caller's own. */
  loadIntents:
    (query: Query = {}): Command<Promise<readonly Intent[]>> =>
    async (dispatch) => {
      dispatch(intentActions.loadIntentsStart());
      try {
        const intents = await dispatch(fetchIntents(query));
        dispatch(intentActions.loadIntentsSuccess(intents));
        return intents;
      } catch (error) {
        dispatch(intentActions.loadIntentsError());
        throw error;
      }
    },

  /** Adds one to `tellwyn.intents.list`. Gives nothing where there is none. */
  loadIntentByEid:
    (eid: string): Command<Promise<Intent | undefined>> =>
    async (dispatch) => {
      if (!eid) throw new Error('Intent EID must be provided');
      dispatch(intentActions.loadIntentStart());
      try {
        const found = await dispatch(fetchIntents(findByEid(eid)));
        dispatch(intentActions.loadIntentSuccess(found));
        return found[0];
      } catch (error) {
        dispatch(intentActions.loadIntentError());
        throw error;
      }
    },

  /** For pickers: those that people can start now. */
  searchIntents: (words: string): Command<Promise<readonly Intent[]>> =>
    fetchIntents({
      qvr_filters: new FilterQueryBuilder()
        .isFalse('is_archetype')
        .isTrue('active')
        .isTrue('application.active')
        .contains('name', words)
        .asQueryString(),
      limit: FOUND_AT_ONCE,
      orderBy: '-sys_date_updated',
    }),

  /** For pickers: the name of a chosen one, which may have been switched off since. */
  lookUpIntent: (eid: string): Command<Promise<readonly Intent[]>> => fetchIntents(findByEid(eid)),
};

function findByEid(eid: string): Query {
  return { qvr_filters: new FilterQueryBuilder().equalTo('eid', eid).asQueryString() };
}

function fetchIntents(query: Query): Command<Promise<readonly Intent[]>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrTellwyn.intents');
    return (await fetchList<Intent>(forExtras(APIcall), { url, query, token: true })).results;
  };
}
