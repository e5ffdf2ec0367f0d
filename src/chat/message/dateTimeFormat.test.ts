/*
 * Checks first how the metadata of a message leads to a kind of date or time, then how a text is
 * rewritten for a given kind. The expected times and dates are computed with the platform's own
 * formatter, because their form depends on the locale.
 */
import { expect, test } from 'vitest';
import type { Message, MessageMetadata } from '#/chat/records';
import { BROWSER_LANGUAGE } from '#/core/dates/dateLocales';
import { getDateTimeFormat, localizeMessageText } from './dateTimeFormat';
import type { BlockInputKind } from './inputKinds';

const create = (metadata: MessageMetadata, id = 'a'): Message => ({
  id,
  channel: 'c',
  user_id: 1,
  type: 'message',
  text: '',
  sys_date_created: '2024-05-01T14:30:00.123456Z',
  metadata,
});

// The second row has two marks that could decide: `input_message` is tested before `date0`, so the
// kind is "time" and not the one for a recognised date.
test.each<[string, MessageMetadata, BlockInputKind | null, boolean]>([
  ['a question for a date', { bot_metadata: { input_type: 'date' } }, 'INPUT_DATE', true],
  [
    'a picked time',
    { bot_metadata: { input_message: 'time' }, param_values: { date0: { entity: 'x' } } },
    'time',
    true,
  ],
  ['a recognised date without a kind', { param_values: { date0: { entity: '' } } }, null, true],
  ['anything else', { param_values: { city: { entity: 'x' } } }, null, false],
])('%s', (_, metadata, type, isDateTimeToLocalize) => {
  // The message is passed as the last one too, since `input_type` only gives a kind while the ids
  // match.
  const message = create(metadata);
  expect(getDateTimeFormat(message, message)).toEqual({ type, isDateTimeToLocalize });
});

// The ids "a" and "b" differ, so the kind is gone, but `input_type` is still there and keeps the
// flag true.
test('a question for a date ends with the next message', () => {
  const question = create({ bot_metadata: { input_type: 'date' } });
  expect(getDateTimeFormat(question, create({}, 'b'))).toEqual({
    type: null,
    isDateTimeToLocalize: true,
  });
});

const TIME = new Date(2024, 4, 1, 14, 30).toLocaleTimeString(BROWSER_LANGUAGE, {
  hour: '2-digit',
  minute: '2-digit',
});
const DATE = new Date(2024, 4, 1).toLocaleDateString();

// The offset is cut off and not converted: 14:30 reads the same with -06:00 and with +00:00. The
// fifth text keeps the space before its time and gets another, hence the two.
test.each<[string, BlockInputKind, string]>([
  ['14:30:00-06:00', 'time', TIME],
  ['at noon', 'time', 'at noon'],
  ['2024-05-01', 'date', DATE],
  ['tomorrow', 'date', 'tomorrow'],
  ['Due 2024-05-01 14:30:00+00:00', 'Sys.ISOTime', `Due 2024-05-01  ${TIME}`],
  ['Due soon', 'Sys.ISOTime', 'Due soon'],
  ['2024-05-01', 'Sys.ISODATE', '2024-05-01'],
])('"%s" as %s reads "%s"', (text, type, written) => {
  expect(localizeMessageText(text, { type, isDateTimeToLocalize: true })).toBe(written);
});
