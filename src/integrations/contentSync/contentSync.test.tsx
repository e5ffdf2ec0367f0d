import { fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { checkConfluenceCredentials } from './confluence/checkConfluenceCredentials';
import { ConfluenceContentSync } from './confluence/ConfluenceContentSync';
import { shiftScheduleDays } from './shiftScheduleDays';

afterEach(() => vi.unstubAllEnvs());

test.each([
  ['America/New_York', '21:30', 'mon sun', 'tue mon'],
  ['America/New_York', '12:00', 'mon', 'mon'],
  ['Asia/Tokyo', '03:00', 'mon', 'sun'],
  // Half an hour counts: 05:45 is still Monday in UTC, and 05:15 is not.
  ['Asia/Kolkata', '05:45', 'mon', 'mon'],
  ['Asia/Kolkata', '05:15', 'mon holiday', 'sun holiday'],
  ['UTC', '23:59', 'sun', 'sun'],
])('in %s at %s, %s is kept as %s', (zone, localTime, here, inUTC) => {
  vi.stubEnv('TZ', zone);
  const days = here.split(' ');
  const kept = shiftScheduleDays({ days, localTime, toUTC: true });
  expect(kept.join(' ')).toBe(inUTC);
  expect(shiftScheduleDays({ days: kept, localTime, fromUtc: true })).toEqual(days);
});

const CONTENT = '/integration/v0.1/confluence_kb';

test('spaces are kept in capitals, and stay when the schedule goes', async () => {
  vi.stubEnv('TZ', 'Asia/Tokyo');
  const server = new TestServer({
    [`GET ${CONTENT}/set/`]: { scheduled_sync: null, spaces: 'EN', owner: 'somebody' },
    // Some servers leave out the blanks.
    [`POST ${CONTENT}/set/`]: {
      scheduled_sync: { days: ['sun'], time: '18:00' },
      spaces: 'EN,HR',
    },
    [`GET ${CONTENT}/last_sync/`]: { datetime: '2024-03-14T16:05:00Z', results: { found: 3 } },
  });
  const { container } = renderWithStore(<ConfluenceContentSync />, { server });
  const spaces = screen.getByLabelText<HTMLTextAreaElement>('Exposed Spaces');
  await waitFor(() => expect(spaces.value).toBe('EN'));
  expect(screen.getByText('Updated').nextSibling?.textContent).toBe('0');

  fireEvent.change(spaces, { target: { value: 'en, hr' } });
  fireEvent.click(screen.getByRole('button', { name: 'Monday' }));
  const time = screen.getByLabelText<HTMLInputElement>('Time of day');
  fireEvent.change(time, { target: { value: '03:00' } });
  fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  const reset = await screen.findByRole('button', { name: 'Reset Scheduled Sync' });
  expect(server.requests.at(-1)?.data).toEqual({
    scheduled_sync: { days: ['sun'], time: '18:00' },
    spaces: 'EN, HR',
  });
  // It shows what is stored, and nothing is left to save.
  await waitFor(() => expect(container.querySelector('[data-unsaved]')).toBeNull());
  expect([spaces.value, time.value]).toEqual(['EN,HR', '03:00']);

  fireEvent.click(screen.getByRole('button', { name: 'Tuesday' }));
  fireEvent.click(reset);
  await waitFor(() => expect(time.value).toBe(''));
  expect(screen.queryByRole('button', { pressed: true })).toBeNull();
  expect(server.requests.at(-1)).toMatchObject({
    path: `${CONTENT}/cancel_scheduled_syncs/`,
    data: { scheduled_sync: { days: [], time: '' } },
  });
  expect(spaces.value).toBe('EN,HR');
});

test('a space that a colleague has taken back stays away when somebody adds a day', async () => {
  vi.stubEnv('TZ', 'UTC');
  let stored = { scheduled_sync: { days: ['mon'], time: '02:30' }, spaces: 'EN,HR' };
  const server = new TestServer({
    [`GET ${CONTENT}/set/`]: () => stored,
    [`POST ${CONTENT}/set/`]: ({ data }) => data as typeof stored,
    [`GET ${CONTENT}/last_sync/`]: {},
  });
  renderWithStore(<ConfluenceContentSync />, { server });
  const spaces = screen.getByLabelText<HTMLTextAreaElement>('Exposed Spaces');
  await waitFor(() => expect(spaces.value).toBe('EN,HR'));
  stored = { ...stored, spaces: 'EN' };

  fireEvent.click(screen.getByRole('button', { name: 'Tuesday' }));
  fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  await waitFor(() => expect(spaces.value).toBe('EN'));
  expect(server.requests.at(-1)?.data).toEqual({
    scheduled_sync: { days: ['mon', 'tue'], time: '02:30' },
    spaces: 'EN',
  });
});

test('what was saved stays on the page though the server says nothing of it', async () => {
  const server = new TestServer({
    [`GET ${CONTENT}/set/`]: () =>
      server.requests.filter(({ path }) => path.endsWith('/set/')).length > 1
        ? 500
        : { scheduled_sync: null, spaces: 'EN' },
    [`POST ${CONTENT}/set/`]: {},
    [`GET ${CONTENT}/last_sync/`]: {},
  });
  const { container } = renderWithStore(<ConfluenceContentSync />, { server });
  await waitFor(() => expect(screen.getByLabelText('Exposed Spaces').textContent).toBe('EN'));
  fireEvent.click(screen.getByRole('button', { name: 'Monday' }));
  const time = screen.getByLabelText<HTMLInputElement>('Time of day');
  fireEvent.change(time, { target: { value: '03:00' } });
  fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  await waitFor(() => expect(container.querySelector('[data-unsaved]')).toBeNull());
  expect(time.value).toBe('03:00');
  screen.getByRole('button', { name: 'Monday', pressed: true });
});

test('an address needs a scheme, and may have hyphens and a long ending', () => {
  const check = (url: string, username = 'a@b.example') =>
    checkConfluenceCredentials({ url, username, api_token: 'x' });
  expect(check('https://my-company.example.net')).toEqual({});
  expect(check('http://wiki.my.technology/display/EN')).toEqual({});
  expect(check('wiki.example.net')).toEqual({ url: 'Invalid Url' });
  expect(check(' ', 'nobody')).toEqual({ url: true, username: 'Invalid Email' });
});
