import { expect, test } from 'vitest';
import { describeFailure, readFailure } from './describeFailure';
import { createHttpFailure } from './httpFailure';
import { readRecord } from './readRecord';

const OFFLINE = 'You seem to be offline. Check your connection and try again.';

function refuse(body: unknown, text = '') {
  const response = { status: 400, body, text, type: '', headers: new Headers(), req: { url: '' } };
  return createHttpFailure('Bad Request', { url: '', response });
}

test.each<[string, unknown, string]>([
  ['a list of messages', { errors: [{ message: 'Too late' }, { message: 'Too big' }] }, 'Too late'],
  ['a refused field', { errors: [{ parameterName: 'name', message: 'Taken' }] }, 'Taken'],
  ['an entry without words', { errors: [{ id: 3 }, 'Too late'], message: 'No' }, 'Too late'],
  ['a wrapped reason', { errors: [{ message: { error: 'No such article' } }] }, 'No such article'],
  ['an empty list', { errors: [], message: 'Not today' }, 'Not today'],
  ['a detail', { detail: 'Not found.' }, 'Not found.'],
  ['fields with lists of texts', { code: 7, email: ['Enter an address.'] }, 'Enter an address.'],
  ['a text', 'Closed', 'Closed'],
  ['a page', '<!doctype html><h1>502</h1>', 'Bad Request'],
  ['nothing that can be read', null, 'Bad Request'],
  ['a record without a reason', { status: 'failed' }, 'Bad Request'],
])('the server refuses with %s', (_name, body, reason) => {
  expect(describeFailure(refuse(body))).toBe(reason);
  expect(describeFailure(refuse(body), 'own')).toBe('Bad Request');
});

test('a lost connection has a sentence of its own, unless people can see that they are online', () => {
  const failure = createHttpFailure('The server did not answer.', { url: '' });
  expect(readFailure(failure)).toBe(failure);
  expect(describeFailure(failure)).toBe(OFFLINE);
  expect(describeFailure(failure, 'server')).toMatch('Please try again in a moment.');
  expect(describeFailure(failure, 'own')).toBe('The server did not answer.');
});

test('any other error, and an answer that was kept, speak for themselves', () => {
  expect(describeFailure(new Error('No card'))).toBe('No card');
  expect(describeFailure(readFailure(refuse({ detail: 'Gone' })))).toBe('Gone');
  const page = refuse(null);
  expect(readFailure(page)).toBe(page);
  expect(describeFailure(undefined)).toBe('Unknown Error');
  const stumble = new TypeError("Cannot read properties of null (reading 'results')");
  const unexpected = 'The server did not answer as expected.';
  expect(describeFailure(stumble)).toMatch(unexpected);
  expect(() => readRecord({ body: {} })).toThrow(unexpected);
});
