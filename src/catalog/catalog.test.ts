/*
 * Checks the catalog through its public functions, thunks and selectors. Apart from the plain text
 * and amount helpers, the tests run on the app's real store, in which only the server is replaced.
 * They dispatch actions or thunks and then look at what these give back, at the state, or at the
 * requests that the server has noted. Whoever needs a store opens a new one, so nothing carries
 * over between tests, but the steps within a test build on each other.
 */
import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { sessionActions } from '#/backend/session/sessionActions';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { workflowStateActions } from '#/workflow/workflowStateActions';
import { formatAmount, readAmount } from './amounts';
import { bundleSelectThunks } from './bundles/bundleSelectCommands';
import { catalogActions } from './catalogActions';
import { catalogThunks } from './catalogCommands';
import { selectActiveProductCount, selectCatalogCategoryItems } from './catalogSelectors';
import { assetActions } from './equipment/assetActions';
import { selectAssetsByCategory } from './equipment/assetSelectors';
import { shopSearchThunks } from './shopModal/shopSearchCommands';
import { shortenText } from './shortenText';

/**
 * Answers are looked up by method and path. One may be a plain body, a number for a status such as
 * 403 or 500, or a function that decides anew for each request.
 */
function openStore(answers: Readonly<Record<string, TestAnswer>> = {}) {
  const server = new TestServer(answers);
  const store = createAppStore({ APIcall: server });
  return { dispatch: store.dispatch, getState: () => store.getState(), server };
}

const PRODUCTS = 'GET /catalog/v0.1/product/';
const shelf = (id: number, count: number, name = `Shelf ${id}`) => ({
  id,
  name,
  num_active_products: count,
});

// Rounding may carry over into the thousands: 999.999 becomes '1,000.00'. Reading never fails;
// what is no amount counts as 0.
test('amounts are written and read with commas', () => {
  const amounts = [0, 12, 999.999, 1234.5, 1_234_567.891];
  const texts = ['0.00', '12.00', '1,000.00', '1,234.50', '1,234,567.89'];
  expect(amounts.map(formatAmount)).toEqual(texts);
  expect(['1,200.00', 50, null, undefined, 'free'].map(readAmount)).toEqual([1200, 50, 0, 0, 0]);
});

// The limit is 120 characters, dots included. 111 + 1 + 8 is just 120 and stays whole. Cut texts
// keep at most 117: ', 1234' ends exactly there, while ', 12345' would reach 118, so the whole
// word goes, and its comma too. A single long word is cut in the middle.
test('long texts end between two words', () => {
  const start = 'a'.repeat(111);
  expect(shortenText(`${start} 12345678`)).toBe(`${start} 12345678`);
  expect(shortenText(`${start}, 1234 and more`)).toBe(`${start}, 1234...`);
  expect(shortenText(`${start}, 12345 and more`)).toBe(`${start}...`);
  expect(shortenText('b'.repeat(200))).toBe(`${'b'.repeat(117)}...`);
});

test('a large shelf shows one of those below it, a small one all', () => {
  const { dispatch, getState } = openStore();
  const items = (count: number, params?: object) => {
    dispatch(catalogActions.loadCategoriesSuccess([shelf(4, count), shelf(5, 0)]));
    return selectCatalogCategoryItems(getState(), { params })?.map(({ id }) => id);
  };
  dispatch(catalogActions.setSelectedCatalogRoute('4', '9'));
  // Shelf 5 has no active products and is left out.
  expect(items(12)).toEqual([4]);
  // The shelves below 4 haven't been loaded yet, which must stay distinct from an empty list.
  expect(items(12, { categoryID: '4' })).toBeUndefined();

  const below = [shelf(8, 2), { ...shelf(9, 5), num_active_products_squashed: 3 }, shelf(10, 0)];
  dispatch(catalogActions.loadSubCategoriesSuccess('4', below));
  expect(items(12, { categoryID: '4' })).toEqual([8, 9]);
  // With 11 products the shelf still counts as small, so naming shelf 9 narrows nothing; with 12,
  // in the next step, only 9 is left. The empty shelf 10 shows in neither case.
  expect(items(11, { categoryID: '4', subcategoryID: '9' })).toEqual([8, 9]);
  expect(items(12, { categoryID: '4', subcategoryID: '9' })).toEqual([9]);
  expect(selectActiveProductCount(getState(), { params: { categoryID: '4' } })).toBe(5);
});

