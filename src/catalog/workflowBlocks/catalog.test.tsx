import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { drawTask } from '#/testing/drawTask';
import type { TestRequest } from '#/testing/TestServer';
import { bundleActions } from '../bundles/bundleActions';
// Else the first test would have to wait for them.
import './catalogBlocks';

const list = (...results: readonly object[]) => ({ results, count: results.length, next: null });
const next = () => userEvent.click(screen.getByRole('button', { name: 'Next' }));
const SCRATCH = { bundle: 9, kept: 'yes' };

test('people give up only the devices from which they take the tick away, until they think better of it', async () => {
  const devices = ['Laptop', 'Screen', 'Phone'].map((product_name, index) => ({
    id: 21 + index,
    product_name,
  }));
  let isDown = true;
  const block = { id: 'eq', template: 'equipmentCheck01', type: 'equipmentcheck' };
  const { moves, server } = await drawTask([block], {
    answers: {
      'GET /assets/v0.1/asset/': list(...devices),
      'PUT /assets/v0.1/asset/22/': { id: 22 },
      'POST /workflow/v0.1/workflowrequest/12/set_entry/': () => (isDown ? 500 : {}),
    },
  });
  const toggle = async () =>
    userEvent.click(await screen.findByRole('checkbox', { name: /^Screen/ }));
  const readSaved = () =>
    server.requests.filter(({ method }) => method === 'PUT').map(({ data }) => data);
  await toggle();
  await next();
  await screen.findByRole('alert');
  expect(readSaved()).toEqual([{ ...devices[1], lifecycle: 'USER_DISOWNED' }]);
  isDown = false;
  await toggle();
  await next();
  await expect.poll(() => moves).toHaveLength(1);
  expect(readSaved().slice(1)).toEqual([devices[1]]);
});

test('devices and programs can be asked about in one task', async () => {
  const findShelf = ({ query }: TestRequest) =>
    JSON.stringify(query).includes('Software')
      ? list({ id: 31, product_name: 'Drawing board' })
      : list({ id: 21, product_name: 'Laptop' });
  const { server } = await drawTask(
    [
      { id: 'eq', template: 'equipmentCheck01', type: 'equipmentcheck' },
      { id: 'sw', template: 'softwareUtilization01', type: 'softwareutilization' },
    ],
    { answers: { 'GET /assets/v0.1/asset/': findShelf, 'PUT /assets/v0.1/asset/31/': { id: 31 } } },
  );
  await screen.findByRole('checkbox', { name: /^Laptop/ });
  await userEvent.click(await screen.findByRole('combobox', { name: /^Drawing board/ }));
  await userEvent.click(screen.getByRole('option', { name: /rarely/ }));
  await next();
  await expect
    .poll(() => server.requests.find(({ method }) => method === 'PUT')?.data)
    .toMatchObject({ id: 31, usage_frequency: 'rarely' });
});

test("only the bundles of the person's job role are offered, and the choice of one can end the workflow", async () => {
  const bundle = (id: number, name: string) => ({
    id,
    name,
    role_bundle: true,
    status: 'ACTIVE',
    items: [{ id, type: 'PRODUCT', status: 'ACTIVE' }],
  });
  const block = { id: 1, template: 'bundleselect02', type: 'any', managerSelect: true };
  const { store, moves } = await drawTask([block], {
    request: { requested_for: 9 },
    answers: {
      'GET /qvruser/v0.1/users/9/': { id: 9, job_role: '/job_role/2/', location: '/location/3/' },
      'GET /job_role/2/': { name: 'Carpenter' },
      'GET /qvruser/v0.1/job_role/permissions/': {
        job_role_permissions: { Carpenter: { bundles: [31] } },
      },
      'GET /catalog/v0.1/bundle/': list(bundle(31, 'A bench')),
    },
  });
  await screen.findByText('A bench');
  act(() => void store.dispatch(bundleActions.loadBundlesSuccess([bundle(32, 'A desk')])));
  expect(screen.queryByText('A desk')).toBeNull();
  await userEvent.click(screen.getByRole('button', { name: 'Select' }));
  await expect.poll(() => moves.map((moved) => moved.current_workflowtask)).toEqual([null]);
});

const PRODUCTS = Object.fromEntries(
  [1, 2, 3, 4].flatMap((id) => [
    [`GET /catalog/v0.1/product/${id}/`, { id, name: `Product ${id}` }],
    [`GET /catalog/v0.1/product/${id}/default_answers/`, list()],
  ]),
);

/** Two products with a hidden one between them, variants, and one of two things. */
const GEAR = {
  ...PRODUCTS,
  'GET /catalog/v0.1/fulfillment_option/': list(),
  'GET /catalog/v0.1/category/top/': list(),
  'GET /catalog/v0.1/bundle/9/': {
    id: 9,
    items: [
      { id: 91, product: 1, display: true },
      { id: 92, product: 8, display: false },
      { id: 93, product: 2, display: true },
      { id: 94, product_family: 5, display: true },
    ],
  },
  'GET /catalog/v0.1/poption_set/5/': {
    id: 5,
    products: [3, 4].map((id) => ({ id, pf_options: [{ option: 'Size', value: `${id}` }] })),
  },
};

