import { sumBy } from 'es-toolkit/math';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forExtras } from '#/backend/http/forExtras';
import type { ApiClient } from '#/backend/http/httpTypes';
import { selectTriedUserId } from '#/backend/session/sessionSelectors';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { watchSession } from '#/core/store/sessionEnd';
import { unlessDropped } from '#/core/store/unlessDropped';
import { channelActions } from './channelActions';
import { countUnread, getChannelsOfType } from './channelSelectors';
import type { Channel, ListedChannelType } from './records';

const TOTALS = {
  direct: {
    field: 'unreadCountDirect',
    endpoint: 'qvrChat.directChannels.totalUnread',
    update: channelActions.updateUnreadCountDirectChannels,
  },
  scoped: {
    field: 'unreadCountScoped',
    endpoint: 'task.tasks.myHelpRequestTotalUnread',
    update: channelActions.updateUnreadCountScopedChannels,
  },
} as const;

/** How often something was read: a total that was asked for before then is out of date. */
const readings = new WeakMap<ApiClient, number>();
/** Unread messages by conversation that came after the total was last counted. */
const uncounted = {
  direct: new WeakMap<ApiClient, Map<string, number>>(),
  scoped: new WeakMap<ApiClient, Map<string, number>>(),
};

/** Which load has given the total that is shown: only an older one comes too late. */
const shownLoads = { direct: 0, scoped: 0 };
let loads = 0;

/** How many messages wait to be read, in all conversations of a kind. */
export const unreadThunks = {
  getTotalUnreadForDirectChannels: () => loadTotal('direct'),
  getTotalUnreadForScopedChannels: () => loadTotal('scoped'),

  refreshUnreadTotals:
    (): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      const count = async (type: ListedChannelType) => {
        await dispatch(loadTotal(type));
        uncounted[type].delete(APIcall);
      };
      await Promise.allSettled([count('direct'), count('scoped')]);
    },

  /** Something was written in a conversation. Call it while the store has the older record. */
  followWriting:
    (channel: Channel): Command<void> =>
    (_dispatch, getState, { APIcall }) => {
      const { type } = channel;
      if (type !== 'direct' && type !== 'scoped') return;
      const known = selectEntity(getState(), 'channels', channel.id);
      const unread = countUnread(channel);
      const added = known ? unread - countUnread(known) : Math.min(1, unread);
      if (added <= 0) return;
      const counts = uncounted[type].get(APIcall) ?? new Map<string, number>();
      uncounted[type].set(APIcall, counts.set(channel.id, (counts.get(channel.id) ?? 0) + added));
    },

  /** Somebody has read a conversation, here or in another window. Call it while the store has the older record. */
  followReading:
    (channel: Channel): Command<unknown> =>
    (dispatch, getState, { APIcall }) => {
      readings.set(APIcall, (readings.get(APIcall) ?? 0) + 1);
      const { type } = channel;
      if (type !== 'direct' && type !== 'scoped') return undefined;
      // The total can lose only what it holds.
      const unheld = uncounted[type].get(APIcall)?.get(channel.id) ?? 0;
      uncounted[type].get(APIcall)?.delete(channel.id);
      const known = selectEntity(getState(), 'channels', channel.id);
      const { unreadCountDirect, unreadCountScoped } = getState().socialize;
      const total = type === 'direct' ? unreadCountDirect : unreadCountScoped;
      // What was written while the connection was lost is counted, though nobody pushed it.
      if (!known || known.message_count !== channel.message_count || total === null)
        return dispatch(loadTotal(type));
      const change = Math.min(0, countUnread(channel) - countUnread(known) + unheld);
      // The total may have been counted after this reading: then it is taken off already.
      const others = getChannelsOfType(getState(), type).filter(({ id }) => id !== channel.id);
      const atLeast = sumBy([...others, channel], countUnread);
      return dispatch(TOTALS[type].update(Math.max(atLeast, total + change)));
    },
};

function loadTotal(type: ListedChannelType): Command<Promise<void>> {
  return async (dispatch, getState, { APIcall }) => {
    if (selectTriedUserId(getState()) !== null) return;
    const { endpoint, field, update } = TOTALS[type];
    const reading = readings.get(APIcall);
    const url = apiEndpoints.genPath(endpoint);
    type Total = { readonly total_unread: number } | null;
    const load = (loads += 1);
    const hasSessionEnded = watchSession();
    const request = forExtras(APIcall).get<Total>({ url, token: true });
    const answer = await unlessDropped(request, () => load < shownLoads[type] || hasSessionEnded());
    if (answer === 'dropped') return;
    const total = answer.body?.total_unread;
    if (!Number.isInteger(total)) throw new Error('The answer is no total.');
    shownLoads[type] = load;
    if (readings.get(APIcall) !== reading) await dispatch(loadTotal(type));
    // Mostly nothing is new, and each action costs a look at the whole page.
    else if (getState().socialize[field] !== total) dispatch(update(Number(total)));
  };
}
