import { screen, waitFor, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { drawTask } from '#/testing/drawTask';
// Else the first test would have to wait for them.
import './selectionBlocks';

const press = (name: string) => userEvent.click(screen.getByRole('button', { name }));
const attribute = (number: number) => `attributes['${number}'].attribute_value`;

const ADA = {
  id: 9,
  email: 'ada@example.com',
  nickname: 'Ada',
  last_name: 'Okafor',
  department: 'Design',
  mentor: '/api/qvruser/v0.1/users/5/',
  job_role: '/api/qvruser/v0.1/job_role/2/',
};
const BO = { ...ADA, id: 5, nickname: 'Bo', url: '/api/qvruser/v0.1/users/5/' };
const USERS = {
  'GET /qvruser/v0.1/users/9/': ADA,
  'GET /qvruser/v0.1/users/5/': BO,
  'GET /qvruser/v0.1/users/': { count: 1, results: [BO] },
};
const ABOUT_ADA = { request: { requested_for: 9 }, answers: USERS } as const;

test.each([
  ['SelectMobileType01', {}, 'iOS', 'iOS'],
  ['userSelect01', { target: 'manager_id' }, '5', '5'],
  ['userSelect01', { target: 'mentor_id' }, '', { mentor: BO.url }],
  ['SelectLanguage01', {}, '', 'en-us'],
])('%s with %j keeps %j, or knows the answer', async (template, more, stored, saved) => {
  const block = { id: 1, template, type: 'any', inputRequired: true, ...more };
  const { readEntries } = await drawTask([{ ...block, inputValue: { map: attribute(1) } }], {
    attributes: { 1: { attribute_value: stored } },
    ...ABOUT_ADA,
  });
  if (template === 'userSelect01') await screen.findByText('Bo Okafor');
  await press('Next');
  await waitFor(() => expect(readEntries()).toEqual([{ 1: { attribute_value: saved } }]));
});

test('contacts of an earlier task are shown, and one that is taken away is gone', async () => {
  const block = { id: 1, template: 'selectUserContactGroup01', type: 'any', it_contact: true };
  const { moves, server } = await drawTask([{ ...block, hr_contact: true }], {
    answers: USERS,
    request: { frontend_scratch: { user_contacts: { IT_CONTACT: 5, HR_CONTACT: 5 }, bundle: 3 } },
  });
  const contact = (name: string) => screen.getByRole<HTMLInputElement>('combobox', { name });
  await waitFor(() => expect(contact('IT Contact').value).toBe('Bo Okafor'));
  const field = contact('IT Contact').closest<HTMLElement>('.field');
  await userEvent.click(within(field!).getByRole('button', { name: /clear/i }));
  await press('Next');
  await waitFor(() => expect(moves).toHaveLength(1));
  const last = server.requests.findLast(({ method }) => method === 'PUT');
  expect(last?.data).toEqual({
    frontend_scratch: { user_contacts: { HR_CONTACT: 5 }, bundle: 3 },
  });
});

const ROLES = { Carpenter: { id: 1, bundles: [31] }, Designer: { id: 2, bundles: [31] } };

test.each([
  ['a role that is on offer stays', ADA.job_role, []],
  ['whoever has none gets the first', null, ['/api/qvruser/v0.1/job_role/1/']],
])('%s', async (_name, role, saved) => {
  const { moves, server } = await drawTask([{ id: 1, template: 'roleSelect01', type: 'any' }], {
    request: { requested_for: 9 },
    answers: {
      ...USERS,
      'GET /qvruser/v0.1/users/9/': { ...ADA, job_role: role },
      'PATCH /qvruser/v0.1/users/9/': ({ data }) => ({ ...ADA, ...(data as object) }),
      'GET /qvruser/v0.1/job_role/permissions/': { job_role_permissions: ROLES },
      'GET /catalog/v0.1/bundle/': { count: 1, results: [{ id: 31, name: 'A desk', items: [] }] },
    },
  });
  await screen.findByText('A desk');
  await press('Next');
  await waitFor(() => expect(moves).toHaveLength(1));
  const patches = server.requests.filter(({ method }) => method === 'PATCH');
  expect(patches.map(({ data }) => new URL((data as typeof ADA).job_role).pathname)).toEqual(saved);
});

test('a mentor who could not be saved is saved with the press on Next, beside what other blocks do then', async () => {
  let isDown = true;
  const block = { id: 1, template: 'userSelect01', type: 'any', target: 'mentor_id' };
  const manager = { id: 2, template: 'checkUserAsManager01', type: 'checkBox', labelText: 'Leads' };
  const blocks = [{ ...block, inputValue: { map: attribute(1) } }, manager];
  const { moves, server } = await drawTask(blocks, {
    request: { requested_for: 9 },
    answers: { ...USERS, 'PATCH /qvruser/v0.1/users/9/': () => (isDown ? 500 : ADA) },
  });
  await press('I will be the new hire mentor');
  const readPatches = () => server.requests.filter(({ method }) => method === 'PATCH');
  await waitFor(() => expect(readPatches()).toHaveLength(1));
  await screen.findByRole('button', { name: 'Next', busy: false });
  isDown = false;
  await userEvent.click(screen.getByLabelText('Leads'));
  await press('Next');
  await waitFor(() => expect(moves).toHaveLength(1));
  expect(readPatches()).toHaveLength(2);
  expect(server.requests.findLast(({ method }) => method === 'PUT')?.data).toEqual({
    frontend_scratch: { is_manager: true },
  });
});
