import type { shopModalActions } from './shopModalActions';
import { shopModalReducer } from './shopModalState';

shopModalReducer.add<typeof shopModalActions>({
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
