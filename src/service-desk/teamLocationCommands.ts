import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import type { Command } from '#/core/store/command';
import { caseMgmtActions } from './caseMgmtActions';
import { deskLoads } from './deskLoads';
import type { ServiceTeamLocation } from './records';

/** The places that a team looks after. The page tells of a failed load, and the client of a failed change. */
export const teamLocationThunks = {
  /** All of them, however many pages they take. */
  getServiceTeamLocations:
    (serviceTeamID: number): Command<Promise<readonly ServiceTeamLocation[] | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(caseMgmtActions.getServiceTeamLocationsStart());
      try {
        const locations = await deskLoads.teamLocations.begin(
          fetchWholeList<ServiceTeamLocation>(APIcall, {
            url: apiEndpoints.genPath('qvrCaseMgmt.locationServiceTeam'),
            query: { qvr_filters: `service_team__EQ=${serviceTeamID}` },
            token: true,
            preventShowError: true,
          }),
        );
        if (locations === 'dropped') return locations;
        dispatch(caseMgmtActions.getServiceTeamLocationsSuccess(locations));
        return locations;
      } catch (error) {
        dispatch(caseMgmtActions.getServiceTeamLocationsFail());
        throw error;
      }
    },

  addServiceTeamLocation:
    (
      service_team: number,
      { id: location, name: label }: { readonly id: number; readonly name: string },
    ): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrCaseMgmt.locationServiceTeam');
      await forChanges(APIcall).post({ url, data: { label, location, service_team }, token: true });
    },

  removeServiceTeamLocation:
    (locationTeamID: number): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrCaseMgmt.locationServiceTeam.instance', {
        locationTeamID,
      });
      await forChanges(APIcall).del({ url, token: true });
    },
};
