import { expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { createHttpFailure } from '#/backend/http/httpFailure';
import { sessionActions } from '#/backend/session/sessionActions';
import { wsActions } from '#/backend/socket/wsActions';
import { SlowServer } from '#/testing/SlowServer';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { channelActions } from './channelActions';
import { channelThunks } from './channelCommands';
import { getChannelsOfType } from './channelSelectors';
import { chatMessageActions } from './chatMessageActions';
import { pushedMessageActions } from './pushedMessageActions';
import type { Channel, ChannelType, Message } from './records';
import { unreadThunks } from './unreadCommands';

const DIRECT = 'GET /chat/v0.1/direct_channels/?limit=10&order_by=-last_message_date';
const DIRECT_OLD_FIRST = 'GET /chat/v0.1/direct_channels/?limit=10&order_by=last_message_date';
const SCOPED =
  'GET /task/v0.1/tasks/my_help_requests/?limit=10&order_by=-last_message_date&qvr_filters=show_to_user__IBOOL%3DTrue';

const channel = (id: string, day: number, type: ChannelType = 'direct'): Channel => ({
  id,
  type,
  participants: [1, 2],
  message_count: 5,
  read_message_count: 5,
  last_message_date: `2026-05-0${day}T10:00:00.000000Z`,
});

const page = (...results: readonly Channel[]) => ({ results, next: null, previous: null });

function open(answers: ConstructorParameters<typeof TestServer>[0]) {
  const server = new TestServer(answers);
  const store = createAppStore({ APIcall: server });
  const listIds = (type: ChannelType) =>
    getChannelsOfType(store.getState(), type).map(({ id }) => id);
  return { server, store, listIds };
}

test('a filter that changes while the list loads is followed, with one request for each choice', async () => {
  const { server, store, listIds } = open({
    [DIRECT]: page(channel('new', 3)),
    [DIRECT_OLD_FIRST]: page(channel('old', 1), channel('new', 3)),
  });
  store.dispatch(channelActions.updateChannelTypeFilter('direct'));
  const load = store.dispatch(channelThunks.loadChannels('direct', true));
  expect(store.dispatch(channelThunks.loadChannels('direct', true))).toBeNull();
  const sort = [
    { value: '-last_message_date', checked: false },
    { value: 'last_message_date', checked: true },
  ];
  store.dispatch(channelActions.updateChannelsFilter({ 'label.sort_by': { sort } }));
  await load;
  expect(listIds('direct')).toEqual(['old', 'new']);
  expect(server.requests).toHaveLength(2);
  expect(store.getState().socialize.channelsStatus.direct).toEqual({
    error: null,
    isLoading: false,
    isLoadingDone: true,
  });
});

test('a list that comes late does not empty the one that is shown by now', async () => {
  const { store, listIds } = open({
    [DIRECT]: page(channel('d', 1)),
    [SCOPED]: page(channel('s', 1, 'scoped')),
  });
  const late = store.dispatch(channelThunks.loadChannels('scoped', true));
  store.dispatch(channelActions.updateChannelTypeFilter('direct'));
  await Promise.all([store.dispatch(channelThunks.loadChannels('direct', true)), late]);
  expect(listIds('direct')).toEqual(['d']);
  expect(store.getState().socialize.channelsStatus.direct.isLoadingDone).toBe(true);
});

test('what happens while the list loads is neither lost nor set back', async () => {
  const { store, listIds } = open({
    [DIRECT]: page(channel('a', 2), channel('b', 1), channel('deleted', 1)),
  });
  store.dispatch(channelActions.updateChannelTypeFilter('direct'));
  store.dispatch(channelActions.loadChannelSuccess(channel('a', 2)));
  const load = store.dispatch(channelThunks.loadChannels('direct', true));
  store.dispatch(channelActions.loadChannelSuccess({ ...channel('a', 4), message_count: 6 }));
  store.dispatch(channelActions.loadChannelSuccess(channel('begun now', 3)));
  store.dispatch(pushedMessageActions.deleteChaChannel('deleted'));
  await load;
  expect(listIds('direct')).toEqual(['a', 'begun now', 'b']);
  expect(store.getState().entities.channels.entities.a?.message_count).toBe(6);
});

test('a list whose answer is none has failed, and can be loaded again', async () => {
  const answers: unknown[] = [null, '<html>', page(channel('a', 1))];
  const { store, listIds } = open({ [DIRECT]: () => answers.shift() });
  store.dispatch(channelActions.updateChannelTypeFilter('direct'));
  const load = () => store.dispatch(channelThunks.loadChannels('direct', true));
  await expect(load()).rejects.toThrow('could not be loaded');
  await expect(load()).rejects.toThrow('could not be loaded');
  await load();
  expect(listIds('direct')).toEqual(['a']);
});

test('news that was missed while the list loaded is asked for once more', async () => {
  const answers = [page(channel('a', 1)), page(channel('a', 1), channel('missed', 2))];
  const { server, store, listIds } = open({ [DIRECT]: () => answers.shift() });
  store.dispatch(channelActions.updateChannelTypeFilter('direct'));
  const load = store.dispatch(channelThunks.loadChannels('direct', true));
  for (const _connection of [1, 2])
    expect(store.dispatch(channelThunks.reloadChannels('direct'))).toBeNull();
  await load;
  expect(listIds('direct')).toEqual(['missed', 'a']);
  expect(server.requests).toHaveLength(2);
});

test('a conversation that begins with a message is asked for, unless it is pushed as well', async () => {
  vi.useFakeTimers();
  const { server, store, listIds } = open({
    'GET /chat/v0.1/direct_channels/new/': channel('new', 1),
  });
  const receive = (id: string) => {
    const asked = store.dispatch(channelThunks.followNewChannel(id, 'direct'));
    const message = { id: `in ${id}`, channel: id } as Message;
    store.dispatch(chatMessageActions.chatMessageReceived(message));
    return asked;
  };
  const all = [receive('new'), receive('new'), receive('pushed')];
  store.dispatch(channelActions.loadChannelSuccess(channel('pushed', 2)));
  await vi.advanceTimersByTimeAsync(1000);
  await Promise.all(all);
  vi.useRealTimers();
  expect(listIds('direct')).toEqual(['pushed', 'new']);
  expect(server.requests).toHaveLength(1);
});

test('the conversation of a case opens at once, and is waited for while it is being made', async () => {
  vi.useFakeTimers();
  const start = Date.now();
  const { server, store } = open({
    'GET /chat/v0.1/channels/a/': channel('a', 1),
    'GET /chat/v0.1/channels/b/': () => (Date.now() - start < 4500 ? 404 : channel('b', 1)),
  });
  const load = (id: string) => store.dispatch(channelThunks.loadChannel(id, 'scoped', true));
  const [first] = await Promise.all([load('a'), vi.advanceTimersByTimeAsync(10)]);
  expect(first).toMatchObject({ id: 'a' });
  const [second] = await Promise.all([load('b'), vi.advanceTimersByTimeAsync(5010)]);
  vi.useRealTimers();
  expect(second).toMatchObject({ id: 'b' });
  expect(server.requests).toHaveLength(6);
});

test('a conversation that nobody makes is asked for five times', async () => {
  vi.useFakeTimers();
  const { server, store } = open({ 'GET /chat/v0.1/channels/a/': 404 });
  const load = store.dispatch(channelThunks.loadChannel('a', 'scoped', true));
  await Promise.all([expect(load).rejects.toThrow('404'), vi.advanceTimersByTimeAsync(5010)]);
  vi.useRealTimers();
  expect(server.requests).toHaveLength(5);
});

test('a conversation that is opened late is not set back by its answer', async () => {
  const { store } = open({
    'POST /chat/v0.1/direct_channels/with_users/': { ...channel('a', 1), read_message_count: 3 },
  });
  const load = store.dispatch(channelThunks.loadDirectChannelForUserId(2));
  store.dispatch(channelActions.loadChannelSuccess(channel('a', 1)));
  await load;
  expect(store.getState().entities.channels.entities.a?.read_message_count).toBe(5);
});

test.each<[string, TestAnswer, string]>([
  ['with a record of something else', {}, 'Try it again in a moment.'],
  [
    'with a page, as proxies do',
    () => {
      throw createHttpFailure('A page has come in place of an answer.', { url: '' });
    },
    'You seem to be offline. Check your connection and try again.',
  ],
])('people can read why no conversation begins that is answered %s', async (_way, answer, text) => {
  const { store } = open({ 'POST /chat/v0.1/direct_channels/with_users/': answer });
  await expect(store.dispatch(channelThunks.loadDirectChannelForUserId(2))).rejects.toBeInstanceOf(
    Error,
  );
  expect(store.getState().chatState.directChannelState[2]?.errorMsg).toBe(text);
});

test('a conversation that arrives when its person has signed out is in no list of the next one', async () => {
  const { listIds, store } = open({ 'GET /chat/v0.1/direct_channels/a/': channel('a', 1) });
  const load = store.dispatch(channelThunks.loadChannel('a', 'direct'));
  store.dispatch(sessionActions.userLogout());
  expect(await load).toBe('dropped');
  expect(listIds('direct')).toEqual([]);
});

test('each list shows its own conversations', () => {
  const { store, listIds } = open({});
  const task = { app_model_context: 'task.Task' };
  const channels: readonly Channel[] = [
    { ...channel('a group', 1), participants: [1, 2, 3] },
    channel('two', 1),
    channel('request', 2, 'scoped'),
    { ...channel('of others', 3, 'scoped'), ...task, admin_participants: [9] },
    { ...channel('looked after', 4, 'scoped'), ...task, admin_participants: [1] },
    channel('agent', 5, 'tellwyn'),
  ];
  store.dispatch({ type: 'APP_BOOTSTRAP_SUCCESS', me: { id: 1 }, bootstrapData: {} });
  store.dispatch(channelActions.getChannelsSuccess(channels, {}, 'direct', true));
  const message = { id: 'm', channel: 'known by its message' } as Message;
  store.dispatch(chatMessageActions.chatMessageReceived(message));
  expect(listIds('direct')).toEqual(['two']);
  expect(listIds('scoped')).toEqual(['looked after', 'request']);
});

test.each([
  [
    'a known conversation is read in another window',
    { message_count: 5, read_message_count: 3 },
    2,
    0,
  ],
  ['an unknown one is read', undefined, 7, 1],
  [
    'one is read in which nobody had pushed the newest message',
    { message_count: 4, read_message_count: 4 },
    7,
    1,
  ],
])('the unread total is right when %s', async (_name, known, expected, requests) => {
  const { server, store } = open({
    'GET /chat/v0.1/direct_channels/total_unread/': { total_unread: 7 },
  });
  store.dispatch(channelActions.updateUnreadCountDirectChannels(4));
  if (known) store.dispatch(channelActions.loadChannelSuccess({ ...channel('a', 1), ...known }));
  await store.dispatch(unreadThunks.followReading(channel('a', 1)));
  expect(store.getState().socialize.unreadCountDirect).toBe(expected);
  expect(server.requests).toHaveLength(requests);
});

test('a reading that the total knows of already is not taken off again', async () => {
  const { server, store } = open({});
  for (const id of ['read', 'waiting'])
    store.dispatch(channelActions.loadChannelSuccess({ ...channel(id, 1), read_message_count: 3 }));
  store.dispatch(channelActions.updateUnreadCountDirectChannels(2));
  await store.dispatch(unreadThunks.followReading(channel('read', 1)));
  expect(store.getState().socialize.unreadCountDirect).toBe(2);
  expect(server.requests).toEqual([]);
});

test('a message that is read before the total has counted it takes nothing off', async () => {
  const { server, store } = open({});
  store.dispatch(channelActions.loadChannelSuccess(channel('open', 1)));
  store.dispatch(channelActions.updateUnreadCountDirectChannels(2));
  const written = { ...channel('open', 2), message_count: 6 };
  store.dispatch(unreadThunks.followWriting(written));
  store.dispatch(channelActions.loadChannelSuccess(written));
  // The server refuses to count.
  await store.dispatch(unreadThunks.refreshUnreadTotals());
  await store.dispatch(unreadThunks.followReading({ ...written, read_message_count: 6 }));
  expect(store.getState().socialize.unreadCountDirect).toBe(2);
  expect(server.requests).toHaveLength(2);
});

test('a total that was counted before somebody read is counted again', async () => {
  const counts = [3, 2];
  const { store } = open({
    'GET /chat/v0.1/direct_channels/total_unread/': () => ({ total_unread: counts.shift() }),
  });
  const count = store.dispatch(unreadThunks.getTotalUnreadForDirectChannels());
  await store.dispatch(unreadThunks.followReading({ id: 'a', type: 'tellwyn' }));
  await count;
  expect(store.getState().socialize.unreadCountDirect).toBe(2);
});

test('what was written before the connection stood is counted, though the older total comes last', async () => {
  const totals = [0, 1];
  const server = new SlowServer({
    'GET /chat/v0.1/direct_channels/total_unread/': () => ({ total_unread: totals.shift() }),
  });
  server.isSlow = true;
  const store = createAppStore({ APIcall: server });
  const count = store.dispatch(unreadThunks.getTotalUnreadForDirectChannels());
  store.dispatch(wsActions.connected());
  await vi.waitFor(() => expect(server.held).toHaveLength(3));
  const [older, ...newer] = server.held;
  for (const answer of newer) answer();
  await vi.waitFor(() => expect(store.getState().socialize.unreadCountDirect).toBe(1));
  older?.();
  await count;
  expect(store.getState().socialize.unreadCountDirect).toBe(1);
});

test('a total that has come counts, though a newer one is on its way or was refused', async () => {
  const totals = [{ total_unread: 3 }, 502];
  const server = new SlowServer({
    'GET /chat/v0.1/direct_channels/total_unread/': () => totals.shift() ?? 502,
  });
  server.isSlow = true;
  const store = createAppStore({ APIcall: server });
  const count = () => store.dispatch(unreadThunks.getTotalUnreadForDirectChannels());
  const [older, newer] = [count(), count()];
  await vi.waitFor(() => expect(server.held).toHaveLength(2));
  server.held[0]?.();
  await older;
  expect(store.getState().socialize.unreadCountDirect).toBe(3);
  server.held[1]?.();
  await expect(newer).rejects.toThrow('502');
});
