/*
 * Connects the store with the page's one socket in both directions. An action with an entry in
 * `reactions` drives the SocketInstance before it goes on to the reducers; the socket's events
 * come back as `wsActions`, and its frames pass through LiveFrames. The browser's online and
 * offline events take the same way as actions.
 */
import type { Middleware } from '@reduxjs/toolkit';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { errorReporter } from '#/backend/errorReporter';
import { selectTriedUserId } from '#/backend/session/sessionSelectors';
import { tokenStore } from '#/backend/storage/tokenStore';
import { ACTION_TYPES } from '#/core/actionTypes';
import type { AppDispatch, Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import type { FrameActions } from './frameHandlers';
import { LiveFrames } from './LiveFrames';
import { WS_MESSAGE_KINDS } from './records';
import { SocketInstance } from './SocketInstance';
import { wsActions } from './wsActions';

/** Owns the socket: actions open, close and feed it, and what it receives becomes actions. */
export const createWebsocketMiddleware =
  (actions: FrameActions): Middleware<object, RootState, AppDispatch> =>
  (store) => {
    const { dispatch } = store;
    const frames = new LiveFrames({
      actions,
      dispatch,
      // Reads the state at each check, so a changed ID counts at once.
      isVirtualAgent: (userId) => userId === store.getState().tellwyn.tellwynID,
      reportFailure: (error) =>
        errorReporter.report('A socket message could not be handled.', { error }),
    });
    const connection = new SocketInstance({
      // Dispatched as a command to get at the state and the API client; the result is the socket
      // itself.
      openSocket: () => dispatch(openSocket()),
      onMessageHandler: (frame) => {
        // While another user is tried out, pushed cards are dropped and other frames still pass.
        const isTryingOut = selectTriedUserId(store.getState()) !== null;
        if (frame.type !== WS_MESSAGE_KINDS.CARDUPDATE || !isTryingOut) frames.receive(frame);
      },
      onOpenHandler: () => dispatch(wsActions.connected()),
      onCloseHandler: (event, details) => dispatch(wsActions.disconnected(event, details)),
      onErrorHandler: (error) => dispatch(wsActions.errored(error)),
      onConnectingHandler: () => dispatch(wsActions.connecting()),
      onRefusedHandler: (event, details) => dispatch(wsActions.refused(event, details)),
    });

    // The connection lets go of its socket before closing it, so that socket's close event is
    // ignored and the store has to be told here.
    const disconnect = () => {
      connection.disconnect();
      dispatch(wsActions.disconnected());
    };
    // `disconnect` alone keeps unsent mail and the frames' timers, which would otherwise carry
    // over into the next session.
    const leaveSession = () => {
      connection.dropMail();
      frames.cancelTimers();
      disconnect();
    };
    const reactions: Record<string, (action: never) => void> = {
      [ACTION_TYPES.WS_CONNECT]: () => connection.connect(),
      [ACTION_TYPES.WS_DISCONNECT]: disconnect,
      [ACTION_TYPES.WS_SEND]: ({ data }: ReturnType<typeof wsActions.send>) =>
        connection.send(data),
      [ACTION_TYPES.USER_LOGOUT]: leaveSession,
      [ACTION_TYPES.IMPERSONATING_START]: leaveSession,
      // The agent's tester changes the person without leaving the session.
      [ACTION_TYPES.IMPERSONATING_SET]: () => connection.dropMail(),
    };

    globalThis.window?.addEventListener('offline', () => {
      console.log('Browser offline. Marking websocket connection as offline');
      // This also cancels waiting tries, so coming online has to connect explicitly.
      dispatch(wsActions.disconnect());
    });
    globalThis.window?.addEventListener('online', () => {
      console.log('Browser online. Marking websocket connection as online');
      dispatch(wsActions.connect());
    });

    return (next) => (action) => {
      // Runs before the reducers see the action: on signing out, the socket is closed while the
      // old session is still in the state.
      reactions[(action as { type: string }).type]?.(action as never);
      return next(action);
    };
  };

/** Nobody signed in means no socket: the browser also comes online on the sign-in page. */
const openSocket =
  (): Command<WebSocket | undefined> =>
  (_dispatch, getState, { APIcall }) =>
    getState().session.accessToken || tokenStore.isAuthenticated()
      ? APIcall.generateWebSocket(apiEndpoints.getWSServer())
      : undefined;
