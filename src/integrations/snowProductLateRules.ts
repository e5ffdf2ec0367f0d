import { integrationReducer } from './integrationState';
import type { snowProductActions } from './snowProductActions';

integrationReducer.add<typeof snowProductActions>({
  LOAD_SNOW_PRODUCTS_SUCCESS: (state, { pagination }) => {
    state.snowProducts.pagination = pagination;
  },
});
