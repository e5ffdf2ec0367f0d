import { expect, test } from 'vitest';
import type { ApiActionButton, Message, MessageMetadata, MessageOption } from '../records';
import { chooseRoomInput } from './chooseRoomInput';

const ME = 12;

const list = (length: number): MessageOption[] =>
  Array.from({ length }, (_, index) => ({ pk: index, label: `${index}` }));
const button = (fields: Partial<ApiActionButton>): MessageMetadata => ({
  user_input: { api_action_button: { url: '/api/orders/', ...fields } },
});

test.each<[string, MessageMetadata, string]>([
  ['nothing', {}, 'form'],
  ['five things to select', { user_input: { select: list(5) } }, 'options, buttons'],
  ['six things to select', { user_input: { select: list(6) } }, 'bar'],
  ['five options', { default_options: list(5) }, 'options, buttons'],
  ['six options', { default_options: list(6) }, 'form'],
  ['no options at all', { default_options: [] }, 'options, buttons'],
  ['a confirmation', { user_input: { confirm: list(2) } }, 'bar'],
  ['a goodbye', { user_input: { dismiss: {} } }, 'form'],
  ['a button', button({ clicked: false }), 'bar'],
  ['a button that was pressed', button({ clicked: true }), 'form'],
  ['a button of unknown state', button({}), 'form'],
  ['a button for others', button({ clicked: false, hide_from_user: ME }), 'form'],
  [
    'another department, once more',
    button({ clicked: true, proposed_service_department: { id: 7 } }),
    'bar',
  ],
  [
    'a workflow',
    { widget: { body: [{ widget: 'WorkflowRequest', display_bottom: true }] } },
    'workflow',
  ],
  ['the end', button({ clicked: false, close_channel: true }), 'form, closed'],
])('beside a case, %s asks for an answer by %s', (_, metadata, expected) => {
  const newest = { id: 'm1', metadata } as Message;
  const { kind, hasButtons, isClosed } = chooseRoomInput(newest, {
    currentUserId: ME,
    inModal: false,
  });
  const words = [kind, hasButtons && 'buttons', isClosed && 'closed'].filter(Boolean);
  expect(words.join(', ')).toBe(expected);
});

test('the window of the agent can be left by its goodbye', () => {
  const newest = { id: 'm1', metadata: { user_input: { dismiss: { label: 'Close' } } } } as Message;
  expect(chooseRoomInput(newest, { currentUserId: ME, inModal: true }).kind).toBe('bar');
});
