/*
 * Looks up the cart behind a purchase request and works out what its lines cost. One thunk finds a
 * cart by its eid and hands it to the caller; the other fetches the product of each line and puts
 * the priced lines into the store under the task's id. Both report start, success and failure as
 * cart actions and throw the error on, so the caller has to deal with the rejection.
 */
import { sumBy } from 'es-toolkit/math';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import type { Command } from '#/core/store/command';
import { formatAmount, readAmount } from '../amounts';
import { fetchVisibleProduct } from '../fetchVisibleProduct';
import type { Cart } from '../records';
import { cartActions } from './cartActions';

/** The cart of a purchase request, as its task names it. */
export interface OrderedCart {
  readonly items?: readonly { readonly product: number; readonly quantity?: number }[];
  readonly status?: string;
}

/** What was ordered with a purchase request. */
export const taskCartThunks = {
  loadTaskCart:
    (eid: string): Command<Promise<Cart | undefined>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(cartActions.loadTaskCartStart());
      try {
        const answer = await fetchList<Cart>(APIcall, {
          url: apiEndpoints.genPath('qvrCatalog.carts'),
          query: { qvr_filters: `eid__EQ=${eid}`, limit: 1 },
          token: true,
        });
        // An eid that matches nothing gives `undefined` here, and that still counts as a success.
        const [cart] = answer.results;
        dispatch(cartActions.loadTaskCartSuccess());
        return cart;
      } catch (error) {
        dispatch(cartActions.loadTaskCartFail());
        throw error;
      }
    },

  /** Works out what the lines of an ordered cart cost. One whose product is gone leaves the total open. */
  loadTaskCartItems:
    (taskId: number, { items: lines = [], status }: OrderedCart): Command<Promise<void>> =>
    async (dispatch) => {
      dispatch(cartActions.loadTaskCartItemsStart());
      try {
        // Keeps the order of the lines, so `products[index]` belongs to the line at that index.
        // One rejected fetch fails the whole cart.
        const products = await Promise.all(
          lines.map(({ product }) => dispatch(fetchVisibleProduct(product))),
        );
        const items = lines.map(({ product: id, quantity }, index) => {
          const product = products[index];
          // A quantity that is missing or 0 counts as one: '1,200.00' stays '1,200.00', and with 2
          // becomes '2,400.00'. Without a product the line costs '0.00'.
          const priceTotal = formatAmount(readAmount(product?.price) * (quantity || 1));
          return { ...product, id, quantity, priceTotal };
        });
        // Adds up the rounded amounts as written, so the total agrees with the lines shown.
        const total = products.includes(undefined)
          ? undefined
          : formatAmount(sumBy(items, ({ priceTotal }) => readAmount(priceTotal)));
        dispatch(cartActions.loadTaskCartItemsSuccess(taskId, { items, status, total }));
      } catch (error) {
        dispatch(cartActions.loadTaskCartItemsFail());
        throw error;
      }
    },
};
