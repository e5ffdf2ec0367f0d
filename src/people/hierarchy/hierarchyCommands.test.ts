import { expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { locationHierarchyActions } from './hierarchyActions';
import { departmentHierarchyThunks, locationHierarchyThunks } from './hierarchyCommands';
import { getLocationsTree, selectLocationsById } from './hierarchySelectors';

const PLACES = '/places/v0.1/locations/';

function open(answers: Record<string, TestAnswer>) {
  const server = new TestServer(answers);
  return { server, store: createAppStore({ APIcall: server }) };
}

const list = (results: readonly object[], next: string | null = null) => ({
  count: results.length,
  next,
  previous: null,
  results,
});

test('a place that is no root is left out of the top, even the first one', async () => {
  const complain = vi.spyOn(console, 'error').mockReturnValue();
  const city = { id: 1, name: 'Oslo', location_type_name: 'city', url: 'http://localhost/api/1/' };
  const country = { ...city, id: 2, name: 'Norway', location_type_name: 'country' };
  const types = [{ name: 'city', parent: 1 }, { name: 'country' }];
  const { store } = open({
    [`GET ${PLACES}`]: list([city, country]),
    'GET /places/v0.1/types/': list(types),
  });
  expect(await store.dispatch(locationHierarchyThunks.getRootNodes())).toEqual([country]);
  expect(store.getState().entities.locations.ids).toEqual([2]);
  expect(complain).toHaveBeenCalledExactlyOnceWith(
    "Warning: the node /api/1/ is returned as a root but with a wrong type ('country' instead of 'city')",
  );
  complain.mockRestore();
});

test('a level has all of its departments, however many pages they take', async () => {
  const units = '/qvruser/v0.1/department/';
  const { store } = open({
    [`GET ${units}`]: list([{ id: 1 }], '?offset=1'),
    [`GET ${units}?offset=1`]: list([{ id: 2 }]),
  });
  const level = await store.dispatch(departmentHierarchyThunks.getChildrenNodes(7));
  expect(level.map(({ id }) => id)).toEqual([1, 2]);
});

test('a department comes with everything above it, or not at all', async () => {
  const unit = (id: number, parent: number | null) => ({ id, name: `Unit ${id}`, parent });
  const { store } = open({
    'GET /qvruser/v0.1/department/3/': unit(3, 2),
    'GET /qvruser/v0.1/department/2/': unit(2, 1),
    'GET /qvruser/v0.1/department/1/': unit(1, null),
    'GET /qvruser/v0.1/department/9/': unit(9, 8),
    'GET /qvruser/v0.1/department/8/': 500,
  });
  await expect(
    store.dispatch(departmentHierarchyThunks.getDefaultSelectedNode(9)),
  ).rejects.toMatchObject({ status: 500 });
  const chain = await store.dispatch(departmentHierarchyThunks.getDefaultSelectedNode(3));
  expect(chain.map(({ id }) => id)).toEqual([3, 2, 1]);
  expect(store.getState().entities.departments.ids).toEqual([3, 2, 1]);
});

test('places of one type come page by page, and after the last page from the start', async () => {
  const { server, store } = open({
    [`GET ${PLACES}?qvr_filters=location_type.name__IEQ=building`]: list([{ id: 1 }], '/page/2/'),
    'GET /page/2/': list([{ id: 2 }]),
  });
  const load = (initial = false) =>
    store.dispatch(locationHierarchyThunks.getLeafNodes({ initial, locationType: 'building' }));
  for (const initial of [true, false, false]) await load(initial);
  const first = `${PLACES}?qvr_filters=location_type.name__IEQ=building`;
  expect(server.requests.map(({ path }) => path)).toEqual([first, '/page/2/', first]);
  expect(store.getState().hierarchySelect.leaftNodesPagination).toEqual({
    isLoading: false,
    next: '/page/2/',
  });
});

test('trees hold what hangs below a root, as far as it is loaded', () => {
  const { store } = open({});
  const places = [
    { id: 1, name: 'Norway', children: [{ id: 3 }, { id: 2 }, 4] },
    { id: 2, name: 'Oslo', parent: 1, children: [] },
    { id: 4, name: 'Bergen', parent: 1 },
    { id: 9, name: 'Lost', parent: 8, children: [] },
  ];
  store.dispatch(locationHierarchyActions.getChildrenLocationsSuccess(places));
  const state = store.getState();
  expect(getLocationsTree(state)).toMatchObject([
    { id: 1, isLeaf: false, children: [{ id: 2, isLeaf: true }, { id: 4 }] },
  ]);
  const nodes = selectLocationsById(state);
  expect(Object.keys(nodes)).toEqual(['1', '2', '4']);
  expect(nodes[4]).not.toHaveProperty('isLeaf');
});
