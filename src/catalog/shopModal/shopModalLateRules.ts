import type { catalogActions } from '../catalogActions';
import type { shopModalActions } from './shopModalActions';
import { shopModalReducer } from './shopModalState';

shopModalReducer.add<typeof catalogActions | typeof shopModalActions>({
  // Whoever loads a product, and wherever: it is then the one that the dialog shows.
  LOAD_ONE_PRODUCT_START: (state) => {
    state.error = false;
    state.isLoadingProduct = true;
  },
  LOAD_ONE_PRODUCT_SUCCESS: (state, { product }) => ({
    ...state,
    error: false,
    isLoadingProduct: false,
    selectedProduct: product,
  }),
  LOAD_ONE_PRODUCT_FAIL: (state) => {
    state.error = true;
    state.isLoadingProduct = false;
  },
  LOAD_ONE_PRODUCT_RESET: (state) => {
    state.error = false;
    state.isLoadingProduct = false;
    state.selectedProduct = null;
  },
  SHOP_MODAL_ACTIVE_IMAGE: (state, { productID, position }) => {
    state.activeImage[productID] = position;
  },
  SHOP_MODAL_SEARCH_START: (state) => {
    state.error = false;
    state.isLoading = true;
  },
  SHOP_MODAL_SEARCH_SUCCESS: (state, { results }) => ({
    ...state,
    error: false,
    isLoading: false,
    results,
  }),
  SHOP_MODAL_SEARCH_FAIL: (state) => {
    state.error = true;
    state.isLoading = false;
  },
  SHOP_MODAL_SEARCH_RESET: (state) => {
    state.error = false;
    state.isLoading = false;
    state.results = null;
  },
});
