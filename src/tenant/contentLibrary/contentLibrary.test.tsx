import { fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { isTimeWithin, toLocalTime, toUtcTime } from '#/integrations/contentSync/timeOfDay';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { VtnContentSyncSettings } from './VtnContentSyncSettings';

beforeEach(() => vi.stubEnv('TZ', 'Asia/Kolkata'));
afterEach(() => vi.unstubAllEnvs());

test('times are kept in UTC, and limits may lie on both sides of midnight', () => {
  expect([toUtcTime('03:15'), toUtcTime(''), toLocalTime('21:45:00'), toLocalTime(null)]).toEqual([
    '21:45',
    '',
    '03:15',
    '',
  ]);
  const times = ['23:29', '23:30', '00:00', '11:30', '11:31'];
  expect(times.filter((time) => isTimeWithin(time, '23:30', '11:30'))).toEqual(times.slice(1, 4));
  expect(times.filter((time) => isTimeWithin(time, '11:31', '23:29'))).toEqual(['23:29', '11:31']);
  expect(times.filter((time) => isTimeWithin(time))).toEqual(times);
});

const SCHEDULES = '/tellwyn/v0.1/scheduled_vtn_sync/';
const SWITCH = '/config/v0.1/configuration/vtn.enable_scheduled_sync/';

async function openSettings(answers: Readonly<Record<string, TestAnswer>>) {
  const server = new TestServer({
    [`GET ${SWITCH}`]: { value: true },
    [`PATCH ${SWITCH}`]: {},
    ...answers,
  });
  renderWithStore(<VtnContentSyncSettings />, { server });
  const save = await screen.findByRole<HTMLButtonElement>('button', { name: 'Save' });
  await waitFor(() => expect(save.disabled).toBe(false));
  const saveAll = async () => {
    server.requests.length = 0;
    fireEvent.click(save);
    await waitFor(() => expect(save.getAttribute('aria-busy')).toBeNull());
    return (
      server.requests
        .filter(({ method }) => method !== 'GET')
        // Both go out at the same time.
        .toSorted((one, other) => other.path.localeCompare(one.path))
        .map(({ method, path, data }) => [`${method} ${path}`, data])
    );
  };
  return { save, saveAll };
}

test('the first schedule is made once, and changed from then on', async () => {
  const { save, saveAll } = await openSettings({
    [`POST ${SCHEDULES}`]: { eid: 'first' },
    [`PATCH ${SCHEDULES}first/`]: {},
  });
  fireEvent.click(screen.getByRole('button', { name: 'Tuesday' }));
  const time = screen.getByLabelText('Time of day');
  fireEvent.change(time, { target: { value: '12:00' } });
  expect(save.disabled).toBe(true);
  fireEvent.change(time, { target: { value: '03:15' } });
  const enable = [`PATCH ${SWITCH}`, { value: true }];
  const values = { days_of_week: ['tue'], scheduled_time: '21:45' };
  expect(await saveAll()).toEqual([[`POST ${SCHEDULES}`, values], enable]);
  fireEvent.click(screen.getByRole('button', { name: 'Monday' }));
  expect(await saveAll()).toEqual([
    [`PATCH ${SCHEDULES}first/`, { ...values, days_of_week: ['mon', 'tue'] }],
    enable,
  ]);
});

test('a schedule that is switched off keeps its days and its time', async () => {
  const { saveAll } = await openSettings({
    [`GET ${SCHEDULES}`]: {
      results: [{ eid: 'old', days_of_week: ['sun'], scheduled_time: '22:00' }],
    },
  });
  fireEvent.click(screen.getByRole('checkbox', { name: 'Enable Schedule Sync' }));
  expect(await saveAll()).toEqual([[`PATCH ${SWITCH}`, { value: false }]]);
});

test('a company that has never had the switch gets it with its first schedule', async () => {
  const { saveAll } = await openSettings({
    [`GET ${SWITCH}`]: 404,
    [`POST ${SCHEDULES}`]: { eid: 'first' },
  });
  fireEvent.click(screen.getByRole('checkbox', { name: 'Enable Schedule Sync' }));
  fireEvent.click(screen.getByRole('button', { name: 'Tuesday' }));
  fireEvent.change(screen.getByLabelText('Time of day'), { target: { value: '03:15' } });
  const record = { key: 'vtn.enable_scheduled_sync', src_active_status: true, type: 'boolean' };
  expect(await saveAll()).toEqual([
    [`POST ${SCHEDULES}`, { days_of_week: ['tue'], scheduled_time: '21:45' }],
    ['POST /config/v0.1/configuration/', { ...record, value: true }],
  ]);
});

test('what a colleague has changed since the page was opened stays', async () => {
  let schedule = { eid: 'old', days_of_week: ['sun'], scheduled_time: '22:00:00' };
  let isOn = true;
  const { saveAll } = await openSettings({
    [`GET ${SCHEDULES}`]: () => ({ results: [schedule] }),
    [`GET ${SWITCH}`]: () => ({ value: isOn }),
  });
  schedule = { ...schedule, scheduled_time: '20:30:00' };
  isOn = false;
  fireEvent.click(screen.getByRole('button', { name: 'Monday' }));
  expect(await saveAll()).toEqual([
    [`PATCH ${SCHEDULES}old/`, { days_of_week: ['mon', 'sun'], scheduled_time: '20:30' }],
    [`PATCH ${SWITCH}`, { value: false }],
  ]);
  expect(screen.getByLabelText<HTMLInputElement>('Time of day').value).toBe('02:00');
});

test('a sync that could not be started can be tried again', async () => {
  await openSettings({ 'POST /tellwyn/v0.1/vtn/import_all_vtn/': 500 });
  const button = screen.getByRole('button', { name: 'Sync Now' });
  fireEvent.click(button);
  expect(button.getAttribute('aria-busy')).toBe('true');
  await waitFor(() => expect(button.getAttribute('aria-busy')).toBeNull());
});
