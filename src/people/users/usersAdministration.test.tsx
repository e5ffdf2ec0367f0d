import { act, screen, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { PageSwitch } from '#/core/routes/PageSwitch';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { AddUserPage } from './add/AddUserPage';
import { EditUserPage } from './edit/EditUserPage';
import { UsersListPage } from './list/UsersListPage';

const PAGES = [
  { key: 'admin.users_v2', exact: true, page: UsersListPage },
  { key: 'admin.users_v2.addUser', exact: true, page: AddUserPage },
  { key: 'admin.users_v2.editUser', exact: true, page: EditUserPage },
] as const;

const BIA = {
  id: 7,
  username: 'bia',
  first_name: 'Beatriz',
  last_name: 'Fonseca',
  full_name: 'Beatriz Fonseca',
  email: 'bia@aldermoor.example',
  title: 'Carpenter',
  department: 'Sales',
  manager: 'https://host/api/qvruser/v0.1/users/3/',
  start_date: '2020-08-21',
  is_active: true,
  groups: ['MANAGER', '_SYNC', 'site_rule_berlin'],
  favorites: [3],
};
/** Signs in by address. */
const NAMELESS = { id: 8, username: null, full_name: 'Tomé Reis', email: 'tome@aldermoor.example' };
const toList = (results: readonly object[]) => ({ count: results.length, next: null, results });

const user = userEvent.setup();

function open(path: string, answers: Readonly<Record<string, TestAnswer>>) {
  const server = new TestServer(answers);
  const changes = () =>
    server.requests
      .filter(({ method }) => method !== 'GET')
      .map(({ method, path: to, data }) => [method, to.replace('/qvruser/v0.1/users/', ''), data]);
  return { ...renderWithStore(<PageSwitch pages={PAGES} />, { server, path }), server, changes };
}

test('the list says in its address what it shows, and what it can do without does not keep it back', async () => {
  const { history, server } = open('/admin/users', {
    'GET /qvruser/v0.1/users/': { ...toList([BIA, NAMELESS]), count: 46 },
    'GET /authentication/v0.1/active_sessions/': 500,
  });
  const row = within(await screen.findByRole('row', { name: /Beatriz Fonseca/ }));
  row.getByText('MANAGER');
  row.getByRole('cell', { name: 'Not loaded' });
  screen.getByRole('cell', { name: NAMELESS.email });
  expect(history.location.search).toBe('?limit=10&page=1&searchValue=');
  const listCalls = () =>
    server.requests.filter(({ path }) => path === '/qvruser/v0.1/users/').map(({ query }) => query);
  expect(listCalls()).toEqual([
    { qvr_filters: 'is_active__IBOOL=True', limit: 10, offset: 0, order_by: 'last_name' },
  ]);
  await act(async () => history.push('/admin/users?department=HR&department=IT&limit=10&page=3'));
  await expect
    .poll(() => listCalls().at(-1))
    .toMatchObject({ qvr_filters: 'department__IN=HR,IT&is_active__IBOOL=True', offset: 20 });
});

test('what a refused call leaves over is saved with the next try, and nothing is sent twice', async () => {
  let isRefusing = true;
  const { changes } = open('/admin/users/user/7', {
    'GET /qvruser/v0.1/users/7/': BIA,
    'GET /qvruser/v0.1/department/': toList([
      { id: 1, name: 'Sales', parent: 2 },
      { id: 2, name: 'Business' },
      { id: 3, name: 'Sales' },
    ]),
    'POST /qvruser/v0.1/users/7/set_password/': {},
    'PATCH /qvruser/v0.1/users/7/': () => (isRefusing ? 400 : {}),
  });
  await user.click(await screen.findByRole('button', { name: 'Edit' }));
  for (let field = 0; field < 25; field += 1) await user.tab();
  const save = screen.getByRole<HTMLButtonElement>('button', { name: 'Save' });
  expect(save.disabled).toBe(true);

  await user.type(screen.getByLabelText('Job Title'), '!');
  await user.type(screen.getByLabelText('Password'), ' oak');
  await user.type(screen.getByLabelText('Confirm Password'), ' oa');
  await user.tab();
  screen.getByText('Password does not match');
  expect(save.disabled).toBe(true);
  await user.type(screen.getByLabelText('Confirm Password'), 'k');
  await user.click(save);
  await screen.findByText(/What isn't saved yet is still here/);
  isRefusing = false;
  await user.click(save);
  await screen.findByRole('button', { name: 'Edit' });
  expect(changes()).toEqual([
    ['POST', '7/set_password/', { new_password: ' oak' }],
    ['PATCH', '7/', { title: 'Carpenter!' }],
    ['PATCH', '7/', { title: 'Carpenter!' }],
  ]);
});

test('somebody new is described by what was typed alone, and then opened', async () => {
  const { history, changes } = open('/admin/users/user', {
    'POST /qvruser/v0.1/users/': { id: 12 },
  });
  const fill = async (label: string, text: string) =>
    user.type(await screen.findByLabelText(label, { exact: false }), text);
  const save = await screen.findByRole<HTMLButtonElement>('button', { name: 'Save' });
  await fill('First Name', 'Ana');
  await fill('Last Name', 'Reis');
  await user.type(screen.getByRole('textbox', { name: /^Email/ }), 'ana');
  await user.tab();
  screen.getByText('Invalid email');
  expect(save.disabled).toBe(true);
  await user.type(screen.getByRole('textbox', { name: /^Email/ }), '@host.example');
  await fill('Alternate Email', 'a');
  await user.clear(screen.getByLabelText('Alternate Email'));
  await fill('Mobile Phone', '123');
  await user.click(save);
  await expect.poll(() => history.location.pathname).toBe('/admin/users/user/12');
  expect(changes()).toEqual([
    [
      'POST',
      '',
      {
        email: 'ana@host.example',
        first_name: 'Ana',
        last_name: 'Reis',
        secondary_email: null,
        phone_numbers: {
          mobile: { country_code: '', country_iso: '', number: '123', public: true },
        },
      },
    ],
  ]);
});
