import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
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
