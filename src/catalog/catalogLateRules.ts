import { uniqBy } from 'es-toolkit/array';
import type { catalogActions } from './catalogActions';
import { catalogReducer } from './catalogState';
import { readShelf } from './readShelf';

catalogReducer.add<typeof catalogActions>({
  LOAD_CATEGORIES_START: (state) => {
    state.isLoadingCategories = true;
    state.isLoadingDoneSubCatsMap = {};
    state.subCategories = {};
  },
  LOAD_CATEGORIES_SUCCESS: (state, { categories }) => ({
    ...state,
    categories: categories.map(readShelf),
    error: null,
    isLoadingCategories: false,
    isLoadingDoneCategories: true,
  }),
  LOAD_CATEGORIES_FAIL: (state, { error }) => {
    state.error = error;
    state.isLoadingCategories = false;
    state.isLoadingDoneCategories = true;
  },
  LOAD_SUBCATEGORIES_START: (state, { categoryId }) => {
    state.isLoadingDoneSubCatsMap[categoryId] = false;
    state.isLoadingSubCategories = true;
  },
  LOAD_SUBCATEGORIES_SUCCESS: (state, { categoryId, subcategories = [] }) => ({
    ...state,
    error: null,
    isLoadingDoneSubCatsMap: { ...state.isLoadingDoneSubCatsMap, [categoryId]: true },
    isLoadingSubCategories: false,
    subCategories: { ...state.subCategories, [categoryId]: subcategories.map(readShelf) },
  }),
  LOAD_SUBCATEGORIES_FAIL: (state, { categoryId, error }) => {
    state.error = error;
    state.isLoadingDoneSubCatsMap[categoryId] = true;
    state.isLoadingSubCategories = false;
  },
  LOAD_ALL_SUBCATEGORIES_START: (state) => {
    state.isLoadingSubCategories = true;
  },
  LOAD_ALL_SUBCATEGORIES_SUCCESS: (state, { subcategories, pagination }) => ({
    ...state,
    allSubcategories: uniqBy(
      [...state.allSubcategories, ...subcategories.map(readShelf)],
      ({ id }) => id,
    ),
    allSubcategoriesLoaded: true,
    isLoadingSubCategories: false,
    subCatPagination: pagination,
  }),
  LOAD_ALL_SUBCATEGORIES_FAIL: (state) => {
    state.isLoadingSubCategories = false;
  },
  CATALOG_BROWSE: (state, { categoryId, subCategoryId }) => {
    state.selectedCategoryId = categoryId;
    state.selectedSubCategoryId = subCategoryId;
  },
  SET_CATALOG_SELECTED_CATEGORY: (state, { categoryId }) => {
    state.selectedCategoryId = categoryId;
  },
  SET_CATALOG_SELECTED_SUBCATEGORY: (state, { subCategoryId }) => {
    state.selectedSubCategoryId = subCategoryId;
  },

  LOAD_PRODUCTS_START: (state, { categoryId }) => {
    state.isLoadingProducts = true;
    if (categoryId == null || categoryId === state.selectedSubCategory) return;
    state.selectedSubCategory = categoryId;
    // They belong to another shelf, also where the first page of this one doesn't come.
    state.count = null;
    state.searchResultsOrder = [];
  },
  LOAD_PRODUCTS_SUCCESS: (state, { categoryPath, count, searchResultsOrder }) => {
    if (categoryPath) {
      const { categoryId, subCategoryId } = categoryPath;
      (state.isLoadingDoneProductsMap[categoryId ?? ''] ??= {})[subCategoryId ?? ''] = true;
    }
    state.count = count;
    state.error = null;
    state.isLoadingProducts = false;
    state.isSearching = false;
    state.searchResultsOrder = searchResultsOrder && [...searchResultsOrder];
  },
  LOAD_PRODUCTS_FAIL: (state, { error }) => {
    state.error = error;
    state.isLoadingProducts = false;
  },
  IS_SEARCHING_START: (state) => {
    state.isSearching = true;
  },

  LOAD_ONE_PRODUCT_START: (state, { productId }) => {
    state.isLoadingProductDetail = true;
    state.isLoadingProductStatus[productId] = true;
  },
  LOAD_ONE_PRODUCT_SUCCESS: endProductLoad,
  LOAD_ONE_PRODUCT_FAIL: endProductLoad,
  SET_ACTIVE_PRODUCT: (state, { productID }) => {
    state.selectedProductId = productID;
  },
  SET_CATALOG_ACTIVE_RPODUCT_GALLERY_IMAGE: (state, { productID, position }) => {
    state.activeProductGalleryImage[productID] = position;
  },
  UPDATE_PRODUCTS_IMAGES_START: (state) => {
    state.error = null;
    state.isLoadingImages = true;
  },
  UPDATE_PRODUCTS_IMAGES_SUCCESS: (state) => {
    state.error = null;
    state.isLoadingImages = false;
  },
  UPDATE_PRODUCTS_IMAGES_ERROR: (state, { error }) => {
    state.error = error;
    state.isLoadingImages = false;
  },
  LOAD_PFAMILY_SUCCESS: (state, { id, productFamily }) => ({
    ...state,
    productFamilies: { ...state.productFamilies, [id]: productFamily },
  }),

  LOAD_FUL_OPTS_SUCCESS: (state, { productId, fulfillmentOptions }) => ({
    ...state,
    fulfillmentOptions: { ...state.fulfillmentOptions, [productId]: fulfillmentOptions },
  }),
  LOAD_FUL_ANSWERS_SUCCESS: (state, { productId, fulfillmentAnswers }) => ({
    ...state,
    fulfillmentAnswers: { ...state.fulfillmentAnswers, [productId]: fulfillmentAnswers },
  }),
  SAVE_FUL_ANSWERS_START: (state, { productId }) => {
    state.isSavingFulfillmentAnswers[productId] = true;
  },
  SAVE_FUL_ANSWERS_SUCCESS: (state, { productId }) => {
    state.isSavingFulfillmentAnswers[productId] = false;
  },
  SAVE_FUL_ANSWERS_FAIL: (state, { productId }) => {
    state.isSavingFulfillmentAnswers[productId] = false;
  },

  CREATE_NEW_PRODUCT_START: (state) => {
    state.newProductIsLoading = true;
  },
  CREATE_NEW_PRODUCT_ERROR: (state) => {
    state.newProductIsLoading = false;
  },
  CREATE_NEW_PRODUCT_SUCCESS: (state) => {
    state.newProductIsLoading = false;
  },
  SAVE_TEMPORARY_PRODUCT_IMAGE: (state, { img }) => {
    state.temporaryImages.push(img);
  },
  CLEAR_TEMPORARY_PRODUCT_IMAGE: (state) => {
    state.temporaryImages = [];
  },
  REPLACE_TEMPORARY_PRODUCT_IMAGE: (state, { images }) => {
    state.temporaryImages = [...images];
  },
  DELETE_TEMPORARY_PRODUCT_IMAGE: (state, { imageID }) => {
    state.temporaryImages = state.temporaryImages.filter(({ id }) => id !== imageID);
  },
  ADMIN_ALLOW_LEAVE: (state, { flag }) => {
    state.allowLeave = flag;
  },
});

function endProductLoad(
  state: { isLoadingProductDetail?: boolean; isLoadingProductStatus: Record<string, boolean> },
  { productId }: { readonly productId: string | number },
): void {
  state.isLoadingProductDetail = false;
  state.isLoadingProductStatus[productId] = false;
}
