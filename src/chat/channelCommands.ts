import { delay } from 'es-toolkit/promise';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { describeFailure } from '#/backend/http/describeFailure';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import { isHttpFailure } from '#/backend/http/httpFailure';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import { readRecord } from '#/backend/http/readRecord';
import { selectEntity, selectEntityList } from '#/core/entities/entitySelectors';
import { findPushed, keepNewer } from '#/core/entities/keepNewer';
import { selectTriedUserId } from '#/backend/session/sessionSelectors';
import type { Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { watchSession } from '#/core/store/sessionEnd';
import { unlessDropped } from '#/core/store/unlessDropped';
import { getCurrentUserId } from '#/core/users/currentUser';
import { formatMessage } from '#/i18n/formatMessage';
import { channelActions } from './channelActions';
import { createListAddress, readListChoices } from './channelListRequest';
import { getChannelsOfType, getChosenOption } from './channelSelectors';
import { leaveOutDeleted } from './leaveOutDeleted';
import type { Channel, ChannelType, ListedChannelType } from './records';

const RETRY_MS = 1000;
/** Before each attempt. A conversation that is being made may need five seconds. */
const WAITS = [0, RETRY_MS, RETRY_MS, RETRY_MS, 2 * RETRY_MS];

/** Lists of which news was missed while they loaded. */
const outdatedLists = new Set<ListedChannelType>();

/** Loads conversations. A command rejects with its failure. */
export const channelThunks = {
  /**
   * Loads the next page of a list, or with `reset` its first one anew. Null while that list is loading: the running
   * load follows a filter that changes meanwhile.
   */
  loadChannels:
    (channelType: ListedChannelType, reset = false): Command<Promise<void> | null> =>
    (dispatch, getState) => {
      const { channelsFilter, socialize } = getState();
      const address = createListAddress(channelType, channelsFilter);
      if (socialize.channelsStatus[channelType].isLoading) return null;
      const { next } = socialize.pagination[channelType];
      return dispatch(loadList(channelType, (!reset && next) || address, reset));
    },

  /** Loads as much of a list as it shows, after news of it may have been missed. One that is loading does so after that. */
  reloadChannels:
    (channelType: ListedChannelType): Command<Promise<void> | null> =>
    (dispatch, getState) => {
      if (selectTriedUserId(getState()) !== null) return null;
      const { channelsFilter, socialize } = getState();
      if (socialize.channelsStatus[channelType].isLoading) {
        outdatedLists.add(channelType);
        return null;
      }
      const shownCount = getChannelsOfType(getState(), channelType).length;
      const address = createListAddress(channelType, channelsFilter, shownCount);
      return dispatch(loadList(channelType, address, true));
    },

  /** The conversation with this person, which begins now if there was none. The caller tells of a failure. */
  loadDirectChannelForUserId:
    (userId: number): Command<Promise<Channel | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(channelActions.getDirectChannelForUserIdStart(userId));
      try {
        const request = forChanges(APIcall).post<Channel>({
          url: apiEndpoints.genPath('qvrChat.directChannels.withUsers'),
          data: { users: [userId] },
          token: true,
          preventShowError: true,
        });
        const load = dispatch(updateAnswer(request.then(readRecord)));
        const channel = await unlessDropped(load, watchSession());
        if (channel === 'dropped') return channel;
        dispatch(channelActions.getDirectChannelForUserIdSuccess(channel, channel.id, userId));
        return channel;
      } catch (error) {
        const reason = isHttpFailure(error)
          ? describeFailure(error)
          : formatMessage({ id: 'ui.failure.later' });
        dispatch(channelActions.getDirectChannelForUserIdFail(reason, userId));
        throw error;
      }
    },

  /**
   * With `retry` it waits for a channel that is just being made. Then, and with `preventShowError`, it keeps quiet about
   * failures.
   */
  loadChannel:
    (
      channelId: string,
      channelType: ChannelType,
      retry = false,
      admin = false,
      preventShowError = false,
    ): Command<Promise<Channel | 'dropped'>> =>
    async (dispatch) => {
      dispatch(channelActions.loadChannelStart(channelId));
      try {
        const url = getChannelAddress(channelId, channelType, admin);
        const load = dispatch(
          updateAnswer(dispatch(fetchPatiently(url, retry, retry || preventShowError))),
        );
        const channel = await unlessDropped(load, watchSession());
        if (channel === 'dropped') return channel;
        dispatch(channelActions.loadChannelSuccess(channel, channel.id));
        return channel;
      } catch (error) {
        dispatch(channelActions.loadChannelFail(describeFailure(error, 'server'), channelId));
        throw error;
      }
    },

  /**
   * For a message that has just come in: where it begins a conversation that the server doesn't push as well, this asks
   * for it. How that ends is nobody's business; the next load of the list makes up for it.
   */
  followNewChannel:
    (channelId: string, channelType: ListedChannelType): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const find = () => selectEntity(getState(), 'channels', channelId);
      if (find()) return;
      await delay(RETRY_MS);
      // By now it is known by its message at least.
      if (!find() || find()?.type) return;
      const url = getChannelAddress(channelId, channelType, false);
      const call = { url, token: true, preventShowError: true };
      const request = forExtras(APIcall).get<Channel>(call);
      const channel = await dispatch(updateAnswer(request.then(readRecord))).catch(() => undefined);
      if (channel?.id === channelId) dispatch(channelActions.loadChannelSuccess(channel));
    },
};

