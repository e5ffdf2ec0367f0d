import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import { tellFailure } from '#/backend/toasts/tellFailure';
import type { Command } from '#/core/store/command';
import { joinRunning } from '#/core/store/runningWork';
import { CART_STATUS, type Cart } from '../records';
import { cartActions } from './cartActions';
import { finishFill } from './cartFill';
import { waitForAdds } from './cartItemCommands';
import { cartLoadThunks, waitForCartLoads } from './cartLoadCommands';

export interface OrderAnswer {
  /** Eid of the request that the order has become; missing when the server had it already. */
  readonly task?: string;
}

/** Orders the cart. Whoever presses twice orders once. */
export const orderThunks = {
  /**
   * What "Submit order" does. It waits for a cart that is still being filled, and fills it again when that went wrong.
   * It gives nothing when there was nothing to order.
   */
  submitOrder: (): Command<Promise<OrderAnswer | undefined>> => (dispatch, getState) =>
    joinRunning('submit', async () => {
      const hasLines = () => getState().cart.cartItems.length > 0 || getState().cart.loaded;
      if (!hasLines()) {
        await dispatch(finishFill());
        await waitForCartLoads();
      }
      if (!hasLines()) {
        const isHeld = getState().cart.id !== null;
        const load = isHeld ? cartLoadThunks.loadItemsCart() : cartLoadThunks.loadUserCart();
        await dispatch(load).catch((error: unknown) => {
          dispatch(tellFailure('ui.cart.order_failed', error));
          throw error;
        });
      }
      const answer = await dispatch(orderThunks.orderCart());
      if (!answer) dispatch(cartActions.loadUserCartLoadingEnd());
      return answer;
    }),

  /** Orders what lies in the cart, for a case when its task is given. Without lines it sends nothing and gives nothing. */
  orderCart:
    (
      parentTaskId?: number | null,
      ownerId?: number | null,
    ): Command<Promise<OrderAnswer | undefined>> =>
    (dispatch, getState) =>
      joinRunning('order', async () => {
        dispatch(cartActions.cartIsloading());
        await waitForAdds();
        await waitForCartLoads();
        const { cartItems, id } = getState().cart;
        if (cartItems.length === 0) return undefined;
        try {
          await Promise.all(
            cartItems.map(({ citemId }) => dispatch(orderThunks.submitCartItems(citemId))),
          );
          const answer = await dispatch(submitCart(id ?? '', parentTaskId, ownerId));
          dispatch(cartActions.resetCartSuccess());
          return answer;
        } catch (error) {
          // The answer to an earlier try may have been lost, or another window was quicker.
          if (await dispatch(isOrdered(id)).catch(() => false)) {
            dispatch(cartActions.resetCartSuccess());
            return {};
          }
          dispatch(cartActions.loadCartFailure(error));
          dispatch(tellFailure('ui.cart.order_failed', error));
          throw error;
        }
      }),

  submitCartItems:
    (cartItemID: number): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      try {
        await forChanges(APIcall).post({
          url: apiEndpoints.genPath('qvrCatalog.cartItems.instance.changeStatus', { cartItemID }),
          data: { item_status: CART_STATUS.SUBMITTED },
          token: true,
          preventShowError: true,
        });
      } catch (error) {
        dispatch(cartActions.loadCartFailure(error));
        throw error;
      }
    },
};

function submitCart(
  cartID: number | string,
  parentTaskId?: number | null,
  ownerId?: number | null,
): Command<Promise<OrderAnswer>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const { body } = await forChanges(APIcall).post<OrderAnswer | null>({
      url: apiEndpoints.genPath('qvrCatalog.carts.instance.changeStatus', { cartID }),
      data: {
        ...(typeof ownerId === 'number' && { owner_id: ownerId }),
        ...(typeof parentTaskId === 'number' && { parent_task_id: parentTaskId }),
        status: CART_STATUS.SUBMITTED,
      },
      token: true,
      preventShowError: true,
    });
    return body ?? {};
  };
}

/** Whether a cart is an order by now, however far that has come. */
export function isOrdered(cartId: number | null): Command<Promise<boolean>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const answer = await fetchList<Cart>(APIcall, {
      url: apiEndpoints.genPath('qvrCatalog.carts'),
      query: { qvr_filters: encodeURI(`id__EQ=${cartId}`) },
      token: true,
      preventShowError: true,
      preventKickOut: true,
    });
    return answer.results.some(({ id, status }) => id === cartId && status !== CART_STATUS.CREATED);
  };
}
