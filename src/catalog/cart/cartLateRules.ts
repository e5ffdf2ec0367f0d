import type { Draft } from '@reduxjs/toolkit';
import { sumBy } from 'es-toolkit/math';
import { catalogReducer } from '../catalogState';
import type { cartActions } from './cartActions';
import { cartReducer, EMPTY_CART, type CartEntry, type CartState } from './cartState';

cartReducer.add<typeof cartActions>({
  LOAD_CART_START: (state) => {
    state.cartItems = [];
    state.isLoading = true;
    state.loaded = false;
  },
  LOAD_CART_ISLOADING: (state) => {
    state.isLoading = true;
    state.loaded = false;
  },
  LOAD_CART_ISLOADING_END: (state, { hasNoCart }) => {
    state.isLoading = false;
    if (!hasNoCart) return;
    state.id = null;
    state.status = null;
  },
  LOAD_CART_SUCCESS: (state) => {
    finishLoading(state);
    state.error = null;
  },
  LOAD_CART_FAIL: (state, { error }) => {
    state.error = error;
    state.isLoading = false;
    state.loaded = false;
    state.removeCatalogItemID = 0;
  },
  LOAD_CART_USER_SUCCESS: (state, { userCart, stillLoading }) => {
    state.assigned_to = userCart.assigned_to ?? null;
    state.id = userCart.id;
    state.isLoading = stillLoading;
    state.num_items = userCart.num_sum_items ?? null;
    state.requested_for = userCart.requested_for ?? null;
    state.requester = userCart.requester ?? null;
    state.status = userCart.status;
    state.url = userCart.url ?? null;
  },
  LOAD_NO_CART_SUCCESS: (state) => {
    state.isLoading = false;
    state.loaded = true;
  },
  RESET_CART_SUCCESS: () => EMPTY_CART,

  FILL_CART_SUCCESS: (state, { cartItem }) => {
    const position = findEntry(state, cartItem.citemId);
    if (position < 0) state.cartItems.push(cartItem);
    else state.cartItems[position] = cartItem;
    state.num_items = countItems(state.cartItems);
  },
  UPDATE_CART_SUCCESS: (state, { product }) => {
    const entry = state.cartItems[findEntry(state, product.id)];
    if (entry) entry.qty = product.quantity;
    finishLoading(state);
    state.error = null;
  },
  REMOVE_CATALOG_ITEM_START: (state, { removeCatalogItemID }) => {
    state.isLoading = true;
    state.removeCatalogItemID = removeCatalogItemID;
  },
  REMOVE_CART_ITEM: (state, { citemId }) => {
    state.cartItems = state.cartItems.filter((entry) => entry.citemId !== citemId);
    state.removeCatalogItemID = 0;
    finishLoading(state);
  },
  CLEAR_CART_ITEM: (state) => {
    state.cartItems = [];
    finishLoading(state);
  },
  ADD_CATALOG_ITEM_START: (state, { addingCatalogItemID }) => {
    state.addingCatalogItemID = addingCatalogItemID;
    state.isLoading = true;
  },
  ADD_CATALOG_ITEM_SUCCESS: endAdding,
  ADD_CATALOG_ITEM_FAILURE: endAdding,

  FULFILLMENT_QUESTIONS_STARTED: (state, { productId, quantity }) => {
    if (!(productId in state.productsToBeFulfilled)) {
      state.productsToBeFulfilledOrder.push(productId);
    }
    state.productsToBeFulfilled[productId] = quantity;
  },
  FULFILLMENT_QUESTIONS_ANSWERED: (state, { productId }) => {
    delete state.productsToBeFulfilled[productId];
    state.productsToBeFulfilledOrder = state.productsToBeFulfilledOrder.filter(
      (id) => id !== productId,
    );
    state.isLoading = false;
  },

  LOAD_CART_WF_START: (state) => {
    state.isLoadingWFCart = true;
  },
  LOAD_CART_WF_STOP: (state) => {
    state.isLoadingWFCart = false;
  },

  LOAD_TASK_CART_START: (state) => {
    state.isLoadingTaskCart = true;
  },
  LOAD_TASK_CART_SUCCESS: (state) => {
    state.isLoadingTaskCart = false;
  },
  LOAD_TASK_CART_FAIL: (state) => {
    state.isLoadingTaskCart = false;
  },
  LOAD_TASK_CART_ITEMS_START: (state) => {
    state.isLoadingTaskCartItems = true;
  },
  LOAD_TASK_CART_ITEMS_SUCCESS: (state, { id, cart }) => ({
    ...state,
    isLoadingTaskCartItems: false,
    tasksCarts: { ...state.tasksCarts, [id]: cart },
  }),
  LOAD_TASK_CART_ITEMS_FAIL: (state) => {
    state.isLoadingTaskCartItems = false;
  },
  UPDATE_TASK_CART_STATUS: (state, { id, status }) => {
    state.tasksCarts[id] = { ...(state.tasksCarts[id] ?? { items: [] }), status };
  },
});

catalogReducer.add<typeof cartActions>({
  CART_OPEN_MODAL: (state) => {
    state.shopCartOpened = true;
  },
  CART_CLOSE_MODAL: (state) => {
    state.shopCartOpened = false;
  },
});

function finishLoading(state: Draft<CartState>): void {
  state.isLoading = false;
  state.loaded = true;
  state.num_items = countItems(state.cartItems);
}

function endAdding(state: Draft<CartState>): void {
  state.addingCatalogItemID = 0;
  state.isLoading = false;
}

function findEntry({ cartItems }: Draft<CartState>, citemId: number): number {
  return cartItems.findIndex((entry) => entry.citemId === citemId);
}

function countItems(entries: readonly CartEntry[]): number {
  return sumBy(entries, ({ qty }) => qty || 0);
}
