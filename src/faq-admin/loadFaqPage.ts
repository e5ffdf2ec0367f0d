/*
 * Fetches one page of questions and puts it, or the failure, into the store. `isTopic` picks the
 * set of load tracker and actions, so that both lists go through the same steps. The query is
 * written from the request and the current state when the command runs.
 */
import { tellwynActions } from '#/agent/tellwynActions';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { ListAnswer, Query } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import type { Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { faqAdminActions } from './faqAdminActions';
import { faqListLoads } from './faqListLoads';
import {
  findListKinds,
  NEWEST_FIRST,
  writeAttributes,
  writeExpiration,
  writeFaqFilter,
} from './faqListQuery';
import { readFaq } from './readFaq';
import type { Faq, FaqListRequest } from './records';

/** Fills the list of questions, or that of a topic. Never rejects: `listLoad` has how it ended, and the page tells. */
export function loadFaqPage(request: FaqListRequest): Command<Promise<void>> {
  return async (dispatch, getState, { APIcall }) => {
    const { succeed, fail, load } = request.isTopic ? TOPIC_LIST : FAQ_LIST;
    try {
      const answer = await load.begin(
        APIcall.get<ListAnswer<Faq>>({
          url: apiEndpoints.genPath('qvrTellwyn.faqs.general.intentLookup'),
          query: writeQuery(getState(), request),
          token: true,
          preventShowError: true,
        }),
      );
      // Neither action is dispatched for a dropped answer, so it leaves the rows and the load
      // state alone.
      if (answer === 'dropped') return;
      const { count, results } = readList(answer);
      // Still inside the `try`: a record that `readFaq` can't handle ends the load as a failure
      // too.
      dispatch(succeed(results.map(readFaq), count));
    } catch (error) {
      dispatch(fail(error));
    }
  };
}

const FAQ_LIST = {
  load: faqListLoads.faqs,
  succeed: faqAdminActions.loadFaqListSuccess,
  fail: faqAdminActions.loadFaqListFailure,
};

const TOPIC_LIST = {
  load: faqListLoads.topic,
  succeed: tellwynActions.faqsTopicListSuccess,
  // Both sets are called as `fail(error)`; this one takes no notice of the error.
  fail: () => tellwynActions.faqsTopicListFail(),
};

function writeQuery(state: RootState, request: FaqListRequest): Query {
  const { query = {}, isTopic, applicationEID } = request;
  const { display, expiration, orderBy, reviewed, searchTerm, source, ...others } = query as Query;
  const { category, department } = findListKinds(state, request);
  // What is computed here comes after `others` and so wins over a key of the same name. Without a
  // search, a missing `orderBy` becomes `NEWEST_FIRST`; a search for "refund" sends `input_text`,
  // or `searchTerm` for a topic, and no `qvr_order_by`.
  return {
    ...others,
    ...(!searchTerm && { qvr_order_by: orderBy ?? NEWEST_FIRST }),
    // What is searched for comes in the order of the search, unless somebody has chosen another.
    ...(searchTerm && { orderBy, [isTopic ? 'searchTerm' : 'input_text']: searchTerm }),
    attributes: writeAttributes(category, department),
    ...writeExpiration(expiration),
    is_archetype: 'False',
    qvr_filters: writeFaqFilter({ applicationEID, display, reviewed, source }),
  };
}
