import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { catalogActions } from '#/catalog/catalogActions';
import { selectEntity } from '#/core/entities/entitySelectors';
import { TestServer } from '#/testing/TestServer';
import { productThunks } from './productCommands';

test('a change sends only what was changed, and keeps what changed meanwhile', async () => {
  const server = new TestServer({
    'PATCH /catalog/v0.1/product/5/': { id: 5, name: 'New name', price: null },
    // Confirmed without a word, and the product can't be read either.
    'POST /catalog/v0.1/product/5/change_status/': null,
  });
  const store = createAppStore({ APIcall: server });
  const { dispatch } = store;
  dispatch(catalogActions.loadProductsSuccess([{ id: 5, name: 'Old name', status: 'DRAFT' }]));
  const publishing = dispatch(productThunks.changeProductStatus(5, 'ACTIVE'));
  await dispatch(productThunks.updateProductAttributes(5, { price: '', subcategory: 8 }));
  await publishing;
  expect(server.requests[1]?.data).toEqual({ price: null, category: [8] });
  expect(selectEntity(store.getState(), 'products', 5)).toMatchObject({
    name: 'New name',
    status: 'ACTIVE',
  });
});

test('a new product is sent whole, and only a finished one is published', async () => {
  const server = new TestServer({ 'POST /catalog/v0.1/product/': { id: 6 } });
  const { dispatch } = createAppStore({ APIcall: server });
  const create = (status: string) =>
    dispatch(productThunks.createNewProduct({ name: 'Lamp', subcategory: 8 }, status));
  await Promise.all([create('DRAFT'), create('DRAFT')]);
  await create('ACTIVE');
  expect(server.requests.map(({ path }) => path)).toEqual([
    '/catalog/v0.1/product/',
    '/catalog/v0.1/product/',
    '/catalog/v0.1/product/6/change_status/',
  ]);
  expect(server.requests[0]?.data).toEqual({
    name: 'Lamp',
    category: [8],
    price: null,
    cost: null,
    recurring_price: null,
    recurring_price_time_period: null,
    target_intent: null,
    tellwyn_url: null,
    launch_tellwyn_url: false,
  });
});
