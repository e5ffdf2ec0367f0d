import { expect, test } from 'vitest';
import { getAttached } from './getAttached';

/** "A0 B1": A writes at once, B a minute later. */
const readRun = (line: string) =>
  line.split(' ').map((word) => ({
    user_id: word.charAt(0),
    sys_date_created: new Date(Number(word.slice(1)) * 60_000).toISOString(),
  }));

test.each([
  ['B0 A1 A2 A3 B4', [undefined, 'top', true, 'bottom', undefined]],
  ['B0 A10 A30 A31 B40', [undefined, undefined, 'top', 'bottom', undefined]],
  // Exactly a quarter of an hour neither splits nor joins.
  ['B0 A10 A25 A26 B40', [undefined, 'top', undefined, 'bottom', undefined]],
])('messages stand in runs of one author: %s', (line, places) => {
  const run = readRun(line);
  expect(run.map((message, at) => getAttached(message, run[at - 1], run[at + 1]))).toEqual(places);
});

test('what nobody has said counts a missing neighbour as one of its own', () => {
  const [message] = readRun('A1000');
  expect(getAttached({ ...message, user_id: null })).toBe('top');
  expect(getAttached({ ...message, user_id: 7 })).toBeUndefined();
});
