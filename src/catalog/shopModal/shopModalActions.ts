import { ACTION_TYPES } from '#/core/actionTypes';
import type { ProductResult } from '#/search/records';
import './shopModalLateRules';

/** The dialog itself keeps which product and picture are open in it: the first two change nothing here. */
export const shopModalActions = {
  setActiveImage: (productID: number, position: number) => ({
    type: ACTION_TYPES.SHOP_MODAL_ACTIVE_IMAGE,
    productID,
    position,
  }),
  /** Somebody has left the product that was open. */
  resetSelectedProduct: () => ({ type: ACTION_TYPES.LOAD_ONE_PRODUCT_RESET }),
  searchStart: () => ({ type: ACTION_TYPES.SHOP_MODAL_SEARCH_START }),
  searchReset: () => ({ type: ACTION_TYPES.SHOP_MODAL_SEARCH_RESET }),
  searchSuccess: (results: readonly ProductResult[]) => ({
    type: ACTION_TYPES.SHOP_MODAL_SEARCH_SUCCESS,
    results,
  }),
  searchFail: () => ({ type: ACTION_TYPES.SHOP_MODAL_SEARCH_FAIL }),
};
