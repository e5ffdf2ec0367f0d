import { expect, test } from 'vitest';
import type { Message } from '#/chat/records';
import { markEntry } from './markEntry';

const START = Date.parse('2024-05-01T14:30:00Z');

/** "7@0": by user 7 at the start; "s@60": a notice a minute later. */
function create(text: string): Message {
  const [author = '', seconds] = text.split('@');
  return {
    id: text,
    channel: 'c',
    type: author === 's' ? 'system' : 'message',
    user_id: author === 's' ? null : Number(author),
    text,
    sys_date_created: new Date(START + Number(seconds) * 1000).toISOString(),
  };
}

/** f: first of a run, l: last, a: with its avatar, t: with the time. */
test.each([
  ['7@0 7@900', 'fa lt'],
  ['7@0 7@901', 'flat flt'],
  ['7@0 8@60', 'fla flat'],
  ['7@0 s@1 7@2', 'flat fla flat'],
  ['7@0 7@1 7@2 8@3', 'fa - l flat'],
  ['7@0 8@901', 'flat flat'],
])('the runs of %s', (conversation, marks) => {
  const messages = conversation.split(' ').map(create);
  const written = messages.map((message, index) => {
    const entry = markEntry(message, messages[index - 1], messages[index + 1]);
    const letters = [
      entry.isFirstMessage && 'f',
      entry.isLastMessage && 'l',
      !entry.hideAvatar && 'a',
      entry.showTimeStamp && 't',
    ];
    return letters.filter(Boolean).join('') || '-';
  });
  expect(written.join(' ')).toBe(marks);
});
