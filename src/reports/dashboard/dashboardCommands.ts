import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import { forExtras } from '#/backend/http/forExtras';
import type { Query } from '#/backend/http/httpTypes';
import { readRecord } from '#/backend/http/readRecord';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { Command } from '#/core/store/command';
import { dashboardActions } from './dashboardActions';
import { figureThunks } from './figureCommands';
import { interactionThunks } from './interactionCommands';

export const dashboardThunks = {
  ...figureThunks,
  ...interactionThunks,

  /** The places whose country is known: `dashboard.locations`. Tells nobody how it ended: the client tells of failures. */
  getLocations:
    (query: Query = {}): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(dashboardActions.getLocationsStart());
      const filter = new FilterQueryBuilder().notNull('iso_country_code');
      try {
        const { results } = await fetchList<UnknownRecord>(forExtras(APIcall), {
          url: apiEndpoints.genPath('qvrPlaces.locations'),
          query: { qvr_filters: filter.asQueryString(), ...query },
          token: true,
        });
        dispatch(dashboardActions.getLocationsSuccess(results));
      } catch {
        dispatch(dashboardActions.getLocationsError());
      }
    },

  /** What a dashboard's address of the configuration holds: its saved views. */
  getDashboardConfig:
    (url: string): Command<Promise<unknown>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const answer = await APIcall.get<{ readonly value?: unknown }>({ url, token: true });
      // Taken for no views, an odd answer would let the next save delete those of all colleagues.
      return readRecord(answer, 'value').value;
    },
};
