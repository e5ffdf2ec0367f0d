/*
 * Runs the product and picture commands against a real app store and a `TestServer` that answers
 * by method and path. The cases are the awkward ones: overlapping changes, confirmations without a
 * body, and a 504 after which the server turns out to have stored the thing. They check both the
 * requests sent and what the store or the caller ends up with.
 */
import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { catalogActions } from '#/catalog/catalogActions';
import { selectEntity } from '#/core/entities/entitySelectors';
import { TestServer } from '#/testing/TestServer';
import { productThunks } from './productCommands';
import { productImageThunks } from './productImageCommands';

test('a change sends only what was changed, and keeps what changed meanwhile', async () => {
  const server = new TestServer({
    'PATCH /catalog/v0.1/product/5/': { id: 5, name: 'New name', price: null },
    // Confirmed without a word, and the product can't be read either.
    'POST /catalog/v0.1/product/5/change_status/': null,
  });
  const store = createAppStore({ APIcall: server });
  const { dispatch } = store;
  dispatch(catalogActions.loadProductsSuccess([{ id: 5, name: 'Old name', status: 'DRAFT' }]));
  // Not awaited, so that the status change is still under way when the attributes are sent. It
  // also makes the PATCH the second request, which is why `requests[1]` is read below.
  const publishing = dispatch(productThunks.changeProductStatus(5, 'ACTIVE'));
  await dispatch(productThunks.updateProductAttributes(5, { price: '', subcategory: 8 }));
  await publishing;
  // An emptied price goes out as null and the shelf as a list, as `describeProduct` writes them.
  // The name wasn't given, so it isn't sent.
  expect(server.requests[1]?.data).toEqual({ price: null, category: [8] });
  // The name comes from the PATCH answer, which says nothing of a status; ACTIVE must survive from
  // the other change, whose answer was null.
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
  // Both calls start before either is answered. With the third call there are three in all, yet
  // only two creation requests may go out, and one status change for the call that asks for
  // ACTIVE.
  await Promise.all([create('DRAFT'), create('DRAFT')]);
  await create('ACTIVE');
  expect(server.requests.map(({ path }) => path)).toEqual([
    '/catalog/v0.1/product/',
    '/catalog/v0.1/product/',
    '/catalog/v0.1/product/6/change_status/',
  ]);
  // `describeNewProduct` first sets the emptiable fields to null; `null || false` then makes
  // `launch_tellwyn_url` false. Texts that weren't given, such as the description, stay out of the
  // body.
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

test('a dear product whose answer got lost is there once', async () => {
  const server = new TestServer({
    'POST /catalog/v0.1/product/': 504,
    'GET /catalog/v0.1/product/': { results: [{ id: 7, name: 'Sofa', price: '1,249.00' }] },
  });
  // The POST fails each time, so id 7 can only come from the list. There the price reads
  // "1,249.00" where "1249" was typed, and the two must count as the same amount.
  const { dispatch } = createAppStore({ APIcall: server });
  const create = () =>
    dispatch(productThunks.createNewProduct({ name: 'Sofa', price: '1249' }, 'DRAFT'));
  await expect(create()).rejects.toThrow('504');
  expect(await create()).toMatchObject({ id: 7 });
});

test('pictures stay in sight that a server keeps without a word, or without an answer', async () => {
  const images = [{ id: 1 }, { id: 2 }];
  const server = new TestServer({
    'PATCH /catalog/v0.1/product_image/1/': null,
    'PATCH /catalog/v0.1/product_image/2/': null,
    'POST /catalog/v0.1/product_image/': 504,
    'GET /catalog/v0.1/product/5/': { id: 5, images: [...images, { id: 3 }] },
  });
  const store = createAppStore({ APIcall: server });
  const listPictures = () =>
    selectEntity(store.getState(), 'products', 5)?.images?.map(({ id }) => id);
  store.dispatch(catalogActions.loadProductsSuccess([{ id: 5, name: 'Lamp', images }]));
  // `toReversed` returns a new array, so `images` itself keeps the order 1, 2. Both PATCH answers
  // are null, so the order 2, 1 must come from what was asked for.
  await store.dispatch(productImageThunks.orderImages(5, images.toReversed()));
  expect(listPictures()).toEqual([2, 1]);

  const picture = new FormData();
  picture.set('qvr_catalog', '5');
  await expect(store.dispatch(productImageThunks.addProductImage(picture))).rejects.toThrow('504');
  // Picture 3 is known only from reading the product again after the 504, and the order 1, 2, 3 is
  // the one in that answer.
  expect(listPictures()).toEqual([1, 2, 3]);
});
