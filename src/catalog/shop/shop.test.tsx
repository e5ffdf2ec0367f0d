/*
 * Renders parts of the shop and of the equipment pages against a TestServer and checks what a
 * person would see, above all when something fails to load. Each test hands the server its answers
 * by method and path: a number is a status, an object a body, and a function is used where the
 * answer has to change midway. The tests of the shop's panel share the goods below and go through
 * open and readLinks; the others set up a server of their own. The last one calls readShopPlace
 * without rendering.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { assetThunks } from '../equipment/assetCommands';
import { EquipmentDetail } from '../equipment/EquipmentDetail';
import { MyEquipmentList } from '../equipment/MyEquipmentList';
import { CatalogProductDetail } from './CatalogProductDetail';
import { ProductFamilyOptions } from './ProductFamilyOptions';
import { ShelfPicture } from './ShelfPicture';
import { readShopPlace } from './shopPlace';
import { ShopCategoriesPanel } from './ShopCategoriesPanel';

interface Shelf {
  readonly id: number;
  readonly name: string;
  readonly num_active_products: number;
  readonly parent_id?: number;
  readonly children?: readonly number[];
}

/**
 * Both shelves lie below shelf 1, which open makes up, so their parent_id has to stay 1. The count
 * of the desks is replaced there.
 */
const DESKS: Shelf = { id: 11, name: 'Desks', num_active_products: 1, parent_id: 1 };
const LAMPS: Shelf = { id: 12, name: 'Lamps', num_active_products: 1, parent_id: 1 };
/**
 * What is given in more comes last and so wins over the defaults: that is how Adrift loses its
 * shelves.
 */
const product = (id: number, name: string, shelf: number, more?: object) => ({
  id,
  name,
  category: [shelf],
  category_all: [1, shelf],
  status: 'ACTIVE',
  ...more,
});
/**
 * Only Birch and Heron are ever expected as links. Alder is inactive and Draft a draft, Cedar
 * belongs to family 7 like Birch and is represented by it, and Adrift is on no shelf.
 */
const GOODS = [
  product(51, 'Alder', 11, { product_family: 7, status: 'INACTIVE' }),
  product(52, 'Birch', 11, { product_family: 7, short_description: { en: 'A desk' } }),
  product(53, 'Cedar', 11, { product_family: 7 }),
  product(54, 'Heron', 12),
  product(55, 'Draft', 12, { status: 'DRAFT' }),
  product(56, 'Adrift', 12, { category: null, category_all: null, images: null }),
];

/** A shop with one shelf to look at, and one that makes up the rest. */
function open(
  address: string,
  { onShelf, elsewhere }: { readonly onShelf: number; readonly elsewhere: number },
  answers: Readonly<Record<string, TestAnswer>> = {},
) {
  // The counts decide whether a shelf is large or small, whatever the length of GOODS. They have
  // to add up: with onShelf 20 the desks get 19 and the lamps 1, with 3 they get 2 and 1.
  const furniture = { id: 1, name: 'Furniture', num_active_products: onShelf, children: [11, 12] };
  const rest = { id: 2, name: 'Rest', num_active_products: elsewhere };
  const desks = { ...DESKS, num_active_products: onShelf - 1 };
  const server = new TestServer({
    'GET /catalog/v0.1/category/top/': { results: [furniture, rest] },
    'GET /catalog/v0.1/category/1/children/': { results: [desks, LAMPS] },
    'GET /catalog/v0.1/product/': { results: GOODS, count: GOODS.length },
    ...answers,
  });
  // An empty address splits into one empty string, which the filter drops, so both parameters are
  // undefined and the panel is at the entrance. "1/11" gives "1" and "11".
  const [categoryID, subcategoryID] = address.split('/').filter(Boolean);
  renderWithStore(<ShopCategoriesPanel params={{ categoryID, subcategoryID }} />, { server });
  return server;
}

/**
 * Reads the links inside lists only, in the order of the page, once the first expected one is
 * there. A link in a list within a list would be counted twice.
 */
const readLinks = async (first: string) => {
  await screen.findByRole('link', { name: first });
  const links = screen.getAllByRole('list').flatMap((list) => [...list.querySelectorAll('a')]);
  return links.map((link) => link.textContent);
};

