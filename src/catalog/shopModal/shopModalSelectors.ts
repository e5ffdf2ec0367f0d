import type { RootState } from '#/core/store/rootState';
import { getCartQty } from '../cart/cartSelectors';

/** The gallery picture of the product that the dialog shows. */
export function getShopModalActiveImage({ shopModal }: RootState): number {
  return shopModal.activeImage[shopModal.selectedProduct?.id ?? 0] ?? 0;
}

/** How many of that product lie in the cart, or null. */
export function getShopModalCartQty(state: RootState): number | null {
  return getCartQty(state, state.shopModal.selectedProduct?.id);
}
