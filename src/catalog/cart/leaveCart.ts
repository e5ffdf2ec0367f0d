import type { Command } from '#/core/store/command';
import { watchSession } from '#/core/store/sessionEnd';
import { cartActions } from './cartActions';
import { cartItemThunks, waitForPresses } from './cartItemCommands';
import { waitForCartLoads } from './cartLoadCommands';
import { getWaitingProducts } from './cartSelectors';
import { shoppingWindows } from './shoppingWindows';

let departures = 0;

/** Gives what tells later whether somebody has left the cart since. */
export function watchDeparture(): () => boolean {
  const before = departures;
  return () => departures !== before;
}

/**
 * Whoever leaves the shop leaves the cart: what lies in it, what is still on its way there, and what waits for answers.
 * Another window may still need what lies in it.
 */
export function leaveCart(isBack: () => boolean = () => false): Command<Promise<void>> {
  return async (dispatch, getState) => {
    departures += 1;
    const hasSessionEnded = watchSession();
    await waitForPresses();
    await waitForCartLoads();
    if (hasSessionEnded() || isBack()) return;
    for (const productId of getWaitingProducts(getState())) {
      dispatch(cartActions.fulfillmentQuestionsFinished(productId));
    }
    await shoppingWindows.whenEmpty(() => dispatch(cartItemThunks.clearAllCartItems()));
  };
}