// The numbers are the products on shelf 1 and on the other one. The entrance adds them up: 20 and
// 20 make a large shop, while 3 and 1 make 4, a small one. With 3 and 20 only the shelf is small,
// so its products come without the shelves below.
test.each([
  ['a large shop its shelves', '', 20, 20, ['Furniture', 'Rest']],
  ['a large shelf those below it', '1', 20, 20, ['Desks', 'Lamps']],
  ['a shelf below a large one its products', '1/11', 20, 20, ['Birch']],
  ['a small shelf all its products', '1', 3, 20, ['Birch', 'Heron']],
  ['... also beside one of them', '1/12', 3, 20, ['Birch', 'Heron']],
  ['a small shop all its products', '', 3, 1, ['Birch', 'Heron']],
])('%s: shows', async (_name, address, onShelf, elsewhere, links) => {
  open(address, { onShelf, elsewhere });
  expect(await readLinks(links[0] ?? '')).toEqual(links);
});

test('what could not be loaded is asked for again only when somebody wants it', async () => {
  let isRefusing = true;
  const server = open(
    '1/11',
    { onShelf: 20, elsewhere: 20 },
    { 'GET /catalog/v0.1/product/': () => (isRefusing ? 500 : { results: GOODS, count: 5 }) },
  );
  const again = await screen.findByRole('button', { name: 'Try again' });
  const countLists = () => server.requests.filter(({ path }) => path.endsWith('/product/')).length;
  // A panel that asked again by itself would need some time to do so. Without this pause the count
  // could be 1 merely because the second request was still to come.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(countLists()).toBe(1);
  isRefusing = false;
  await userEvent.click(again);
  expect(await readLinks('Birch')).toEqual(['Birch']);
  // One request that was refused and one after the click.
  await waitFor(() => expect(countLists()).toBe(2));
});

test('a product whose options could not be loaded does not pass for one without', async () => {
  let isDown = true;
  // Birch, which is the chosen value 52, and Cedar.
  const family = { id: 7, name: 'Desks', products: [GOODS[1], GOODS[2]] };
  const server = new TestServer({
    'GET /catalog/v0.1/poption_set/7/': () => (isDown ? 500 : family),
  });
  renderWithStore(<ProductFamilyOptions productFamilyId={7} value={52} onChange={() => {}} />, {
    server,
  });
  const tryAgain = await screen.findByRole('button', { name: 'Try again' });
  isDown = false;
  await userEvent.click(tryAgain);
  expect(await screen.findByRole('combobox', { name: 'Options' })).toBeTruthy();
  expect(screen.queryByRole('alert')).toBeNull();
});

// 404 and 403 have to give the same notice. An answer that arrives but holds no product is a
// failure to load, and mustn't claim that the product is gone.
test.each<[string, TestAnswer, RegExp]>([
  ['is gone', 404, /not in the shop/],
  ['is not for this person', 403, /not in the shop/],
  ['a proxy has answered for', {}, /could not be loaded/],
])('the page of a product that %s says so', async (_name, answer, notice) => {
  const server = new TestServer({ 'GET /catalog/v0.1/product/51/': answer });
  renderWithStore(<CatalogProductDetail productId={51} active />, { server });
  expect(await screen.findByText(notice)).toBeTruthy();
});

test('equipment whose shelves could not be loaded does not pass for none', async () => {
  const server = new TestServer({
    'GET /assets/v0.1/asset/': { results: [{ id: 1, categories_all: ['Furniture'] }] },
    'GET /catalog/v0.1/category/top/': 500,
  });
  renderWithStore(<MyEquipmentList />, { server });
  // The button shows that the failure has arrived; only then does the absence of the other notice
  // prove anything.
  await screen.findByRole('button', { name: 'Try again' });
  expect(screen.queryByText(/no equipment/i)).toBeNull();
});

