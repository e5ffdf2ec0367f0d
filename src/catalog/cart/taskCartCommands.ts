import { sumBy } from 'es-toolkit/math';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { ListAnswer } from '#/backend/http/httpTypes';
import type { Command } from '#/core/store/command';
import { formatAmount, readAmount } from '../amounts';
import type { Cart, Product } from '../records';
import { cartActions } from './cartActions';

/** The cart of a purchase request, as its task names it. */
export interface OrderedCart {
  readonly items: readonly { readonly product: number; readonly quantity?: number }[];
  readonly status?: string;
}

/** What was ordered with a purchase request. */
export const taskCartThunks = {
  /** A product for who may see it. Neither toasts nor leaves the page when somebody may not. */
  getSingleProduct:
    (productID: number): Command<Promise<Product>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrCatalog.products.instance', { productID });
      const { body } = await APIcall.get<Product>({
        url,
        token: true,
        preventShowError: true,
        preventKickOut: 403,
      });
      return body;
    },

  loadTaskCart:
    (eid: string): Command<Promise<Cart | undefined>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(cartActions.loadTaskCartStart());
      try {
        const { body } = await APIcall.get<ListAnswer<Cart>>({
          url: apiEndpoints.genPath('qvrCatalog.carts'),
          query: { qvr_filters: `eid__EQ=${eid}`, limit: 1 },
          token: true,
        });
        dispatch(cartActions.loadTaskCartSuccess());
        return body.results[0];
      } catch (error) {
        dispatch(cartActions.loadTaskCartFail());
        throw error;
      }
    },

  /** Works out what the lines of an ordered cart cost. How it ended stands in the store. */
  loadTaskCartItems:
    (taskId: number, taskCart?: OrderedCart | null): Command<Promise<void>> =>
    async (dispatch) => {
      dispatch(cartActions.loadTaskCartItemsStart());
      try {
        if (!taskCart) throw new Error('Cart is emtpy');
        const products = await Promise.all(
          taskCart.items.map(({ product }) => dispatch(taskCartThunks.getSingleProduct(product))),
        );
        const items = products.map((product, index) => {
          const { quantity } = taskCart.items[index] ?? {};
          const priceTotal = formatAmount(readAmount(product.price) * (quantity || 1));
          return { ...product, quantity, priceTotal };
        });
        const total = formatAmount(sumBy(items, ({ priceTotal }) => readAmount(priceTotal)));
        const cart = { items, status: taskCart.status, total };
        dispatch(cartActions.loadTaskCartItemsSuccess(taskId, cart));
      } catch {
        dispatch(cartActions.loadTaskCartItemsFail());
      }
    },
};
