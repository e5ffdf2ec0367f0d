import { ACTION_TYPES } from '#/core/actionTypes';
import type { Cart, CartItem } from '../records';
import './cartLateRules';
import type { CartEntry, TaskCart } from './cartState';

/** What each action changes stands in `cartLateRules.ts`. */
export const cartActions = {
  loadCartStart: () => ({ type: ACTION_TYPES.LOAD_CART_START }),
  cartIsloading: () => ({ type: ACTION_TYPES.LOAD_CART_ISLOADING }),
  loadCartSuccess: () => ({ type: ACTION_TYPES.LOAD_CART_SUCCESS }),
  loadCartFailure: (error?: unknown) => ({ type: ACTION_TYPES.LOAD_CART_FAIL, error }),
  /** With `true` the person has no open cart: the one that was held is none of theirs any more. */
  loadUserCartLoadingEnd: (hasNoCart = false) => ({
    type: ACTION_TYPES.LOAD_CART_ISLOADING_END,
    hasNoCart,
  }),
  loadUserCartSuccess: (userCart: Cart, stillLoading = false) => ({
    type: ACTION_TYPES.LOAD_CART_USER_SUCCESS,
    userCart,
    stillLoading,
  }),
  loadNoCartSuccess: () => ({ type: ACTION_TYPES.LOAD_NO_CART_SUCCESS }),
  resetCartSuccess: () => ({ type: ACTION_TYPES.RESET_CART_SUCCESS }),

  fillCartSuccess: (cartItem: CartEntry) => ({ type: ACTION_TYPES.FILL_CART_SUCCESS, cartItem }),
  updateCartSuccess: (product: CartItem) => ({ type: ACTION_TYPES.UPDATE_CART_SUCCESS, product }),
  removeItemStart: (removeCatalogItemID: number) => ({
    type: ACTION_TYPES.REMOVE_CATALOG_ITEM_START,
    removeCatalogItemID,
  }),
  removeItem: (citemId: number) => ({ type: ACTION_TYPES.REMOVE_CART_ITEM, citemId }),
  clearCart: () => ({ type: ACTION_TYPES.CLEAR_CART_ITEM }),
  addCatalogItemStart: (addingCatalogItemID: number) => ({
    type: ACTION_TYPES.ADD_CATALOG_ITEM_START,
    addingCatalogItemID,
  }),
  addCatalogItemSuccess: () => ({ type: ACTION_TYPES.ADD_CATALOG_ITEM_SUCCESS }),
  addCatalogItemFailure: () => ({ type: ACTION_TYPES.ADD_CATALOG_ITEM_FAILURE }),

  /** The product waits for the answers to its questions. */
  fulfillmentQuestionsStarted: (productId: number, quantity: number) => ({
    type: ACTION_TYPES.FULFILLMENT_QUESTIONS_STARTED,
    productId,
    quantity,
  }),
  /** Answered, or given up. */
  fulfillmentQuestionsFinished: (productId: number) => ({
    type: ACTION_TYPES.FULFILLMENT_QUESTIONS_ANSWERED,
    productId,
  }),

  /** Of a fill from a workflow's choices. */
  startLoadCartWF: () => ({ type: ACTION_TYPES.LOAD_CART_WF_START }),
  stopLoadCartWF: () => ({ type: ACTION_TYPES.LOAD_CART_WF_STOP }),

  loadTaskCartStart: () => ({ type: ACTION_TYPES.LOAD_TASK_CART_START }),
  loadTaskCartSuccess: () => ({ type: ACTION_TYPES.LOAD_TASK_CART_SUCCESS }),
  loadTaskCartFail: () => ({ type: ACTION_TYPES.LOAD_TASK_CART_FAIL }),
  loadTaskCartItemsStart: () => ({ type: ACTION_TYPES.LOAD_TASK_CART_ITEMS_START }),
  loadTaskCartItemsSuccess: (id: number, cart: TaskCart) => ({
    type: ACTION_TYPES.LOAD_TASK_CART_ITEMS_SUCCESS,
    id,
    cart,
  }),
  loadTaskCartItemsFail: () => ({ type: ACTION_TYPES.LOAD_TASK_CART_ITEMS_FAIL }),
  updateTaskCartStatus: (id: number, status: string) => ({
    type: ACTION_TYPES.UPDATE_TASK_CART_STATUS,
    id,
    status,
  }),

  cartOpenModal: () => ({ type: ACTION_TYPES.CART_OPEN_MODAL }),
  cartCloseModal: () => ({ type: ACTION_TYPES.CART_CLOSE_MODAL }),
};