test('a picture of equipment that does not come leaves its product alone: it may be for other jobs', async () => {
  // The asset names product 5, so a request for that product would be possible and would be caught
  // at the end.
  const asset = { id: 1, product: 5, product_name: 'Laptop', categories_all: [null] };
  const product_images = [{ id: 3, image_480: '/laptop.png' }];
  const server = new TestServer({
    'GET /assets/v0.1/asset/': { results: [{ ...asset, product_images }] },
    'GET /catalog/v0.1/category/top/': { results: [] },
    'GET /catalog/v0.1/cart/': { results: [] },
  });
  const { container } = renderWithStore(<MyEquipmentList />, { server });
  await screen.findByText('Laptop');
  const picture = container.querySelector('img[src="/laptop.png"]');
  expect(picture).not.toBeNull();
  // The event is sent by hand, so the test doesn't depend on a real attempt to load the picture.
  // The condition only narrows the type, as null has failed above already.
  if (picture) fireEvent.error(picture);
  expect(server.requests.filter(({ path }) => path.includes('/product/'))).toEqual([]);
});

test('a variant that does not come is mentioned, and can be chosen again', async () => {
  const family = { id: 7 };
  const variant = (id: number, name: string) => ({ id, name, status: 'ACTIVE', pf_info: family });
  // The options carry no product name, so "Cedar" in the list of options is the value of Wood.
  const wood = (id: number, value: string) => ({ id, pf_options: [{ option: 'Wood', value }] });
  let isRefusing = true;
  const server = new TestServer({
    'GET /catalog/v0.1/product/52/': variant(52, 'Birch'),
    'GET /catalog/v0.1/product/53/': () => (isRefusing ? 500 : variant(53, 'Cedar')),
    'GET /catalog/v0.1/poption_set/7/': { id: 7, products: [wood(52, 'Birch'), wood(53, 'Cedar')] },
  });
  renderWithStore(<CatalogProductDetail productId={52} />, { server });
  const choose = async () => {
    await userEvent.click(await screen.findByRole('combobox', { name: 'Options' }));
    await userEvent.click(await screen.findByRole('option', { name: /Cedar/ }));
  };
  await choose();
  await screen.findByRole('button', { name: 'Try again' });
  isRefusing = false;
  // The same option as before: choosing it a second time has to ask the server again, though it
  // was the last one chosen.
  await choose();
  await screen.findByRole('heading', { name: 'Cedar' });
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
});

test('equipment that is on no list stays open when the list has come', async () => {
  const laptop = { id: 821, product_name: 'Laptop in repair' };
  const server = new TestServer({ 'GET /assets/v0.1/asset/821/': laptop });
  const { store } = renderWithStore(<EquipmentDetail equipmentID="821" />, { server });
  await screen.findByRole('heading', { name: 'Laptop in repair' });
  // Within act React has applied what the list changes before the heading is looked for. Otherwise
  // the old heading could still be found and the test would pass too early.
  await act(() => store.dispatch(assetThunks.loadAssets()));
  expect(await screen.findByRole('heading', { name: 'Laptop in repair' })).toBeTruthy();
});

test('a shelf without a drawing of ours has the picture at its address, or a folder', async () => {
  const shelf = { id: 1, name: 'Garden', num_active_products: 1 };
  const image = '/images/catalog/catalog-garden.svg';
  const draw = (fields: object) =>
    renderWithStore(<ShelfPicture shelf={{ ...shelf, sys_custom_fields: fields }} />).container;
  const picture = draw({ image });
  await waitFor(() => expect(picture.querySelector('img')?.getAttribute('src')).toBe(image));
  const [unknown, usual] = [draw({ icon: 'no such icon' }), draw({})];
  const readPath = (icon: HTMLElement) => icon.querySelector('path')?.getAttribute('d');
  // Two pictures without a path would both read as undefined and so count as equal. The usual one
  // must be drawn before they are compared.
  await waitFor(() => expect(readPath(usual)).toBeTruthy());
  expect(readPath(unknown)).toBe(readPath(usual));
});

test('an address without an upper shelf names the shelf itself', () => {
  // "0" becomes the number 0 and is dropped, so 801 moves up to the first place. "x" becomes NaN
  // and is dropped as well. toEqual ignores keys that are undefined, so the expected objects can
  // leave them out.
  expect(readShopPlace({ categoryID: '0', subcategoryID: '801' })).toEqual({ categoryID: 801 });
  expect(readShopPlace({ categoryID: '801', subcategoryID: '802' })).toEqual({
    categoryID: 801,
    subcategoryID: 802,
  });
  expect(readShopPlace({ categoryID: 'x' })).toEqual({});
});
