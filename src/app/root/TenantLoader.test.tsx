import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { sessionActions } from '#/backend/session/sessionActions';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { tenantThunks } from '#/tenant/tenantCommands';
import { createAppStore } from '../createAppStore';
import { TenantLoader } from './TenantLoader';

test.each([
  ['refuses', 404],
  ['is a proxy with a page of its own', {}],
])('a company whose record is not there, as the server %s, is asked for again', async (...row) => {
  let [, answer]: [string, number | object] = row;
  const server = new TestServer({
    'GET /tenants/v0.1/domain/': { count: 1, next: null, results: [{ id: 1 }] },
    'GET /tenants/v0.1/tenant/': () => answer,
  });
  const { store } = renderWithStore(<TenantLoader />, { server });
  const countCalls = () => server.requests.filter(({ path }) => path.endsWith('/tenant/')).length;
  await vi.waitFor(() => expect(countCalls()).toBe(1));
  await act(async () => {});
  answer = { count: 1, next: null, results: [{ id: 1, name: 'Acme' }] };
  window.dispatchEvent(new Event('online'));
  await vi.waitFor(() => expect(getTenantRecord(store.getState())?.name).toBe('Acme'));
});

test('what the start has loaded comes back with a record that failed at first', async () => {
  let answer: number | object = 500;
  const server = new TestServer({
    'GET /tenants/v0.1/domain/': { count: 1, next: null, results: [{ id: 1 }] },
    'GET /tenants/v0.1/tenant/': () => answer,
    'GET /config/v0.1/configuration/': { count: 1, next: null, results: [{ value: 'png' }] },
  });
  const store = createAppStore({ APIcall: server });
  store.dispatch(sessionActions.setToken('token'));
  renderWithStore(<TenantLoader />, { server, store });
  const read = () => store.getState().tenant.entity;
  await act(() => store.dispatch(tenantThunks.getAllowedExtensions()));
  await vi.waitFor(() => expect(read()).toMatchObject({ allowedExtensions: [], value: null }));
  answer = { count: 1, next: null, results: [{ id: 1, name: 'Acme' }] };
  window.dispatchEvent(new Event('online'));
  await vi.waitFor(() =>
    expect(read()).toMatchObject({ allowedExtensions: ['.png'], value: { name: 'Acme' } }),
  );
});
