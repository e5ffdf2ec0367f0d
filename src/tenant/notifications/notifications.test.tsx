import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { SlowServer } from '#/testing/SlowServer';
import type { TestRequest } from '#/testing/TestServer';
import { NotificationPolicies } from './NotificationPolicies';
import { chooseAudiences, writePolicyQuery } from './policyFilters';

test('"All" and the single audiences take each other\'s place', () => {
  expect(chooseAudiences(['all'], ['all', 'Employee'])).toEqual(['Employee']);
  expect(chooseAudiences(['Employee'], ['Employee', 'all'])).toEqual(['all']);
  expect(chooseAudiences(['Employee'], [])).toEqual(['all']);
});

test('the search is asked whole, in the order that the server wants', () => {
  expect(
    writePolicyQuery({
      search: 'R&D #1 100%',
      feature: 'Case',
      audiences: ['Manager', 'Service Team Lead'],
    }),
  ).toBe(
    'audience=Manager&audience=Service Team Lead&feature=Case&description_pattern=R%26D %231 100%25&limit=1000',
  );
});

const EMAIL = { type: 'EMAIL', condition: 'IN_APP,DESKTOP' };
const always = (type: string) => ({ type, condition: 'ALWAYS' });

function openPolicies() {
  let conditions: unknown = [EMAIL];
  const server = new SlowServer({
    'GET /notification/v0.1/policy/features/': () => [
      {
        title: 'Late',
        feature: 'Case',
        audience: 'Manager',
        description: '',
        policy: { id: 3, method_order_and_condition: conditions },
      },
    ],
    'PATCH /notification/v0.1/policy/3/': ({ data }: TestRequest) => {
      const sent = (data as Record<string, unknown>)['method_order_and_condition'];
      if (JSON.stringify(sent).includes('SMS')) return 500;
      conditions = sent;
      return {};
    },
    'GET /config/v0.1/configuration/notification.email.disable/': 404,
    'GET /config/v0.1/configuration/notification.sms.disable/': { value: 'false' },
    'POST /config/v0.1/configuration/': {},
  });
  renderWithStore(<NotificationPolicies />, { server });
  const find = (name: string) => screen.findByRole<HTMLInputElement>('switch', { name });
  const getSent = (method: string) =>
    server.requests.filter((request) => request.method === method).map(({ data }) => data);
  const changeElsewhere = (next: readonly unknown[]) => (conditions = next);
  return { server, find, getSent, changeElsewhere };
}

test('each save goes out on what the one before or a colleague has left, and a refused one goes back', async () => {
  const { server, find, getSent, changeElsewhere } = openPolicies();
  const sms = await find('SMS: Late');
  const slack = await find('Slack: Late');
  const teams = always('TEAMS');
  changeElsewhere([EMAIL, teams]);
  server.isSlow = true;
  fireEvent.click(sms);
  fireEvent.click(slack);
  expect([sms.checked, slack.checked]).toEqual([true, true]);
  await waitFor(() => expect(server.held).toHaveLength(1));
  server.isSlow = false;
  act(() => server.held[0]?.());
  await waitFor(() => expect(sms.checked).toBe(false));
  await waitFor(() => expect(getSent('PATCH')).toHaveLength(2));
  expect(getSent('PATCH')).toEqual([
    { method_order_and_condition: [EMAIL, teams, always('SMS')] },
    { method_order_and_condition: [EMAIL, teams, always('SLACK')] },
  ]);
  expect(slack.checked).toBe(true);
});

test('a channel is switched off for everybody with one record, however often it is pressed', async () => {
  const { server, find, getSent } = openPolicies();
  const email = await find('Email for all');
  await find('Email: Late');
  server.isSlow = true;
  fireEvent.click(email);
  fireEvent.click(email);
  expect(email.checked).toBe(false);
  expect((await find('Email: Late')).disabled).toBe(true);
  expect((await find('SMS: Late')).disabled).toBe(false);
  expect(getSent('POST')).toEqual([
    { key: 'notification.email.disable', src_active_status: true, type: 'boolean', value: true },
  ]);
});
