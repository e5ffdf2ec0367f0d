/*
 * Builds the plain actions by which the asset commands tell the store how loads, saves and
 * removals went. Most loads follow one pattern: a start action, then either a success with the
 * records or a failure with the error. The bare import of `assetLateRules` is there for its side
 * effects and binds no name, so it must stay although it looks unused.
 */
import { ACTION_TYPES } from '#/core/actionTypes';
import type { Asset, PendingOrder, PendingOrderItem } from '../records';
import './assetLateRules';

/** What each action changes stands in `assetLateRules.ts`, and for the orders themselves in `orderRules.ts`. */
export const assetActions = {
  loadAssetsStart: () => ({ type: ACTION_TYPES.LOAD_ASSETS_START }),
  loadAssetsSuccess: (assetItems: readonly Asset[]) => ({
    type: ACTION_TYPES.LOAD_ASSETS_SUCCESS,
    assetItems,
  }),
  // Takes the error as it was thrown, whereas the failures of a single asset and of orders carry a
  // text.
  loadAssetsFailure: (error: unknown) => ({ type: ACTION_TYPES.LOAD_ASSETS_FAIL, error }),
  loadOneAssetStart: (id: number) => ({ type: ACTION_TYPES.LOAD_ONE_ASSET_START, id }),
  // The id travels beside the asset so that the action names the same entry as the start action
  // did.
  loadOneAssetSuccess: (id: number, asset: Asset) => ({
    type: ACTION_TYPES.LOAD_ONE_ASSET_SUCCESS,
    id,
    asset,
  }),
  loadOneAssetFail: (id: number, errorMsg: string) => ({
    type: ACTION_TYPES.LOAD_ONE_ASSET_FAIL,
    id,
    errorMsg,
  }),
  updateOneAssetSuccess: (id: number, asset: Asset) => ({
    type: ACTION_TYPES.UPDATE_ONE_ASSET_SUCCESS,
    id,
    asset,
  }),
  removeItemSuccess: (arrayID: readonly number[]) => ({
    type: ACTION_TYPES.REMOVE_ASSET_ITEM_SUCCESS,
    arrayID,
  }),
  removeItemFail: () => ({ type: ACTION_TYPES.REMOVE_ASSET_ITEM_FAIL }),
  resetAssetSuccess: () => ({ type: ACTION_TYPES.RESET_ASSET_SUCCESS }),
  clearAsset: () => ({ type: ACTION_TYPES.CLEAR_ASSET_ITEM }),

  getPendingOrdersStart: () => ({ type: ACTION_TYPES.GET_PENDING_ORDERS_START }),
  getPendingOrdersSuccess: (orders: readonly PendingOrder[]) => ({
    type: ACTION_TYPES.GET_PENDING_ORDERS_SUCCESS,
    orders,
  }),
  getPendingOrdersFail: (error: string) => ({ type: ACTION_TYPES.GET_PENDING_ORDERS_FAIL, error }),
  getPendingOrderItemsStart: (orderID: number) => ({
    type: ACTION_TYPES.GET_PENDING_ORDER_ITEMS_START,
    orderID,
  }),
  // Unlike its start action, this one carries no order id. Whoever dispatches it must make sure
  // that the lines belong to the order chosen at that moment.
  getPendingOrderItemsSuccess: (cartItems: readonly PendingOrderItem[]) => ({
    type: ACTION_TYPES.GET_PENDING_ORDER_ITEMS_SUCCESS,
    cartItems,
  }),
  getPendingOrderItemsFail: (error: string) => ({
    type: ACTION_TYPES.GET_PENDING_ORDER_ITEMS_FAIL,
    error,
  }),
  /** The request number of the order that was chosen. */
  setPendingOrderRequestID: (requestOrderID: string | null = null) => ({
    type: ACTION_TYPES.SET_PENDING_REQUEST_ORDER_ID,
    requestOrderID,
  }),

  startSupportModal: () => ({ type: ACTION_TYPES.ASSET_START_SUPPORT_MODAL }),
};
