import { expect, test } from 'vitest';
import type { Card } from '../records';
import { chooseCardAction } from './chooseCardAction';
import { readCardAddress } from './readCardAddress';

const FLAGS = { enable_feature: true, resolved: { customize: true, comment: false } };

const task = (task_type: string, task_status: string, fields?: Partial<Card>): Partial<Card> => ({
  type: 'TASK',
  card_meta: { task_type, task_status },
  ...fields,
});

test.each<[Partial<Card>, string]>([
  [task('automation', 'open'), 'request'],
  [task('service_request', 'open'), 'comment'],
  [task('service_request', 'pending_approval'), 'request'],
  [task('case', 'submitted'), 'comment'],
  [task('case', 'open', { frontend_blob: { last_escalation: 1 } }), 'comment cancelTicket'],
  [task('case', 'open', { operation_state: 'RESOLVED' }), 'dismiss'],
  [task('case', 'open', { operation_state: 'RESOLVED', unread_message_count: 2 }), 'comment'],
  [task('case', 'resolved', { operation_state: 'RESOLVED' }), 'secondaryDismiss'],
  [{ type: 'APPROVAL', card_meta: { task_status: 'approved' } }, 'dismiss'],
  [{ type: 'APPROVAL', card_meta: { task_status: 'pending_approval' } }, 'comment'],
  [{ type: 'CART', card_meta: { cart_status: 'CREATED' } }, 'dismiss'],
  [{ type: 'CART', card_meta: { cart_status: 'SUBMITTED' } }, 'comment'],
  [{ type: 'TODO', state: 'COMPLETE' }, 'dismiss'],
  [{ type: 'TODO', state: 'COMPLETE', behavior_type: 'CHAT' }, 'conversation'],
  [{ type: 'TODO', state: 'NORMAL' }, 'complete'],
  [{ type: 'EVENT', behavior_type: 'INFORM' }, 'ok'],
  [{ type: 'LINK', frontend_blob: { download_app: true } }, 'downloadApp'],
  [{ type: 'GREETING' }, 'secondaryDismiss'],
])('%j offers "%s"', (card, names) => {
  expect(chooseCardAction({ id: 1, ...card }, FLAGS).join(' ')).toBe(names);
});

test.each([
  ['/app/shop', { path: '/app/shop', isValid: true }],
  ['acme.test/app/shop?x=1', { path: '/app/shop?x=1', isValid: true }],
  ['https://ACME.test/', { path: '/', isValid: true }],
  ['other.test/a', { href: 'http://other.test/a', isValid: true }],
  [
    'https://other.test/?back=acme.test',
    { href: 'https://other.test/?back=acme.test', isValid: true },
  ],
  ['//other.test/a', { href: 'http://other.test/a', isValid: true }],
  ['/\t/other.test/a', { href: 'http://other.test/a', isValid: true }],
  ['https://acme.test//other.test/a', { path: '/other.test/a', isValid: true }],
  ['javascript:alert(1)', { href: 'http://javascript:alert(1)', isValid: false }],
  ['my site', { href: 'http://my site', isValid: false }],
  [' ', { isValid: false }],
  [undefined, { isValid: false }],
])('the address %j of a button leads to %j', (target, expected) => {
  expect(readCardAddress(target, 'acme.test')).toEqual(expected);
});

test('without a domain of its own, the company claims no address', () => {
  expect(readCardAddress('https://other.test/a')).toEqual({
    href: 'https://other.test/a',
    isValid: true,
  });
});
