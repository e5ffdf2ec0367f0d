/*
 * Builds the plain action objects that tell the store what happened to bundles. Importing it also
 * runs `bundlesLateRules`, so those rules are registered before an action made here can be
 * dispatched. The rule files import from here as types, which keeps the imports from forming a
 * circle at run time. Payload names are a contract: rules destructure them, so a field renamed
 * here must be renamed there. Two of the creators for temporary items build the item themselves
 * and can throw, in which case nothing reaches the store.
 */
import { ACTION_TYPES } from '#/core/actionTypes';
import type { ListAnswer } from '#/backend/http/httpTypes';
import type {
  Bundle,
  BundleItem,
  BundlePermissions,
  Product,
  ProductImage,
  TemporaryImage,
} from '../records';
import './bundlesLateRules';
import { createTemporaryItem, type TemporaryItemContent } from './temporaryBundleItem';

/** What each action changes stands in `bundlesLateRules.ts`, and for the bundles themselves in `bundleRules.ts`. */
export const bundleActions = {
  /** The tag says what the bundles are for, such as "parent". */
  loadBundlesStart: (tag?: string) => ({ type: ACTION_TYPES.LOAD_BUNDLES_START, tag }),
  // Two places answer to this: `bundleRules` stores the records, and the bundles state clears the
  // last failure and marks the tag as loaded. Without a tag no entry per tag changes.
  loadBundlesSuccess: (bundles: readonly Bundle[], tag?: string) => ({
    type: ACTION_TYPES.LOAD_BUNDLES_SUCCESS,
    bundles,
    tag,
  }),
  // The error is stored as it comes, so it may be a text or just `true`, as when no bundle holds
  // the selected product.
  loadBundlesFail: (error: unknown, tag?: string) => ({
    type: ACTION_TYPES.LOAD_BUNDLES_FAIL,
    error,
    tag,
  }),
  // Empties the table of records. The flags and the chosen bundle in the bundles state stay.
  resetBundlesList: () => ({ type: ACTION_TYPES.RESET_BUNDLES_LIST }),
  // Adds records without touching `isLoading` or the tags, so a load that is still running keeps
  // its flags.
  addBundlesChildSuccess: (bundles: readonly Bundle[]) => ({
    type: ACTION_TYPES.LOAD_CHILD_BUNDLES_SUCCESS,
    bundles,
  }),
  // `selectBundle` sends this before the choice is saved, and it isn't taken back when saving
  // fails. The workflow's own choice is read from its scratch, through `getChosenBundleId`.
  bundleSelected: (bundleId: number) => ({ type: ACTION_TYPES.BUNDLE_SELECTED, bundleId }),

  // Forgets the previous devices first, so that they don't show while the new ones load.
  getHardwareProductsStart: () => ({ type: ACTION_TYPES.GET_HARDWARE_BUNDLE_PRODUCTS_START }),
  /** Also for bundles inside others that are for something else than hardware. */
  getHardwareProductsSuccess: (
    topLevelBundle: Bundle,
    hardwareBundle: Bundle,
    hardwareBundleProducts: readonly Product[],
  ) => ({
    type: ACTION_TYPES.GET_HARDWARE_BUNDLE_PRODUCTS_SUCCESS,
    topLevelBundle,
    hardwareBundle,
    hardwareBundleProducts,
  }),
  setActiveHardwareBundleProductImageIdx: (index: number) => ({
    type: ACTION_TYPES.SET_ACTIVE_HARDWARE_BUNDLE_PRODUCT_IMAGE_IDX,
    index,
  }),
  // The rule stores the id without checking that it is among the loaded products.
  selectHardwareBundleProduct: (productId: number) => ({
    type: ACTION_TYPES.SELECT_HARDWARE_BUNDLE_PRODUCT,
    productId,
  }),

  loadStartSearchBundles: (tag?: string) => ({ type: ACTION_TYPES.LOAD_START_SEARCH_BUNDLES, tag }),
  loadStartSearchRoleBundles: (tag?: string) => ({
    type: ACTION_TYPES.LOAD_START_SEARCH_ROLE_BUNDLES,
    tag,
  }),
  setSearchResultsBundles: (bundles: ListAnswer<Bundle>) => ({
    type: ACTION_TYPES.BUNDLE_SET_SEARCH_BUNDLES_RESULTS,
    bundles,
  }),
  setSearchResultsRoleBundles: (bundles: ListAnswer<Bundle>) => ({
    type: ACTION_TYPES.BUNDLE_SET_SEARCH_ROLE_BUNDLES_RESULTS,
    bundles,
  }),

  loadBundleAdminDetailStart: () => ({ type: ACTION_TYPES.BUNDLE_ADMIN_DETAIL_START }),
  // Goes to `currentBundle`, not to the table of records.
  loadBundleAdminDetailSuccess: (bundle: Bundle) => ({
    type: ACTION_TYPES.BUNDLE_ADMIN_DETAIL_SUCCESS,
    bundle,
  }),
  loadBundleAdminDetailError: () => ({ type: ACTION_TYPES.BUNDLE_ADMIN_DETAIL_ERROR }),
  // The key has a small "l" in "ClEAR", and the rule is spelled the same way. Change one and the
  // rule no longer matches.
  clearCurrentBundleDetail: () => ({ type: ACTION_TYPES.BUNDLE_ADMIN_DETAIL_ClEAR }),
  createNewBundleStart: () => ({ type: ACTION_TYPES.BUNDLE_ADMIN_CREATE_START }),
  // The new bundle goes into the table of records, while `currentBundle` stays as it was.
  createNewBundleSuccess: (bundle: Bundle) => ({
    type: ACTION_TYPES.BUNDLE_ADMIN_CREATE_SUCCESS,
    bundle,
  }),
  createNewBundleError: () => ({ type: ACTION_TYPES.BUNDLE_ADMIN_CREATE_ERROR }),
  setAddNewProductState: (status: boolean) => ({
    type: ACTION_TYPES.BUNDLE_ADMIN_SET_NEW_PRODUCT,
    status,
  }),
  setAddNewBundleState: (status: boolean) => ({
    type: ACTION_TYPES.BUNDLE_ADMIN_SET_NEW_BUNDLE,
    status,
  }),

  saveTmpImage: (img: TemporaryImage) => ({ type: ACTION_TYPES.SAVE_TEMPORARY_BUNDLE_IMAGE, img }),
  deleteTmpImage: (imgID: number) => ({ type: ACTION_TYPES.DELETE_TEMPORARY_BUNDLE_IMAGE, imgID }),
  clearTmpImage: () => ({ type: ACTION_TYPES.DELETE_TEMPORARY_BUNDLE_IMAGES }),
  /** The items that hold the selected product. */
  saveBundleItems: (bItems: readonly BundleItem[]) => ({
    type: ACTION_TYPES.SAVE_BUNDLE_ITEMS,
    bItems,
  }),

  // The payload keeps the server's spelling, since the rule writes it into the state under the
  // same name.
  setBundleJobRolePermissions: (permissions: BundlePermissions) => ({
    type: ACTION_TYPES.SET_BUNDLE_JOB_ROLE_PERMISSIONS,
    job_role_permissions: permissions,
  }),
  setBundleJobRoleTemporaryPermissions: (roleIds: readonly number[]) => ({
    type: ACTION_TYPES.ADD_BUNDLE_TEMPORARY_PERMISSIONS,
    permissions: roleIds,
  }),
  clearBundleJobRoleTemporaryPermissions: () => ({
    type: ACTION_TYPES.CLEAR_BUNDLE_TEMPORARY_PERMISSIONS,
  }),
  loadBundleJobRolePermissionsStart: () => ({
    type: ACTION_TYPES.LOADING_BUNDLE_JOB_ROLE_PERMISSIONS_START,
  }),
  loadBundleJobRolePermissionsSuccess: () => ({
    type: ACTION_TYPES.LOADING_BUNDLE_JOB_ROLE_PERMISSIONS_SUCCESS,
  }),
  loadBundleJobRolePermissionsError: () => ({
    type: ACTION_TYPES.LOADING_BUNDLE_JOB_ROLE_PERMISSIONS_ERROR,
  }),

  // Sets a flag for this one product; `bundleImagesDone` sets it to false and doesn't remove it.
  bundleImagesLoading: (productID: number) => ({
    type: ACTION_TYPES.SET_BUNDLE_IMAGES_ISLOADING,
    productID,
  }),
  bundleImagesDone: (productID: number) => ({
    type: ACTION_TYPES.SET_BUNDLE_IMAGES_DONE,
    productID,
  }),
  /** The picture that stands for an item. */
  addProductImage: (bundleItemID: number, productImage: ProductImage) => ({
    type: ACTION_TYPES.ADD_PRODUCT_IMAGE_ENTITY,
    bundleItemID,
    productImage,
  }),

  /** Throws, in words for developers, when the content doesn't fit the type. */
  addTemporaryBundleItem: (content: TemporaryItemContent) => ({
    type: ACTION_TYPES.ADD_TEMPORARY_BUNDLE_ITEM,
    item: createTemporaryItem(content),
  }),
  /** The new item takes the place of the old one, under a new id. */
  replaceTemporaryBundleItem: ({
    id,
    ...content
  }: TemporaryItemContent & { readonly id: number }) => {
    // 0 counts as an id, while undefined, null and NaN throw. This runs before the content is
    // checked, so a missing id is reported first.
    if (!id && id !== 0) throw new Error('bundle item id not found');
    return {
      type: ACTION_TYPES.REPLACE_TEMPORARY_BUNDLE_ITEM,
      id,
      item: createTemporaryItem(content),
    };
  },
  // An id that isn't in the list changes nothing.
  removeTemporaryBundleItem: (id: number) => ({
    type: ACTION_TYPES.REMOVE_TEMPORARY_BUNDLE_ITEM,
    id,
  }),
  // These items skip the checks of `createTemporaryItem`. They need distinct ids, since replacing
  // and removing find an item by its id.
  replaceAllTemporaryBundleItem: (items: readonly BundleItem[]) => ({
    type: ACTION_TYPES.REPLACE_ALL_TEMPORARY_BUNDLE_ITEM,
    items,
  }),
  clearTemporaryBundleItem: () => ({ type: ACTION_TYPES.CLEAR_TEMPORARY_BUNDLE_ITEM }),
};
