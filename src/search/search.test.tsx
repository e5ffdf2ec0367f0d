import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { appBootstrapThunks } from '#/backend/session/bootstrapCommands';
import { PageSwitch } from '#/core/routes/PageSwitch';
import type { PageRow } from '#/core/routes/pageTable';
import type { RouteViewProps } from '#/core/routes/routeView';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { FirstSearchResultRoute } from './results/FirstSearchResultRoute';
import { SearchResultsList } from './results/SearchResultsList';
import { SearchBox } from './SearchBox';

const PEOPLE = 'GET /search/v0.1/typeahead/qvruser.Qvruser/';
const PRODUCTS = 'GET /search/v0.1/typeahead/catalog/';
const ADA = { pk: 11, nickname: 'Ada', last_name: 'Okafor', title: 'Carpenter', images: [] };
const ADAM = { ...ADA, pk: 12, nickname: 'Adam', last_name: 'Berg' };

const Person = ({ userID }: { readonly userID: number }) => <p>Person {userID}</p>;
const Product = ({ params }: RouteViewProps<'app.catalog.detail'>) => <p>{params.catalogID}</p>;
const besideResults = { page: FirstSearchResultRoute, pages: [{ page: Person }] };
const PAGES: readonly PageRow[] = [
  { key: 'app.directory.detail', page: Person },
  { key: 'app.catalog.detail', page: Product },
  { key: 'app.standaloneProduct.detail', page: Product },
  { key: 'app.search.directory.result', exact: true, ...besideResults },
  { key: 'app.search.directory', exact: true, ...besideResults },
  { key: 'app.search', page: SearchResultsList },
];

async function openAt(path: string, answers: Readonly<Record<string, TestAnswer>>, user?: object) {
  const server = new TestServer({
    'GET /bootstrap/v0.1/start/': {
      current_user: { id: 5, user_state: 'MANAGER_CONFIRMED', ...user },
    },
    ...answers,
  });
  const store = createAppStore({ APIcall: server });
  await store.dispatch(appBootstrapThunks.appBootstrap());
  const view = (
    <>
      <SearchBox />
      <PageSwitch pages={[{ key: 'app.search', page: SearchResultsList }]} />
      <PageSwitch pages={PAGES.slice(3, 5)} />
    </>
  );
  return { ...renderWithStore(view, { server, store, path }), server };
}

const typeIn = (text: string) => userEvent.type(screen.getByRole('searchbox'), text);

test('arrow keys lead to a result, Enter opens it, and typing goes on in the field', async () => {
  const { history } = await openAt('/app/contacts', { [PEOPLE]: [ADA, ADAM] });
  await typeIn('ad');
  const adam = await screen.findByRole('link', { name: 'Adam Berg' });
  await userEvent.keyboard('{ArrowDown}{ArrowDown}');
  expect(document.activeElement).toBe(adam);
  await userEvent.keyboard('a');
  expect(screen.getByRole<HTMLInputElement>('searchbox').value).toBe('ada');
  await userEvent.keyboard('{ArrowDown}{Enter}');
  expect(history.location.pathname).toBe('/app/contacts/11');
  expect(screen.queryByRole('link', { name: 'Ada Okafor' })).toBeNull();
});

test('a page of results holds in its address what is typed, and shows its first find beside it', async () => {
  const { history, server } = await openAt('/app/search/contacts?q=R%26D', { [PEOPLE]: [ADA] });
  expect(await screen.findByText('Person 11')).toBeTruthy();
  expect(server.requests.at(-1)?.query).toEqual({ q: 'R&D' });

  const field = screen.getByRole<HTMLInputElement>('searchbox');
  expect(field.value).toBe('R&D');
  await userEvent.clear(field);
  await typeIn('100% C#');
  await waitFor(() => expect(history.location.search).toBe('?q=100%25%20C%23'));
  expect(server.requests.at(-1)?.query).toEqual({ q: '100% C#' });

  await act(async () => history.push('/app/search/contacts/12?q=ada'));
  expect(await screen.findByText('Person 12')).toBeTruthy();
  expect(field.value).toBe('ada');
});

test('a product that stands on no shelf opens at an address of its own', async () => {
  const product = { display_value: 'Lamp', description: '' };
  await openAt('/app/shop', {
    [PRODUCTS]: [
      { ...product, pk: 7, category: [] },
      { ...product, pk: 8, category: [{ pk: 2, parent: 1, label: 'Light' }] },
    ],
  });
  await typeIn('la');
  const links = await screen.findAllByRole('link', { name: 'Lamp' });
  expect(links.map((link) => link.getAttribute('href'))).toEqual([
    '/app/products/7',
    '/app/shop/1/2/8',
  ]);
});

test('whoever waits for their manager finds no colleagues', async () => {
  const { history, server } = await openAt(
    '/app/search/contacts?q=ada',
    { [PEOPLE]: [ADA] },
    { user_state: 'USER_ACTIVE' },
  );
  expect(history.location.pathname).toBe('/app/home');
  expect(server.requests).toHaveLength(1);
});

test('an odd find leaves the others where they are, and an answer that is no list is told', async () => {
  let answer: object = [{ pk: 1 }, { pk: 2, display_value: 'Oak', category: null }];
  await openAt('/app/search/shop?q=lamp', { [PRODUCTS]: () => answer });
  await screen.findByText('Oak');
  answer = {};
  await typeIn('s');
  await screen.findByRole('button', { name: 'Try again' });
  expect(screen.queryByText('Oak')).toBeNull();
});
