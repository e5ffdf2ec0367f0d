/*
 * Adds to `dpcReducer` the rules by which the store follows loading, browsing, selecting and
 * copying in the reference catalog. Requests run from START to SUCCESS or to ERROR (FAIL for the
 * product family): START raises a flag, and either end lowers it again. A rule either changes the
 * state it is handed or returns a new object built from it, never both. Importing this module is
 * what registers the rules; it exports nothing.
 */
import { readShelf } from '#/catalog/readShelf';
import type { dpcActions } from './dpcActions';
import { dpcReducer } from './dpcState';

/**
 * Both resets at the end of the table spread this one object into the state. It must stay empty,
 * or a reset would bring old fields back.
 */
const NOTHING_TO_COPY = { copyAttributesProduct: {}, copyAttributesProductID: 0 };

dpcReducer.add<typeof dpcActions>({
  DPC_LOADING_START: (state) => {
    state.isLoading = true;
  },
  DPC_LOADING_ERROR: (state) => {
    state.isLoading = false;
  },
  DPC_LOADING_SUCCESS: (state, { count, next, previous, products }) => ({
    ...state,
    count,
    next,
    previous,
    products,
    isLoading: false,
    isSearching: false,
  }),

  DPC_TOP_CATEGORIES_LOADING_START: (state) => {
    state.categoriesIsLoading = true;
  },
  DPC_TOP_CATEGORIES_LOADING_ERROR: (state) => {
    state.categoriesIsLoading = false;
  },
  DPC_TOP_CATEGORIES_LOADING_SUCCESS: (state, { categories }) => ({
    ...state,
    categories: categories.map(readShelf),
    categoriesIsLoading: false,
  }),
  DPC_SUB_CATEGORIES_LOADING_START: (state) => {
    state.subcategoriesIsLoading = true;
  },
  DPC_SUB_CATEGORIES_LOADING_ERROR: (state) => {
    state.subcategoriesIsLoading = false;
  },
  DPC_SUB_CATEGORIES_LOADING_SUCCESS: (state, { subcategories }) => ({
    ...state,
    subcategories: subcategories.map(readShelf),
    subcategoriesIsLoading: false,
  }),
  // Choosing a main category clears the one below it, since that belonged to the former parent.
  // Category 5 gives 5 and 0; then 12 with `isSubCategory` leaves 5 and sets 12.
  DPC_SET_CATEGORY: (state, { currentCategory, isSubCategory }) => {
    state.currentSubCategory = isSubCategory ? currentCategory : 0;
    if (!isSubCategory) state.currentCategory = currentCategory;
  },

  DPC_IS_SEARCHING_START: (state) => {
    state.isSearching = true;
  },
  DPC_IS_SEARCHING_ERROR: endSearch,
  DPC_IS_SEARCHING_SUCCESS: endSearch,
  DPC_SET_CATALOG_SEARCH_PRODUCTS_TERM: (state, { searchTerm }) => {
    state.searchTerm = searchTerm;
  },
  // Flips the flag and takes no value: it starts as true, so the first action makes it false.
  DPC_INCLUDE_ITEMS_I_HAVE: (state) => {
    state.showItemsIhave = !state.showItemsIhave;
  },
  DPC_SET_ORDER_BY: (state, { orderBy }) => {
    state.orderBy = orderBy;
  },

  // Doesn't look for duplicates: an eid added twice stands there twice, and a single removal takes
  // out both.
  DPC_SELECTED_ADD_PRODUCT: (state, { productEid }) => {
    state.selected.push(productEid);
  },
  DPC_SELECTED_REMOVE_PRODUCT: (state, { productEid }) => {
    state.selected = state.selected.filter((eid) => eid !== productEid);
  },
  DPC_REMOVE_PRODUCT_EID: (state, { eid }) => {
    state.products = state.products.filter((product) => product.eid !== eid);
  },
  DPC_COPY_TO_CATALOG_START: (state) => {
    state.copyIsLoading = true;
  },
  DPC_COPY_TO_CATALOG_ERROR: endCopy,
  DPC_COPY_TO_CATALOG_SUCCESS: endCopy,

  // The family flag is shared with the `DPC_SET_PRODUCT_FAMILY_*` rules, so the end of either
  // request lowers it.
  DPC_LOAD_SINGLE_START: (state) => {
    state.currentProductLoading = true;
    state.isLoadingProductFamily = true;
  },
  DPC_LOAD_SINGLE_ERROR: (state) => {
    state.currentProductLoading = false;
    state.isLoadingProductFamily = false;
  },
  DPC_LOAD_SINGLE_SUCCESS: (state, { currentProduct }) => ({
    ...state,
    currentProduct,
    currentProductLoading: false,
    isLoadingProductFamily: false,
  }),
  DPC_SET_PRODUCT_FAMILY_START: (state) => {
    state.isLoadingProductFamily = true;
  },
  DPC_SET_PRODUCT_FAMILY_FAIL: (state) => {
    state.isLoadingProductFamily = false;
  },
  DPC_SET_PRODUCT_FAMILY_SUCCESS: (state, { productFamily }) => ({
    ...state,
    productFamily,
    isLoadingProductFamily: false,
  }),

  DPC_SET_COPY_PRODUCT_ID: (state, { productID }) => {
    state.copyAttributesProductID = productID;
  },
  SET_COPY_ATTRIBUTES_PRODUCT: (state, { key }) => {
    state.copyAttributesProduct[key] = true;
  },
  // Deletes the key instead of setting false, so the keys alone tell which fields to copy.
  REMOVE_COPY_ATTRIBUTES_PRODUCT: (state, { key }) => {
    delete state.copyAttributesProduct[key];
  },
  RESET_COPY_ATTRIBUTES_PRODUCT: (state) => ({ ...state, ...NOTHING_TO_COPY }),
  DPC_CLEAR_ATTRIBUTES_PRODUCT: (state) => ({ ...state, ...NOTHING_TO_COPY }),
});

/**
 * The table above uses this before its declaration, which works only because function declarations
 * are hoisted; a `const` would throw on load.
 */
function endSearch(state: { isSearching: boolean }): void {
  state.isSearching = false;
}

function endCopy(state: { copyIsLoading: boolean }): void {
  state.copyIsLoading = false;
}
