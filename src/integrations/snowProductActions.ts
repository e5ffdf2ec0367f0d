import { ACTION_TYPES } from '#/core/actionTypes';
import './snowProductLateRules';

export const snowProductActions = {
  /** Where the list of products from the connected service desk goes on. */
  loadSnowProductsSuccess: (pagination: {
    readonly next?: string | null;
    readonly prev?: string | null;
  }) => ({ type: ACTION_TYPES.LOAD_SNOW_PRODUCTS_SUCCESS, pagination }),
};
