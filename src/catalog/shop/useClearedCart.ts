import { useEffect } from 'react';
import { useHistory } from '#/core/routes/routerContext';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { watchSession } from '#/core/store/sessionEnd';
import { leaveCart } from '../cart/leaveCart';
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
        const isBack = () => isShopAddress(history.location.pathname);
        if (!hasSessionEnded() && !isBack()) dispatch(leaveCart(isBack)).catch(passOver);
      });
    };
  }, [dispatch, history]);
}
