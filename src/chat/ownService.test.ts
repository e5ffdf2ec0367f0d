import { expect, test } from 'vitest';
import { TestServer } from '#/testing/TestServer';
import { callOwnService } from './ownService';

test('a message can call our own server', async () => {
  const server = new TestServer();
  await callOwnService(server, { url: '/api/cases/', url_type: 'put' }, { a: 1 });
  await callOwnService(server, { url: '/api/cases/' });
  await callOwnService(server, { url: '/api/cases/', url_type: 'get' }, { term: 'a' });
  expect(server.requests).toEqual([
    { method: 'PUT', path: '/cases/', data: { a: 1 }, query: undefined },
    { method: 'POST', path: '/cases/', data: undefined, query: undefined },
    { method: 'GET', path: '/cases/', data: undefined, query: { term: 'a' } },
  ]);
});

test.each([
  ['.evil.example/x', 'post'],
  ['@evil.example/x', 'post'],
  [':8080/x', 'post'],
  ['/api/cases/', 'setStore'],
  ['/api/cases/', 'constructor'],
])('a message cannot send the token elsewhere: %s by %s', async (url, method) => {
  const server = new TestServer();
  await expect(callOwnService(server, { url, url_type: method })).rejects.toThrow(
    /own server|Unknown method/,
  );
  expect(server.requests).toEqual([]);
});
