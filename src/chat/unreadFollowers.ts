import { registerFrameHandler } from '#/backend/socket/frameHandlers';
import { ACTION_TYPES } from '#/core/actionTypes';
import type { Effect } from '#/core/store/effect';
import { unreadThunks } from './unreadCommands';

const REFRESH_MS = 5000;

/** Keeps the unread totals true to what is written and read. Gives back a function that ends it. */
export function followUnread(): () => void {
  const stops = [
    registerFrameHandler(['chat.Message', 'chat.Channel'], unreadThunks.refreshUnreadTotals, {
      atMostEveryMs: REFRESH_MS,
    }),
    registerFrameHandler('chat.Channel', unreadThunks.followWriting),
    registerFrameHandler('chat.ChannelReadCount', unreadThunks.followReading),
  ];
  return () => stops.forEach((stop) => stop());
}

/** Nobody told us what was written while there was no connection: before the first one, or between two. */
export const refreshUnreadOnConnecting: Effect = (startListening) => {
  startListening({
    type: ACTION_TYPES.WS_CONNECTED,
    effect: (_action, store) => store.dispatch(unreadThunks.refreshUnreadTotals()),
  });
};
