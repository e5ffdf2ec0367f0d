import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { readShaped } from '../readShaped';
import { botActions } from './botActions';
import type { TeamsTokenData, TellwynBotIntegration } from './records';

/** The agent on chat platforms. Of what fails with the token people hear from the client; a page says the rest itself. */
export const botThunks = {
  getTeamsToken: () =>
    keepToken(async (_dispatch, _getState, { APIcall }) =>
      readRecord(await APIcall.get<TeamsTokenData>(getTokenCall()), 'status'),
    ),

  /** Makes a new one. The old one no longer works. */
  postTeamsToken: () =>
    keepToken(async (_dispatch, getState, { APIcall }) =>
      readChanged(APIcall, await forChanges(APIcall).post<TeamsTokenData>(getTokenCall()), {
        key: 'status',
        known: () => getState().integration.msftTeams.tokenData,
      }),
    ),

  removeTeamsToken:
    (): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrTellwynBot.teams.remove');
      const answer = await forChanges(APIcall).post<TeamsTokenData>({ url, token: true });
      dispatch(botActions.removeTeamsTokenSuccess(answer.body ?? {}));
    },

  getTellwynBotIntegration:
    (botType: string): Command<Promise<TellwynBotIntegration>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(botActions.getTellwynBotIntegrationStart());
      try {
        const answer = await APIcall.get<TellwynBotIntegration>(getBotCall(botType));
        // A company that has chosen nothing yet may have a record without settings.
        const bot = readShaped(answer, {});
        dispatch(botActions.getTellwynBotIntegrationSuccess(botType, bot));
        return bot;
      } catch (error) {
        dispatch(botActions.getTellwynBotIntegrationFail());
        throw error;
      }
    },

  updateTellwynBotIntegration:
    (botType: string, data: TellwynBotIntegration): Command<Promise<TellwynBotIntegration>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(botActions.updateTellwynBotIntegrationStart());
      try {
        const call = { ...getBotCall(botType), data };
        const answer = await forChanges(APIcall).patch<TellwynBotIntegration>(call);
        const bot = await readChanged(APIcall, answer, { key: 'integration_settings' });
        dispatch(botActions.updateTellwynBotIntegrationSuccess(botType, bot));
        return bot;
      } catch (error) {
        dispatch(botActions.updateTellwynBotIntegrationFail());
        throw error;
      }
    },
};

const getTokenCall = () => ({
  url: apiEndpoints.genPath('qvrTellwynBot.teams.add'),
  token: true,
});

function keepToken(ask: Command<Promise<TeamsTokenData>>): Command<Promise<TeamsTokenData>> {
  return async (dispatch) => {
    dispatch(botActions.teamsFetchTokenStart());
    const tokenData = await dispatch(ask);
    dispatch(botActions.teamsFetchTokenSuccess(tokenData));
    return tokenData;
  };
}

const getBotCall = (botType: string) => ({
  url: apiEndpoints.genPath('qvrTellwynBot.integrations.instance', { botType }),
  token: true,
  preventShowError: true,
});

/** How the company's bot stands in Microsoft Teams. */
export const checkTeamsBot = () => endWaiting(botThunks.getTeamsToken());

export const renewTeamsToken = () => endWaiting(botThunks.postTeamsToken());

/** After a failure, of which people hear from the client, the bot stands as before. */
function endWaiting(command: Command<Promise<TeamsTokenData>>): Command<Promise<void>> {
  return async (dispatch, getState) => {
    try {
      await dispatch(command);
    } catch (error) {
      dispatch(botActions.teamsFetchTokenSuccess(getState().integration.msftTeams.tokenData));
      passOver(error);
    }
  };
}