test('what is given is chosen at once, each move is kept, and the last one leaves the steps', async () => {
  const { moves, server } = await drawGear();
  await screen.findByText('Product 1');
  screen.getByText('Product 2');
  await next();
  await userEvent.click(await screen.findByRole('combobox', { name: /^Product 3/ }));
  await userEvent.click(screen.getByRole('option', { name: 'Size: 4' }));
  expect(moves).toEqual([]);
  await next();
  await expect.poll(() => moves).toHaveLength(1);
  const saved = server.requests.findLast(({ method }) => method === 'PUT');
  expect(saved?.data).toEqual({
    frontend_scratch: {
      bundle: 9,
      kept: 'yes',
      selectMyGear: {
        currentStep: 1,
        selectedProductIDs: [[1, 2], [4]],
        weights: [{ 1: 0, 2: 1 }, { 4: 1000 }],
        fulfillmentAnswers: [{}, {}],
      },
    },
  });
});

test('earlier choices come back, less what is no longer offered', async () => {
  const selectMyGear = {
    currentStep: 7,
    selectedProductIDs: [[1, 77], [4], [5]],
    weights: [{ 1: 0, 77: 1 }, { 4: 1000 }, { 5: 2000 }],
    fulfillmentAnswers: [{ 77: { 1: 'red' } }, { 4: { 2: 'blue' } }, {}],
  };
  const { store } = await drawGear({ ...SCRATCH, selectMyGear });
  const picker = await screen.findByRole('combobox', { name: /^Product 3/ });
  expect(picker.textContent).toBe('Size: 4');
  expect(store.getState().selectMyGear).toMatchObject({
    currentStep: 1,
    selectedProductIDs: [[1, 2], [4]],
    fulfillmentAnswers: [{}, { 4: { 2: 'blue' } }],
  });
});

test('steps that could not be built change nothing, and Next tries again', async () => {
  let attempts = 0;
  const { server, moves } = await drawGear(SCRATCH, {
    'GET /catalog/v0.1/bundle/9/': () => {
      attempts += 1;
      if (attempts === 1) throw new Error('No answer');
      return GEAR['GET /catalog/v0.1/bundle/9/'];
    },
  });
  await screen.findByRole('button', { name: 'Try again' });
  await next();
  await screen.findByText('Product 1');
  expect(moves).toEqual([]);
  expect(server.requests.some(({ method }) => method === 'PUT')).toBe(false);
});

test('the laptop and the programs of a bundle can stand in one task, and a part without anything has not failed', async () => {
  await drawTask(
    ['productConfiguration01', 'softwareSelect01'].map((template, id) => ({
      id,
      template,
      type: 'any',
    })),
    {
      request: { frontend_scratch: SCRATCH },
      answers: {
        ...PRODUCTS,
        'GET /catalog/v0.1/bundle/9/': { id: 9, child_bundles: [10, 11] },
        'GET /catalog/v0.1/bundle/10/': { id: 10, tags: 'hardware', products: [1, 2] },
        'GET /catalog/v0.1/bundle/11/': { id: 11, tags: 'software', products: [8] },
        'GET /catalog/v0.1/product/8/': 403,
      },
    },
  );
  await screen.findByText('No items to display');
  await screen.findByText('Product 1');
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
});

test('a bundle lies in the cart before the task moves on to where it is ordered', async () => {
  let attempts = 0;
  const block = { id: 1, template: 'addtocartbutton01', type: 'button', text: 'Take it' };
  const { moves } = await drawTask([block], {
    request: { frontend_scratch: SCRATCH },
    answers: {
      'GET /catalog/v0.1/bundle/9/': { id: 9, products: [1] },
      'POST /catalog/v0.1/cart/': { id: 5 },
      'POST /catalog/v0.1/citem/': () => ((attempts += 1) === 1 ? 500 : { id: 6 }),
    },
  });
  const press = async () => userEvent.click(await screen.findByRole('button', { name: 'Take it' }));
  await press();
  await expect.poll(() => attempts).toBe(1);
  expect(moves).toEqual([]);
  await press();
  await expect.poll(() => moves).toHaveLength(1);
  expect(attempts).toBe(2);
});

test.each([
  ['Order it', 'POST /catalog/v0.1/cart/5/change_status/'],
  ['Rather not', 'DELETE /catalog/v0.1/cart/5/items/'],
])('of two buttons about the cart "%s" does its own work', async (name, call) => {
  const { moves, server } = await drawTask(
    [
      { id: 1, template: 'submitcartbutton01', type: 'button', text: 'Order it' },
      { id: 2, template: 'cancelcartbutton01', type: 'button', text: 'Rather not' },
    ],
    {
      answers: {
        'GET /catalog/v0.1/cart/': list({ id: 5, status: 'CREATED' }),
        'GET /catalog/v0.1/citem/': list({ id: 6, product: 1, quantity: 1 }),
        ...PRODUCTS,
      },
    },
  );
  await userEvent.click(await screen.findByRole('button', { name }));
  await expect.poll(() => moves).toHaveLength(1);
  const changes = server.requests
    .filter(({ method, path }) => method !== 'GET' && /\/cart\/5/.test(path))
    .map(({ method, path }) => `${method} ${path}`);
  expect(changes).toEqual([call]);
});

function drawGear(scratch: object = SCRATCH, answers: object = {}) {
  const block = { id: 1, template: 'selectMyGear01', type: 'selectMyGear' };
  return drawTask([block], {
    request: { frontend_scratch: { ...scratch } },
    answers: { ...GEAR, ...answers },
  });
}
