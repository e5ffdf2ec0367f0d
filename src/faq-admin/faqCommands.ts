import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { ListAnswer } from '#/backend/http/httpTypes';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { faqAdminActions } from './faqAdminActions';

const topMatches = new NewestLoad();

export const faqThunks = {
  /** The best active answers to a text, for an agent who looks at a case: `cases.tellwynSearchResults`. */
  loadTopFaqMatches:
    ({ limit = 5, query = '' }): Command<Promise<ListAnswer<UnknownRecord> | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(faqAdminActions.casesSearchStart());
      const answer = await topMatches.begin(
        APIcall.get<ListAnswer<UnknownRecord>>({
          url: apiEndpoints.genPath('qvrTellwyn.faqs.general.intentLookup'),
          query: {
            limit,
            order_by: '-sys_date_updated',
            active: 'True',
            resp_type: 'all',
            input_text: query || null,
            is_archetype: 'False',
          },
          token: true,
        }),
      );
      if (answer === 'dropped') return answer;
      dispatch(faqAdminActions.casesSearchSuccess(answer.body.results));
      return answer.body;
    },
};
