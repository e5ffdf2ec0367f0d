import { sumBy } from 'es-toolkit/math';
import { afterEach, expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { createHttpFailure } from '#/backend/http/httpFailure';
import { sessionActions } from '#/backend/session/sessionActions';
import { TestServer, type TestAnswer, type TestRequest } from '#/testing/TestServer';
import type { WorkflowRequest } from '#/workflow/records';
import { workflowStateActions } from '#/workflow/workflowStateActions';
import { addToCart } from './addToCart';
import { getCartItems, getCartTotal, getWaitingProducts } from './cartSelectors';
import { cartThunks } from './cartCommands';
import { cartFillThunks } from './cartFillCommands';
import { prepareGearOrder } from './gearOrderCommands';
import { leaveCart } from './leaveCart';
import { showNewLines } from './showNewLines';

const USER = 7;
const CHAIR = 51;
const LAMP = 52;
/** Asks for its colour. */
const PHONE = 53;
const PRICES: Readonly<Record<number, string | number | null>> = {
  [CHAIR]: '1,200.00',
  [LAMP]: 50,
  [PHONE]: null,
};

interface Line {
  readonly id: number;
  readonly cart: number;
  product: number;
  quantity: number;
  isSubmitted?: boolean;
}

/** A shop's server with carts in it, and windows that share them. */
function openShop(trouble: Readonly<Record<string, TestAnswer>> = {}) {
  const carts: { id: number; status: string; requested_for: number }[] = [];
  let lines: Line[] = [];
  const list = (results: readonly object[]) => ({ results, count: results.length, next: null });
  const readFilter = ({ query }: TestRequest) =>
    decodeURIComponent(String((query as { qvr_filters?: string } | undefined)?.qvr_filters ?? ''));
  const findCart = (id: number) => carts.find((cart) => cart.id === id);

  const answers: Record<string, TestAnswer> = {
    'GET /catalog/v0.1/cart/': (request) => {
      const [, id] = /^id__EQ=(\d+)/.exec(readFilter(request)) ?? [];
      const found = carts.filter((cart) => (id ? cart.id === +id : cart.status === 'CREATED'));
      const count = (cartId: number) =>
        sumBy(lines, ({ cart, quantity }) => (cart === cartId ? quantity : 0));
      return list(found.map((cart) => ({ ...cart, num_sum_items: count(cart.id) })));
    },
    'POST /catalog/v0.1/cart/': () => {
      const cart = { id: carts.length + 1, status: 'CREATED', requested_for: USER };
      carts.push(cart);
      return cart;
    },
    'GET /catalog/v0.1/citem/': (request) => {
      const [, id] = /^cart__EQ=(\d+)/.exec(readFilter(request)) ?? [];
      return list(lines.filter(({ cart }) => !id || cart === +id).map((line) => ({ ...line })));
    },
    'POST /catalog/v0.1/citem/': ({ data }) => {
      const { cart, product, quantity } = data as Line;
      const line = { id: 100 + lines.length, cart, product, quantity };
      lines.push(line);
      return line;
    },
    'GET /catalog/v0.1/fulfillment_option/': (request) =>
      list(readFilter(request) === `products__IN=${PHONE}` ? [{ id: 3, question: 'Colour' }] : []),
  };
  for (const product of [CHAIR, LAMP, PHONE]) {
    answers[`GET /catalog/v0.1/product/${product}/`] = { id: product, price: PRICES[product] };
  }
  for (let id = 1; id < 5; id += 1) {
    answers[`DELETE /catalog/v0.1/cart/${id}/`] = () => {
      carts.splice(carts.indexOf(findCart(id)!), 1);
      return {};
    };
    answers[`POST /catalog/v0.1/cart/${id}/change_status/`] = () => {
      const cart = findCart(id);
      if (cart?.status !== 'CREATED') return 400;
      cart.status = 'SUBMITTED';
      return { task: `task-${id}` };
    };
  }
  for (let id = 100; id < 110; id += 1) {
    answers[`PUT /catalog/v0.1/citem/${id}/`] = ({ data }) =>
      Object.assign(
        lines.find((line) => line.id === id)!,
        data,
      );
    answers[`DELETE /catalog/v0.1/citem/${id}/`] = () => {
      lines = lines.filter((line) => line.id !== id);
      return {};
    };
    answers[`POST /catalog/v0.1/citem/${id}/change_status/`] = () => {
      lines.find((line) => line.id === id)!.isSubmitted = true;
      return {};
    };
  }
  const server = new TestServer({ ...answers, ...trouble });
  const openWindow = () => {
    const store = createAppStore({ APIcall: server });
    store.dispatch(sessionActions.whoami({ id: USER }));
    const order = () => store.dispatch(cartThunks.submitOrder());
    const add = (product: number, quantity = 1) =>
      store.dispatch(cartThunks.addCartProduct(product, quantity));
    return { add, dispatch: store.dispatch, getState: () => store.getState(), order };
  };
  const describe = () => lines.map(({ cart, product, quantity }) => [cart, product, quantity]);
  const count = (call: string) =>
    server.requests.filter(({ method, path }) => `${method} ${path}` === call).length;
  return { carts, count, describe, getLines: () => lines, openWindow, server };
}

afterEach(() => vi.unstubAllGlobals());

test('what is added at once lies in one cart, and a second press adds nothing', async () => {
  const { carts, describe, openWindow } = openShop();
  const { add, getState } = openWindow();
  expect(await Promise.all([add(CHAIR), add(LAMP, 2), add(CHAIR)])).toEqual([true, true, true]);
  expect(carts).toHaveLength(1);
  expect(describe()).toEqual([
    [1, CHAIR, 1],
    [1, LAMP, 2],
  ]);
  await expect
    .poll(() => getCartItems(getState()).map(({ id, qty }) => [id, qty]))
    .toEqual([
      [CHAIR, 1],
      [LAMP, 2],
    ]);
  expect(getCartTotal(getState())).toBe(1300);

  await add(CHAIR, 2);
  expect(describe()[0]).toEqual([1, CHAIR, 3]);
});

test('what has reached the cart is not added again, though the answer was lost', async () => {
  const { describe, getLines, openWindow } = openShop({
    'POST /catalog/v0.1/citem/': ({ data }) => {
      getLines().push({ ...(data as Line), id: 100 + getLines().length });
      throw createHttpFailure('Connection lost', { url: '' });
    },
    'PUT /catalog/v0.1/citem/100/': ({ data }) => {
      Object.assign(getLines()[0]!, data);
      throw createHttpFailure('Connection lost', { url: '' });
    },
  });
  const { add, dispatch, getState } = openWindow();
  expect(await add(CHAIR)).toBe(true);
  await dispatch(cartThunks.loadUserCart());
  expect(await add(CHAIR)).toBe(true);
  expect(await add(PHONE)).toBe(false);
  await dispatch(cartThunks.saveFulfillmentAnswers({ 3: 'red' }, PHONE));
  expect(describe()).toEqual([
    [1, CHAIR, 2],
    [1, PHONE, 1],
  ]);
  expect(getState().toastNotifications).toEqual([]);
});

test('what is added while an order is on its way lies in the next cart', async () => {
  const { describe, getLines, openWindow } = openShop();
  const { add, order } = openWindow();
  await add(CHAIR);
  const ordering = order();
  expect(await add(LAMP)).toBe(true);
  await ordering;
  expect(describe()).toEqual([
    [1, CHAIR, 1],
    [2, LAMP, 1],
  ]);
  expect(getLines().map(({ isSubmitted }) => isSubmitted)).toEqual([true, undefined]);
});

test.each([
  ['POST /catalog/v0.1/cart/', { id: 1, status: 'CREATED' }],
  ['GET /catalog/v0.1/fulfillment_option/', { results: [] }],
])(
  'refused by %s, a first add says so once, and shows nothing of older orders',
  async (endpoint, answer) => {
    let isRefusing = true;
    const { count, getLines, openWindow } = openShop({
      [endpoint]: () => (isRefusing ? 500 : answer),
    });
    getLines().push({ id: 100, cart: 0, product: LAMP, quantity: 1, isSubmitted: true });
    const { add, getState } = openWindow();
    expect(await add(CHAIR)).toBe(false);
    expect(getState().toastNotifications).toHaveLength(1);
    expect(getState().cart).toMatchObject({
      addingCatalogItemID: 0,
      cartItems: [],
      isLoading: false,
    });
    expect(count('GET /catalog/v0.1/citem/')).toBe(0);

    isRefusing = false;
    expect(await add(CHAIR)).toBe(true);
  },
);

test('a product with questions goes into the cart with all answers or not at all', async () => {
  const answers: unknown[] = [];
  let isRefusing = true;
  const { describe, openWindow } = openShop({
    'POST /catalog/v0.1/citem/100/answers/': ({ data }) => {
      answers.push(data);
      return isRefusing ? 500 : {};
    },
  });
  const { add, dispatch, getState } = openWindow();
  expect(await add(PHONE, 2)).toBe(false);
  expect(getWaitingProducts(getState())).toEqual([PHONE]);

  const save = () => dispatch(cartThunks.saveFulfillmentAnswers({ 3: true }, PHONE));
  await expect(save()).rejects.toThrow('Status 500');
  expect(describe()).toEqual([]);
  expect(getWaitingProducts(getState())).toEqual([PHONE]);

  isRefusing = false;
  await Promise.all([save(), save()]);
  expect(describe()).toEqual([[1, PHONE, 2]]);
  expect(answers.at(-1)).toEqual({ cart_item: 100, option: '3', value: 'True' });
  expect(getWaitingProducts(getState())).toEqual([]);
});

function createRequest(): WorkflowRequest {
  const selectMyGear = { selectedProductIDs: [[CHAIR], [LAMP]], weights: [{ [CHAIR]: 0 }, {}] };
  return {
    id: 1,
    assigned_to: USER,
    current_workflow: 1,
    current_workflowtask: null,
    frontend_scratch: { selectMyGear },
  };
}

test('an order waits for the cart that is still being filled, and is sent once', async () => {
  const { carts, count, getLines, openWindow } = openShop();
  const { dispatch, getState, order } = openWindow();
  dispatch(workflowStateActions.resumeWorkflowSuccess(createRequest()));
  const fill = dispatch(cartFillThunks.fillFromSelectMyGear());
  const outcomes = await Promise.all([order(), order(), fill]);
  expect(outcomes).toEqual([{ task: 'task-1' }, { task: 'task-1' }, undefined]);
  expect(getLines().map(({ product, isSubmitted }) => [product, isSubmitted])).toEqual([
    [CHAIR, true],
    [LAMP, true],
  ]);
  expect(carts).toMatchObject([{ status: 'SUBMITTED' }]);
  expect(count('POST /catalog/v0.1/cart/1/change_status/')).toBe(1);
  expect(getState().cart).toMatchObject({ cartItems: [], id: null, isLoading: false });
});

test('whoever comes back to a workflow after the order does not order the same gear again', async () => {
  let request = createRequest();
  const { carts, openWindow } = openShop({
    'GET /workflow/v0.1/workflowrequest/1/': () => request,
    'PUT /workflow/v0.1/workflowrequest/1/': ({ data }) => {
      request = { ...request, ...JSON.parse(JSON.stringify(data)) };
      return request;
    },
  });
  const open = () => {
    const { dispatch, order } = openWindow();
    dispatch(workflowStateActions.resumeWorkflowSuccess(request));
    return { order, prepare: () => dispatch(prepareGearOrder(false)) };
  };
  const [first, second] = [open(), open()];
  expect(await first.prepare()).toBe('filled');
  expect(await open().prepare()).toBe('filled');
  expect(await first.prepare()).toBe('filled');
  await first.order();
  expect(await second.prepare()).toBe('ordered');
  expect(await open().prepare()).toBe('ordered');
  expect(carts).toMatchObject([{ status: 'SUBMITTED' }]);

  request = { ...request, frontend_scratch: { ...request.frontend_scratch, selectMyGear: {} } };
  expect(await open().prepare()).toBe('filled');
});

test('a fill that went wrong is done again before the order', async () => {
  let isRefusing = true;
  const { count, openWindow } = openShop({
    'POST /catalog/v0.1/citem/': ({ data }) =>
      isRefusing ? 500 : { id: 100, ...(data as object) },
    'GET /catalog/v0.1/citem/': { results: [{ id: 100, product: CHAIR, quantity: 1 }] },
    'POST /catalog/v0.1/citem/100/change_status/': {},
  });
  const { dispatch, order } = openWindow();
  await expect(dispatch(cartFillThunks.fillFromBundle([CHAIR]))).rejects.toThrow('Status 500');
  await expect(order()).rejects.toThrow('Status 500');
  isRefusing = false;
  expect(await order()).toEqual({ task: 'task-1' });
  expect(count('POST /catalog/v0.1/citem/')).toBe(3);
});

test('of two chairs one got lost on its way: the order is not taken for complete', async () => {
  let presses = 0;
  const { describe, getLines, openWindow } = openShop({
    'POST /catalog/v0.1/citem/': ({ data }) => {
      presses += 1;
      if (presses === 2) throw createHttpFailure('Connection lost', { url: '' });
      const line = { ...(data as Line), id: 100 + getLines().length };
      getLines().push(line);
      return line;
    },
  });
  const { dispatch } = openWindow();
  const fill = () => dispatch(cartFillThunks.fillFromBundle([CHAIR, CHAIR]));
  await expect(fill()).rejects.toThrow('Connection lost');
  await fill();
  expect(describe().filter(([cart]) => cart === 1)).toHaveLength(3);
});

test('nothing is put into a cart that a server has opened without a word, and that nobody can find', async () => {
  let searches = 0;
  const { count, openWindow } = openShop({
    'POST /catalog/v0.1/cart/': null,
    'GET /catalog/v0.1/cart/': () => ((searches += 1) === 1 ? { results: [] } : 500),
  });
  const { dispatch } = openWindow();
  await expect(dispatch(cartFillThunks.fillFromBundle([CHAIR]))).rejects.toThrow('try again');
  expect(count('POST /catalog/v0.1/citem/')).toBe(0);
});

test('after a reload the bundle still comes with the device that was picked', async () => {
  const { describe, openWindow } = openShop({
    'GET /catalog/v0.1/bundle/9/': { id: 9, products: [CHAIR], child_bundles: [10] },
    'GET /catalog/v0.1/bundle/10/': { id: 10, products: [PHONE, LAMP], tags: 'hardware' },
  });
  const { dispatch } = openWindow();
  const request = { ...createRequest(), frontend_scratch: { bundle: 9, device: LAMP } };
  dispatch(workflowStateActions.resumeWorkflowSuccess(request));
  await dispatch(cartFillThunks.fillFromBundle());
  expect(describe()).toEqual([
    [1, CHAIR, 1],
    [1, LAMP, 1],
  ]);
});

test('what another window has ordered is neither ordered again nor added to', async () => {
  const { carts, describe, openWindow } = openShop();
  const [first, second, third] = [openWindow(), openWindow(), openWindow()];
  await first.add(CHAIR);
  await second.dispatch(cartThunks.loadUserCart());
  await third.dispatch(cartThunks.loadUserCart());
  expect(await first.order()).toEqual({ task: 'task-1' });

  expect(await second.order()).toEqual({});
  expect(second.getState().toastNotifications).toEqual([]);
  expect(await third.add(LAMP)).toBe(true);
  expect(describe()).toEqual([
    [1, CHAIR, 1],
    [2, LAMP, 1],
  ]);
  expect(carts.map(({ status }) => status)).toEqual(['SUBMITTED', 'CREATED']);
});

test('what another window has put into the cart is shown before it is ordered', async () => {
  const { openWindow } = openShop();
  const [first, second] = [openWindow(), openWindow()];
  await first.add(CHAIR);
  expect(await first.dispatch(showNewLines())).toBe(false);
  await second.add(LAMP);
  expect(await first.dispatch(showNewLines())).toBe(true);
  expect(getCartTotal(first.getState())).toBe(1250);
  expect(await first.dispatch(showNewLines())).toBe(false);
});

test('what another window has changed in the cart is not taken back by adding one more', async () => {
  const { describe, getLines, openWindow } = openShop();
  const [first, second] = [openWindow(), openWindow()];
  await first.add(CHAIR);
  await second.dispatch(cartThunks.loadUserCart());
  const [line] = getLines();
  await first.dispatch(cartThunks.updateProduct(CHAIR, line!.id, 5));
  await second.add(CHAIR);
  expect(describe()).toEqual([[1, CHAIR, 6]]);
  await first.dispatch(cartThunks.removeProduct(line!.id));
  expect(await second.add(CHAIR)).toBe(true);
  expect(describe()).toEqual([[1, CHAIR, 1]]);
});

test('what is still on its way into the cart when somebody leaves the shop goes back, too', async () => {
  const { getLines, openWindow } = openShop({
    'DELETE /catalog/v0.1/cart/1/items/': () => getLines().splice(0),
  });
  // Browsers without locks know of no other windows.
  vi.stubGlobal('navigator', {});
  const { dispatch, getState } = openWindow();
  const presses = [CHAIR, PHONE].map((id) => dispatch(addToCart({ id, name: 'It' })));
  await dispatch(leaveCart());
  await Promise.all(presses);
  expect([getLines(), getWaitingProducts(getState()), getState().toastNotifications]).toEqual([
    [],
    [],
    [],
  ]);
});