test('a shelf is read page by page to its end, and another one begins anew', async () => {
  let isRefusing = false;
  const { dispatch, server } = openStore({
    [PRODUCTS]: ({ query }) => {
      const { offset } = query as { readonly offset: number };
      if (isRefusing) return 500;
      // The count is that of the whole shelf, not of the page: two products come first, and the
      // third from offset 2.
      return { count: 3, results: offset === 0 ? [{ id: 1 }, { id: 2 }] : [{ id: 3 }] };
    },
  });
  const read = (categoryId: string) => dispatch(catalogThunks.loadCatalogProducts({ categoryId }));
  // The third call gives an empty list without asking the server, since all 3 products are there.
  expect([await read('3'), await read('3'), await read('3')]).toEqual([
    [{ id: 1 }, { id: 2 }],
    [{ id: 3 }],
    [],
  ]);
  isRefusing = true;
  // A failed first page must not move the offset on, or the next try would skip products.
  await read('5').catch(() => undefined);
  isRefusing = false;
  await read('5');
  const offsets = server.requests.map(({ query }) => (query as { offset: number }).offset);
  // Six calls would be too many: the five reads make four requests, two for shelf 3, and for shelf
  // 5 the refused one and its repetition, both from 0.
  expect(offsets).toEqual([0, 2, 0, 0]);
});

test('what is typed stays one term of a filter', async () => {
  const { dispatch, server } = openStore();
  const categoryPath = { categoryId: '2', subCategoryId: '0' };
  const search = { categoryPath, searchTerm: 'R&D ä', status: 'ACTIVE' };
  await dispatch(catalogThunks.loadProductsBy(search));
  // An '&' separates the conditions, so the one in 'R&D' has to be encoded, or the term would end
  // after 'R'. The subcategory '0' adds no condition.
  expect(server.requests[0]?.query).toMatchObject({
    qvr_filters: 'category_all.id__IN=2&status__EQ=ACTIVE&name__IC=R%26D%20%C3%A4',
  });
});

// Product 5 has no questions of its own, so those of product 6 are asked, which the workflow map
// names as default. Of its questions 2 and 3, the first has a default answer already, which leaves
// 3.
test('a product without questions asks those of its shelf, except for what is answered', async () => {
  const { dispatch } = openStore({
    'GET /catalog/v0.1/product/5/': { id: 5, category: [8] },
    'GET /catalog/v0.1/product/5/default_answers/': { results: [{ id: 1, option: 2, value: 'x' }] },
    'GET /integration/servicenow/v0.1/default_workflow_map/': { results: [{ default_product: 6 }] },
    'GET /catalog/v0.1/fulfillment_option/': ({ query }) => {
      const { qvr_filters: filter } = query as { readonly qvr_filters: string };
      return { results: filter === 'products__IN=6' ? [{ id: 2 }, { id: 3 }] : [] };
    },
  });
  const questions = await dispatch(catalogThunks.getFulfillmentQuestionsByProduct(5));
  expect(questions).toEqual([{ id: 3 }]);
});

