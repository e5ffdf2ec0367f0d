import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { createHttpFailure } from '#/backend/http/httpFailure';
import { TestServer, type TestAnswer, type TestRequest } from '#/testing/TestServer';
import { authActions } from './authActions';
import { authThunks } from './authCommands';
import { azureThunks } from './azure/azureCommands';
import { oktaThunks } from './okta/oktaCommands';
import type { AuthBackend } from './records';

const LIST = '/authentication/v0.1/auth_backend/';

const makeMethod = (id: number, ordering: number, more: Partial<AuthBackend> = {}) =>
  ({ id, url: `/method/${id}/`, ordering, enabled: true, auth_backend: 'LOCAL', ...more }) as const;

type Method = ReturnType<typeof makeMethod>;

/** A company with these methods, and the changes that were asked for. */
function open(methods: readonly Method[], answers: Readonly<Record<string, TestAnswer>> = {}) {
  const save =
    (method: Method) =>
    ({ data }: TestRequest) =>
      Object.assign({}, method, data);
  const server = new TestServer({
    [`GET ${LIST}`]: { count: methods.length, next: null, results: methods },
    [`POST ${LIST}`]: ({ data }) => Object.assign({ id: 9, url: '/method/9/' }, data),
    ...Object.fromEntries(methods.map((method) => [`PATCH ${method.url}`, save(method)])),
    ...answers,
  });
  const store = createAppStore({ APIcall: server });
  store.dispatch(authActions.getAuthBackendsSuccess(methods as readonly AuthBackend[]));
  const changes = () =>
    server.requests
      .filter(({ method }) => method !== 'GET')
      .map(({ method, path, data }) => [method, path, data]);
  return { store, changes };
}

test.each([
  ['trades with a neighbour that is switched off', [1, 2, 3], 'UP', [2, 3]],
  ['passes one in the same place', [1, 3, 3], 'UP', [2, 3]],
  ['is the first already', [2, 3, 1], 'UP', []],
] as const)('A method moves: it %s', async (_what, [first, second, moved], direction, orders) => {
  const { store, changes } = open([
    makeMethod(1, first),
    makeMethod(2, second, { enabled: false }),
    makeMethod(3, moved),
  ]);
  await store.dispatch(authThunks.moveAuthLayer(direction, 3));
  expect(changes().map(([, , data]) => data)).toEqual(orders.map((ordering) => ({ ordering })));
});

test('A move that is refused leaves the neighbour alone', async () => {
  const { store, changes } = open([makeMethod(1, 1), makeMethod(2, 2)], {
    'PATCH /method/1/': 403,
  });
  await expect(store.dispatch(authThunks.moveAuthLayer('DOWN', 1))).rejects.toThrow('403');
  expect(changes()).toEqual([['PATCH', '/method/1/', { ordering: 2 }]]);
  expect(store.getState().integration.authBackends.map(({ ordering }) => ordering)).toEqual([1, 2]);
});

test('The last method stays on, also where a colleague has just switched off the other', async () => {
  const [local, azure] = [makeMethod(1, 1), makeMethod(2, 2)];
  const results = [local, { ...azure, enabled: false }];
  const { store, changes } = open([local, azure], {
    [`GET ${LIST}`]: { count: 2, next: null, results },
  });
  await store.dispatch(authThunks.disableAuthLayer(local as AuthBackend));
  expect(changes()).toEqual([]);
  expect(store.getState().integration.authBackends).toEqual(results);
});

test('A new provider comes first, and one that is there already is changed', async () => {
  const azure = { name: 'Azure', azure_client_secret: 'new' };
  const okta = { base_url: 'https://okta.example', api_key: 'key', enable_saml: false };
  const none = open([makeMethod(1, 0)]);
  await none.store.dispatch(azureThunks.saveAzureAccount(azure));
  await none.store.dispatch(oktaThunks.saveOktaAccount(okta));
  expect(none.changes()).toEqual([
    ['POST', LIST, expect.objectContaining({ ...azure, enabled: true, ordering: -1 })],
    ['POST', LIST, expect.objectContaining({ ...okta, auth_backend: 'OKTA', ordering: -1 })],
  ]);

  // The Okta account could not be loaded before; its key is the stored one.
  const both = open([
    makeMethod(1, 1, { auth_backend: 'AZURE' }),
    makeMethod(2, 2, { auth_backend: 'OKTA', api_key: 'key' }),
  ]);
  await both.store.dispatch(azureThunks.saveAzureAccount(azure));
  await both.store.dispatch(oktaThunks.saveOktaAccount(okta));
  expect(both.changes()).toEqual([
    ['PATCH', '/method/1/', azure],
    ['PATCH', '/method/2/', { base_url: okta.base_url, enable_saml: false }],
  ]);
});

test('An organisation at Okta is opened once, though its answer got lost, unless somebody corrects something', async () => {
  const path = '/authentication/v0.1/okta_tenant/';
  const tenants: object[] = [];
  const { store, changes } = open([], {
    [`GET ${path}`]: () => ({ count: tenants.length, next: null, results: tenants }),
    [`POST ${path}`]: ({ data }) => {
      const { admin_password: _secret, ...shown } = data as Readonly<Record<string, unknown>>;
      if (tenants.push({ ...shown, id: 1 }) > 1) return 400;
      throw createHttpFailure('Network Failure', { url: path });
    },
  });
  const values = { company_name: 'A', okta_subdomain: 'a', admin_password: 'wrong' };
  const send = (data: typeof values) => store.dispatch(oktaThunks.setOktaTenant(data));
  await expect(send(values)).rejects.toThrow('Failure');
  await expect(send({ ...values, admin_password: 'right' })).rejects.toThrow('400');
  expect(await send(values)).toMatchObject({ id: 1 });
  expect(changes().map(([, , data]) => data)).toEqual([
    values,
    { ...values, admin_password: 'right' },
  ]);
});
