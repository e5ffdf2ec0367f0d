import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { passOver } from '#/core/store/passOver';
import type { RootState } from '#/core/store/rootState';
import type { HierarchyNodeType } from '../hierarchy/records';
import { adminLocationsActions } from './adminLocationsActions';
import type { AdminLocation, AdminLocationFilters, LocationManager } from './adminLocationsState';

export const LOCATIONS_PER_PAGE = 10;

/** What an administrator changed about a place, and nothing else: others may be at work on the rest. */
interface LocationChanges {
  readonly id: number;
  readonly note?: string;
  readonly locations: readonly Pick<LocationManager, 'id' | 'user'>[];
}

/** Of the list, or of the place that was opened from it: both fill the same page. */
const listedLocations = new NewestLoad();

/** The administrators' list of places. Its pages tell of failures themselves. */
export const adminLocationsThunks = {
  /** The levels of places, from the top: `adminLocations.types`. */
  getTypes:
    (): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(adminLocationsActions.getTypesStart());
      try {
        const url = apiEndpoints.genPath('qvrPlaces.types');
        const call = { url, token: true };
        const types = await fetchWholeList<HierarchyNodeType>(forExtras(APIcall), call);
        if (types !== 'dropped') dispatch(adminLocationsActions.getTypesSuccess(types));
      } catch (error) {
        dispatch(adminLocationsActions.getTypesEnd());
        throw error;
      }
    },

  getLocations,

  /** Also loads the list anew, from the beginning unless told otherwise. */
  updateFilters:
    (filters: AdminLocationFilters, offset?: number): Command<Promise<void>> =>
    (dispatch) => {
      dispatch(adminLocationsActions.updateFilters(filters));
      return dispatch(getLocations(LOCATIONS_PER_PAGE, offset));
    },

  /**
   * Loads a place and its managers anew. The loaded page may have become another one since the place was opened: then it
   * is put there again.
   */
  openLocation:
    (locationID: number, locationIndex: number): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrPlaces.locations.instance', { locationID });
      const answer = await listedLocations.begin(
        APIcall.get<AdminLocation>({ url, token: true, preventShowError: true }),
      );
      if (answer === 'dropped') return;
      const { locations } = getState().adminLocations;
      const index = findLocationIndex(getState(), locationID);
      const location = { ...locations.results[index], ...readRecord(answer) };
      const results = locations.results.toSpliced(index < 0 ? locationIndex : index, 1, location);
      dispatch(adminLocationsActions.getLocationsSuccess({ ...locations, results }));
      await dispatch(getCustomLocations(locationID));
    },

  getCustomLocations,

  /** Note and managers are saved side by side, so one may work where the other fails. Loads the managers anew. */
  submitLocations:
    ({ id, note, locations }: LocationChanges): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const patch = (url: string, data: object) =>
        forChanges(APIcall).patch({ url, data, token: true, preventShowError: true });
      const saveNote = async () => {
        if (note === undefined) return;
        const locationID = id;
        await patch(apiEndpoints.genPath('qvrPlaces.locations.instance', { locationID }), { note });
        const index = findLocationIndex(getState(), id);
        dispatch(adminLocationsActions.updateLocationNotes(note, index));
      };
      const saveManagers = async () => {
        for (const { id: locationID, user } of locations) {
          const url = apiEndpoints.genPath('qvrCaseMgmt.locationUser.instance', { locationID });
          await patch(url, { user });
        }
      };
      dispatch(adminLocationsActions.getLocationsStart());
      const endings = await Promise.allSettled([saveNote(), saveManagers()]);
      if (locations.length > 0) await dispatch(getCustomLocations(id)).catch(passOver);
      dispatch(adminLocationsActions.getLocationsEnd());
      for (const ending of endings) if (ending.status === 'rejected') throw ending.reason;
    },
};

function getLocations(limit = LOCATIONS_PER_PAGE, offset?: number): Command<Promise<void>> {
  return async (dispatch, getState, { APIcall }) => {
    const { searchText, type } = getState().adminLocations.filters;
    const filter = new FilterQueryBuilder();
    if (type > -1) filter.equalTo('location_type', type);
    if (searchText) filter.contains('name', searchText);
    dispatch(adminLocationsActions.getLocationsStart());
    try {
      const url = apiEndpoints.genPath('qvrPlaces.locations');
      const query = { limit, offset, qvr_filters: filter.asQueryString() || undefined };
      const answer = await listedLocations.begin(
        APIcall.get<ListAnswer<AdminLocation>>({ url, query, token: true, preventShowError: true }),
      );
      if (answer === 'dropped') return;
      dispatch(adminLocationsActions.getLocationsSuccess(readList(answer)));
    } catch (error) {
      dispatch(adminLocationsActions.getLocationsEnd());
      throw error;
    }
  };
}

/** Who looks after a place of the loaded page. */
function getCustomLocations(locationID: number): Command<Promise<void>> {
  return async (dispatch, getState, { APIcall }) => {
    dispatch(adminLocationsActions.getLocationsStart());
    try {
      const managers = await fetchWholeList<LocationManager>(APIcall, {
        url: apiEndpoints.genPath('qvrCaseMgmt.locationUser'),
        query: {
          qvr_filters: new FilterQueryBuilder().equalTo('location', locationID).asQueryString(),
        },
        token: true,
        preventShowError: true,
      });
      if (managers === 'dropped') return;
      // By now the list may hold another page.
      const index = findLocationIndex(getState(), locationID);
      dispatch(adminLocationsActions.getCustomLocationsSuccess(managers, index));
    } catch (error) {
      dispatch(adminLocationsActions.getLocationsEnd());
      throw error;
    }
  };
}

function findLocationIndex({ adminLocations }: RootState, locationID: number): number {
  return adminLocations.locations.results.findIndex(({ id }) => id === locationID);
}
