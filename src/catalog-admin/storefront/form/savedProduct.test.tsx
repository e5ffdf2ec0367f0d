import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { catalogActions } from '#/catalog/catalogActions';
import type { Product } from '#/catalog/records';
import { getSelectedProduct } from '#/catalog/catalogSelectors';
import { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import { interruptedForms } from '#/core/forms/interruptedForms';
import { useAppSelector } from '#/core/store/hooks';
import { renderWithStore } from '#/testing/renderWithStore';
import { SlowServer } from '#/testing/SlowServer';
import { useTurns } from '../../useTurns';
import { SavedProductForm } from './SavedProductForm';

const STOOL: Product = {
  id: 5,
  name: 'Stool',
  description: 'Sits',
  short_description: 'Three legs',
  category: [12],
  category_all: [11, 12],
  price: '1,249.00',
};
const SHELVES = [
  { id: 11, name: 'Furniture', children: [12] },
  { id: 21, name: 'Hardware', children: [22] },
];

beforeEach(() => void vi.useFakeTimers({ shouldAdvanceTime: true }));
afterEach(() => void vi.useRealTimers());

function OpenProduct() {
  const product = useAppSelector((state) => getSelectedProduct(state, 5));
  const takeTurn = useTurns();
  return product && <SavedProductForm product={product} takeTurn={takeTurn} />;
}

function open(answer?: (changes: object) => object | number) {
  const list = (results: readonly object[]) => ({ count: results.length, next: null, results });
  let stored = STOOL;
  const server = new SlowServer({
    'GET /catalog/v0.1/category/top/': list(SHELVES),
    'GET /catalog/v0.1/category/11/children/': list([{ id: 12, name: 'Chairs' }]),
    'GET /catalog/v0.1/category/21/children/': list([{ id: 22, name: 'Laptops' }]),
    'PATCH /catalog/v0.1/product/5/': ({ data }) => {
      const given = answer?.(data as object) ?? {};
      if (typeof given === 'number') return given;
      return (stored = { ...stored, ...(data as object), ...given });
    },
  });
  // What is still being saved counts as typed, also for the next test.
  onTestFinished(() => {
    server.isSlow = false;
    for (const release of server.held) release();
  });
  const store = createAppStore({ APIcall: server });
  store.dispatch(appBootstrapActions.appBootstrapSuccess({}, { id: 7 }));
  store.dispatch(catalogActions.loadProductsSuccess([STOOL]));
  const view = renderWithStore(<OpenProduct />, { server, store });
  return {
    ...view,
    server,
    store,
    user: userEvent.setup({ advanceTimers: (ms) => vi.advanceTimersByTime(ms) }),
    title: screen.getByLabelText<HTMLInputElement>('Title'),
    listSent: () =>
      server.requests.filter(({ method }) => method === 'PATCH').map(({ data }) => data),
    wait: (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms)),
  };
}

test('what is typed is saved after a pause, and at once with what is chosen', async () => {
  const { listSent, title, user, wait } = open();
  // Back to what is stored, within a second.
  await user.type(title, '{Backspace}l');
  await wait(1500);
  expect(listSent()).toEqual([]);

  await user.type(title, 's');
  await wait(500);
  await user.type(title, '!');
  await wait(900);
  expect(listSent()).toEqual([]);
  await user.click(screen.getByLabelText('Frequency'));
  await user.click(screen.getByRole('option', { name: 'MONTHLY' }));
  await wait(10);
  expect(listSent()).toEqual([{ name: 'Stools!', recurring_price_time_period: 'MONTHLY' }]);
  await wait(1500);
  expect(listSent()).toHaveLength(1);
});

test('the answer leaves alone what was typed meanwhile, and shows what a colleague has changed', async () => {
  // The server takes blanks away.
  const { listSent, server, title, user, wait } = open(() => ({
    name: 'Stool',
    brand_name: 'Heath',
  }));
  server.isSlow = true;
  await user.type(title, ' ');
  await user.type(screen.getByLabelText('Model'), 'A');
  await wait(1000);
  await user.type(title, 'x');
  await user.clear(screen.getByLabelText('Model'));
  server.isSlow = false;
  for (const release of server.held) release();
  await wait(100);
  expect(title.value).toBe('Stool x');
  expect(screen.getByLabelText('Model')).toHaveProperty('value', '');
  expect(screen.getByLabelText('Brand')).toHaveProperty('value', 'Heath');
  await wait(1000);
  expect(listSent()).toEqual([
    { name: 'Stool ', model_name: 'A' },
    { name: 'Stool x', model_name: '' },
  ]);
});

