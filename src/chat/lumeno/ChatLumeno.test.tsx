import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, onTestFinished, test, vi } from 'vitest';
import { supportChannelActions } from '#/agent/supportChannelActions';
import { createAppStore } from '#/app/createAppStore';
import { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { chatMessageActions } from '../chatMessageActions';
import type { Message, MessageMetadata } from '../records';
import { ChatLumeno } from './ChatLumeno';
import { initializeChat } from './initializeChat';

const ME = 12;
const CHANNEL = { id: 'c', type: 'direct', participants: [ME, 42] };

const write = (minute: number, text: string, metadata?: object): Message => ({
  id: `m${minute}`,
  channel: 'c',
  user_id: 42,
  type: 'message',
  text,
  sys_date_created: `2027-01-04T09:0${minute}:00Z`,
  metadata: metadata as MessageMetadata,
});

function openStore(messages: readonly Message[] = []) {
  const server = new TestServer({
    'POST /chat/v0.1/direct_channels/with_users/': CHANNEL,
    'GET /chat/v0.1/direct_channels/c/messages/': { results: messages.toReversed(), next: null },
    'GET /chat/v0.1/channels/s/': { id: 's', type: 'tellwyn' },
    'GET /chat/v0.1/channels/s/messages/': { results: [], next: null },
    'POST /tellwyn/v0.1/conversation/get_support_channel/': { id: 'a', type: 'tellwyn' },
    'POST /tellwyn/v0.1/conversation/start_conversation_with_parameters/': {
      id: 'a',
      type: 'tellwyn',
    },
    'GET /chat/v0.1/channels/a/messages/': { results: [], next: null },
  });
  const store = createAppStore({ APIcall: server });
  store.dispatch(appBootstrapActions.appBootstrapSuccess({}, { id: ME }));
  return { server, store };
}

test('a conversation stays where somebody reads, until there is something new', async () => {
  const scroll = vi.fn<(options?: unknown) => void>();
  Element.prototype.scrollIntoView = scroll;
  onTestFinished(() => void Reflect.deleteProperty(Element.prototype, 'scrollIntoView'));
  const alert = vi.spyOn(window, 'alert').mockImplementation(() => undefined);
  // Questions miss their author.
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  onTestFinished(() => [alert, warn].forEach((spy) => spy.mockRestore()));

  const { server, store } = openStore([
    write(1, 'Which **one**?', { user_input: { select: [{ eid: 'o', label: 'Oak' }] } }),
    write(2, 'This one', { select: { label: 'Oak', actual_text: 'The oak' } }),
    // People can write what they like.
    write(3, 'Odd', { select: { label: { x: 1 } }, user_input: 5, widget: 'none' }),
    write(4, 'Odder', { select: [null, 5, {}, { label: 7 }] }),
  ]);
  renderWithStore(<ChatLumeno withUserId={42} />, { server, store });
  await screen.findByText('This one');
  const texts = screen.getAllByRole('listitem').map(({ textContent }) => textContent);
  expect(texts.map((text) => text?.replace(/^.*[AP]M/, ''))).toEqual([
    'Which one?',
    'Oak',
    'This one',
    'The oak',
    'Odd',
    '',
    'Odder',
    '7',
  ]);
  await userEvent.click(screen.getByRole('button', { name: 'The oak' }));
  expect(alert.mock.calls).toEqual([['This is the default handleOptionClick()']]);

  scroll.mockClear();
  act(() => void store.dispatch(supportChannelActions.openSupportChannel()));
  act(() => void store.dispatch(chatMessageActions.loadAttachmentStart()));
  expect(scroll).not.toHaveBeenCalled();
  const news = [write(5, 'Are you there?')];
  act(() => void store.dispatch(chatMessageActions.loadMessagesSuccess(news, 'c', {})));
  await waitFor(() => expect(scroll).toHaveBeenCalled());
});

test('what is loaded depends on the place, and on the agent', async () => {
  const { server, store } = openStore();
  const load = async (props: Parameters<typeof initializeChat>[0]) => {
    const before = server.requests.length;
    await store.dispatch(initializeChat(props));
    return server.requests.slice(before).map(({ path }) => path.replace('/v0.1', ''));
  };
  await expect(load({ directChannelId: 'c' })).rejects.toThrow('needs to have either');
  expect(await load({ channelId: 's' })).toEqual([
    '/chat/channels/s/',
    '/chat/channels/s/messages/',
  ]);
  expect(store.getState().tellwyn.selectedSupportChannel).toBe('s');

  store.dispatch(supportChannelActions.openSupportChannel());
  expect(await load({ withUserId: 42 })).toEqual(['/tellwyn/conversation/get_support_channel/']);
  store.dispatch(supportChannelActions.openSupportChannel(null, '', true, 'reset'));
  expect(await load({ withUserId: 42 })).toEqual([
    '/tellwyn/conversation/start_conversation_with_parameters/',
    '/chat/channels/a/messages/',
  ]);
});

test('people hear that a conversation with a colleague could not be loaded', async () => {
  const server = new TestServer({ 'POST /chat/v0.1/direct_channels/with_users/': 500 });
  const store = createAppStore({ APIcall: server });
  await expect(store.dispatch(initializeChat({ withUserId: 42 }))).rejects.toThrow('500');
  const { toastNotifications } = store.getState();
  expect(JSON.stringify(toastNotifications)).toContain('Failed to load channel');
});
