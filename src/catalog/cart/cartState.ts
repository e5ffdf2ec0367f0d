import { tableReducer } from '#/core/store/tableReducer';
import type { Product } from '../records';

/** One line of the cart; the product itself lies with the shared records. */
export interface CartEntry {
  readonly citemId: number;
  /** Of the product. */
  readonly id: number;
  readonly qty: number;
}

/** What was ordered with a purchase request. Amounts are formatted. */
export interface TaskCart {
  readonly items: readonly (Product & {
    readonly quantity?: number;
    readonly priceTotal: string;
  })[];
  readonly status?: string;
  readonly total?: string;
}

/** The open cart of the signed-in person. */
export interface CartState {
  /** 0 while nothing is being added. */
  readonly addingCatalogItemID: number;
  readonly assigned_to: number | null;
  readonly cartItems: readonly CartEntry[];
  readonly error: unknown;
  readonly id: number | null;
  readonly isLoading: boolean;
  readonly isLoadingTaskCart: boolean;
  readonly isLoadingTaskCartItems: boolean;
  readonly isLoadingWFCart: boolean;
  readonly loaded: boolean;
  readonly num_items: number | null;
  /** Quantities of products whose questions are still open, by product; `getWaitingProducts` gives them in order. */
  readonly productsToBeFulfilled: Readonly<Record<number, number>>;
  /** The same products in the order in which they came. */
  readonly productsToBeFulfilledOrder: readonly number[];
  /** 0 while nothing is being removed. */
  readonly removeCatalogItemID: number;
  readonly requested_for: number | null;
  readonly requester: number | null;
  readonly status: string | null;
  /** Carts of purchase requests, by task. */
  readonly tasksCarts: Readonly<Record<number, TaskCart>>;
  readonly url: string | null;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly cart: CartState;
  }
}

export const EMPTY_CART: CartState = {
  addingCatalogItemID: 0,
  assigned_to: null,
  cartItems: [],
  error: null,
  id: null,
  isLoading: false,
  isLoadingTaskCart: false,
  isLoadingTaskCartItems: false,
  isLoadingWFCart: false,
  loaded: false,
  num_items: null,
  productsToBeFulfilled: {},
  productsToBeFulfilledOrder: [],
  removeCatalogItemID: 0,
  requested_for: null,
  requester: null,
  status: null,
  tasksCarts: {},
  url: null,
};

/** Its rules load with the cart's actions. */
export const cartReducer = tableReducer<CartState>(EMPTY_CART);
