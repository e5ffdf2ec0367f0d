import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { describeFailure } from '#/backend/http/describeFailure';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import type { HttpResponse, ListAnswer } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import type { Command } from '#/core/store/command';
import { watchSession } from '#/core/store/sessionEnd';
import { unlessDropped } from '#/core/store/unlessDropped';
import { caseMgmtActions } from './caseMgmtActions';
import type { ServiceTeam } from './records';

/**
 * For whom somebody works. What comes after they have signed out is 'dropped'. `preventShowError` is for pages that tell
 * of a failure themselves.
 */
export const teamContextThunks = {
  getMyServiceTeams:
    ({ internal = false, external = false, preventShowError = false } = {}): Command<
      Promise<readonly ServiceTeam[] | 'dropped'>
    > =>
    async (dispatch, _getState, { APIcall }) => {
      const request = APIcall.get<ListAnswer<ServiceTeam>>({
        url: apiEndpoints.genPath('qvrCaseMgmt.serviceTeam.myTeams'),
        query: { internal: internal || null, external: external || null, limit: 500 },
        token: true,
        preventShowError,
      });
      try {
        const answer = await unlessDropped(request, watchSession());
        if (answer === 'dropped') return answer;
        const { results } = readList(answer);
        dispatch(caseMgmtActions.setMyTeams(results));
        return results;
      } catch (error) {
        dispatch(caseMgmtActions.setMyTeamsFailure(describeFailure(error)));
        throw error;
      }
    },

  /** The teams whose cases are worked on here. */
  MyTeams:
    (preventShowError = false): Command<Promise<void>> =>
    async (dispatch) => {
      await dispatch(teamContextThunks.getMyServiceTeams({ internal: true, preventShowError }));
    },

  /** The company's; an empty record where it has none. */
  getDefaultServiceTeam:
    (): Command<Promise<Partial<ServiceTeam> | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrCaseMgmt.serviceTeam.defaultTeam');
      // Not everybody who may be here may know it.
      const request = forExtras(APIcall).get<ServiceTeam | null>({ url, token: true });
      try {
        const answer = await unlessDropped(request, watchSession());
        if (answer === 'dropped') return answer;
        const team = answer.body ?? {};
        dispatch(caseMgmtActions.setDefaultServiceTeam(team));
        return team;
      } catch (error) {
        dispatch(caseMgmtActions.defaultServiceTeamFailure(describeFailure(error)));
        throw error;
      }
    },

  /** Never rejects: a list can begin with either. `caseMgmt.defaultServiceTeamError` says what went wrong. */
  getDefaultAndMyTeams: (): Command<Promise<void>> => async (dispatch) => {
    await Promise.allSettled([
      dispatch(teamContextThunks.getDefaultServiceTeam()),
      dispatch(teamContextThunks.getMyServiceTeams({ internal: true })),
    ]);
  },

  setConfigDefaultServiceTeam:
    (teamEid: string): Command<Promise<HttpResponse>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(caseMgmtActions.setConfigDefaultServiceTeamStart());
      try {
        const answer = await forChanges(APIcall).patch({
          url: apiEndpoints.genPath('qvrConfig.defaultServiceTeam'),
          data: { value: teamEid },
          token: true,
          // The list of teams says why it has failed.
          preventShowError: true,
        });
        dispatch(caseMgmtActions.setConfigDefaultServiceTeamSuccess());
        return answer;
      } catch (error) {
        dispatch(caseMgmtActions.setConfigDefaultServiceTeamError(describeFailure(error)));
        throw error;
      }
    },

  /** Whose cases have news. */
  loadAreFeedsRead:
    (): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrCaseMgmt.serviceTeam.areFeedsRead');
      const { body } = await APIcall.get<Readonly<Record<string, boolean>>>({ url, token: true });
      dispatch(caseMgmtActions.setAreFeedsRead(body));
    },

  setFeedRead:
    (serviceTeamID: number): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      if (!serviceTeamID) throw new Error('serviceTeamId must be provided');
      const url = apiEndpoints.genPath('qvrCaseMgmt.serviceTeam.instance.setFeedRead', {
        serviceTeamID,
      });
      await forChanges(APIcall).post({ url, data: {}, token: true, preventShowError: true });
    },
};
