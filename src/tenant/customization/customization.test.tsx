import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { renderWithStore } from '#/testing/renderWithStore';
import { SlowServer } from '#/testing/SlowServer';
import { TestServer, type TestRequest } from '#/testing/TestServer';
import { refreshTenant } from '../branding/refreshBranding';
import { tenantThunks } from '../tenantCommands';
import { readMenuValues, toMenuEntries } from './menuSwitches';
import { PrivacyStatementLinksForm } from './PrivacyStatementLinksForm';
import { TenantMenuConfiguration } from './TenantMenuConfiguration';

const TENANT = '/tenants/v0.1/tenant/';
const CONTACTS = {
  disableDirectory_hideContacts: true,
  disableDirectory_hideMyMessages: true,
  disableDirectory_disableLinksToProfiles: true,
};

test.each([
  ['a company that has chosen nothing', {}, { store: true, publicEmployeeNumber: false }],
  ['values that are no switches', { store: 'no', casesMainMenu: 1 }, { store: true }],
  ['hidden contacts', CONTACTS, CONTACTS],
  [
    'contacts that are hidden in part',
    { ...CONTACTS, disableDirectory_hideMyMessages: false },
    { disableDirectory_hideContacts: false },
  ],
])('the menu of %s', (_name, flags, expected) => {
  const entries = toMenuEntries(readMenuValues(flags));
  expect(entries).toHaveLength(10);
  expect(Object.fromEntries(entries.map(({ key, value }) => [key, value]))).toMatchObject(expected);
});

test('a switch that a colleague has turned meanwhile stays, and a second press saves nothing twice', async () => {
  let menu: object = { store: true, my_requests: true, customBranding: true };
  const list = () => ({ results: [{ id: 4, name: 'Acme', ui_config: { displayMenu: menu } }] });
  const saves: TestRequest[] = [];
  const server = new TestServer({
    [`GET ${TENANT}`]: list,
    [`PATCH ${TENANT}4/`]: (request) => {
      saves.push(request);
      return Object.assign({ id: 4, name: 'Acme' }, request.data);
    },
  });
  const store = createAppStore({ APIcall: server });
  await store.dispatch(tenantThunks.getTenant());
  renderWithStore(<TenantMenuConfiguration info="" />, { server, store });
  menu = { ...menu, store: false };
  await userEvent.click(screen.getByRole('switch', { name: 'Show My Requests' }));
  const button = screen.getByRole('button', { name: 'Save' });
  await act(async () => {
    button.click();
    button.click();
  });
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Save' })).toBeNull());
  expect(saves).toHaveLength(1);
  expect(saves[0]?.data).toMatchObject({
    ui_config: { displayMenu: { store: false, my_requests: false, customBranding: true } },
  });
  expect(screen.getByRole<HTMLInputElement>('switch', { name: 'Show Store' }).checked).toBe(false);
});

test('a link that a colleague has added meanwhile stays, and one that they have removed stays away', async () => {
  const [terms, rules, cookies] = ['Terms', 'Rules', 'Cookies'].map((label) => ({
    label,
    url: `${label}.example`,
  }));
  let links: unknown = [terms, rules];
  const list = () => ({
    results: [{ id: 4, name: 'Acme', ui_config: { privacystatementsettings: links } }],
  });
  const server = new TestServer({
    [`GET ${TENANT}`]: list,
    [`PATCH ${TENANT}4/`]: ({ data }) => Object.assign({ id: 4, name: 'Acme' }, data),
  });
  const store = createAppStore({ APIcall: server });
  await store.dispatch(tenantThunks.getTenant());
  renderWithStore(<PrivacyStatementLinksForm />, { server, store });
  await userEvent.type(screen.getAllByLabelText('Label')[0]!, ' of use');
  links = [terms, cookies];
  // As another part of the page does when it is saved.
  await act(() => store.dispatch(refreshTenant()));
  await userEvent.click(screen.getByRole('button', { name: 'Save' }));
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Save' })).toBeNull());
  const labels = screen.getAllByLabelText<HTMLInputElement>('Label').map(({ value }) => value);
  expect(labels).toEqual(['Terms of use', 'Cookies']);
  expect(store.getState().tenant.entity.value?.ui_config?.privacystatementsettings).toEqual([
    { ...terms, label: 'Terms of use' },
    cookies,
  ]);
});

test('a link that is typed during a save stays, and one that is removed after a refused save stays away', async () => {
  const [terms, cookies] = ['Terms', 'Cookies'].map((label) => ({
    label,
    url: `${label}.example`,
  }));
  let links: unknown = [terms];
  let isRefused = true;
  const server = new SlowServer({
    [`GET ${TENANT}`]: () => ({
      results: [{ id: 4, name: 'Acme', ui_config: { privacystatementsettings: links } }],
    }),
    [`PATCH ${TENANT}4/`]: ({ data }) =>
      isRefused ? 500 : Object.assign({ id: 4, name: 'Acme' }, data),
  });
  const store = createAppStore({ APIcall: server });
  await store.dispatch(tenantThunks.getTenant());
  renderWithStore(<PrivacyStatementLinksForm />, { server, store });
  const readLabels = () =>
    screen.getAllByLabelText<HTMLInputElement>('Label').map(({ value }) => value);
  const press = (name: string) => userEvent.click(screen.getByRole('button', { name }));

  await userEvent.type(screen.getByLabelText('Label'), ' of use');
  links = [terms, cookies];
  server.isSlow = true;
  await press('Save');
  await press('Add Link');
  await userEvent.type(screen.getAllByLabelText('Label')[1]!, 'Rules');
  server.isSlow = false;
  await act(async () => server.held[0]?.());
  await waitFor(() => expect(readLabels()).toEqual(['Terms of use', 'Rules', 'Cookies']));

  await press('Remove Cookies');
  await press('Remove Rules');
  isRefused = false;
  await press('Save');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Save' })).toBeNull());
  expect(readLabels()).toEqual(['Terms of use']);
});