test('equipment stands under the first shelf that the shop knows', () => {
  const { dispatch, getState } = openStore();
  dispatch(
    catalogActions.loadCategoriesSuccess([shelf(1, 1, 'Software'), shelf(2, 1, 'Hardware')]),
  );
  // Asset 1 skips 'Laptops', which is no shelf here, and lands under 'Hardware'. Assets 2 and 3
  // name no shelf at all, but only 2 has a product name to show. The `null` of asset 6 gets past
  // the types on purpose: it must not break the grouping.
  dispatch(
    assetActions.loadAssetsSuccess([
      { id: 1, categories_all: ['Laptops', 'Hardware'] },
      { id: 2, categories_all: [null], product_name: 'Key' },
      { id: 3, categories_all: [null] },
      { id: 4, categories_all: ['Hats'] },
      { id: 5, categories_all: ['Software'] },
      { id: 6, categories_all: null as never },
    ]),
  );
  const { categories, uncategorized } = selectAssetsByCategory(getState());
  // Software comes first although its asset stands fifth, so the order isn't that of the assets.
  const groups = categories.map(({ assets, category }) => [category.name, assets[0]?.id]);
  expect(groups).toEqual([
    ['Software', 5],
    ['Hardware', 1],
  ]);
  expect(uncategorized.map(({ id }) => id)).toEqual([2]);
});

test('a search that was given up finds nothing any more', async () => {
  const { dispatch, getState } = openStore({
    'GET /search/v0.1/typeahead/catalog/': [{ pk: 1, display_value: 'Lamp' }],
  });
  const search = dispatch(shopSearchThunks.search('la'));
  // Comes before the search is awaited, so its answer arrives too late and must not fill the
  // results again.
  dispatch(shopSearchThunks.reset());
  await search;
  expect(getState().shopModal).toMatchObject({ isLoading: false, results: null });
});

/**
 * Shared by the bundle tests: as the workflow that is resumed, and as the server's answer when it
 * is changed. Its scratch names bundle 20, whose children the last test loads.
 */
const REQUEST = {
  id: 3,
  assigned_to: 7,
  current_workflow: 1,
  current_workflowtask: null,
  frontend_scratch: { bundle: 20 },
};

test('a bundle that could not be kept with the workflow does not move it on', async () => {
  let isRefusing = true;
  const { dispatch, server } = openStore({
    'PUT /workflow/v0.1/workflowrequest/3/': () => (isRefusing ? 500 : REQUEST),
    'POST /workflow/v0.1/workflowrequest/3/set_next_task/': REQUEST,
  });
  dispatch(workflowStateActions.resumeWorkflowSuccess(REQUEST));
  expect(await dispatch(bundleSelectThunks.selectBundle(20))).toBe(false);
  // Only the refused PUT was sent; the step to the next task must not follow it.
  expect(server.requests).toHaveLength(1);

  isRefusing = false;
  const presses = [20, 21].map((id) => dispatch(bundleSelectThunks.selectBundle(id)));
  expect(await Promise.all(presses)).toEqual([REQUEST, REQUEST]);
  // The refused PUT, then one PUT and one POST. The second press, though for another bundle, joins
  // the first and gets the same answer.
  expect(server.requests).toHaveLength(3);
});

test('the laptop stays chosen while the programs of its bundle are looked at', async () => {
  const { dispatch, getState } = openStore({
    'GET /catalog/v0.1/bundle/20/': { id: 20, child_bundles: [21, 22] },
    'GET /catalog/v0.1/bundle/21/': { id: 21, tags: 'hardware', products: [1, 2] },
    'GET /catalog/v0.1/bundle/22/': { id: 22, tags: 'software', products: [3] },
    'GET /catalog/v0.1/product/1/': 403,
    'GET /catalog/v0.1/product/2/': { id: 2 },
    'GET /catalog/v0.1/product/3/': { id: 3 },
  });
  dispatch(sessionActions.whoami({ id: 7 }));
  dispatch(workflowStateActions.resumeWorkflowSuccess(REQUEST));
  // Bundle 21 is found by its tag. Product 1 is refused with 403, so the choice falls on 2, the
  // first that can be seen.
  await dispatch(bundleSelectThunks.getChildBundleProducts('hardware'));
  await dispatch(bundleSelectThunks.getChildBundleProducts('software'));
  // Loading the software after the hardware must leave both of these as they were.
  expect(getState().bundles).toMatchObject({
    hardwareBundleId: 21,
    selectedHardwareBundleProductId: 2,
  });
  // The refused product 1 has left no record.
  expect(getState().entities.products.ids).toEqual([2, 3]);
});