/** A conversation as it is true when its answer arrives. */
function updateAnswer(request: Promise<Channel>): Command<Promise<Channel>> {
  return async (_dispatch, getState) => {
    const before = selectEntityList(getState(), 'channels');
    const answer = await request;
    const [channel = answer] = keepNewer(
      [answer],
      before,
      selectEntityList(getState(), 'channels'),
    );
    return channel;
  };
}

function loadList(
  channelType: ListedChannelType,
  url: string,
  reset: boolean,
): Command<Promise<void>> {
  return async (dispatch, getState, { APIcall }) => {
    const start = getState();
    outdatedLists.delete(channelType);
    dispatch(channelActions.getChannelsStart(channelType));
    // Why it has failed stands above the list: far from who has read down to its end.
    const options = { url, token: true, preventShowError: reset };
    const outcome = await APIcall.get<ListAnswer<Channel>>(options)
      .then(readList)
      .catch((error: unknown) => ({ error }));
    const state = getState();
    // The next person's list is none of ours.
    if (getCurrentUserId(state) !== getCurrentUserId(start)) return;
    if (readListChoices(state.channelsFilter) !== readListChoices(start.channelsFilter)) {
      await dispatch(
        loadList(channelType, createListAddress(channelType, state.channelsFilter), true),
      );
      return;
    }
    if ('error' in outcome) {
      dispatch(channelActions.getChannelsFail(outcome.error, channelType));
      if (!outdatedLists.has(channelType)) throw outcome.error;
    } else {
      const { next, previous: prev, results } = outcome;
      // Starting one list over empties the other, which may be the one that is shown by now.
      const isShown = getChosenOption(state.channelsFilter, 'typeIs')?.value === channelType;
      dispatch(
        channelActions.getChannelsSuccess(
          addNews(results, start, state),
          { next, prev },
          channelType,
          reset && isShown,
        ),
      );
    }
    if (outdatedLists.has(channelType)) await dispatch(channelThunks.reloadChannels(channelType));
  };
}

/** The answer, and the conversations that have begun or gone on while it was on its way. */
function addNews(
  answer: readonly Channel[],
  start: RootState,
  state: RootState,
): readonly Channel[] {
  const before = selectEntityList(start, 'channels');
  const now = selectEntityList(state, 'channels');
  const left = leaveOutDeleted(answer, start, state);
  const ids = new Set(left.map(({ id }) => id));
  const others = findPushed(before, now).filter(({ id }) => !ids.has(id));
  return [...keepNewer(left, before, now), ...others];
}

function getChannelAddress(channelID: string, channelType: ChannelType, admin: boolean): string {
  if (channelType === 'direct')
    return apiEndpoints.genPath('qvrChat.directChannels.instance', { channelID });
  if (channelType !== 'scoped')
    throw new Error(`Channel type${channelType} not known where to load`);
  return apiEndpoints.genPath(
    admin ? 'qvrChat.adminChannels.instance' : 'qvrChat.channels.instance',
    { channelID },
  );
}

function fetchPatiently(
  url: string,
  retry: boolean,
  isQuiet: boolean,
  attempt = 1,
): Command<Promise<Channel>> {
  return async (dispatch, _getState, { APIcall }) => {
    // Nearly every conversation is there already: only for one that is still being made does anybody have to wait.
    await delay((retry && WAITS[attempt - 1]) || 0);
    try {
      // The first failures are no news as long as another attempt follows.
      const preventShowError = isQuiet || attempt < WAITS.length;
      // That one may not know its people yet.
      const preventKickOut = retry && attempt === 1 && 403;
      const options = { url, token: true, preventShowError, preventKickOut } as const;
      return readRecord(await APIcall.get<Channel>(options));
    } catch (error) {
      if (attempt === WAITS.length) throw error;
      return dispatch(fetchPatiently(url, retry, isQuiet, attempt + 1));
    }
  };
}
