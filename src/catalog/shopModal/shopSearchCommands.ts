import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { readRows } from '#/backend/http/readRows';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import type { ProductResult } from '#/search/records';
import { shopModalActions } from './shopModalActions';

const searches = new NewestLoad();

/** The search inside the dialog. */
export const shopSearchThunks = {
  search:
    (text: string): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(shopModalActions.searchStart());
      const url = apiEndpoints.genPath('qvrSearch.catalog');
      try {
        const answer = await searches.begin(
          APIcall.get<readonly ProductResult[]>({
            url,
            query: { q: text },
            token: true,
            // The place of the results tells of it.
            preventShowError: true,
          }),
        );
        if (answer !== 'dropped') dispatch(shopModalActions.searchSuccess(readRows(answer)));
      } catch (error) {
        dispatch(shopModalActions.searchFail());
        throw error;
      }
    },

  /** The field was emptied, or the dialog closed: what is still being searched comes too late. */
  reset: (): Command => (dispatch) => {
    searches.drop();
    dispatch(shopModalActions.searchReset());
  },
};
