import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { drawTask } from '#/testing/drawTask';
import type { TestServer } from '#/testing/TestServer';
import type { WorkflowBlock } from '../../records';
import { listCodeWays } from './listCodeWays';
// Else the first test would have to wait for them.
import './accountBlocks';

const MOVE = 'POST /workflow/v0.1/workflowrequest/12/set_next_task/';
const press = (name: string) => userEvent.click(screen.getByRole('button', { name }));
const countCalls = (server: TestServer, end: string) =>
  server.requests.filter(({ method, path }) => method === 'POST' && path.endsWith(end)).length;
const failFirst = (answer: object) => {
  let hasFailed = false;
  return () => {
    if (hasFailed) return answer;
    hasFailed = true;
    return 500;
  };
};
const done = { id: 12, current_workflowtask: null };

test('the address of the application is sent once, also when the step after it fails', async () => {
  const block = { id: 1, template: 'sendDownloadAppSMS01', type: 'sendDownloadAppSMS' };
  const { server, moves } = await drawTask([block], { answers: { [MOVE]: failFirst(done) } });
  await userEvent.click(screen.getByRole('radio', { name: 'iOS' }));
  await press('Next');
  await screen.findByRole('alert');
  await press('Next');
  await waitFor(() => expect(moves).toHaveLength(1));
  expect(countCalls(server, '/send_sms/')).toBe(1);
});

test('an employee is created once, and gets what is still missing with the next try', async () => {
  const scratch = { 'qvruser.qvruser': { first_name: 'Ada', secondary_email: 'ada@a.example' } };
  const { server, moves } = await drawTask(
    [{ id: 1, template: 'createNewUser01', type: 'createNewUser' }],
    {
      request: { backend_scratch: scratch, frontend_scratch: { is_manager: true } },
      answers: {
        'POST /qvruser/v0.1/users/': { id: 31, email: 'ada@a.example' },
        'POST /qvruser/v0.1/users/31/add_to_group/': failFirst({ id: 31 }),
      },
    },
  );
  await press('Next');
  await screen.findByText(/something is still missing/);
  await press('Next');
  await waitFor(() => expect(moves).toHaveLength(1));
  expect(countCalls(server, '/users/')).toBe(1);
  expect(countCalls(server, '/add_to_group/')).toBe(2);
});

test('only a code of eight characters is asked about, and a refused one can be typed anew', async () => {
  const block = { id: 1, template: 'resetPasswordCode01', type: 'ResetPasswordCodeDefinition' };
  const { server, moves } = await drawTask([block], {
    answers: {
      'POST /qvruser/v0.1/users/verify_otp/': ({ data }) =>
        (data as { code: string }).code === '12345678' ? {} : 400,
    },
  });
  const code = screen.getByLabelText('Verification Code');
  await userEvent.type(code, '1234567');
  expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Next' }).disabled).toBe(true);
  await userEvent.tab();
  await screen.findByText('The code has 8 characters');
  await userEvent.type(code, '7');
  await press('Next');
  await screen.findByText('Wrong code sent');
  await userEvent.clear(code);
  await userEvent.type(code, '12345678');
  expect(screen.queryByText('Wrong code sent')).toBeNull();
  await press('Next');
  await waitFor(() => expect(moves).toHaveLength(1));
  expect(countCalls(server, '/verify_otp/')).toBe(2);
});

test('a password is kept as it was typed, and may only be left out where nobody asks for one', async () => {
  const block: WorkflowBlock = {
    id: 1,
    template: 'changePassword01',
    type: 'changePassword',
    label: 'New password',
    disableConfirmation: true,
    inputValue: { map: "attributes['1'].attribute_value", value: '' },
  };
  const { readEntries } = await drawTask([block], { next: [{ ...block, inputRequired: true }] });
  const next = () => screen.getByRole<HTMLButtonElement>('button', { name: 'Next' });
  await userEvent.type(screen.getByLabelText('New password'), 'short');
  expect(next().disabled).toBe(true);
  await userEvent.clear(screen.getByLabelText('New password'));
  await press('Next');
  await screen.findByText('Task 2');
  expect(next().disabled).toBe(true);
  await userEvent.type(screen.getByLabelText(/New password/), ' Quiet Oak 7! ');
  await press('Next');
  await waitFor(() =>
    expect(readEntries()).toEqual([
      { 1: { attribute_value: null } },
      { 1: { attribute_value: ' Quiet Oak 7! ' } },
    ]),
  );
});

test('people recognise where a code goes, and nobody else does', () => {
  const phone_numbers = { mobile: { number: '5550123456' } };
  const ways = listCodeWays({ email: 'maria@a.example', phone_numbers, secondary_email: null });
  expect(ways.map(({ target }) => target)).toEqual(['******3456', '*****@a.example']);
  expect(listCodeWays({ phone_numbers: { mobile: { number: '112' } } })[0]?.target).toBe('112');
});
