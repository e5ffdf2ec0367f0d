import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { HttpResponse, ListAnswer } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import type { Command } from '#/core/store/command';
import { botActions } from './botActions';

/** The agent in Slack. People hear of a failure from the client. */
export const slackThunks = {
  getSlack:
    (): Command<Promise<HttpResponse<ListAnswer<object>>>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(botActions.getSlackBotActiveStart());
      try {
        const answer = await APIcall.get<ListAnswer<object>>({
          url: apiEndpoints.genPath('qvrConfig'),
          query: { qvr_filters: 'key__SW=slackbot.registration.blob' },
          token: true,
        });
        const isRegistered = readList(answer).results.length > 0;
        dispatch(
          isRegistered
            ? botActions.getSlackBotActiveSuccess()
            : botActions.getSlackBotNotActiveSuccess(),
        );
        return answer;
      } catch (error) {
        dispatch(botActions.getSlackBotActiveFail());
        throw error;
      }
    },

  /** Leaves the application for Slack's own page, where an administrator there agrees. */
  setSlack:
    (): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(botActions.setSlackStart());
      try {
        const token = true;
        await forChanges(APIcall).post({
          url: apiEndpoints.genPath('qvrTellwynBot.genToken'),
          token,
        });
        const url = apiEndpoints.genPath('qvrTellwynBot.add');
        const { body } = await APIcall.get<{ readonly redirect_url: string }>({ url, token });
        const { href, protocol } = new URL(body.redirect_url);
        if (!/^https?:$/.test(protocol)) throw new Error('This is no address of a page.');
        window.location.replace(href);
        dispatch(botActions.setSlackSuccess());
      } catch (error) {
        dispatch(botActions.setSlackFail());
        throw error;
      }
    },

  removeSlack:
    (): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(botActions.removeSlackbotStart());
      try {
        const url = apiEndpoints.genPath('qvrTellwynBot.remove');
        await forChanges(APIcall).post({ url, token: true });
        dispatch(botActions.removeSlackbotSuccess());
      } catch (error) {
        dispatch(botActions.removeSlackbotFail());
        throw error;
      }
    },
};
