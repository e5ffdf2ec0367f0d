import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { formatMessage } from '#/i18n/formatMessage';
import { checkProducts } from '../checkProducts';
import type { Product } from '../records';
import { cartThunks } from './cartCommands';
import { getWaitingProducts } from './cartSelectors';
import { watchDeparture } from './leaveCart';

/** What an "Add" button does. It says that the product lies in the cart once that is true. */
export function addToCart(
  { id, name = '' }: Pick<Product, 'id' | 'name'>,
  quantity = 1,
): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const isLeft = watchDeparture();
    const isAdded = await dispatch(cartThunks.addCartProduct(id, quantity));
    if (!isAdded) {
      const isAsked = getWaitingProducts(getState()).includes(id);
      if (!isAsked) await dispatch(checkProducts([id])).catch(passOver);
      return;
    }
    // It goes back to its shelf.
    if (isLeft()) return;
    const message = formatMessage({
      id: 'message.added_to_cart',
      value: quantity,
      values: { item_name: name, number: quantity },
    });
    dispatch(toastActions.success({ message }));
  };
}
