import { act, fireEvent, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import type { UnknownAction } from '@reduxjs/toolkit';
import { isEqual } from 'es-toolkit/predicate';
import { delay } from 'es-toolkit/promise';
import { cloneElement } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { sessionActions } from '#/backend/session/sessionActions';
import { wsActions } from '#/backend/socket/wsActions';
import { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import type { User } from '#/core/users/records';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { chatMessageActions } from '../chatMessageActions';
import type { Message, MessageMetadata } from '../records';
import { ChatRoom } from './ChatRoom';

const ME: User = { id: 12, nickname: 'Maya', last_name: 'Ferreira' };
const START = Date.parse('2024-05-01T14:30:00Z');
let lastChannel = 0;
let leave = () => {};

afterEach(() => {
  leave();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

interface SentBody {
  readonly text?: string;
  readonly metadata?: object;
}

/** A connection that takes everything. */
class OpenSocket extends EventTarget {
  readonly OPEN = 1;
  readonly readyState = 1;
  readonly bodies: SentBody[] = [];
  close = () => {};
  send = (text: string) =>
    void this.bodies.push((JSON.parse(text) as { readonly body: SentBody }).body);
}

function write(id: number, text: string, author = 2, metadata?: MessageMetadata): Message {
  return {
    id: `m${id}`,
    channel: `c${lastChannel}`,
    user_id: author,
    type: 'message',
    text,
    sys_date_created: new Date(START + id * 1000).toISOString(),
    metadata,
  };
}

/** Opens a conversation of its own about a printer. */
async function openRoom(metadata?: MessageMetadata, answers?: Record<string, TestAnswer>) {
  const channelId = `c${(lastChannel += 1)}`;
  const path = `GET /chat/v0.1/channels/${channelId}/`;
  const server = new TestServer({
    [path]: { id: channelId, type: 'scoped', name: 'Printer' },
    [`${path}messages/`]: { results: [write(1, 'Hello?', 2, metadata)], next: null },
    ...answers,
  });
  const socket = new OpenSocket();
  server.generateWebSocket = () => socket as unknown as WebSocket;
  const store = createAppStore({ APIcall: server });
  store.dispatch(appBootstrapActions.appBootstrapSuccess({}, ME));
  store.dispatch(sessionActions.setToken('token'));
  store.dispatch(wsActions.connect());
  socket.dispatchEvent(new Event('open'));
  leave = () => void store.dispatch(wsActions.disconnect());
  const room = <ChatRoom active channelId={channelId} />;
  const view = renderWithStore(room, { server, store });
  await screen.findByText('Hello?');
  const receive = (id: number, text: string) => {
    const message = write(id, text, ME.id);
    act(() => void store.dispatch(chatMessageActions.chatMessageReceived(message)));
  };
  const readSent = () => socket.bodies.filter(({ text }) => text !== undefined);
  const countReadMarks = () => socket.bodies.filter((body) => isEqual(body, {})).length;
  return { ...view, countReadMarks, room, readSent, receive, server };
}

const getBox = () => screen.getByRole<HTMLTextAreaElement>('textbox');

test('Enter sends once what was written, and leaves a word that is still being put together', async () => {
  const { readSent } = await openRoom();
  const user = userEvent.setup();
  await user.type(getBox(), ' {Shift>}{Enter}{/Shift}{Enter}');
  expect(readSent()).toEqual([]);
  await user.clear(getBox());
  await user.type(getBox(), 'にほん ');
  fireEvent.keyDown(getBox(), { key: 'Enter', isComposing: true });
  fireEvent.keyDown(getBox(), { key: 'Enter', keyCode: 229 });
  expect(readSent()).toEqual([]);
  await user.keyboard('{Enter}{Enter}');
  await user.type(getBox(), 'again');
  await user.dblClick(screen.getByRole('button', { name: 'Send' }));
  expect(readSent().map(({ text }) => text)).toEqual(['にほん ', 'again']);
});

test('what was written stays when its room is left, or the connection is lost', async () => {
  const { rerender, room, store, readSent } = await openRoom();
  const user = userEvent.setup();
  await user.type(getBox(), 'I will be');
  act(() => void store.dispatch(wsActions.disconnected()));
  await user.type(getBox(), ' late{Enter}');
  expect(getBox().value).toBe('I will be late');
  rerender('Another conversation');
  rerender(room);
  expect(getBox().value).toBe('I will be late');
  expect(readSent()).toEqual([]);
});

test('a text that got lost comes back into the box, and leaves it when it arrives after all', async () => {
  const { receive } = await openRoom();
  vi.useFakeTimers();
  const send = (text: string) => {
    fireEvent.change(getBox(), { target: { value: text } });
    fireEvent.keyDown(getBox(), { key: 'Enter' });
  };
  send('First');
  send('Second');
  receive(2, 'Second');
  fireEvent.change(getBox(), { target: { value: 'Third' } });
  act(() => void vi.advanceTimersByTime(10_000));
  expect(getBox().value).toBe('First\nThird');
  expect(screen.getByText(/may not have been sent/)).toBeTruthy();
  receive(3, 'First');
  expect(getBox().value).toBe('Third');
  expect(screen.queryByText(/may not have been sent/)).toBeNull();
});

test.each([
  ['oneself', ME.id],
  ['somebody who tries the agent out', 77],
])(
  'what the agent has got does not come back in the next conversation with it: %s',
  async (_, author) => {
    let talks = 0;
    const { rerender, store, readSent } = await openRoom(undefined, {
      'POST /tellwyn/v0.1/conversation/get_support_channel/': () => ({
        id: `talk ${(talks += 1)}`,
        type: 'tellwyn',
      }),
    });
    if (author !== ME.id) act(() => void store.dispatch(sessionActions.impersonatingSet(author)));
    const talk = <ChatRoom key="talk" inModal supportChannelStart />;
    rerender(talk);
    await screen.findByPlaceholderText('Send message...');
    await userEvent.type(getBox(), 'Thank you{Enter}');
    expect(readSent()).toHaveLength(1);
    rerender('The window is closed');
    const message = { ...write(2, 'Thank you', author), channel: 'talk 1' };
    act(() => void store.dispatch(chatMessageActions.chatMessageReceived(message)));

    rerender(talk);
    await vi.waitFor(() => expect(talks).toBe(2));
    vi.useFakeTimers();
    act(() => void vi.advanceTimersByTime(10_000));
    expect(getBox().value).toBe('');
  },
);

test('an issue is reopened with a word of the person, which can be sent again when it got lost', async () => {
  const { readSent, receive } = await openRoom({ user_input: { reopen: true } });
  vi.useFakeTimers();
  const press = () => fireEvent.click(screen.getByRole('button', { name: 'Reopen This Issue' }));
  press();
  press();
  act(() => void vi.advanceTimersByTime(10_000));
  expect(screen.getByText(/may not have been sent/)).toBeTruthy();
  press();
  const body = { channel_id: `c${lastChannel}`, channel_type: 'scoped', text: 'Reopen This Issue' };
  expect(readSent()).toEqual([body, body]);
  receive(2, 'Reopen This Issue');
  expect(getBox()).toBeTruthy();
});

test('a text too long for one message, as only lost ones make it, leaves in several', async () => {
  const { readSent } = await openRoom();
  const [first, second, third] = ['a'.repeat(2000), `${'b'.repeat(1200)} b`, '🎉'.repeat(1300)];
  fireEvent.change(getBox(), { target: { value: [first, second, third].join('\n') } });
  fireEvent.keyDown(getBox(), { key: 'Enter' });
  const parts = ['🎉'.repeat(1250), '🎉'.repeat(50)];
  expect(readSent().map(({ text }) => text)).toEqual([first, second, ...parts]);
});

test('what a link proposes to say goes with the room, and what somebody has written stays', async () => {
  const { rerender, room } = await openRoom();
  await userEvent.type(getBox(), 'Hello');
  const proposing = cloneElement(room, { defaultMessage: 'My password' });
  rerender(proposing);
  expect(getBox().value).toBe('Hello\nMy password');
  rerender('Another conversation');
  rerender(room);
  expect(getBox().value).toBe('Hello');
  rerender(proposing);
  await userEvent.type(getBox(), ' is new');
  rerender(room);
  expect(getBox().value).toBe('Hello\nMy password is new');
});

test('connection problems are told until the connection is back', async () => {
  const { store } = await openRoom();
  const isTold = () => screen.queryByText('Connection Problems') !== null;
  const hear = (action: UnknownAction) => act(() => void store.dispatch(action));
  hear(wsActions.disconnected(undefined, { attempts: 5, interval: 1 }));
  expect(isTold()).toBe(true);
  // Whatever waits to be sent starts the count over.
  hear(wsActions.disconnected());
  expect(isTold()).toBe(true);
  hear(wsActions.connected());
  expect(isTold()).toBe(false);
});

test('a file that fails stays chosen, and the text beside it in any case', async () => {
  let answer: number | object = 500;
  const { server, readSent } = await openRoom(undefined, {
    'POST /chat/v0.1/messages/': () => answer,
  });
  const user = userEvent.setup();
  await user.type(getBox(), 'Look');
  const choose = (name: string, size = 9) => {
    const file = new File([new Uint8Array(size)], name);
    fireEvent.change(screen.getByTestId('chat-file'), { target: { files: [file] } });
  };
  choose('huge.pdf', 25_000_001);
  choose('quarterly-report-final-summary.pdf');
  await screen.findByText('quarterly-report-fin...pdf');
  await user.click(screen.getByRole('button', { name: 'Send' }));
  await screen.findByRole('button', { name: /^Remove/ });
  answer = {};
  await user.click(screen.getByRole('button', { name: 'Send' }));
  await vi.waitFor(() => expect(screen.queryByText(/quarterly/)).toBeNull());
  const uploads = server.requests.filter(({ method }) => method === 'POST');
  expect(uploads.map(({ data }) => ((data as FormData).get('file') as File).size)).toEqual([9, 9]);
  expect(getBox().value).toBe('Look');
  expect(readSent()).toEqual([]);
});

test('of many options, Enter takes one and then sends it', async () => {
  const labels = ['Reservation', 'Printer service', 'Paper', 'Desk', 'Lamp', 'Services'];
  const options = labels.map((label, pk) => ({ pk, label }));
  const { readSent } = await openRoom({ default_options: options });
  const user = userEvent.setup();
  const box = screen.getByRole<HTMLInputElement>('combobox');
  await user.type(box, '{ArrowDown}{ArrowUp}{ArrowUp}');
  expect(box.value).toBe('Services');
  await user.clear(box);
  await user.type(box, 'ser');
  expect(screen.getAllByRole('option').map((option) => option.textContent)).toEqual([
    'Printer service',
    'Services',
  ]);
  await user.keyboard('{ArrowDown}{Enter}');
  expect(readSent()).toEqual([]);
  await user.keyboard('{Enter}');
  expect(readSent()).toMatchObject([{ text: 'Services', metadata: { select: options[5] } }]);
});

test.each([
  ['the agent', 3, 2],
  ['a colleague', 2, 0],
] as const)(
  'only the agent may have services called by those who answer: %s',
  async (_, author, calls) => {
    const { server, store } = await openRoom();
    store.dispatch(appBootstrapActions.appBootstrapSuccess({ virtual_assistant: 3 }, ME));
    const service = { url: '/api/users/12/reset_password/', url_type: 'POST' };
    const ask = (id: number, metadata: MessageMetadata) => {
      const message = write(id, 'Which one?', author, metadata);
      act(() => void store.dispatch(chatMessageActions.chatMessageReceived(message)));
    };
    const options = [1, 2, 3, 4, 5, 6].map((pk) => ({ pk, label: `Yes ${pk}` }));
    ask(2, { default_options: options, api_meta: service });
    await userEvent.type(screen.getByRole('combobox'), 'yes');
    await screen.findAllByRole('option');
    await new Promise((resolve) => setTimeout(resolve, 400));
    const button = { ...service, url_type: 'post', label: 'Open', clicked: false };
    ask(3, { user_input: { api_action_button: button } });
    await userEvent.click(screen.getByRole('button', { name: 'Open' }));
    const isCall = ({ path }: { readonly path: string }) => path.startsWith('/users/12/');
    expect(server.requests.filter(isCall)).toHaveLength(calls);
  },
);

test('what is chosen from a list that comes with a service goes there, and not into the conversation', async () => {
  const { readSent, server, store } = await openRoom();
  store.dispatch(appBootstrapActions.appBootstrapSuccess({ virtual_assistant: 3 }, ME));
  const select = ['Lamp', 'Desk'].map((label, pk) => ({ pk, label }));
  const service = { url: '/api/orders/', label: 'Order', clicked: false };
  const message = write(2, 'Which one?', 3, { user_input: { select, api_action_button: service } });
  act(() => void store.dispatch(chatMessageActions.chatMessageReceived(message)));
  await userEvent.click(screen.getByRole('combobox'));
  await userEvent.click(screen.getByRole('option', { name: 'Desk' }));
  await vi.waitFor(() =>
    expect(server.requests.slice(-2)).toMatchObject([
      { method: 'POST', path: '/orders/', data: select[1] },
      { method: 'POST', path: '/chat/v0.1/messages/m2/click/' },
    ]),
  );
  expect(readSent()).toEqual([]);
});

test.each<readonly [object]>([
  [{ user_input: null }],
  [{ user_input: { confirm: 'yes' } }],
  [{ default_options: [null, ...Array.from({ length: 6 }, (_, pk) => ({ pk, label: { pk } }))] }],
  [{ default_options: null, widget: null }],
])('a message that comes with %j can be read and answered', async (metadata) => {
  await openRoom(metadata);
  expect(screen.getByRole('button', { name: 'Send' })).toBeTruthy();
});

test('on a device without a file chooser, a picture comes from its camera', async () => {
  window.mobileShell = {
    device: { platform: 'Android', version: '14', uuid: '' },
    camera: { getPicture: async ({ sourceType }) => `file:///${sourceType}.jpg` },
    fileSystem: {
      openFile: (address, onFile) => onFile(new File(['x'], address.split('/').at(-1) ?? '')),
    },
  };
  try {
    await openRoom();
    await userEvent.click(screen.getByRole('button', { name: 'Attach something' }));
    expect(screen.queryByRole('menuitem', { name: 'Attachment' })).toBeNull();
    await userEvent.click(screen.getByRole('menuitem', { name: 'Camera' }));
    expect(await screen.findByText('camera.jpg')).toBeTruthy();
  } finally {
    delete window.mobileShell;
  }
});

test('what comes while the window is in the background is read once somebody looks', async () => {
  const { countReadMarks, receive } = await openRoom();
  await expect.poll(countReadMarks).toBeGreaterThan(0);
  // The last mark of the beginning may still be on its way.
  await delay(300);
  const marks = countReadMarks();
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  receive(2, 'Are you there?');
  await delay(300);
  expect(countReadMarks()).toBe(marks);
  hidden.mockRestore();
  const comeBack = () => document.dispatchEvent(new Event('visibilitychange'));
  comeBack();
  expect(countReadMarks()).toBe(marks + 1);
  comeBack();
  // Whoever comes back to nothing new has nothing to tell.
  await delay(300);
  expect(countReadMarks()).toBe(marks + 1);
});

test('on a narrow page the conversation beside the list is read once somebody chooses it', async () => {
  vi.stubGlobal('innerWidth', 800);
  const { countReadMarks, receive, rerender, room } = await openRoom();
  await expect.poll(countReadMarks).toBeGreaterThan(0);
  await delay(300);
  const marks = countReadMarks();
  rerender(cloneElement(room, { active: false }));
  receive(2, 'Are you there?');
  await delay(300);
  expect(countReadMarks()).toBe(marks);
  rerender(room);
  expect(countReadMarks()).toBe(marks + 1);
});
