import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { botActions } from './botActions';
import type { TeamsTokenData } from './records';

export const botThunks = {
  getTeamsToken:
    (): Command<Promise<TeamsTokenData>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(botActions.teamsFetchTokenStart());
      const url = apiEndpoints.genPath('qvrTellwynBot.teams.add');
      const answer = await APIcall.get<TeamsTokenData>({ url, token: true });
      const tokenData = readRecord(answer, 'status');
      dispatch(botActions.teamsFetchTokenSuccess(tokenData));
      return tokenData;
    },
};

/** How the company's bot stands in Microsoft Teams. After a failure, of which people hear from the client, as before. */
export function checkTeamsBot(): Command<Promise<void>> {
  return async (dispatch, getState) => {
    try {
      await dispatch(botThunks.getTeamsToken());
    } catch (error) {
      dispatch(botActions.teamsFetchTokenSuccess(getState().integration.msftTeams.tokenData));
      passOver(error);
    }
  };
}
