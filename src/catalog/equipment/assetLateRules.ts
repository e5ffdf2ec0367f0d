/*
 * Adds the rules for loading, changing and removing assets, and for pending orders, to a reducer
 * that assetState creates with the support channel rules alone. Nothing is exported, so the rules
 * exist only once something imports the module for that effect. Each rule either changes the state
 * it is given or returns a new one, never both. isEquipmentLoading reads the flags and errors set
 * here.
 */
import type { assetActions } from './assetActions';
import { assetReducer, NO_ORDER, NO_ORDERS } from './assetState';

assetReducer.add<typeof assetActions>({
  LOAD_ASSETS_START: (state) => {
    state.isLoading = true;
    state.loaded = false;
  },
  LOAD_ASSETS_SUCCESS: (state, { assetItems }) => ({
    ...state,
    assetItems,
    error: null,
    isLoading: false,
    loaded: true,
  }),
  // An error ends the wait in isEquipmentLoading although loaded is false.
  LOAD_ASSETS_FAIL: (state, { error }) => {
    state.error = error;
    state.isLoading = false;
    state.loaded = false;
  },
  REMOVE_ASSET_ITEM_SUCCESS: (state, { arrayID }) => {
    state.assetItems = state.assetItems.filter(({ id }) => !arrayID.includes(id));
    state.isLoading = false;
    state.loaded = true;
  },
  CLEAR_ASSET_ITEM: (state) => {
    state.assetItems = [];
    state.isLoading = false;
    state.loaded = true;
  },

  LOAD_ONE_ASSET_START: (state, { id }) => {
    state.isLoadingAssetStatus[id] = true;
  },
  // The id may come as text: "7" replaces the asset with id 7 where it stands, and an asset not
  // yet in the list goes to its end.
  LOAD_ONE_ASSET_SUCCESS: (state, { id, asset }) => {
    const isKnown = state.assetItems.some((known) => known.id === Number(id));
    return {
      ...state,
      assetItems: isKnown
        ? state.assetItems.map((known) => (known.id === Number(id) ? asset : known))
        : [...state.assetItems, asset],
      isLoadingAssetStatus: { ...state.isLoadingAssetStatus, [id]: false },
    };
  },
  LOAD_ONE_ASSET_FAIL: (state, { id }) => {
    state.isLoadingAssetStatus[id] = false;
  },
  // Replaces only: unlike LOAD_ONE_ASSET_SUCCESS, an unknown id adds nothing.
  UPDATE_ONE_ASSET_SUCCESS: (state, { id, asset }) => ({
    ...state,
    assetItems: state.assetItems.map((known) => (known.id === Number(id) ? asset : known)),
    isLoading: false,
    loaded: true,
  }),

  GET_PENDING_ORDERS_START: (state) => {
    state.pendingOrders.error = null;
    state.pendingOrders.isLoading = true;
  },
  // Keeps just the ids, in the order of the answer; selectPendingOrders looks up the records,
  // which orderRules stores on the same action.
  GET_PENDING_ORDERS_SUCCESS: (state, { orders }) => {
    state.pendingOrders = { ...NO_ORDERS, values: orders.map(({ id }) => id) };
  },
  GET_PENDING_ORDERS_FAIL: (state, { error }) => {
    state.pendingOrders = { ...NO_ORDERS, values: null, error };
  },
  GET_PENDING_ORDER_ITEMS_START: (state, { orderID }) => {
    state.selectedPendingOrder = { ...NO_ORDER, id: orderID, isLoading: true, items: null };
  },
  // The id comes from the start rule through the spread, so that rule has to run first.
  GET_PENDING_ORDER_ITEMS_SUCCESS: (state, { cartItems }) => ({
    ...state,
    selectedPendingOrder: { ...state.selectedPendingOrder, isLoading: false, items: cartItems },
  }),
  GET_PENDING_ORDER_ITEMS_FAIL: (state, { error }) => {
    state.selectedPendingOrder.error = error;
    state.selectedPendingOrder.isLoading = false;
  },
  SET_PENDING_REQUEST_ORDER_ID: (state, { requestOrderID }) => {
    state.selectedPendingOrderID = requestOrderID;
  },

  ASSET_START_SUPPORT_MODAL: (state) => {
    state.isSupportModalOpen = true;
  },
});
