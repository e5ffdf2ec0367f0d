import { screen, waitFor, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { afterEach, expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { formActions } from '#/core/forms/formActions';
import { PageSwitch } from '#/core/routes/PageSwitch';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestRequest } from '#/testing/TestServer';
import { SnowConnectionSettings } from './connection/SnowConnectionSettings';
import { SnowIncidentCategories } from './incidents/SnowIncidentCategories';
import { SnowCategoryMapping } from './mapping/SnowCategoryMapping';
import type { SnowWorkflowMap } from './records';
import { SNOW_FORM, snowThunks } from './snowCommands';

const CREDENTIALS =
  '/integration/v0.1/integrations/13578ca1-fd6d-4b2a-8b9d-08c91f4cdfc4/set_credential/';
const SEARCH = '/integration/servicenow/v0.1/custom/search/';
const MAPS = '/integration/servicenow/v0.1/default_workflow_map/';

afterEach(() => vi.restoreAllMocks());

test('a password goes out only when it is new', async () => {
  const server = new TestServer({
    [`GET ${CREDENTIALS}`]: { url: 'https://old.example', username: 'a', password: 'stored' },
    [`POST ${CREDENTIALS}`]: ({ data }) => ({ ...(data as object) }),
  });
  const { dispatch } = createAppStore({ APIcall: server });
  await dispatch(snowThunks.getSnowCredentials());
  const save = async (password: string) => {
    const values = { url: 'https://new.example', username: 'b', password };
    dispatch(formActions.initialize(SNOW_FORM, values));
    await dispatch(snowThunks.postSnowCredentials());
    return server.requests.at(-1)?.data;
  };
  expect(await save('stored')).toEqual({ url: 'https://new.example', username: 'b' });
  expect(await save('new')).toMatchObject({ password: 'new' });
});

test('a test says nothing of what is saved after it', async () => {
  const server = new TestServer({
    [`GET ${CREDENTIALS}`]: { url: 'https://desk.example', username: 'a' },
    [`POST ${CREDENTIALS}`]: ({ data }) => ({ ...(data as object) }),
    [`POST ${CREDENTIALS.replace('set_credential', 'is_active')}`]: { URL_IS_VALID: true },
  });
  renderWithStore(<SnowConnectionSettings />, { server });
  await userEvent.click(await screen.findByRole('button', { name: 'Test' }));
  await screen.findByText('Able to test connection');
  await userEvent.type(screen.getByLabelText(/^Username/), 'b');
  await userEvent.click(screen.getByRole('button', { name: 'Save' }));
  await waitFor(() => expect(screen.queryByText('Able to test connection')).toBeNull());
});

const INCIDENTS = [
  { key: 'admin.integrations.service_now.incidents', page: SnowIncidentCategories },
] as const;

test('categories of incidents are looked for over there, once there is a connection', async () => {
  const path = '/admin/integrations/servicenow/incident-categories';
  const choices = `POST ${SEARCH.replace('search', 'search_for_choices')}`;
  let url = '';
  const server = new TestServer({
    [`GET ${CREDENTIALS}`]: () => ({ url }),
    [choices]: { records: [{ sys_id: 'a', label: 'Network', value: 'net' }], display: 'label' },
  });
  const draw = () => renderWithStore(<PageSwitch pages={INCIDENTS} />, { server, path });
  const { unmount } = draw();
  await screen.findByText('ServiceNow is not connected yet.');
  unmount();
  url = 'https://desk.example';
  draw();
  await userEvent.type(await screen.findByRole('searchbox'), 'net{Enter}');
  await screen.findByRole('cell', { name: 'Network' });
  await waitFor(() => expect(server.requests).toHaveLength(4));
  expect(server.requests.slice(2).map(({ data }) => data)).toEqual([
    { table_name: 'incident', field: 'category' },
    { table_name: 'incident', field: 'category', keyword: 'net' },
  ]);
});

/** Two categories of ours. The chairs lead to a category that is gone, the desks nowhere. */
function open(changeMaps: (request: TestRequest, maps: SnowWorkflowMap[]) => object | number) {
  const maps: SnowWorkflowMap[] = [
    { id: 1, catalog_category: 11, default_product: 5, snow_category_id: 'gone' },
  ];
  const makeList = (results: readonly object[]) => ({ count: results.length, next: null, results });
  const change = (request: TestRequest) => changeMaps(request, maps);
  const server = new TestServer({
    'GET /catalog/v0.1/category/': makeList([
      { id: 11, name: 'Chairs', path: 'Furniture:Chairs:Stools' },
      { id: 12, name: 'Desks', path: 'Furniture:Desks' },
    ]),
    'GET /catalog/v0.1/product/': makeList([{ id: 5, name: 'Fen chair', snow_url: '/5' }]),
    [`POST ${SEARCH}`]: ({ data }) => ({
      records: 'encoded_query' in (data as object) ? [] : [{ sys_id: 'office', title: 'Office' }],
    }),
    [`GET ${MAPS}`]: () => makeList([...maps]),
    [`POST ${MAPS}`]: change,
    [`PATCH ${MAPS}2/`]: change,
    [`DELETE ${MAPS}1/`]: change,
  });
  renderWithStore(<SnowCategoryMapping />, { server });
  return server;
}

async function choose(row: HTMLElement, field: string, option: string) {
  await userEvent.click(within(row).getByRole('combobox', { name: field }));
  await userEvent.click(screen.getByRole('option', { name: option }));
}

test('a map is there once, though the first answer was lost; what is gone is looked up once', async () => {
  const server = open(({ method, data }, maps) => {
    const map = { id: 2, ...(data as Omit<SnowWorkflowMap, 'id'>) };
    if (method === 'PATCH') return { ...maps[1], ...map };
    maps.push(map);
    return 504;
  });
  const [chairs, desks] = await screen.findAllByRole('listitem');
  if (!chairs || !desks) throw new Error('There are no rows.');
  within(chairs).getByText('Furniture > Chairs:Stools');

  await choose(desks, 'ServiceNow Category: Furniture > Desks', 'Office');
  const getSave = () => within(desks).queryByRole<HTMLButtonElement>('button', { name: /^Save/ });
  expect(getSave()?.disabled).toBe(true);
  await choose(desks, 'Default Product Workflow: Furniture > Desks', 'Fen chair');
  await userEvent.click(getSave() ?? desks);
  await waitFor(() => expect(getSave()).not.toBeNull());
  await userEvent.click(getSave() ?? desks);
  await waitFor(() => expect(server.requests.at(-1)?.method).toBe('PATCH'));
  expect(getSave()).toBeNull();

  const changes = server.requests.filter(({ path }) => path.startsWith(MAPS));
  const methods = changes.map(({ method }) => method).filter((method) => method !== 'GET');
  expect(methods).toEqual(['POST', 'PATCH']);
  const searches = server.requests.filter(({ path }) => path === SEARCH).map(({ data }) => data);
  expect(searches).toEqual([
    { table_name: 'sc_category' },
    { table_name: 'sc_category', encoded_query: 'sys_id=gone' },
  ]);
});

test('a deletion that is refused brings back the stored choice, and leaves other rows alone', async () => {
  const server = open(() => 403);
  const [chairs, desks] = await screen.findAllByRole('listitem');
  if (!chairs || !desks) throw new Error('There are no rows.');
  vi.spyOn(window, 'confirm').mockReturnValue(true);
  await choose(desks, 'ServiceNow Category: Furniture > Desks', 'Office');
  const getProduct = () =>
    within(chairs).getByRole<HTMLInputElement>('combobox', { name: /^Default Product/ }).value;
  expect(getProduct()).toBe('Fen chair');
  await userEvent.click(within(chairs).getByRole('button', { name: /^Delete/ }));
  await waitFor(() => expect(server.requests.some(({ method }) => method === 'DELETE')).toBe(true));
  await waitFor(() => expect(getProduct()).toBe('Fen chair'));

  // Nothing is stored for this one, so nothing is sent.
  const isChosen = () => within(desks).queryByDisplayValue('Office') !== null;
  expect(isChosen()).toBe(true);
  const count = server.requests.length;
  await userEvent.click(within(desks).getByRole('button', { name: /^Delete/ }));
  await waitFor(() => expect(isChosen()).toBe(false));
  expect(server.requests.slice(count).filter(({ method }) => method !== 'GET')).toEqual([]);
});
