import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import { waitForAdds } from './cartItemCommands';
import { cartLoadThunks, fetchItems, waitForCartLoads } from './cartLoadCommands';

/**
 * For who presses "Submit Order": whether the cart holds something else than it has shown, as what another window has put
 * in. It then shows that, and the next press orders it. Without an answer nothing has changed.
 */
export function showNewLines(): Command<Promise<boolean>> {
  return async (dispatch, getState) => {
    if (getState().cart.id === null) return false;
    try {
      await waitForAdds();
      await waitForCartLoads();
      const lines = await dispatch(fetchItems());
      const { cartItems: shown } = getState().cart;
      const isShown =
        lines === 'dropped' ||
        (lines.length === shown.length &&
          lines.every(({ id, quantity }) =>
            shown.some(({ citemId, qty }) => citemId === id && qty === quantity),
          ));
      if (isShown) return false;
      await dispatch(cartLoadThunks.loadItemsCart());
    } catch {
      return false;
    }
    const title = formatMessage({ id: 'ui.cart.changed' });
    const message = formatMessage({ id: 'ui.cart.changed_hint' });
    dispatch(toastActions.info({ title, message, dismissAfter: 6000 }));
    return true;
  };
}
