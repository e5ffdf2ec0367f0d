import { afterEach, expect, test } from 'vitest';
import { formatMessage, initMessages, prepareKey } from './formatMessage';
import { loadMessages, openConsoleTexts } from './languages';
import { toMessageId } from './toMessageId';

afterEach(() => initMessages('en-us'));

test.each([
  [{ id: 'label.first_name' }, 'First Name'],
  [{ id: 'label.order', value: 1 }, 'order'],
  [{ id: 'label.order', value: 0 }, 'orders'],
  [
    { id: 'message.added_to_cart', value: 3, values: { item_name: 'Mouse', number: 3 } },
    'Mouse (3) has been added to your cart.',
  ],
  [{ id: 'label.day', values: { days: 1 } }, '1 day'],
  [{ id: 'label.day', values: { days: 5 } }, '5 days'],
  [
    { id: 'message.count_remaining_activities', values: { activitiesRemainingCount: 0 } },
    '0 Schedule activity remaining',
  ],
  [
    { id: 'message.add_confirm', values: { name: '{"' } },
    'You are about to add "{"". This cannot be undone.',
  ],
  [{ id: 'label.cancel', values: null }, 'Cancel'],
] as const)('%j reads %s', (request, text) => {
  expect(formatMessage(request)).toBe(text);
});

test('An id without a text gives its own words, and an argument without a value the text as it stands', () => {
  expect(formatMessage({ id: 'label.order' })).toBe('Order');
  expect(formatMessage({ id: 'label.send_update' })).toBe('Send update');
  expect(formatMessage({ id: 'label.URL' })).toBe('Url');
  expect(formatMessage({ id: toMessageId('label', '') })).toBe('label.');
  expect(formatMessage({ id: 'message.order_number', values: {} })).toBe('Order #{number}');
});

test('A language without a catalogue reads as English, with English plural forms', () => {
  initMessages('pl');
  expect(formatMessage({ id: 'label.user', value: 3 })).toBe('Users');
});

test('What a language lacks of our own texts is read in English, with English plural forms', async () => {
  await openConsoleTexts();
  initMessages('fr', { fr: { label: { cancel: 'Annuler' } } });
  expect(formatMessage({ id: 'label.cancel' })).toBe('Annuler');
  expect(formatMessage({ id: 'ui.files.upload' })).toBe('Upload');
  // French has the form for one here.
  expect(formatMessage({ id: 'console.pager.records', values: { count: 0 } })).toBe('0 records');
});

test("The console's texts come with each language that loads after it was opened", async () => {
  await loadMessages('de');
  initMessages('de');
  expect(formatMessage({ id: 'console.frame.back_to_app' })).toBe('Zurück zur App');
});

test('A catalogue with broken texts still gives words', () => {
  const order = { one: 'rendelés', other: '' };
  initMessages('hu', { hu: { label: { order, day: '{days, több {nap}}' } } });
  expect(formatMessage({ id: 'label.order', value: 1 })).toBe('rendelés');
  expect(formatMessage({ id: 'label.order', value: 2 })).toBe('Other');
  expect(formatMessage({ id: 'label.day', values: { days: 2 } })).toBe('{days, több {nap}}');
});

test('Names from the data become keys', () => {
  expect(prepareKey('Sit/Stand Desks')).toBe('sit/stand_desks');
  expect(formatMessage({ id: toMessageId('category', 'Project & Tasking') })).toBe(
    'Project & Tasking',
  );
});
