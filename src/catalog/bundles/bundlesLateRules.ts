/*
 * Registers how the bundles state answers to actions, as a side effect of being imported. A rule
 * either assigns to the state it is given or returns a new one; keep to one of the two within a
 * rule. The records of loaded lists go to the table in `bundleRules`, while flags, ids, search
 * pages and the drafts of an administrator are kept here.
 */
import type { bundleActions } from './bundleActions';
import { bundlesReducer, NO_HARDWARE } from './bundlesState';

bundlesReducer.add<typeof bundleActions>({
  LOAD_BUNDLES_START: (state, { tag }) => {
    state.isLoading = true;
    // `loadBundles` with "parent" sets `bundlesByTagLoaded.parent` to false here and to true on
    // success. An earlier error message stays until a load succeeds or fails anew.
    if (tag) state.bundlesByTagLoaded[tag] = false;
  },
  LOAD_BUNDLES_SUCCESS: (state, { tag }) => {
    state.errorMessage = '';
    state.isLoading = false;
    state.withError = false;
    if (tag) state.bundlesByTagLoaded[tag] = true;
  },
  LOAD_BUNDLES_FAIL: (state, { error, tag }) => {
    state.errorMessage = error;
    state.isLoading = false;
    state.withError = true;
    // False stands for both loading and failed; `isLoading` and `withError` tell them apart.
    if (tag) state.bundlesByTagLoaded[tag] = false;
  },
  BUNDLE_SELECTED: (state, { bundleId }) => {
    state.selectedBundleId = bundleId;
  },
  // A workflow has stored which bundle was chosen.
  WK_SAVE_SCRATCH_SUCESS: (state) => {
    state.isLoading = false;
  },

  // `NO_HARDWARE` is spread last, so its four fields win over the old values.
  GET_HARDWARE_BUNDLE_PRODUCTS_START: (state) => ({ ...state, ...NO_HARDWARE }),
  GET_HARDWARE_BUNDLE_PRODUCTS_SUCCESS: (state, { hardwareBundle, hardwareBundleProducts }) => {
    // What a bundle of software holds must not take the place of the laptop that somebody chose.
    if (hardwareBundle.tags && hardwareBundle.tags !== 'hardware') return;
    // A bundle without tags gets here too and is treated as hardware.
    const ids = hardwareBundleProducts.map(({ id }) => id);
    state.activeHardwareBundleProductImageIdx = 0;
    state.hardwareBundleId = hardwareBundle.id;
    state.hardwareBundleProductsIds = ids;
    // Products 31 and 32 preselect 31, and an empty list gives null. This overwrites an earlier
    // pick, so `pickDevice` has to be dispatched afterwards to restore the device that the
    // workflow kept.
    state.selectedHardwareBundleProductId = ids[0] ?? null;
  },
  SET_ACTIVE_HARDWARE_BUNDLE_PRODUCT_IMAGE_IDX: (state, { index }) => {
    state.activeHardwareBundleProductImageIdx = index;
  },
  SELECT_HARDWARE_BUNDLE_PRODUCT: (state, { productId }) => {
    state.selectedHardwareBundleProductId = productId;
  },

  LOAD_START_SEARCH_BUNDLES: (state) => {
    state.searchResultsBundles.isLoadingBundles = true;
  },
  LOAD_START_SEARCH_ROLE_BUNDLES: (state) => {
    state.searchResultsRoleBundles.isLoadingRoleBundles = true;
  },
  // The new page replaces the old one whole; results aren't appended.
  BUNDLE_SET_SEARCH_BUNDLES_RESULTS: (state, { bundles }) => ({
    ...state,
    searchResultsBundles: { ...toSearchPage(bundles), isLoadingBundles: false },
  }),
  BUNDLE_SET_SEARCH_ROLE_BUNDLES_RESULTS: (state, { bundles }) => ({
    ...state,
    searchResultsRoleBundles: { ...toSearchPage(bundles), isLoadingRoleBundles: false },
  }),

  BUNDLE_ADMIN_DETAIL_START: startLoading,
  BUNDLE_ADMIN_DETAIL_SUCCESS: (state, { bundle }) => ({
    ...state,
    currentBundle: bundle,
    isLoading: false,
  }),
  BUNDLE_ADMIN_DETAIL_ERROR: endLoading,
  BUNDLE_ADMIN_DETAIL_ClEAR: (state) => {
    // An empty object and not null, because `getBundleItemImages` takes `items` out of it.
    state.currentBundle = {};
  },
  BUNDLE_ADMIN_CREATE_START: startLoading,
  BUNDLE_ADMIN_CREATE_SUCCESS: endLoading,
  BUNDLE_ADMIN_CREATE_ERROR: endLoading,
  BUNDLE_ADMIN_SET_NEW_PRODUCT: (state, { status }) => {
    state.addNewProduct = status;
  },
  BUNDLE_ADMIN_SET_NEW_BUNDLE: (state, { status }) => {
    state.addNewBundle = status;
  },

  SAVE_TEMPORARY_BUNDLE_IMAGE: (state, { img }) => {
    state.temporaryImages.push(img);
  },
  DELETE_TEMPORARY_BUNDLE_IMAGE: (state, { imgID }) => {
    // Saving doesn't look for duplicates, so this removes every picture with that id.
    state.temporaryImages = state.temporaryImages.filter(({ id }) => id !== imgID);
  },
  DELETE_TEMPORARY_BUNDLE_IMAGES: (state) => {
    state.temporaryImages = [];
  },
  SAVE_BUNDLE_ITEMS: (state, { bItems }) => {
    // Replaces the earlier list with a copy, so the state doesn't share the caller's array.
    state.items = [...bItems];
  },

  SET_BUNDLE_JOB_ROLE_PERMISSIONS: (state, { job_role_permissions }) => ({
    ...state,
    job_role_permissions,
  }),
  ADD_BUNDLE_TEMPORARY_PERMISSIONS: (state, { permissions }) => {
    state.temporaryPermissions = [...permissions];
  },
  CLEAR_BUNDLE_TEMPORARY_PERMISSIONS: (state) => {
    state.temporaryPermissions = [];
  },
  LOADING_BUNDLE_JOB_ROLE_PERMISSIONS_START: (state) => {
    state.isLoadingPermissions = true;
  },
  LOADING_BUNDLE_JOB_ROLE_PERMISSIONS_SUCCESS: (state) => {
    state.isLoadingPermissions = false;
  },
  // Ends the loading just as success does; the failure itself leaves no trace in this state.
  LOADING_BUNDLE_JOB_ROLE_PERMISSIONS_ERROR: (state) => {
    state.isLoadingPermissions = false;
  },
  SET_BUNDLE_IMAGES_ISLOADING: (state, { productID }) => {
    state.isLoadingImages[productID] = true;
  },
  SET_BUNDLE_IMAGES_DONE: (state, { productID }) => {
    state.isLoadingImages[productID] = false;
  },
  ADD_PRODUCT_IMAGE_ENTITY: (state, { bundleItemID, productImage }) => {
    // Keeps just the picture's id, which `getBundleItemImages` looks up among the `productImages`
    // entities. A later picture for the same item replaces this one.
    state.bundleItemsImages[bundleItemID] = productImage.id;
  },

  ADD_TEMPORARY_BUNDLE_ITEM: (state, { item }) => {
    state.tmpBundleItems.push(item);
  },
  REPLACE_TEMPORARY_BUNDLE_ITEM: (state, { id, item }) => {
    // The new item keeps the old one's position: with ids 5, 6, 7, replacing 6 by an item with id
    // 9 gives 5, 9, 7. An unknown id changes nothing.
    state.tmpBundleItems = state.tmpBundleItems.map((known) => (known.id === id ? item : known));
  },
  REMOVE_TEMPORARY_BUNDLE_ITEM: (state, { id }) => {
    state.tmpBundleItems = state.tmpBundleItems.filter((known) => known.id !== id);
  },
  REPLACE_ALL_TEMPORARY_BUNDLE_ITEM: (state, { items }) => {
    state.tmpBundleItems = [...items];
  },
  CLEAR_TEMPORARY_BUNDLE_ITEM: (state) => {
    state.tmpBundleItems = [];
  },
});

/**
 * Serves both searches, since their creators take the same kind of answer. The loading flag is
 * left to the rules because its name differs between the two pages.
 */
function toSearchPage({
  results,
  count,
  next,
  previous,
}: Parameters<typeof bundleActions.setSearchResultsBundles>[0]) {
  return {
    searchResults: results,
    searchResultsCount: count,
    searchResultsNext: next,
    searchResultsPrevious: previous,
  };
}

/**
 * Lists, the detail and creation share this flag, so it doesn't tell which of them is running.
 */
function startLoading(state: { isLoading: boolean }): void {
  state.isLoading = true;
}

function endLoading(state: { isLoading: boolean }): void {
  state.isLoading = false;
}
