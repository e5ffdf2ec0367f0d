/*
 * Runs the list and the detail page against a TestServer, switched by their routes. The first test
 * follows the filters from the controls to the request, the address and back after a visit
 * elsewhere. The second carries a place's address and history state into a fresh rendering, edits
 * the place there, and lets one of two requests fail to see what a second save sends.
 */
import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { PageSwitch } from '#/core/routes/PageSwitch';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer, type TestRequest } from '#/testing/TestServer';
import { AdminLocationDetail } from './detail/AdminLocationDetail';
import { AdminLocationsList } from './list/AdminLocationsList';

const PAGES = [
  { key: 'admin.locations.list', exact: true, page: AdminLocationsList },
  { key: 'admin.locations.view', exact: true, page: AdminLocationDetail },
  { key: 'admin.locations.edit', exact: true, page: AdminLocationDetail },
] as const;

/**
 * Ids run from 71, so Rye Lane, at position 2, is 73.
 */
const PLACES = ['Harbour House', 'Oak House', 'Rye Lane'].map((name, index) => ({
  id: 71 + index,
  name,
  location_type_name: 'building',
  ancestry: null,
  note: `Note of ${name}`,
}));
const toList = (results: readonly object[]) => ({ count: results.length, next: null, results });

/**
 * Entries in answers are spread last and so replace the defaults of the same route.
 */
function open(path: string, answers: Readonly<Record<string, TestAnswer>> = {}) {
  const server = new TestServer({
    // The third page holds other places than the first.
    'GET /places/v0.1/locations/': ({ query }: TestRequest) => ({
      count: 23,
      results: typeof query === 'object' && query['offset'] === 20 ? PLACES : PLACES.slice(0, 1),
    }),
    'GET /places/v0.1/types/': toList([{ id: 4, name: 'building' }]),
    ...answers,
  });
  return { ...renderWithStore(<PageSwitch pages={PAGES} />, { server, path }), server };
}

const user = userEvent.setup();

test('type and name narrow the list from its first page on, and are kept for whoever comes back', async () => {
  const { history, server } = open('/admin/locations/list/3');
  await screen.findByText('Rye Lane');
  await user.click(await screen.findByRole('combobox', { name: 'Location Type' }));
  await user.click(screen.getByRole('option', { name: 'Building' }));
  // The blank after "par" has to vanish: the query below expects the bare word.
  await user.type(screen.getByRole('searchbox'), 'par {Enter}');
  // Polls because the request may follow the typing with a delay. Offset 0 shows that the filters
  // have led away from page 3, whose offset is 20.
  await expect
    .poll(() => server.requests.at(-1)?.query)
    .toEqual({ limit: 10, offset: 0, qvr_filters: 'location_type__EQ=4&name__IC=par' });
  expect(history.location.pathname).toBe('/admin/locations/list/1');

  // Pushing the bare address is what makes the list take its filters from the store.
  await act(async () => history.push('/admin/global-settings'));
  await act(async () => history.push('/admin/locations/list/1'));
  expect(history.location.search).toBe('?search=par&type=4');
});

test('a place stays the same one after a reload, and only what changed is saved, in two goes if need be', async () => {
  // Opened on page 3, where position 2 is Rye Lane. The second server answers a list request
  // without that offset with one place, which leaves position 2 empty, so there the place has to
  // be found by its id.
  const first = open('/admin/locations/list/3');
  await user.click(await screen.findByRole('link', { name: 'Rye Lane' }));
  const { pathname, state } = first.history.location;
  expect(pathname).toBe('/admin/locations/view/2');
  first.unmount();

  // Nothing changes this map, so a later load still gives Post without a user, and the choice of 8
  // goes on counting as a change.
  const managers = new Map([
    [1, { id: 1, label: 'Keys', location: 73, user: 5, user_full_name: 'Maya Lindqvist' }],
    [2, { id: 2, label: 'Post', location: 73, user: null, user_full_name: null }],
  ]);
  // Read anew at each PATCH for manager 2, so flipping it below changes the same server's answer.
  let isRefusing = true;
  const { history, server } = open('/', {
    'GET /places/v0.1/locations/73/': PLACES[2] ?? {},
    'GET /case_mgmt/v0.1/location_user/': () => toList([...managers.values()]),
    'GET /qvruser/v0.1/users/': toList([
      { id: 8, nickname: 'Zoë', last_name: "O'Connor", full_name: "Zoë O'Connor" },
    ]),
    'PATCH /places/v0.1/locations/73/': {},
    'PATCH /case_mgmt/v0.1/location_user/2/': () => (isRefusing ? 500 : {}),
  });
  const changes = () =>
    server.requests
      .filter(({ method }) => method === 'PATCH')
      .map(({ path, data }) => [path, data]);
  await act(async () => history.push(pathname, state));
  await user.click(await screen.findByRole('link', { name: 'Edit location' }));
  await screen.findByDisplayValue('Note of Rye Lane');
  await user.type(screen.getByLabelText('Notes'), '!');
  await user.click(await screen.findByRole('combobox', { name: 'Post' }));
  await user.click(await screen.findByText("Zoë O'Connor"));
  await user.click(screen.getByRole('button', { name: 'Select' }));
  await user.click(screen.getByRole('button', { name: 'Save' }));
  await screen.findByText(/What isn't saved yet is still here/);
  // Keys was left alone and is not sent.
  expect(changes()).toEqual([
    ['/places/v0.1/locations/73/', { note: 'Note of Rye Lane!' }],
    ['/case_mgmt/v0.1/location_user/2/', { user: 8 }],
  ]);

  isRefusing = false;
  await user.click(screen.getByRole('button', { name: 'Save' }));
  await screen.findByRole('link', { name: 'Edit location' });
  // The first two changes belong to the refused save. The note went through then, so the second
  // save sends the manager alone.
  expect(changes().slice(2)).toEqual([['/case_mgmt/v0.1/location_user/2/', { user: 8 }]]);
});
