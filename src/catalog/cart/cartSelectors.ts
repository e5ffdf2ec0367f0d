import { createSelector } from '@reduxjs/toolkit';
import { sumBy } from 'es-toolkit/math';
import type { RootState } from '#/core/store/rootState';
import { readAmount } from '../amounts';
import { PRODUCT_STATUSES, type Product } from '../records';

/** A line of the cart with its product. One whose product isn't loaded has no `id`. */
export type CartLine = Partial<Product> & { readonly citemId: number; readonly qty: number };

/** The lines of the open cart, in their order. */
export const getCartItems = createSelector(
  [({ entities }: RootState) => entities.products, ({ cart }: RootState) => cart.cartItems],
  (products, entries): readonly CartLine[] =>
    entries.map(({ citemId, id, qty }) => ({ ...products.entities[id], citemId, qty })),
);

/** How many things lie in the cart. */
export const getCartTotalQty = createSelector(
  [({ cart }: RootState) => cart.cartItems],
  (entries) => sumBy(entries, ({ qty }) => qty || 0),
);

/** What they cost together, without those that can't be had any more. */
export const getCartTotal = createSelector([getCartItems], (lines) =>
  sumBy(lines.filter(isForSale), ({ price, qty }) => readAmount(price) * (qty || 1)),
);

/** Whether the product of a line can still be ordered. */
export function isForSale({ id, status = PRODUCT_STATUSES.ACTIVE }: CartLine): boolean {
  return id !== undefined && status === PRODUCT_STATUSES.ACTIVE;
}

/** How many of a product lie in the cart; null when it isn't there. */
export function getCartQty(state: RootState, productId: number | null | undefined): number | null {
  return getCartItems(state).find(({ id }) => id !== undefined && id === productId)?.qty ?? null;
}

/** The products whose questions are still open, the first that came first. */
export const getWaitingProducts = createSelector(
  [
    ({ cart }: RootState) => cart.productsToBeFulfilled,
    ({ cart }: RootState) => cart.productsToBeFulfilledOrder,
  ],
  (quantities, order): readonly number[] => {
    const waiting = Object.keys(quantities).map(Number);
    return [
      ...order.filter((id) => waiting.includes(id)),
      ...waiting.filter((id) => !order.includes(id)),
    ];
  },
);
