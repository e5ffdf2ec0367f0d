import { ACTION_TYPES } from '#/core/actionTypes';
import './botLateRules';
import type { TeamsTokenData, TellwynBotIntegration } from './records';

/** The agent on chat platforms. A platform is named by its bot: "TEAMS". */
export const botActions = {
  teamsFetchTokenStart: () => ({ type: ACTION_TYPES.INTEGR_TEAMS_FETCH_TOKEN_START }),
  /** There is no action for a failure: whoever has asked ends the waiting with the token that is held. */
  teamsFetchTokenSuccess: (response: TeamsTokenData) => ({
    type: ACTION_TYPES.INTEGR_TEAMS_FETCH_TOKEN_SUCCESS,
    response,
  }),
  removeTeamsTokenSuccess: (response: TeamsTokenData) => ({
    type: ACTION_TYPES.INTEGR_TEAMS_REMOVE_TOKEN_SUCCESS,
    response,
  }),
  getTellwynBotIntegrationStart: () => ({ type: ACTION_TYPES.GET_TELLWYNBOT_INTEGRATION_START }),
  getTellwynBotIntegrationSuccess: (botType: string, data: TellwynBotIntegration) => ({
    type: ACTION_TYPES.GET_TELLWYNBOT_INTEGRATION_SUCCESS,
    botType,
    data,
  }),
  getTellwynBotIntegrationFail: () => ({ type: ACTION_TYPES.GET_TELLWYNBOT_INTEGRATION_FAIL }),
  updateTellwynBotIntegrationStart: () => ({
    type: ACTION_TYPES.UPDATE_TELLWYNBOT_INTEGRATION_START,
  }),
  updateTellwynBotIntegrationSuccess: (botType: string, data: TellwynBotIntegration) => ({
    type: ACTION_TYPES.UPDATE_TELLWYNBOT_INTEGRATION_SUCCESS,
    botType,
    data,
  }),
  updateTellwynBotIntegrationFail: () => ({
    type: ACTION_TYPES.UPDATE_TELLWYNBOT_INTEGRATION_FAIL,
  }),

  getSlackBotActiveStart: () => ({ type: ACTION_TYPES.SLACKBOT_IS_ACTIVE_START }),
  getSlackBotActiveSuccess: () => ({ type: ACTION_TYPES.SLACKBOT_IS_ACTIVE_SUCCESS }),
  getSlackBotNotActiveSuccess: () => ({ type: ACTION_TYPES.SLACKBOT_IS_NOT_ACTIVE_SUCCESS }),
  getSlackBotActiveFail: () => ({ type: ACTION_TYPES.SLACKBOT_IS_ACTIVE_FAIL }),
  setSlackStart: () => ({ type: ACTION_TYPES.SLACK_INTEGRATION_START }),
  setSlackSuccess: () => ({ type: ACTION_TYPES.SLACK_INTEGRATION_SUCCESS }),
  setSlackFail: () => ({ type: ACTION_TYPES.SLACK_INTEGRATION_FAIL }),
  removeSlackbotStart: () => ({ type: ACTION_TYPES.SLACKBOT_REMOVE_START }),
  removeSlackbotSuccess: () => ({ type: ACTION_TYPES.SLACKBOT_REMOVE_SUCCESS }),
  removeSlackbotFail: () => ({ type: ACTION_TYPES.SLACKBOT_REMOVE_FAIL }),
};
