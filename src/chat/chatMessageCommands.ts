import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { ApiClient } from '#/backend/http/httpTypes';
import { findDeleted, keepNewer } from '#/core/entities/keepNewer';
import { writeField } from '#/core/forms/fieldPath';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { getCurrentUserId } from '#/core/users/currentUser';
import { chatMessageActions } from './chatMessageActions';
import { getChannelMessages } from './chatMessageSelectors';
import { leaveOutDeleted } from './leaveOutDeleted';
import { fetchNewest, fetchPage, type History } from './messageHistory';
import { callOwnService } from './ownService';
import type { ApiMetaSearch, ChannelType, Message, MessageOption } from './records';

/**
 * Reads and writes messages. A command rejects with its failure, of which the person has heard by then; `preventShowError`
 * is for views that tell of it themselves.
 */
export const chatMessageThunks = {
  /**
   * Loads the newest page, or the next older one. The newest may be loaded again at any time: that makes up for what
   * was missed and keeps the way to older messages.
   */
  loadMessages:
    (
      channelId: string,
      channelType: ChannelType,
      nextPage = false,
      admin = false,
      preventShowError = false,
    ): Command<Promise<void>> =>
    (dispatch, getState) => {
      const url = `${getChannelsAddress(channelType, admin)}${channelId}/messages/`;
      const links = getState().chatState.pagination[channelId];
      return dispatch(
        loadHistory(channelId, (APIcall, held) => {
          const fetch = (address: string) => fetchPage(APIcall, address, preventShowError);
          return nextPage
            ? fetch(links?.next || url)
            : fetchNewest(fetch, url, held, links !== undefined);
        }),
      );
    },

  /** Renews a message, whose file may have got a new address. */
  loadOneMessage:
    (messageID: string): Command<Promise<Message>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrChat.messages.instance', { messageID });
      const message = readRecord(await APIcall.get<Message>({ url, token: true }));
      dispatch(chatMessageActions.loadOneMessageSuccess(message, message.channel));
      return message;
    },

  /** The message about the file comes like any other. With `keepName` the file goes under `fileName`. */
  sendFile:
    (
      file: File | Blob,
      channelId: string,
      fileName?: string,
      keepName = false,
    ): Command<Promise<unknown>> =>
    async (dispatch, _getState, { APIcall }) => {
      const data = new FormData();
      if (keepName && fileName) data.append('file', file, fileName);
      else data.append('file', file);
      data.append('channel_id', channelId);
      dispatch(chatMessageActions.loadAttachmentStart());
      try {
        const url = apiEndpoints.genPath('qvrChat.messages');
        const { body } = await forChanges(APIcall).post({ url, data, token: true });
        dispatch(chatMessageActions.loadAttachmentSuccess());
        return body;
      } catch (error) {
        dispatch(chatMessageActions.loadAttachmentFail());
        throw error;
      }
    },

  /** Searches the options that the agent offers; what it finds stands in `chatState.apiMetaResults`. */
  fetchApiMetaResults:
    (apiMeta: ApiMetaSearch, term: string): Command<Promise<readonly MessageOption[]>> =>
    async (dispatch, _getState, { APIcall }) => {
      const { user_input: place } = apiMeta;
      const { url_parameters: data } = place ? writeField(apiMeta, place, term) : apiMeta;
      dispatch(chatMessageActions.loadApiMetaResultsStart());
      try {
        const service = { url: apiMeta.url, url_type: apiMeta.url_type?.toLowerCase() };
        const options = await callOwnService<readonly MessageOption[]>(APIcall, service, data);
        dispatch(chatMessageActions.addApiMetaResults(options));
        return options;
      } catch (error) {
        dispatch(chatMessageActions.clarApiMetaResults());
        throw error;
      }
    },

  /** Does what the button of a message promises. */
  sendApiActionResponse:
    (data: object | undefined, message: Message): Command<Promise<unknown>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const button = message.metadata?.user_input?.api_action_button;
      if (!button) throw new Error('This message has no button.');
      return callOwnService(APIcall, button, button.request_body ?? data);
    },

  /** Lets everybody see that the button was pressed. */
  confirmClick:
    (messageID: string): Command<Promise<unknown>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrChat.messages.instance.click', { messageID });
      const { body } = await forChanges(APIcall).post({ url, data: {}, token: true });
      return body;
    },
};

const loadHistory =
  (
    channelId: string,
    fetchHistory: (APIcall: ApiClient, held: readonly Message[]) => Promise<History>,
  ): Command<Promise<void>> =>
  async (dispatch, getState, { APIcall }) => {
    const readHeld = () => getChannelMessages(getState(), channelId) ?? [];
    const start = getState();
    const before = readHeld();
    const readerId = getCurrentUserId(getState());
    dispatch(chatMessageActions.loadMessagesStart(channelId));
    try {
      const { goneIds, links, messages } = await fetchHistory(APIcall, before);
      // The next person may not read them.
      if (getCurrentUserId(getState()) !== readerId) return;
      const pagination = links ?? getState().chatState.pagination[channelId] ?? {};
      const now = readHeld();
      const goneSince = findDeleted(before, now);
      const left = leaveOutDeleted(messages, start, getState());
      const current = keepNewer(left, before, now).filter(({ id }) => !goneSince.has(id));
      dispatch(chatMessageActions.loadMessagesSuccess(current, channelId, pagination, goneIds));
    } catch (error) {
      dispatch(chatMessageActions.loadMessagesFailure(error, channelId));
      throw error;
    }
  };

function getChannelsAddress(channelType: ChannelType, admin: boolean): string {
  switch (channelType) {
    case 'direct':
      return apiEndpoints.genPath('qvrChat.directChannels');
    case 'scoped':
    case 'tellwyn':
      return apiEndpoints.genPath(admin ? 'qvrChat.adminChannels' : 'qvrChat.channels');
    default:
      throw new Error(`Channel type not found: ${String(channelType)}`);
  }
}
