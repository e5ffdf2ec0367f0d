import type { UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, onTestFinished, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { wsActions } from '#/backend/socket/wsActions';
import { chatMessageActions } from '#/chat/chatMessageActions';
import { getChannelMessages } from '#/chat/chatMessageSelectors';
import type { Message, MessageWidget } from '#/chat/records';
import { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import { useAppSelector } from '#/core/store/hooks';
import type { User } from '#/core/users/records';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { ConversationFeed } from './ConversationFeed';

const AGENT = 1;
const ME = 12;
const START = Date.parse('2024-05-01T14:30:00Z');

function write(id: number, message: Partial<Message>): Message {
  return {
    id: `m${id}`,
    channel: 'c',
    user_id: AGENT,
    type: 'message',
    text: '',
    sys_date_created: new Date(START + id * 1000).toISOString(),
    ...message,
  };
}

function Conversation() {
  const messages = useAppSelector((state) => getChannelMessages(state, 'c')) ?? [];
  return (
    <ConversationFeed
      messages={messages}
      currentUser={{ id: ME }}
      channelId="c"
      inlineButtonActive
    />
  );
}

function openConversation(messages: readonly Message[], answers?: Record<string, TestAnswer>) {
  const server = new TestServer(answers);
  const actions: UnknownAction[] = [];
  const store = createAppStore({ APIcall: server }, [
    (startListening) => {
      startListening({ predicate: (action) => actions.push(action) < 0, effect: () => undefined });
    },
  ]);
  const me: User = { id: ME, nickname: 'Maya', last_name: 'Ferreira' };
  store.dispatch(appBootstrapActions.appBootstrapSuccess({ virtual_assistant: AGENT }, me));
  store.dispatch(chatMessageActions.loadMessagesSuccess(messages.toReversed(), 'c', {}));
  const view = (
    <div className="scroll-content">
      <Conversation />
    </div>
  );
  renderWithStore(view, { server, store });
  const readSent = () =>
    actions
      .filter(({ type }) => type === 'WS_SEND')
      .map(({ data }) => (data as { body: object }).body);
  return { server, store, readSent };
}

test('of two quick presses, the first option is sent; after a lost connection people answer again', () => {
  const [oak, ash] = [
    { pk: 1, label: 'Oak', value: 'oak' },
    { pk: 2, label: 'Ash', value: 'ash' },
  ];
  const select = [oak!, ash!];
  const { readSent, store } = openConversation([
    write(1, { text: 'Which one?', metadata: { user_input: { select } } }),
  ]);
  fireEvent.click(screen.getByRole('button', { name: 'Oak' }));
  fireEvent.click(screen.getByRole('button', { name: 'Ash' }));
  expect(readSent()).toEqual([{ channel_id: 'c', text: 'Oak', metadata: { select: oak } }]);

  act(() => void store.dispatch(wsActions.connected()));
  fireEvent.click(screen.getByRole('button', { name: 'Ash' }));
  expect(readSent()).toHaveLength(2);
});

test('a survey is answered once, and thanks', async () => {
  const createSurvey = (chosen?: string): MessageWidget => ({
    eid: 'w1',
    widget: 'Support Feedback',
    body: [
      {
        children: [
          {
            children: [
              { children: [{}, { text: 'How was I?' }] },
              {},
              {
                children: ['bad', 'good'].map((value) => ({
                  action: 'rating',
                  eid: value,
                  label: value,
                  value,
                  selected: value === chosen,
                })),
              },
            ],
          },
        ],
      },
    ],
  });
  let isDown = true;
  const { server } = openConversation([write(1, { metadata: { widget: createSurvey() } })], {
    'POST /widgets/v0.1/instances/w1/action/': () => (isDown ? 500 : createSurvey('good')),
  });
  const survey = screen.getByRole('group', { name: 'How was I?' });
  await userEvent.click(within(survey).getByRole('button', { name: 'good' }));
  isDown = false;
  await userEvent.click(await screen.findByRole('button', { name: 'good' }));
  expect(await screen.findByText('Thank you for your feedback.')).toBeTruthy();
  expect(server.requests.at(-1)?.data).toEqual({ rating: 'good' });
  expect(screen.getByRole('button', { name: 'good', pressed: true })).toHaveProperty(
    'disabled',
    true,
  );
});

test('a file opens at a fresh address', async () => {
  const attachment = (url: string) =>
    write(1, { type: 'attachment', metadata: { url, size: 1536, type: 'pdf' } });
  openConversation([attachment('https://files.example/floor%20plan.pdf?old')], {
    'GET /chat/v0.1/messages/m1/': attachment('https://files.example/floor%20plan.pdf?new'),
  });
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  await userEvent.click(screen.getByRole('link', { name: /floor plan\.pdf.*2 KB/ }));
  await waitFor(() => expect(open).toHaveBeenCalledTimes(1));
  expect(open.mock.lastCall?.[0]).toBe('https://files.example/floor%20plan.pdf?new');
  open.mockRestore();
});

test('a picture that is gone says so, and can still be fetched', () => {
  openConversation([
    write(1, { text: 'https://files.example/a.png is broken' }),
    write(2, { type: 'attachment', metadata: { url: 'https://files.example/b.png', type: 'png' } }),
  ]);
  expect(screen.getByText(/is broken/)).toBeTruthy();
  fireEvent.error(screen.getByAltText('b'));
  expect(screen.getByText('There was an error loading your image.')).toBeTruthy();
  expect(screen.getByRole('link', { name: 'Download' })).toBeTruthy();
});

test('a message that arrives draws itself and its neighbour alone', () => {
  let reads = 0;
  const messages = Array.from({ length: 20 }, (_, index) => {
    const message = write(index, {});
    return Object.defineProperty(message, 'text', {
      get: () => {
        reads += 1;
        return `Line ${index}`;
      },
    });
  });
  const store = createAppStore({ APIcall: new TestServer() });
  const draw = (shown: readonly Message[]) => <ConversationFeed messages={shown} />;
  const { rerender } = renderWithStore(draw(messages.slice(0, 19)), { store });
  const readsOfAll = reads;
  reads = 0;
  rerender(draw(messages));
  expect(screen.getByText('Line 19')).toBeTruthy();
  expect(readsOfAll).toBe(19);
  expect(reads).toBe(2);
});

test('of a long conversation the newest part is drawn, and stays small unless somebody is further up', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const writeLine = (index: number) => write(index, { text: `Line ${index}` });
  const { store } = openConversation(Array.from({ length: 300 }, (_, index) => writeLine(index)));
  const countDrawn = () => screen.getAllByRole('article').length;
  expect(countDrawn()).toBe(30);

  const receive = (from: number, to: number) =>
    act(() => {
      for (let index = from; index < to; index += 1)
        store.dispatch(chatMessageActions.chatMessageReceived(writeLine(index)));
    });
  const waitAMoment = () => act(() => void vi.advanceTimersByTime(2000));
  receive(300, 400);
  screen.getAllByRole('article')[0]?.focus();
  waitAMoment();
  expect(countDrawn()).toBe(130);
  expect(document.activeElement?.textContent).toContain('Line 270');

  act(() => (document.activeElement as HTMLElement).blur());
  receive(400, 401);
  waitAMoment();
  expect(countDrawn()).toBe(60);
  expect(screen.getByText('Line 400')).toBeTruthy();
});
