/*
 * Draws `Chat` inside its provider and looks for what people would find there, by role, name and
 * text: answers to choose from, attachments, a survey, placeholders. `write` makes a whole message
 * of the few fields that matter to a test, and `draw` renders a list of them as seen by user 7.
 * The table of file sizes needs no rendering and calls `formatFileSize` directly.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, onTestFinished, test, vi } from 'vitest';
import { Chat, type ChatProps } from './Chat';
import { formatFileSize } from './kinds/formatFileSize';
import type { ChatKitMessage } from './records';

const ME = 7;
const USERS = { [ME]: { firstName: 'Ada', lastName: 'Byrne' }, 8: { firstName: 'Joon' } };

/**
 * The given fields are spread last, so they can replace any default, even the author with
 * `user_id: null`. The number 1 becomes the id `m1`, which the warning in the last test quotes.
 */
const write = (id: number, message: Partial<ChatKitMessage>): ChatKitMessage => ({
  id: `m${id}`,
  type: 'message',
  user_id: 8,
  sys_date_created: '2027-01-04T09:00:00Z',
  timestamp: '9:00 AM',
  ...message,
});

/**
 * `props` replaces the default as a whole, so `{}` draws a chat without users; the last test
 * relies on that.
 */
function draw(messages: ChatKitMessage[] | undefined, props: ChatProps = { users: USERS }) {
  return render(
    <Chat.Provider>
      <Chat messages={messages} sessionUserID={ME} {...props} />
    </Chat.Provider>,
  );
}

test('up to three answers are buttons, more stand in a list', async () => {
  const onClick = vi.fn<(label: string) => void>();
  const offer = (...labels: string[]) =>
    labels.map((content) => ({ content, onClick: () => onClick(content) }));
  draw([
    write(1, { type: 'options', text: 'Sure?', options: offer('Yes', 'No', 'Later') }),
    write(2, { type: 'options', text: 'Which?', options: offer('Oak', 'Ash', 'Elm', 'Fir') }),
  ]);
  await userEvent.click(screen.getByRole('button', { name: 'Later' }));
  const list = screen.getByRole('combobox', { name: 'Select an option...' });
  await userEvent.click(list);
  await userEvent.click(screen.getByRole('option', { name: 'Elm' }));
  // Each answer calls its own `onClick` and no other, once, in the order of the clicks.
  expect(onClick.mock.calls).toEqual([['Later'], ['Elm']]);
  expect(list.textContent).toBe('Elm');
});

test('a picture is shown, a file lies in a card, a message may have no words, and what can not be drawn leaves no gap', async () => {
  const handleDownloadAttachment = vi.fn<() => void>();
  const attach = (id: number, metadata: ChatKitMessage['metadata']) =>
    write(id, { type: 'attachment', metadata, handleDownloadAttachment });
  draw([
    attach(1, { url: '/files/plan.png', type: 'PNG' }),
    attach(2, { url: '/files/plan.pdf', type: 'pdf', size: '2048' }),
    attach(3, { type: 'pdf' }),
    write(4, { text: '' }),
    write(5, { type: 'widget', user_id: null, metadata: { widget: { widget: 'Weather' } } }),
    write(6, { type: 'poem' as 'message', text: 'Roses' }),
  ]);
  // No message gives a file name: it is the end of the `url`. A type written as `PNG` is no
  // obstacle to being a picture.
  expect(screen.getByRole('img', { name: 'plan.png' }).getAttribute('src')).toBe('/files/plan.png');
  // The size comes as a text and is still counted: 2048 / 1024 = 2 KB.
  await userEvent.click(screen.getByRole('button', { name: 'plan.pdf 2 KB' }));
  expect(handleDownloadAttachment).toHaveBeenCalledOnce();
  // The picture, the file with a `url` and the message with empty text. The attachment without a
  // `url`, the `Weather` widget and the `poem` get no row at all.
  expect(screen.getAllByRole('listitem')).toHaveLength(3);
});

// The unit is settled before rounding: 1536 / 1024 = 1.5 becomes 2 KB, and one byte less than 1024
// KB rounds up to 1024 KB instead of turning into megabytes. Zero is treated like a size that
// isn't known.
test.each([
  [500, '500 Bytes'],
  [1536, '2 KB'],
  [1024 ** 2 - 1, '1024 KB'],
  [0, undefined],
  [undefined, undefined],
])('a file of %s is said to have %s', (size, text) => expect(formatFileSize(size)).toBe(text));

test('the question whether a request is done takes one answer', async () => {
  const metadata = { widget: { widget: 'Ticket Resolved Survey' } };
  draw([write(1, { type: 'widget', user_id: null, metadata })]);
  await userEvent.click(screen.getByRole('radio', { name: 'No, please reopen this request' }));
  // Comes too late: the first answer has disabled the radios.
  await userEvent.click(screen.getByRole('radio', { name: 'Yes, my request is resolved' }));
  const answers = screen.getAllByRole<HTMLInputElement>('radio');
  expect(answers.map(({ checked, disabled }) => [checked, disabled])).toEqual([
    [false, true],
    [false, true],
    [true, true],
  ]);
});

test('nobody hears the placeholders, and an empty conversation is empty', () => {
  const { rerender } = draw(undefined);
  // The list is there but `aria-hidden`, so a search by role passes over it unless `hidden` is
  // set.
  expect(screen.queryByRole('list')).toBeNull();
  expect(screen.getAllByRole('listitem', { hidden: true })).toHaveLength(8);
  // An empty array is a conversation without messages, while `undefined` is one that hasn't
  // arrived, so the placeholders must go.
  rerender(<Chat messages={[]} />);
  expect(screen.queryByRole('listitem', { hidden: true })).toBeNull();
});

test('a question without an author is drawn, and developers hear of it', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  // Runs even if an expectation fails, so that later tests get the real `console.warn` back.
  onTestFinished(() => warn.mockRestore());
  draw([write(1, { type: 'options', text: 'Sure?' })], {});
  expect(screen.getByText('Sure?')).toBeDefined();
  // `flat` lines up the arguments of all calls, so a second warning would fail this too.
  expect(warn.mock.calls.flat()).toEqual([
    'Chat `message` property: `messageAuthor` is missing in Chat.Options [m1].',
  ]);
});
