import { act } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { Tenant } from '#/core/tenant/records';
import { tenantActions } from '#/tenant/tenantActions';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { useTenantRecord } from './useTenantRecord';

const oak: Tenant = { id: 1, url: '/1/', name: 'Oak' };
const elm: Tenant = { id: 2, url: '/2/', name: 'Elm' };

test('the record that screens change follows the company: chosen late, changed by others, or another one', async () => {
  let results: readonly Tenant[] = [];
  const server = new TestServer({ 'GET /tenants/v0.1/tenant/': () => ({ results }) });
  const Name = () => useTenantRecord().tenantInfo.name ?? 'nobody';
  const { container, store } = renderWithStore(<Name />, { server });
  const load = (tenant: Tenant) =>
    act(async () => {
      results = [tenant];
      store.dispatch(tenantActions.getTenantStart());
      store.dispatch(tenantActions.getTenantSuccess(tenant));
    });

  const seen = [];
  for (const tenant of [oak, { ...oak, name: 'Old Oak' }, elm]) {
    await load(tenant);
    seen.push(container.textContent);
  }
  expect(seen).toEqual(['Oak', 'Old Oak', 'Elm']);
});
