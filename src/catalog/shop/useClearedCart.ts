import { useEffect } from 'react';
import { useHistory } from '#/core/routes/routerContext';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { watchSession } from '#/core/store/sessionEnd';
import { cartThunks } from '../cart/cartCommands';
import { shoppingWindows } from '../cart/shoppingWindows';
import { isShopAddress } from '../isShopAddress';

/**
 * Whoever leaves the shop leaves the cart, and what lies in it goes back to the shelves, unless another window is still
 * there. Another language or a search only draws the shop anew.
 */
export function useClearedCart(): void {
  const dispatch = useAppDispatch();
  const history = useHistory();
  useEffect(() => {
    const hasSessionEnded = watchSession();
    const leave = shoppingWindows.enter();
    return () => {
      leave();
      setTimeout(() => {
        if (hasSessionEnded() || isShopAddress(history.location.pathname)) return;
        const clear = () => dispatch(cartThunks.clearAllCartItems());
        shoppingWindows.whenEmpty(clear).catch(passOver);
      });
    };
  }, [dispatch, history]);
}
