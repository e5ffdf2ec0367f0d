/*
 * Keeps what the interface may know of the connection, built from the actions that report its
 * events. Requests such as `connect` change nothing here; only their outcome does.
 */
import { tableReducer } from '#/core/store/tableReducer';
import type { wsActions } from './wsActions';

export interface WsState {
  readonly connecting: boolean;
  readonly open: boolean;
  readonly errored: unknown;
  readonly reconnection_attempts: number;
  readonly reconnection_interval: number;
  /** Since the page loaded. */
  readonly times_opened: number;
}

/**
 * Adds the slice to the store's type from here, so selectors can read `ws`.
 */
declare module '#/core/store/rootState' {
  interface RootState {
    readonly ws: WsState;
  }
}

const INITIAL: WsState = {
  connecting: false,
  open: false,
  errored: null,
  reconnection_attempts: 0,
  reconnection_interval: 0,
  times_opened: 0,
};

export const wsReducer = tableReducer<WsState, typeof wsActions>(INITIAL, {
  WS_CONNECTING: (state) => {
    state.open = false;
    state.connecting = true;
  },
  // Starts from INITIAL to clear an old error and the retry counts; only the number of openings
  // carries on, from 1 to 2 at the second.
  WS_CONNECTED: (state) => ({ ...INITIAL, open: true, times_opened: state.times_opened + 1 }),
  // Leaves `connecting` as it was, unlike a refusal, which ends it.
  WS_DISCONNECTED: (state, { details }) => {
    state.open = false;
    state.reconnection_attempts = details.attempts;
    state.reconnection_interval = details.interval;
  },
  WS_ERRORED: (state, action) => {
    state.open = false;
    state.errored = action.evt;
    state.connecting = false;
  },
  WS_REFUSED: (state, { details }) => {
    state.open = false;
    state.connecting = false;
    state.reconnection_attempts = details.attempts;
    state.reconnection_interval = details.interval;
  },
});
