import { ACTION_TYPES } from '#/core/actionTypes';
import type { ProductResult } from '#/search/records';
import './shopModalLateRules';

export const shopModalActions = {
  /** The picture that the gallery of a product in the dialog shows. */
  setActiveImage: (productID: number, position: number) => ({
    type: ACTION_TYPES.SHOP_MODAL_ACTIVE_IMAGE,
    position,
    productID,
  }),
  resetSelectedProduct: () => ({ type: ACTION_TYPES.LOAD_ONE_PRODUCT_RESET }),
  searchStart: () => ({ type: ACTION_TYPES.SHOP_MODAL_SEARCH_START }),
  searchReset: () => ({ type: ACTION_TYPES.SHOP_MODAL_SEARCH_RESET }),
  searchSuccess: (results: readonly ProductResult[]) => ({
    type: ACTION_TYPES.SHOP_MODAL_SEARCH_SUCCESS,
    results,
  }),
  searchFail: () => ({ type: ACTION_TYPES.SHOP_MODAL_SEARCH_FAIL }),
};
