import { act, screen, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { channelActions } from '../channelActions';
import { getChosenOption } from '../channelSelectors';
import type { Channel, Message } from '../records';
import { MessagesList } from './MessagesList';

const DIRECT = 'GET /chat/v0.1/direct_channels/?limit=10&order_by=-last_message_date';
const OLD_FIRST = 'GET /chat/v0.1/direct_channels/?limit=10&order_by=last_message_date';
const SCOPED =
  'GET /task/v0.1/tasks/my_help_requests/?limit=10&order_by=-last_message_date&qvr_filters=show_to_user__IBOOL%3DTrue';

const ME = 1;
const ADA = 2;
const AGENT = 9;

const message = (fields: Partial<Message>): Message => ({
  id: 'm',
  channel: 'c',
  user_id: ADA,
  type: 'message',
  text: 'See you!',
  sys_date_created: new Date(Date.now() - 300_000).toISOString(),
  ...fields,
});

const channel = (fields: Partial<Channel>): Channel => ({
  id: 'c',
  type: 'direct',
  participants: [ME, ADA],
  last_message: message({}),
  last_message_date: '2026-05-01T10:00:00.000000Z',
  ...fields,
});

const list = (...results: readonly Channel[]) => ({ results, next: null, previous: null });

async function openList(
  path: string,
  answers: Readonly<Record<string, TestAnswer>>,
  displayMenu: object = {},
) {
  const server = new TestServer(answers);
  const store = createAppStore({ APIcall: server });
  const people = [
    { id: ME, nickname: 'Maya', last_name: 'Lind' },
    { id: ADA, nickname: 'Ada', last_name: 'Okafor' },
  ];
  store.dispatch({
    type: 'APP_BOOTSTRAP_SUCCESS',
    me: people[0],
    bootstrapData: { virtual_assistant: AGENT },
  });
  store.dispatch({ type: 'ADD_USERS_ENTITIES_SUCCESS', users: people });
  store.dispatch({ type: 'GET_TENANT_SUCCESS', tenant: { id: 1, ui_config: { displayMenu } } });
  const view = renderWithStore(<MessagesList />, { server, store, path });
  await expect.poll(() => server.requests.length).toBeGreaterThan(0);
  return { ...view, server };
}

test('an entry names the person, tells who wrote last and what, and leads to the conversation', async () => {
  await openList('/app/messages/d', {
    [DIRECT]: list(channel({ message_count: 3, read_message_count: 2 })),
  });
  const entry = within(await screen.findByRole('listitem'));
  expect(entry.getByRole('link', { name: 'Ada Okafor' }).getAttribute('href')).toBe(
    '/app/messages/d/2',
  );
  expect(entry.getByText('5 minutes ago')).toBeTruthy();
  expect(entry.getByText('unread')).toBeTruthy();
  expect(entry.getByText('See you!').closest('[class*=lastMessage]')?.textContent).toBe(
    'Ada: See you!',
  );
});

test.each<[string, Partial<Message>, object, string]>([
  [
    'a long notice',
    { type: 'system', user_id: null, text: 'x'.repeat(200) },
    {},
    `${'x'.repeat(137)}...`,
  ],
  [
    'a file',
    { type: 'attachment', text: '', metadata: { url: '/f/The%20plan.pdf?key=1' } },
    {},
    'Ada: The plan.pdf',
  ],
  ['the agent', { user_id: AGENT }, {}, 'Tellwyn: See you!'],
  [
    'a name of the company',
    {},
    { myMessagesLastMsg_customName: 'Help desk' },
    'Help desk: See you!',
  ],
  ['somebody who is not known yet', { user_id: 77 }, {}, 'See you!'],
  ['nobody', {}, { myMessagesLastMsg_disableAllNames: true }, 'See you!'],
])('the last words of a help request can be those of %s', async (_name, last, flags, expected) => {
  const request = channel({ type: 'scoped', name: 'HR-1', last_message: message(last) });
  const { container } = await openList('/app/messages/s', { [SCOPED]: list(request) }, flags);
  await screen.findByRole('link', { name: 'HR-1' });
  expect(container.querySelector('[class*=lastMessage]')?.textContent).toBe(expected);
});

test('a request without people or words leaves the list as it is', async () => {
  const request = { type: 'scoped', name: 'A new lamp' } as const;
  const odd: object = { participants: null, last_message: { ...message({}), text: null } };
  await openList('/app/messages/s', {
    [SCOPED]: list(channel({ ...request, ...odd, id: 'odd' }), channel(request)),
  });
  expect(await screen.findAllByText('A new lamp')).toHaveLength(2);
});

test('another order loads anew and leaves the open conversation open; another kind leads to its list', async () => {
  const { history } = await openList('/app/messages/d/2', {
    [DIRECT]: list(channel({})),
    [OLD_FIRST]: list(channel({ id: 'old', last_message: message({ text: 'Long ago' }) })),
  });
  await userEvent.click(screen.getByRole('button', { name: 'My Messages' }));
  await userEvent.click(await screen.findByRole('tab', { name: 'Sort by' }));
  await userEvent.click(await screen.findByRole('radio', { name: /^old/i }));
  expect(await screen.findByText('Long ago')).toBeTruthy();
  expect(history.location.pathname).toBe('/app/messages/d/2');
  await userEvent.click(screen.getByRole('tab', { name: 'Show' }));
  await userEvent.click(await screen.findByRole('radio', { name: 'Help Requests' }));
  expect(history.location.pathname).toBe('/app/messages/s');
  expect(await screen.findByText('You have no help requests.')).toBeTruthy();
});

test('only the way through the menu resets the order, not the way back from a conversation', async () => {
  const { history, store } = await openList('/app/messages/n/d', {
    [DIRECT]: list(channel({})),
    [OLD_FIRST]: list(channel({})),
  });
  const order = () => getChosenOption(store.getState().channelsFilter, 'sort')?.value;
  const sort = [
    { value: '-last_message_date', checked: false },
    { value: 'last_message_date', checked: true },
  ];
  act(
    () => void store.dispatch(channelActions.updateChannelsFilter({ 'label.sort_by': { sort } })),
  );
  act(() => history.push('/app/messages/d/2'));
  act(() => history.back());
  expect(history.location.pathname).toBe('/app/messages/n/d');
  expect(order()).toBe('last_message_date');
  act(() => history.push('/app/messages/n/d'));
  expect(order()).toBe('-last_message_date');
});

test('where talks between colleagues are hidden, there are only help requests', async () => {
  await openList(
    '/app/messages/d',
    { [SCOPED]: list(channel({ type: 'scoped', name: 'HR-1' })) },
    { disableDirectory_hideMyMessages: true },
  );
  expect(await screen.findByRole('link', { name: 'HR-1' })).toBeTruthy();
  await userEvent.click(screen.getByRole('button', { name: 'Help Requests' }));
  expect(await screen.findByRole('radio', { name: 'Help Requests' })).toBeTruthy();
  expect(screen.queryByRole('radio', { name: 'My Messages' })).toBeNull();
});

test('a list that could not be loaded can be asked for again', async () => {
  let isDown = true;
  await openList('/app/messages/d', { [DIRECT]: () => (isDown ? 500 : list(channel({}))) });
  await screen.findByText('Your conversations could not be loaded');
  isDown = false;
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }));
  expect(await screen.findByRole('link', { name: 'Ada Okafor' })).toBeTruthy();
  expect(screen.queryByText('Your conversations could not be loaded')).toBeNull();
});
