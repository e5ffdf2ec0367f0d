import { always, put } from '../changeIntegration';
import { integrationReducer } from '../integrationState';
import type { botActions } from './botActions';

integrationReducer.add<typeof botActions>({
  INTEGR_TEAMS_FETCH_TOKEN_START: ({ msftTeams }) => {
    msftTeams.isLoading = true;
  },
  INTEGR_TEAMS_FETCH_TOKEN_SUCCESS: (state, { response }) =>
    put(state, { msftTeams: { isLoading: false, tokenData: response } }),
  INTEGR_TEAMS_REMOVE_TOKEN_SUCCESS: (state, { response }) =>
    put(state, { msftTeams: { isLoading: false, tokenData: response } }),

  GET_TELLWYNBOT_INTEGRATION_START: (state) => {
    state.tellwynbot_integrations.isLoading = true;
  },
  GET_TELLWYNBOT_INTEGRATION_SUCCESS: (state, { botType, data }) => {
    Object.assign(state.tellwynbot_integrations, { [botType]: data, isLoading: false });
  },
  GET_TELLWYNBOT_INTEGRATION_FAIL: (state) => {
    state.tellwynbot_integrations.isLoading = false;
  },
  UPDATE_TELLWYNBOT_INTEGRATION_SUCCESS: (state, { botType, data }) => {
    state.tellwynbot_integrations[botType] = data;
  },

  SLACKBOT_IS_ACTIVE_START: always({ isLoadingSlack: true }),
  SLACKBOT_IS_ACTIVE_SUCCESS: always({ isSlackbotActive: true, isLoadingSlack: false }),
  SLACKBOT_IS_NOT_ACTIVE_SUCCESS: always({ isLoadingSlack: false }),
  SLACKBOT_IS_ACTIVE_FAIL: always({ isSlackbotActive: false, isLoadingSlack: false }),
  SLACK_INTEGRATION_START: always({ isLoadingSlack: true }),
  SLACK_INTEGRATION_SUCCESS: always({ isLoadingSlack: false }),
  SLACK_INTEGRATION_FAIL: always({ isLoadingSlack: false }),
  SLACKBOT_REMOVE_START: always({ isLoadingSlack: true }),
  SLACKBOT_REMOVE_SUCCESS: always({ isSlackbotActive: false, isLoadingSlack: false }),
  SLACKBOT_REMOVE_FAIL: always({ isLoadingSlack: false }),
});
