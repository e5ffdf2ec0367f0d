import { useEffect } from 'react';
import { useHistory } from '#/core/routes/routerContext';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { watchSession } from '#/core/store/sessionEnd';
import { cartThunks } from '../cart/cartCommands';
import { isShopAddress } from '../isShopAddress';

/**
 * Whoever leaves the shop leaves the cart, and what lies in it goes back to the shelves. Another language or a search
 * only draws the shop anew.
 */
export function useClearedCart(): void {
  const dispatch = useAppDispatch();
  const history = useHistory();
  useEffect(() => {
    const hasSessionEnded = watchSession();
    return () => {
      setTimeout(() => {
        if (hasSessionEnded() || isShopAddress(history.location.pathname)) return;
        dispatch(cartThunks.clearAllCartItems()).catch(passOver);
      });
    };
  }, [dispatch, history]);
}
