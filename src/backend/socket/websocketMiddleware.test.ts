/*
 * Runs the real store and middleware against fake sockets and a fake clock, and checks what is
 * sent, which actions result and when new sockets appear. `startSocket` builds a fresh store for a
 * test and records its sockets and actions; `open` signs in, connects and answers the newest
 * socket. Tests then play the server with `push` and `end`, and move the clock by hand. Frame
 * handlers outlive a store, so tests that register some must also end them.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
// The whole store, as the page has it.
import { createAppStore } from '#/app/createAppStore';
import type { ApiClient } from '#/backend/http/httpTypes';
import { sessionActions } from '#/backend/session/sessionActions';
import { registerFrameHandler } from './frameHandlers';
import { wsActions } from './wsActions';

/**
 * Has just what SocketInstance reads of a WebSocket. `OPEN` sits on the instance because the code
 * compares `readyState` with `socket.OPEN`.
 */
class FakeSocket extends EventTarget {
  readonly OPEN = 1;
  readyState = 0;
  readonly sent: { request?: string; body: Record<string, unknown> }[] = [];

  /**
   * Parses the text again, so tests compare frames instead of JSON strings.
   */
  send = (text: string) => void this.sent.push(JSON.parse(text) as FakeSocket['sent'][number]);

  open(): void {
    this.readyState = this.OPEN;
    this.dispatchEvent(new Event('open'));
  }

  /**
   * 3 lies above `OPEN`, so the next `connect` makes a new socket instead of keeping this one.
   */
  end(code: number): void {
    this.readyState = 3;
    this.dispatchEvent(Object.assign(new Event('close'), { code }));
  }

  /** As a browser does it: a socket that never opened reports that it was cut off. */
  close(): void {
    // The code is settled at the call, while the end itself follows in a later timer; until then
    // `readyState` stays as it was.
    const code = this.readyState === this.OPEN ? 1000 : 1006;
    setTimeout(() => this.end(code), 0);
  }

  /**
   * A body left out disappears from the JSON, so the frame arrives with its type alone.
   */
  push(type: string, body?: unknown): void {
    this.dispatchEvent(
      Object.assign(new Event('message'), { data: JSON.stringify({ type, body }) }),
    );
  }

  /**
   * A heartbeat has no text and shows up as undefined.
   */
  readTexts = () => this.sent.map(({ body }) => body.text);
}

function startSocket() {
  const sockets: FakeSocket[] = [];
  const actions: UnknownAction[] = [];
  const APIcall = {
    generateWebSocket: () => {
      sockets.push(new FakeSocket());
      return sockets.at(-1);
    },
  } as unknown as ApiClient;
  const store = createAppStore({ APIcall }, [
    (startListening) => {
      // `push` gives back the new length, which is never below zero: the predicate records every
      // action it sees, and the effect never runs.
      startListening({ predicate: (action) => actions.push(action) < 0, effect: () => undefined });
    },
  ]);
  // Empties the record, so each call tells only what came since the last one.
  const readTypes = () => actions.splice(0).map(({ type }) => type);
  const open = () => {
    // The token has to come first: without a signed-in person `connect` opens no socket.
    store.dispatch(sessionActions.setToken('token'));
    store.dispatch(wsActions.connect());
    sockets.at(-1)!.open();
    // Drops the actions of signing in and opening, so a test sees only what follows.
    readTypes();
    return sockets.at(-1)!;
  };
  const say = (text: string) =>
    store.dispatch(wsActions.send({ request: 'https://host/api/messages/', body: { text } }));
  return { actions, open, readTypes, say, sockets, store };
}

