import type { Command } from '#/core/store/command';
import { checkProducts } from '../checkProducts';
import { cartThunks } from './cartCommands';

/**
 * After the server has refused a change or an order: another window may have ordered the cart, or a product been taken
 * off. Shows how it stands; never rejects.
 */
export function reviewCart(): Command<Promise<void>> {
  return async (dispatch, getState) => {
    try {
      await dispatch(cartThunks.loadUserCart());
      await dispatch(checkProducts(getState().cart.cartItems.map(({ id }) => id)));
    } catch {
      // Without an answer it stays as it was.
    }
  };
}
