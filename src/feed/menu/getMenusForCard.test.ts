/*
 * Checks which entries `getMenusForCard` gives for a card, and in which order. Each row holds a
 * name, the fields of a card and the expected keys of `CARD_MENU_ITEMS`; the person and the
 * company's flags are the same for all rows. Only the choice of entries is tested: no question is
 * asked and no command runs.
 */
import { createMemoryHistory } from 'history';
import { expect, test } from 'vitest';
import type { Card } from '../records';
import { CARD_MENU_ITEMS } from './cardMenuItems';
import { getMenusForCard, type CardActionFlags } from './getMenusForCard';

/**
 * Rows with this owner are the person's own cards, and owner 8 stands for somebody else.
 */
const ME = 7;
/**
 * Each status covers one path. From `open`, "customize" and "comment" are no menu entries and
 * "delete" is false, which leaves "cancel nudge". In `closed`, "delete" turns into "dismiss". In
 * `rejected`, `customize` is false, so its `nudge` is ignored and the usual rules apply.
 */
const OWN_RULES: CardActionFlags = {
  enable_feature: true,
  open: { customize: true, cancel: true, comment: true, delete: false, nudge: true },
  closed: { customize: true, delete: true },
  rejected: { customize: false, nudge: true },
};

/**
 * Has no `task_status`, so the flags stay out of play until a row adds one. Given fields come last
 * and win: NUDGED replaces ACTIVE.
 */
const task = (fields: Partial<Card> = {}): Partial<Card> => ({
  type: 'TASK',
  operation_state: 'ACTIVE',
  ...fields,
});

// The keys stand in menu order, which is the order of `CARD_MENU_ITEMS` or, for a status with own
// rules, that of its flags.
test.each<[string, Partial<Card>, string]>([
  ['a task', task(), 'snooze cancel_request nudge'],
  ['a task that can not be cancelled', task({ card_meta: { cancelable: false } }), 'snooze nudge'],
  ['a task that I follow', task({ is_subscriber: true }), 'unsubscribe cancel_request nudge'],
  [
    'a task that I follow and have nudged',
    task({ is_subscriber: true, operation_state: 'NUDGED' }),
    'unsubscribe cancel_request nudged',
  ],
  [
    'a task in another state',
    task({ is_subscriber: true, operation_state: 'FOLLOWED' }),
    'snooze cancel_request nudged',
  ],
  ['an escalated task', task({ frontend_blob: { last_escalation: 'now' } }), 'snooze nudge'],
  ['a settled task', task({ operation_state: 'RESOLVED' }), 'snooze'],
  [
    'a task of a status with own rules',
    task({ card_meta: { task_status: 'open' } }),
    'cancel nudge',
  ],
  [
    'the same, where only dismissing is left',
    task({ card_meta: { task_status: 'closed' } }),
    'dismiss',
  ],
  [
    'a task whose rules are switched off',
    task({ card_meta: { task_status: 'rejected' } }),
    'snooze cancel_request nudge',
  ],
  ['my workflow', { type: 'WORKFLOW', business_obj_owner: ME }, 'snooze cancel'],
  [
    'my finished workflow',
    { type: 'WORKFLOW', business_obj_owner: ME, operation_state: 'RESOLVED' },
    'snooze',
  ],
  ["somebody else's workflow", { type: 'WORKFLOW', business_obj_owner: 8 }, 'snooze'],
  ['an announcement to read', { type: 'ANNOUNCEMENT' }, ''],
  ['an announcement with a button', { type: 'ANNOUNCEMENT', cta_button: [{}] }, 'snooze'],
  [
    'an announcement that asks',
    { type: 'ANNOUNCEMENT', behavior_type: 'ANNOUNCEMENT_SURVEY', cta_button: [{}] },
    'dismiss',
  ],
  ['my activity', { type: 'TODO', business_obj_owner: ME }, 'remove complete'],
  ['an activity for anybody', { type: 'TODO', business_obj_owner: 8 }, 'remove delegate complete'],
  ['a finished activity', { type: 'TODO', state: 'COMPLETE' }, 'remove completed'],
  ['an event to confirm', { type: 'EVENT', behavior_type: 'MANAGER_CONFIRM' }, 'terminate snooze'],
  ['a greeting', { type: 'GREETING' }, ''],
  ['anything else', { type: 'DUMMY' }, 'snooze'],
])('%s offers "%3$s"', (_name, card, keys) => {
  // The history is there because the subject requires one; an in-memory one needs no browser.
  const menu = getMenusForCard(
    { card: { id: 1, ...card }, currentUserId: ME, history: createMemoryHistory() },
    OWN_RULES,
  );
  // Looks the keys up, so that whole entries are compared, order included. Splitting an empty text
  // still gives one empty key, which is dropped here to expect an empty menu.
  expect(menu).toEqual(
    keys
      .split(' ')
      .flatMap((key) => (key ? [CARD_MENU_ITEMS[key as keyof typeof CARD_MENU_ITEMS]] : [])),
  );
});
