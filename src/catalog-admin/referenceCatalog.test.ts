import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { TestServer } from '#/testing/TestServer';
import { dpcActions } from './dpcActions';
import { dpcThunks } from './dpcCommands';

const CHAIR = { id: 5, eid: 'chair', product_family: 30 };
const LAMP = { id: 6, eid: 'lamp', product_family: null };

function open(isRefused = false) {
  const server = new TestServer({
    'GET /catalog/v0.1/pdpc/product/': { count: 2, next: null, results: [CHAIR, LAMP] },
    'GET /catalog/v0.1/pdpc/poption_set/': {
      count: 1,
      next: null,
      results: [{ id: 30, products: [{ eid: 'chair' }, { eid: 'red chair' }] }],
    },
    'POST /catalog/v0.1/dpci/': isRefused ? 500 : { products_requested: ['chair'] },
  });
  return { server, store: createAppStore({ APIcall: server }) };
}

test('a product is copied with all its variants, and leaves the list', async () => {
  const { server, store } = open();
  await store.dispatch(
    dpcThunks.dpcSearch({ limit: 12, page: 3, categoryID: 1, subcategoryID: 2 }),
  );
  expect(server.requests[0]?.query).toMatchObject({
    limit: 12,
    offset: 24,
    qvr_filters: 'category.id__EQ=2',
    inc_owned: undefined,
  });
  store.dispatch(dpcThunks.toggleDpcProductSelect('lamp'));
  store.dispatch(dpcThunks.toggleDpcProductSelect('chair'));
  await store.dispatch(dpcThunks.copyToCatalog(['chair']));
  const sent = server.requests.find(({ method }) => method === 'POST');
  expect(sent?.data).toEqual({ products: ['chair', 'red chair'] });
  expect(store.getState().dpc).toMatchObject({
    copyIsLoading: false,
    products: [LAMP],
    selected: ['lamp'],
  });
});

test('a refused copy leaves the list as it was', async () => {
  const { store } = open(true);
  store.dispatch(dpcActions.loadDpcSuccess([CHAIR], 1, null, null));
  await expect(store.dispatch(dpcThunks.copyToCatalog(['chair']))).rejects.toThrow('Status 500');
  expect(store.getState().dpc).toMatchObject({ copyIsLoading: false, products: [CHAIR] });
});
