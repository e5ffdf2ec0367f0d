/*
 * Builds the actions between the store and the socket: requests that the middleware carries out,
 * and reports of what became of the connection.
 */
import { ACTION_TYPES } from '#/core/actionTypes';
import type { CloseDetails, SocketFrame } from './records';

/**
 * Stands in when a closing has no counts, as after `disconnect` or a `send` without a connection;
 * an undefined `details` gets it, too.
 */
const NOTHING_TRIED: CloseDetails = { attempts: 0, interval: 0 };

/** Views and commands reach the socket through `connect`, `disconnect` and `send` only. */
export const wsActions = {
  connect: () => ({ type: ACTION_TYPES.WS_CONNECT }),
  connecting: () => ({ type: ACTION_TYPES.WS_CONNECTING }),
  connected: () => ({ type: ACTION_TYPES.WS_CONNECTED }),
  disconnect: () => ({ type: ACTION_TYPES.WS_DISCONNECT }),
  disconnected: (evt?: CloseEvent, details = NOTHING_TRIED) => ({
    type: ACTION_TYPES.WS_DISCONNECTED,
    evt,
    details,
  }),
  refused: (evt?: CloseEvent, details = NOTHING_TRIED) => ({
    type: ACTION_TYPES.WS_REFUSED,
    evt,
    details,
  }),
  send: (data: SocketFrame) => ({ type: ACTION_TYPES.WS_SEND, data }),
  errored: (evt: unknown) => ({ type: ACTION_TYPES.WS_ERRORED, evt }),
};
