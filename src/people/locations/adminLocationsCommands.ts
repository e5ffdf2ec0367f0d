import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { ListAnswer } from '#/backend/http/httpTypes';
import type { Command } from '#/core/store/command';
import type { HierarchyNodeType } from '../hierarchy/records';
import { adminLocationsActions } from './adminLocationsActions';

export const adminLocationsThunks = {
  /** The levels of places, from the top: `adminLocations.types`. */
  getTypes:
    (): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(adminLocationsActions.getTypesStart());
      try {
        const url = apiEndpoints.genPath('qvrPlaces.types');
        const { body } = await APIcall.get<ListAnswer<HierarchyNodeType>>({ url, token: true });
        dispatch(adminLocationsActions.getTypesSuccess(body.results));
      } catch (error) {
        dispatch(adminLocationsActions.getTypesEnd());
        throw error;
      }
    },
};
