import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { TestServer } from '#/testing/TestServer';
import { emailPolicyThunks } from './emailPolicyCommands';

const POLICIES = '/qvruser/v0.1/email/address_policy/';

test('a company without rules gets one record, also when the page is opened twice', async () => {
  const server = new TestServer({ [`POST ${POLICIES}`]: { id: 7, address_rules: [] } });
  const store = createAppStore({ APIcall: server });
  await Promise.all([
    store.dispatch(emailPolicyThunks.getPolicy()),
    store.dispatch(emailPolicyThunks.getPolicy()),
  ]);
  expect(server.requests.map(({ method }) => method)).toEqual(['GET', 'POST']);
  expect(store.getState().emailPolicies.addressPolicies).toMatchObject({ id: 7, rules: [] });
});

test('a test address that can not be stored leaves the old one', async () => {
  const url = '/config/v0.1/configuration/notification.test_email_address_val/';
  const server = new TestServer({ [`GET ${url}`]: { value: 'old@acme.org' }, [`PUT ${url}`]: 500 });
  const store = createAppStore({ APIcall: server });
  await store.dispatch(emailPolicyThunks.getTestEmail());
  await expect(store.dispatch(emailPolicyThunks.setTestEmail('new@acme.org'))).rejects.toThrow(
    '500',
  );
  expect(store.getState().emailPolicies.testEmail).toMatchObject({
    isLoading: false,
    testEmail: 'old@acme.org',
  });
});

test('rules that a colleague has added or removed since the page was opened are kept so', async () => {
  let rules: unknown = ['old', 'removed', 'changed'];
  const server = new TestServer({
    [`GET ${POLICIES}`]: () => ({ results: [{ id: 7, address_rules: rules }] }),
    [`PUT ${POLICIES}7/`]: ({ data }) => data ?? {},
  });
  const store = createAppStore({ APIcall: server });
  await store.dispatch(emailPolicyThunks.getPolicy());
  rules = ['old', 'changed', 'theirs'];
  await store.dispatch(emailPolicyThunks.updatePolicy(['old', 'removed', 'better', 'mine']));
  expect(store.getState().emailPolicies.addressPolicies.rules).toEqual([
    'old',
    'better',
    'mine',
    'theirs',
  ]);
});
