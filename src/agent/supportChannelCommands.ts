import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { errorReporter } from '#/backend/errorReporter';
import { describeFailure } from '#/backend/http/describeFailure';
import { forChanges } from '#/backend/http/forChanges';
import { nativeDialogs } from '#/backend/shells/nativeDialogs';
import { channelActions } from '#/chat/channelActions';
import { appHistory } from '#/core/routes/appHistory';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { passOver } from '#/core/store/passOver';
import type { RootState } from '#/core/store/rootState';
import { legacyUrlHelpers } from '#/core/urls/legacyUrlHelpers';
import { parseAddress } from '#/core/urls/parseAddress';
import type { SupportChannel, SupportChannelStartRecord } from './records';
import { supportChannelActions } from './supportChannelActions';

const UNKNOWN_CODE = 'This QR code is not compatible with the Tellwyn app';

const starts = new NewestLoad();

/** The conversation with the virtual agent: how it opens, begins and ends. */
export const supportChannelThunks = {
  /**
   * Begins the conversation, or goes on with it. A given intent comes before what a code or link has asked for.
   * `preventShowError` is for views that say themselves why it doesn't begin.
   */
  loadSupportChannel:
    (
      startRecord: SupportChannelStartRecord | null = {},
      startWithQrParams = false,
      preventShowError = false,
    ): Command<Promise<SupportChannel | 'dropped'>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(supportChannelActions.supportChannelStart());
      try {
        const request = createStartRequest(getState(), startRecord ?? {}, startWithQrParams);
        const answer = await starts.begin(
          APIcall.post<SupportChannel>({ ...request, token: true, preventShowError }),
        );
        if (answer === 'dropped') return answer;
        const { body: channel } = answer;
        dispatch(supportChannelActions.selectSupportChannel(channel.id, channel.conversation_id));
        dispatch(channelActions.loadChannelSuccess(channel, channel.id));
        return channel;
      } catch (error) {
        dispatch(supportChannelActions.supportChannelError(describeFailure(error, 'server')));
        errorReporter.report('app endpoint tellwyn error', { error });
        throw error;
      }
    },

  /** Notes how the person left the conversation. Without one it rejects, and asks nothing. */
  setExitMethod:
    (exitMethod = 'click_exit'): Command<Promise<unknown>> =>
    async (_dispatch, getState, { APIcall }) => {
      const conversationID = getState().tellwyn.selectedConversationId;
      if (!conversationID) throw undefined;
      const { body } = await forChanges(APIcall).post({
        url: apiEndpoints.genPath('qvrTellwyn.conversation.instance.setExitMethod', {
          conversationID,
        }),
        data: { exit_method: exitMethod },
        token: true,
        preventShowError: 403,
      });
      return body;
    },

  /** Opens the agent's window. */
  enterTellwynSupportChannel: (): Command => (dispatch) =>
    void dispatch(supportChannelActions.openSupportChannel()),

  /** Goes to the path and closes the window, while the exit is being noted: a slow server keeps nobody in there. */
  exitTellwynSupportChannel:
    (path = ''): Command =>
    (dispatch) => {
      // It has read which conversation it is before that is forgotten.
      dispatch(supportChannelThunks.setExitMethod()).catch(passOver);
      starts.drop();
      if (path) appHistory.push(path);
      dispatch(supportChannelActions.closeSupportChannel());
    },

  /** Begins the conversation that a scanned code asks for. */
  proccessQRCode:
    (text: string): Command =>
    (dispatch) => {
      const search = parseAddress(text)?.search ?? '';
      const parameters = legacyUrlHelpers.getQRParamsFromQueryString(search);
      if (!parameters.phrase) {
        nativeDialogs.alert(UNKNOWN_CODE, {
          buttons: ['OK'],
          content: UNKNOWN_CODE,
          title: 'Tellwyn',
        });
        return;
      }
      // Its window begins the conversation. It needs a moment to drop the one that it has, which may be of the same code.
      dispatch(supportChannelThunks.exitTellwynSupportChannel());
      dispatch(supportChannelActions.restartSupportChannel());
      dispatch(supportChannelActions.openSupportChannel(parameters));
      setTimeout(() => dispatch(supportChannelActions.supportChannelStart()), 1);
    },
};

function createStartRequest(
  { tellwyn }: RootState,
  startRecord: SupportChannelStartRecord,
  startWithQrParams: boolean,
) {
  const startUrl = apiEndpoints.genPath('qvrTellwyn.conversation.startConversationWithParameters');
  if (startRecord.intent) return { url: startUrl, data: startRecord };
  if (!startWithQrParams) {
    return { url: apiEndpoints.genPath('qvrTellwyn.getSupportChannel'), data: startRecord };
  }
  const { isSubmit, otherParams: parameters, phrase } = tellwyn.qrParams;
  return { url: startUrl, data: isSubmit ? { parameters, phrase } : {} };
}