test('amounts typed key by key keep their zeros', async () => {
  const { listSent, user, wait } = open();
  for (const [name, amount] of [
    ['Price', '10.05'],
    ['Cost', '19.00'],
  ] as const) {
    const field = screen.getByLabelText(name);
    await user.clear(field);
    await user.type(field, amount);
    expect(field).toHaveProperty('value', amount);
  }
  await wait(1000);
  expect(listSent()).toEqual([{ price: '10.05', cost: '19.00' }]);
});

test('what could not be saved stays, and goes with the next change or with the page', async () => {
  let isDown = true;
  const { listSent, title, unmount, user, wait } = open(() => (isDown ? 500 : {}));
  await user.type(title, 's');
  await wait(1000);
  expect(title.value).toBe('Stools');
  // It doesn't try for ever by itself.
  await wait(5000);
  expect(listSent()).toHaveLength(1);
  isDown = false;
  await user.type(screen.getByLabelText('Brand'), 'Heath');
  unmount();
  await wait(0);
  expect(listSent().slice(1)).toEqual([{ name: 'Stools', brand_name: 'Heath' }]);
});

test.each(['still there', 'left'])(
  'whoever has to sign in again while it is being saved finds all that they have typed, with the page %s',
  async (page) => {
    // The server writes amounts in its own way.
    const { server, store, unmount, user, wait } = open(() => ({ price: '1,249.00' }));
    await user.type(screen.getByLabelText('Price'), '0');
    await wait(1000);
    server.isSlow = true;
    await user.type(screen.getByLabelText('Brand'), 'Heath');
    await wait(1000);
    await user.type(screen.getByLabelText('Model'), 'A');
    if (page === 'left') unmount();
    interruptedForms.keep(store.getState());
    unmount();

    const { listSent, wait: waitAgain } = open();
    expect(screen.getByLabelText('Brand')).toHaveProperty('value', 'Heath');
    expect(screen.getByLabelText('Model')).toHaveProperty('value', 'A');
    await waitAgain(1000);
    expect(listSent()).toEqual([{ brand_name: 'Heath', model_name: 'A' }]);
  },
);

test('a product without a sub-category is not saved until it has one again', async () => {
  const { listSent, user, wait } = open();
  const choose = async (field: string, name: string) => {
    await user.click(screen.getByLabelText(field));
    await wait(10);
    await user.click(screen.getByRole('option', { name }));
    await wait(10);
  };
  await wait(10);
  await choose('Category', 'Hardware');
  await screen.findByText('Select a subcategory');
  await wait(1500);
  expect(listSent()).toEqual([]);
  await choose('Category', 'Furniture');
  await choose('Sub-Category', 'Chairs');
  expect(listSent()).toEqual([]);
  await user.clear(screen.getByLabelText('Price'));
  await user.type(screen.getByLabelText('Price'), '0');
  await wait(1000);
  expect(listSent()).toEqual([{ price: '0' }]);
});

test('a product for the cart opens no chat, but where it led stays in sight until the page is left', async () => {
  const { listSent, user, wait } = open();
  const choose = async (name: string) => {
    await user.click(screen.getByLabelText('Request Method'));
    await user.click(screen.getByRole('option', { name }));
    await wait(100);
  };
  await choose('Open Tellwyn Chat');
  await user.click(screen.getByLabelText('Use Tellwyn URL'));
  const address = screen.getByLabelText('Tellwyn URL');
  await user.type(address, 'a/b');
  await wait(1000);
  await choose('Traditional Store Item');
  expect(address).toHaveProperty('value', 'a/b');
  await choose('Open Tellwyn Chat');
  expect(listSent()).toEqual([
    { tellwyn_url: 'a/b' },
    { tellwyn_url: null },
    { tellwyn_url: 'a/b' },
  ]);
});
