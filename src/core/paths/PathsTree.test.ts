import { expect, test, vi } from 'vitest';
import { apiEndpoints, ApiPathsTree } from '#/backend/endpoints/apiEndpoints';
import { appRoutes } from '#/core/routes/appRoutes';

test.each([
  [appRoutes.genPath('app.toDo'), '/app/home'],
  [
    appRoutes.genPath('app.toDo.cardDetail', { type: 'announcement', announcementId: 7 }),
    '/app/home/announcement/7',
  ],
  [appRoutes.genPath('app.approvalsFeed.detail', { caseID: 'abc' }), '/app/approvals/abc'],
  [
    appRoutes.genPath('app.search.result', { section: 'shop', resultID: 'a b/c' }),
    '/app/search/shop/a%20b%2Fc',
  ],
  [appRoutes.genPath('admin.dpc.detail.specs', { productID: 3 }), '/admin/trc/detail/3'],
  [
    apiEndpoints.genPath('qvrNotification.policy'),
    'http://localhost/api/notification/v0.1/policy/',
  ],
  [
    apiEndpoints.genPath('qvrUser.users.instance', { userID: 12 }),
    'http://localhost/api/qvruser/v0.1/users/12/',
  ],
])('%s', (path, expected) => {
  expect(path).toBe(expected);
});

test('a missing parameter gives the empty path and says so on the console', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  expect(appRoutes.genPath('app.requests.detail', { requestID: '' })).toBe('');
  expect(log).toHaveBeenCalledOnce();
  log.mockRestore();
});

test('patterns match whole segments and keep their constraints', () => {
  expect(appRoutes.isPartialMatch('app.approvalsFeed.detail', '/app/approvals/12/questions')).toBe(
    true,
  );
  expect(appRoutes.isPartialMatch('app.approvalsFeed.detail', '/app/approvals/abc')).toBe(false);
  expect(appRoutes.isPartialMatch('app.toDo', '/app/homestead')).toBe(false);
  expect(appRoutes.replacePath('app.requests.detail', '/app/requests/5', { requestID: 6 })).toBe(
    '/app/requests/6',
  );
  expect(appRoutes.genDotExpression('/app/messages/12/details')).toBe('app.messages.details');
});

test.each([
  ['https://acme.example.com:8443/x', 'https://acme.example.com', 'wss://acme.example.com/ws'],
  ['http://acme.local', 'https://acme.com', 'wss://acme.com/ws'],
  ['http://acme.example.com', 'http://acme.example.com', 'ws://acme.example.com/ws'],
])('the back end of %s', (base, api, socket) => {
  const tree = new ApiPathsTree(base);
  expect([tree.getApiServer(), tree.getWSServer()]).toEqual([api, socket]);
});
