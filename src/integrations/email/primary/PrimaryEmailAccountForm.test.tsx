import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { PrimaryEmailAccountForm } from './PrimaryEmailAccountForm';

const ACCOUNTS = '/emails/v0.1/credentials/';
const READERS = '/email_sensor/v0.1/case_generators/';

const READER = {
  count: 1,
  next: null,
  results: [{ id: 1, email_account: 2, qvr_service_department: { id: 3, name: 'HR' } }],
};

/** A department's mailbox is older than the company's own one, which stands at Gmail. */
function open(readers: TestAnswer = READER) {
  let accounts: readonly { readonly id: number }[] = [
    { id: 2, name: 'HR', email_address: 'hr@a.example', email_type: 'GMAIL' },
    {
      id: 5,
      name: 'Company',
      email_address: 'all@a.example',
      email_type: 'GMAIL',
      primary: true,
      extra_creds: { updated_at: '2026-01-01' },
    },
  ].map((account) => ({ primary: false, ...account }));
  const makeList = (results: readonly object[]) => ({ count: results.length, next: null, results });
  const server = new TestServer({
    [`GET ${ACCOUNTS}`]: () => makeList(accounts),
    [`GET ${READERS}`]: readers,
    [`PATCH ${ACCOUNTS}5/`]: ({ data }) => {
      accounts = accounts.map((one) => (one.id === 5 ? { ...one, ...(data as object) } : one));
      return accounts[1] ?? 404;
    },
    [`POST ${ACCOUNTS}5/test_connection/`]: {},
    [`POST ${ACCOUNTS}5/oauth_disconnect/`]: {},
    [`DELETE ${ACCOUNTS}5/`]: () => {
      accounts = accounts.slice(0, 1);
      return {};
    },
  });
  renderWithStore(<PrimaryEmailAccountForm />, { server });
  return server;
}

const listChanges = (server: TestServer) =>
  server.requests
    .filter(({ method, path }) => method !== 'GET' && !path.endsWith('/test_connection/'))
    .filter(({ path }) => path.startsWith(ACCOUNTS))
    .map(({ method, path }) => `${method} ${path.slice(ACCOUNTS.length)}`);

test("the company's mailbox stays open when the agent stops reading it", async () => {
  const server = open();
  for (const isRead of [false, true]) {
    await userEvent.click(await screen.findByLabelText(/^Enable Virtual Agent/));
    await userEvent.click(screen.getByRole('button', { name: 'Save Changes' }));
    await waitFor(() =>
      expect(server.requests.findLast(({ method }) => method === 'PATCH')?.data).toEqual({
        id: 5,
        is_for_case: isRead,
        primary: isRead,
      }),
    );
    await waitFor(() => expect(document.querySelector('[aria-busy]')).toBeNull());
  }
  expect(listChanges(server)).toEqual(['PATCH 5/', 'PATCH 5/']);
});

test("another account takes the place of a removed one, and none of a department's", async () => {
  const server = open();
  await userEvent.click(await screen.findByRole('button', { name: 'Change Primary Email' }));
  await userEvent.click(await screen.findByRole('button', { name: 'Ok' }));
  const getName = () => screen.getByLabelText<HTMLInputElement>(/^Name/);
  await waitFor(() => expect(getName().value).not.toBe('Company'));
  for (const service of [/Legacy/, /Gmail/]) {
    await userEvent.click(screen.getByRole('combobox', { name: /^Email Service/ }));
    await userEvent.click(screen.getByRole('option', { name: service }));
    await waitFor(() => expect(document.querySelector('[aria-busy]')).toBeNull());
  }
  await userEvent.type(screen.getByLabelText(/^Email Address/), 'new@a.example');
  await userEvent.type(getName(), 'New');
  await userEvent.click(screen.getByRole('button', { name: 'Save Changes' }));
  await waitFor(() => expect(listChanges(server)).toHaveLength(3));
  expect(listChanges(server)).toEqual(['POST 5/oauth_disconnect/', 'DELETE 5/', 'POST ']);
});

test("the company's mailbox opens though the server can't say who reads the mailboxes", async () => {
  open(500);
  expect((await screen.findByLabelText<HTMLInputElement>(/^Name/)).value).toBe('Company');
});