beforeEach(() => {
  vi.useFakeTimers();
  // A new window for each test keeps the online and offline listeners of earlier stores from
  // hearing its events.
  vi.stubGlobal('window', new EventTarget());
  vi.spyOn(console, 'log').mockImplementation(() => undefined);
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('what was written while offline leaves in the order in which it was written', () => {
  const { open, say, sockets, store } = startSocket();
  // Code 1000 asks for no new try, so the later `connect` alone brings the second socket.
  open().end(1000);
  for (const text of ['one', 'two', 'three']) say(text);
  store.dispatch(wsActions.connect());
  sockets[1]!.open();

  expect(sockets[1]!.readTexts()).toEqual(['one', 'two', 'three']);
  expect(store.getState().ws).toMatchObject({ open: true, connecting: false, times_opened: 2 });
});

test('tries again after a cut-off, each time a little later, and starts over once it was open', () => {
  const { open, sockets, store } = startSocket();
  open().end(1006);
  // Each try waits 2000 ms for the debounce and then its own delay, which grows by 1.2: 2000,
  // 2400, 2880. One millisecond before the sum there must be no new socket yet.
  for (const [tries, delay] of [2000, 2400, 2880].entries()) {
    vi.advanceTimersByTime(2000 + delay - 1);
    expect(sockets).toHaveLength(tries + 1);
    vi.advanceTimersByTime(1);
    expect(sockets).toHaveLength(tries + 2);
    sockets.at(-1)!.end(1006);
  }
  expect(store.getState().ws).toMatchObject({ open: false, reconnection_attempts: 3 });

  // The fourth delay is 2880 * 1.2 = 3456. Opening this fifth socket resets the count, so the
  // sixth comes after 2000 + 2000 again.
  vi.advanceTimersByTime(2000 + 3456);
  sockets.at(-1)!.open();
  sockets.at(-1)!.end(1006);
  vi.advanceTimersByTime(4000);
  expect(sockets).toHaveLength(6);
});

test('a try that nobody answers ends after half a minute, and the next one follows', () => {
  const { sockets, store } = startSocket();
  store.dispatch(sessionActions.setToken('token'));
  store.dispatch(wsActions.connect());
  vi.advanceTimersByTime(29_999);
  expect(store.getState().ws.connecting).toBe(true);
  // Reaches 34,009 ms: the try is closed at 30,000, then debounce and first delay take 4000 more.
  vi.advanceTimersByTime(4010);
  expect(sockets).toHaveLength(2);
  sockets.at(-1)!.open();
  // Goes past the second socket's own half minute, which must not close it now that it is open.
  vi.advanceTimersByTime(60_000);
  expect(sockets).toHaveLength(2);
});

test('comes back even after the server was away for an hour', () => {
  const { open, sockets } = startSocket();
  open().end(1006);
  // The delay grows without an upper limit, and heartbeats keep asking for a connection meanwhile.
  // If they restarted the wait, the tries would cease once the delay exceeds 40 seconds.
  for (let second = 0; second < 3600; second += 1) {
    vi.advanceTimersByTime(1000);
    // Ends only a socket that is still connecting, so none reports its end twice.
    if (sockets.at(-1)!.readyState === 0) sockets.at(-1)!.end(1006);
  }
  const triesInTheHour = sockets.length;
  vi.advanceTimersByTime(3600 * 1000);
  expect(sockets.length).toBeGreaterThan(triesInTheHour);
});

test('only a cut-off leads to a new try: a refusal is shown, a normal end is silent', () => {
  const { open, readTypes, sockets } = startSocket();
  open().end(1000);
  expect(readTypes()).toEqual(['WS_DISCONNECTED']);
  open().end(4001);
  expect(readTypes()).toEqual(['WS_DISCONNECTED', 'WS_REFUSED']);
  // Stays below the 40 seconds of a heartbeat, whose unsent frame would itself ask for a new
  // connection.
  vi.advanceTimersByTime(35_000);
  expect(sockets).toHaveLength(2);
});

test('a heartbeat says every 40 seconds whether somebody is there', () => {
  const socket = startSocket().open();
  // Beats fall at 40, 80 and 120 seconds. The mouse moves at 50, which is 30 seconds before the
  // second beat but 70 before the third, so only the second finds somebody there.
  vi.advanceTimersByTime(50_000);
  window.dispatchEvent(new Event('mousemove'));
  vi.advanceTimersByTime(70_000);

  expect(socket.sent.map(({ body }) => body.user_interaction_found)).toEqual([false, true, false]);
  expect(socket.sent[0]!.request).toContain('/presence/');
});

test('after ten minutes without a connection one sign of life leaves, and all that was written', () => {
  const { open, say, sockets } = startSocket();
  open().end(1006);
  say('Hello?');
  // Fifteen beats fall due in this time, and each replaces the one still waiting. The text written
  // first keeps its place ahead of the last beat.
  vi.advanceTimersByTime(600_000);
  sockets.at(-1)!.open();
  expect(sockets.at(-1)!.readTexts()).toEqual(['Hello?', undefined]);
});

test('stays closed after a disconnect, whatever was under way', () => {
  const { open, sockets, store } = startSocket();
  open().end(1006);
  // The debounce is over at 2000 and the try is due at 4000, so this disconnect has a waiting try
  // to cancel.
  vi.advanceTimersByTime(3000);
  store.dispatch(wsActions.disconnect());
  store.dispatch(wsActions.connect());
  // This one meets a socket still connecting. Its close reports 1006, which would lead to a new
  // try if the socket had not been let go before.
  store.dispatch(wsActions.disconnect());

  vi.advanceTimersByTime(600_000);
  expect(sockets).toHaveLength(2);
  expect(store.getState().ws.open).toBe(false);
});

test.each([
  ['signing out', sessionActions.userLogout()],
  ['impersonating', sessionActions.impersonatingStart()],
])('%s closes the socket, and nothing of the old session leaves in the next one', (_name, end) => {
  const { open, say, sockets, store } = startSocket();
  const socket = open();
  // The first push runs `refresh` at once, the second leaves a run due after 5 seconds; ending the
  // session must cancel that one.
  const refresh = vi.fn<() => UnknownAction>(() => ({ type: 'REFRESH' }));
  const unregister = registerFrameHandler('chat.Channel', refresh, { atMostEveryMs: 5000 });
  socket.push('chat.Channel', { id: 1 });
  socket.push('chat.Channel', { id: 1 });
  store.dispatch(wsActions.disconnect());
  // Without a connection this is queued and also asks for a new try, so both the mail and the
  // pending try have to go.
  say('written by the first person');
  store.dispatch(end);

  vi.advanceTimersByTime(600_000);
  expect(sockets).toHaveLength(1);
  expect(refresh).toHaveBeenCalledTimes(1);
  expect(open().readTexts()).toEqual([]);
  unregister();
});

test('follows the browser going offline and online, but only for a signed-in person', () => {
  const { open, sockets, store } = startSocket();
  // Nobody has signed in yet, so coming online opens nothing.
  window.dispatchEvent(new Event('online'));
  expect(sockets).toHaveLength(0);

  open();
  window.dispatchEvent(new Event('offline'));
  expect(store.getState().ws.open).toBe(false);
  window.dispatchEvent(new Event('online'));
  expect(sockets).toHaveLength(2);
});

test('each person stops typing on their own, at the latest when their message arrives', () => {
  const { actions, open } = startSocket();
  const socket = open();
  const readTypists = () =>
    actions
      .splice(0)
      .filter(({ type }) => type === 'DEREGISTER_USER_TYPING')
      .map(({ message }) => (message as { userId: number }).userId);

  socket.push('rte.Typing', { channel_id: 1, userId: 7 });
  vi.advanceTimersByTime(500);
  // The general kind with a type of "typing" counts like "rte.Typing".
  socket.push('rte', { type: 'typing', channel_id: 2, userId: 8 });
  vi.advanceTimersByTime(250);
  // Person 7 has been quiet for 750 ms, person 8 for only 250, so just the first has stopped.
  expect(readTypists()).toEqual([7]);

  // A repeated signal starts the wait anew: 950 ms after the first one, person 8 still counts as
  // typing.
  socket.push('rte.Typing', { channel_id: 2, userId: 8 });
  vi.advanceTimersByTime(700);
  expect(readTypists()).toEqual([]);
  // The message ends the typing at once and cancels the wait, so 8 appears once and not again
  // later.
  socket.push('chat.Message', { id: 'a', channel: 2, user_id: 8 });
  vi.advanceTimersByTime(5000);
  expect(readTypists()).toEqual([8]);
});

test('pushed records reach the store; acknowledgements, unknown and broken frames do not', () => {
  const { open, readTypes } = startSocket();
  const socket = open();
  socket.push('chat.Message', { message: 'ok' });
  socket.push('cardfeed.QvrCard');
  socket.push('rte', { type: 'reading' });
  socket.push('unheard.Of', { id: 1 });
  // This kind's body may come as JSON text; text that cannot be parsed must lead to no action.
  socket.push('DpcProductUpdateComplete', 'no JSON');
  expect(readTypes()).toEqual([]);

  socket.push('chat.ChannelReadCount', { id: 1 });
  socket.push('cardfeed.QvrCard', { id: 1 });
  expect(readTypes()).toEqual([
    'LOAD_CHANNEL_SUCCESS',
    'UPDATE_AUTOMATION_TASK_TYPE_CARD_FROM_CHANNEL',
    'SINGLE_CARD_UPDATE',
  ]);
});

test('the agent drops its conversation before it starts a new one', () => {
  const { open, readTypes } = startSocket();
  open().push('tellwyn.GoToChannel', {});
  expect(readTypes()).toEqual(['REINITIALIZE_SUPPORT_CHANNEL']);
  vi.advanceTimersByTime(1);
  expect(readTypes()).toEqual(['SUPPORT_CHANNEL_START']);
});

test('a feature answers frames before their record is stored, and its failures stay its own', () => {
  const { open, readTypes } = startSocket();
  const socket = open();
  // The first handler's command rejects, yet the second still answers and the record is still
  // stored after it.
  const unregister = [
    registerFrameHandler('task.Task', () => () => Promise.reject(new Error('The server is away.'))),
    registerFrameHandler('task.Task', ({ id }) => ({ type: `TASK_${String(id)}` })),
    registerFrameHandler('DpcProductUpdateComplete', ({ product_id }) => ({
      type: `PRODUCT_${product_id}`,
    })),
  ];
  socket.push('task.Task', { id: 4 });
  expect(readTypes()).toEqual(['TASK_4', 'CASE_TASK_UPDATE']);
  socket.push('DpcProductUpdateComplete', '{"product_id":5}');
  // The shop answers it, too, where another test has loaded that.
  expect(readTypes()).toContain('PRODUCT_5');
  // The handlers sit in a set shared by the whole module and would answer in later tests, too.
  for (const end of unregister) end();
});

test('a burst of frames leads to one run at once and one more at its end', () => {
  const socket = startSocket().open();
  const refresh = vi.fn<() => UnknownAction>(() => ({ type: 'REFRESH' }));
  const unregister = registerFrameHandler(['chat.Message', 'chat.Channel'], refresh, {
    atMostEveryMs: 5000,
  });
  // Three messages and a channel share one throttle: the first runs at once, the other three
  // together make the second run.
  for (const id of ['a', 'b', 'c']) socket.push('chat.Message', { id, channel: 1, user_id: 8 });
  socket.push('chat.Channel', { id: 1 });
  expect(refresh).toHaveBeenCalledTimes(1);
  vi.advanceTimersByTime(60_000);
  expect(refresh).toHaveBeenCalledTimes(2);
  unregister();
});
