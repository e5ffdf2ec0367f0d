import { QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { createMemoryHistory } from 'history';
import type { ReactNode } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { createHttpFailure } from '#/backend/http/httpFailure';
import { AppRouter } from '#/core/routes/AppRouter';
import type { DataDisplayEntry } from '../../records';
import { AuthContext, type AuthContextValue } from '../authentication/AuthContext';
import type { KitRequest } from '../authentication/createRequestInstance';
import { queryClient } from '../authentication/queryClient';
import { coerceFormValues } from './coerceFormValues';
import { DataDisplayFromOptions } from './DataDisplayFromOptions';
import { SectionDetail } from './SectionDetail';
import { SectionList } from './SectionList';

const URL = '/api/notes/';
const NAME: DataDisplayEntry = { module: 'text', attribute: 'name', label: 'Name' };
const SIZE: DataDisplayEntry = { module: 'number', attribute: 'size', label: 'Size' };

afterEach(() => queryClient.clear());

/** `answer` gives the body for a request, or throws. */
function draw(page: ReactNode, path: string, answer: (request: KitRequest) => unknown) {
  const send = vi.fn<(request: KitRequest) => Promise<object>>(async (request) => ({
    data: await answer(request),
  }));
  const history = createMemoryHistory({ initialEntries: [path] });
  render(
    <AppRouter history={history}>
      <AuthContext value={{ requestInstance: send } as unknown as AuthContextValue}>
        <QueryClientProvider client={queryClient}>{page}</QueryClientProvider>
      </AuthContext>
    </AppRouter>,
  );
  return { history, send, user: userEvent.setup() };
}

test('what controls give gets the types that the server knows, and nothing else changes', () => {
  const fields: readonly DataDisplayEntry[] = [
    ...['emptied', 'typed', 'never', 'unset'].map((attribute) => ({ ...SIZE, attribute })),
    ...['on', 'off', 'ticked'].map((attribute) => ({ module: 'checkbox' as const, attribute })),
    { module: 'date', attribute: 'day' },
    { module: 'select', attribute: 'team' },
  ];
  const values = {
    emptied: '',
    typed: '7',
    unset: null,
    on: ['on'],
    off: [],
    ticked: true,
    day: '2021-03-04',
    team: 'null',
    other: '7',
  };
  expect(coerceFormValues(values, [{ module: 'row', fields }])).toEqual({
    emptied: 0,
    typed: 7,
    never: null,
    unset: null,
    on: true,
    off: false,
    ticked: true,
    day: '2021-03-04T00:00:00.000Z',
    team: undefined,
    other: '7',
  });
});

test('a list keeps the filter of its address until somebody changes it, and leaves a page that is gone', async () => {
  const path = '/notes?qvr_filters=size__GTE%3D5&lang=de';
  const rows = Array.from({ length: 30 }, (_, id) => ({ eid: `n${id}`, name: `Note ${id}` }));
  const { history, send, user } = draw(
    <SectionList endpointUrl={URL} dataDisplay={[NAME]} basicSearchParams={['name']} />,
    path,
    ({ params = {} }) => {
      const found = String(params['qvr_filters']).includes('name__IC=2') ? rows.slice(0, 3) : rows;
      const start = Number(params['offset']);
      return { count: found.length, results: found.slice(start, start + Number(params['limit'])) };
    },
  );
  await screen.findByText('Note 0');
  expect(history.location.search).toBe('?qvr_filters=size__GTE%3D5&lang=de');
  expect(send.mock.lastCall?.[0].params).toEqual({
    qvr_filters: 'size__GTE=5',
    lang: 'de',
    limit: 25,
    offset: 0,
  });

  await user.click(screen.getByRole('button', { name: /next/i }));
  await screen.findByText('Note 29');
  await user.type(screen.getByRole('searchbox'), '{Control>}a{/Control}2{Enter}');
  await screen.findByText('Note 0');
  expect(history.location.search).toBe('?qvr_filters=name__IC%3D2');
  expect(screen.getAllByRole('row')).toHaveLength(4);

  // A link to the same page: the table must not show other rows than the search says.
  act(() => history.push('/notes'));
  await vi.waitFor(() => expect(history.location.search).toBe('?qvr_filters=name__IC%3D2'));

  await user.click(screen.getAllByRole('button', { name: 'View' })[1]!);
  expect(history.location.pathname).toBe('/notes/n1');
});

test('a refused record keeps what was typed, and a stored one gets an address of its own', async () => {
  let isRefused = true;
  const described = {
    name: { type: 'string', label: 'Name' },
    eid: { type: 'string', read_only: true },
  };
  const { history, send, user } = draw(
    <DataDisplayFromOptions endpointUrl={URL}>
      <SectionDetail path="/newsletters/new" endpointUrl={URL} />
    </DataDisplayFromOptions>,
    '/newsletters/new',
    ({ method }) => {
      if (method === 'OPTIONS') return { actions: { POST: described } };
      if (isRefused) throw new Error('This name is taken.');
      return { eid: '42' };
    },
  );
  await screen.findByRole('heading', { name: 'New Record' });
  await user.type(screen.getByLabelText('Name'), 'May');
  await user.click(screen.getByRole('button', { name: 'Save' }));
  expect((await screen.findByRole('alert')).textContent).toContain('This name is taken.');
  expect(screen.getByLabelText<HTMLInputElement>('Name').value).toBe('May');

  isRefused = false;
  await user.click(screen.getByRole('button', { name: 'Save' }));
  await vi.waitFor(() => expect(history.location.pathname).toBe('/newsletters/42'));
  expect(send.mock.lastCall?.[0]).toMatchObject({
    method: 'POST',
    url: URL,
    data: { name: 'May' },
  });
});

test.each([
  ['with dates', 'n1', { sys_date_created: new Date().toISOString() }],
  ['without', 'n3', {}],
])(
  'a record that was stored without an answer is found by the next try: %s',
  async (name, eid, dates) => {
    const stored: object[] = [];
    const { history, send, user } = draw(
      <SectionDetail path="/notes/new" endpointUrl={URL} dataDisplay={[NAME, SIZE]} />,
      '/notes/new',
      ({ method, data }) => {
        if (method !== 'POST') return { count: stored.length, results: stored };
        stored.push({ ...(data as object), eid, ...dates });
        throw createHttpFailure('Lost', { url: URL });
      },
    );
    await user.type(screen.getByLabelText('Name'), name);
    await user.click(screen.getByRole('button', { name: 'Save' }));
    await screen.findByRole('alert');
    await user.click(screen.getByRole('button', { name: 'Save' }));
    await vi.waitFor(() => expect(history.location.pathname).toBe(`/notes/${eid}`));
    expect(send.mock.calls.filter(([{ method }]) => method === 'POST')).toHaveLength(1);
  },
);

test('a record that never arrived is stored by the next try, though an older one without dates has its name', async () => {
  let isOffline = true;
  const { history, user } = draw(
    <SectionDetail path="/notes/new" endpointUrl={URL} dataDisplay={[NAME, SIZE]} />,
    '/notes/new',
    ({ method }) => {
      if (method !== 'POST') return { count: 1, results: [{ eid: 'old', name: 'May', size: 5 }] };
      if (isOffline) throw createHttpFailure('Lost', { url: URL });
      return { eid: 'n2' };
    },
  );
  await user.type(screen.getByLabelText('Name'), 'May');
  await user.click(screen.getByRole('button', { name: 'Save' }));
  await screen.findByRole('alert');
  isOffline = false;
  await user.click(screen.getByRole('button', { name: 'Save' }));
  await vi.waitFor(() => expect(history.location.pathname).toBe('/notes/n2'));
});

test('objects and lists that were edited as text are sent as what they were', async () => {
  const fields = ['map', 'list', 'note', 'broken'].map((attribute): DataDisplayEntry => ({
    module: 'json',
    attribute,
    label: attribute,
  }));
  const stored = { eid: '7', map: { a: 1 }, list: [1], note: 'May', broken: { a: 1 } };
  const { send, user } = draw(
    <SectionDetail path="/notes/:id" endpointUrl={URL} dataDisplay={fields} />,
    '/notes/7',
    () => stored,
  );
  for (const [name, text] of [
    ['map', '{"a":2}'],
    ['list', '[2,3]'],
    ['note', '7'],
    ['broken', '{"a"'],
  ] as const) {
    await user.clear(await screen.findByLabelText(name));
    await user.click(screen.getByLabelText(name));
    await user.paste(text);
  }
  await user.click(screen.getByRole('button', { name: 'Save' }));
  await vi.waitFor(() =>
    expect(send.mock.calls.find(([{ method }]) => method === 'PATCH')?.[0].data).toEqual({
      eid: '7',
      map: { a: 2 },
      list: [2, 3],
      note: '7',
      broken: '{"a"',
    }),
  );
});

test('a record is edited as it is now, and nobody leaves it with changes by accident', async () => {
  let name = 'May';
  const page = <SectionDetail path="/notes/:id" endpointUrl={URL} dataDisplay={[NAME]} />;
  const { history, user } = draw(page, '/notes/7', () => ({ eid: '7', name }));
  await screen.findByDisplayValue('May');
  act(() => history.push('/notes/8'));
  await screen.findByDisplayValue('May');
  name = 'June';
  act(() => history.push('/notes/7'));
  expect(screen.queryByDisplayValue('May')).toBeNull();
  await user.type(await screen.findByDisplayValue('June'), ' 1st');
  act(() => history.push('/notes'));
  await user.click(await screen.findByRole('button', { name: 'Keep editing' }));
  await screen.findByDisplayValue('June 1st');
});
