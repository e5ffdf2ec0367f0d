import { ACTION_TYPES } from '#/core/actionTypes';
import type { CatalogCategory, ProductFamily } from '#/catalog/records';
import './dpcLateRules';
import type { ReferenceProduct } from './dpcState';

/** Of the reference catalog. What each action changes stands in `dpcLateRules.ts`. */
export const dpcActions = {
  loadDpcStart: () => ({ type: ACTION_TYPES.DPC_LOADING_START }),
  loadDpcError: (error: unknown) => ({ type: ACTION_TYPES.DPC_LOADING_ERROR, error }),
  loadDpcSuccess: (
    products: readonly ReferenceProduct[],
    count: number,
    next: string | null,
    previous: string | null,
  ) => ({ type: ACTION_TYPES.DPC_LOADING_SUCCESS, products, count, next, previous }),
  loadSingleProductStart: () => ({ type: ACTION_TYPES.DPC_LOAD_SINGLE_START }),
  loadSingleProductError: () => ({ type: ACTION_TYPES.DPC_LOAD_SINGLE_ERROR }),
  loadSingleProductSuccess: (currentProduct: ReferenceProduct) => ({
    type: ACTION_TYPES.DPC_LOAD_SINGLE_SUCCESS,
    currentProduct,
  }),
  setProductFamilyStart: () => ({ type: ACTION_TYPES.DPC_SET_PRODUCT_FAMILY_START }),
  setProductFamilyFail: () => ({ type: ACTION_TYPES.DPC_SET_PRODUCT_FAMILY_FAIL }),
  setProductFamilySuccess: (productFamily: ProductFamily | null) => ({
    type: ACTION_TYPES.DPC_SET_PRODUCT_FAMILY_SUCCESS,
    productFamily,
  }),

  loadTopCategoriesStart: () => ({ type: ACTION_TYPES.DPC_TOP_CATEGORIES_LOADING_START }),
  loadTopCategoriesError: () => ({ type: ACTION_TYPES.DPC_TOP_CATEGORIES_LOADING_ERROR }),
  loadTopCategoriesSuccess: (categories: readonly CatalogCategory[]) => ({
    type: ACTION_TYPES.DPC_TOP_CATEGORIES_LOADING_SUCCESS,
    categories,
  }),
  loadSubCategoriesStart: () => ({ type: ACTION_TYPES.DPC_SUB_CATEGORIES_LOADING_START }),
  loadSubCategoriesError: () => ({ type: ACTION_TYPES.DPC_SUB_CATEGORIES_LOADING_ERROR }),
  loadSubCategoriesSuccess: (subcategories: readonly CatalogCategory[]) => ({
    type: ACTION_TYPES.DPC_SUB_CATEGORIES_LOADING_SUCCESS,
    subcategories,
  }),
  setCurrentDPCCategory: (currentCategory: number, isSubCategory = false) => ({
    type: ACTION_TYPES.DPC_SET_CATEGORY,
    currentCategory,
    isSubCategory,
  }),

  addDpcProductSelect: (productEid: string) => ({
    type: ACTION_TYPES.DPC_SELECTED_ADD_PRODUCT,
    productEid,
  }),
  removeDpcProductSelect: (productEid: string) => ({
    type: ACTION_TYPES.DPC_SELECTED_REMOVE_PRODUCT,
    productEid,
  }),
  removeDpcProduct: (eid: string) => ({ type: ACTION_TYPES.DPC_REMOVE_PRODUCT_EID, eid }),
  includeItemsIHaveIsChecked: () => ({ type: ACTION_TYPES.DPC_INCLUDE_ITEMS_I_HAVE }),
  setOrderByFilter: (orderBy: string) => ({ type: ACTION_TYPES.DPC_SET_ORDER_BY, orderBy }),

  copyToCatalogStart: () => ({ type: ACTION_TYPES.DPC_COPY_TO_CATALOG_START }),
  copyToCatalogError: () => ({ type: ACTION_TYPES.DPC_COPY_TO_CATALOG_ERROR }),
  copyToCatalogSuccess: () => ({ type: ACTION_TYPES.DPC_COPY_TO_CATALOG_SUCCESS }),

  /** The product whose fields are copied into one of the company's own, and which of them. */
  setDpcCopyProductId: (productID: number) => ({
    type: ACTION_TYPES.DPC_SET_COPY_PRODUCT_ID,
    productID,
  }),
  setCopyAttributesProduct: (key: string) => ({
    type: ACTION_TYPES.SET_COPY_ATTRIBUTES_PRODUCT,
    key,
  }),
  removeCopyAttributesProduct: (key: string) => ({
    type: ACTION_TYPES.REMOVE_COPY_ATTRIBUTES_PRODUCT,
    key,
  }),
  resetCopyAttributesProduct: () => ({ type: ACTION_TYPES.RESET_COPY_ATTRIBUTES_PRODUCT }),
  clearCopyAttributesProduct: () => ({ type: ACTION_TYPES.DPC_CLEAR_ATTRIBUTES_PRODUCT }),
};
