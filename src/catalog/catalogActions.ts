/*
 * Builds the actions by which the shop's shelves, products, product families, questions and
 * pictures reach the store. The creators only put their arguments beside a type; nothing is
 * fetched here, and nothing changes until the result is dispatched. Most loads have a start, a
 * success and a failure, which the caller dispatches around its request. The bare import of the
 * late rules is there for its side effect: whoever uses these actions has loaded the rules as
 * well.
 */
import { ACTION_TYPES } from '#/core/actionTypes';
import type { EntityId } from '#/core/entities/entityRecords';
import './catalogLateRules';
import type {
  CatalogCategory,
  DefaultAnswer,
  FulfillmentOption,
  Product,
  ProductFamily,
  TemporaryImage,
} from './records';

/** Where in the shop a list of products belongs. */
export interface CategoryPath {
  readonly categoryId?: EntityId | null;
  /**
   * Text '0' stands for none: with category '2' the products are filtered by
   * `category_all.id__IN=2` alone.
   */
  readonly subCategoryId?: EntityId | null;
}

/** What was found, as ids in its order. */
export type ProductOrder = readonly { readonly id: number }[];

/** What each action changes stands in `catalogLateRules.ts`, and for the products themselves in `productRules.ts`. */
export const catalogActions = {
  loadCategoriesStart: () => ({ type: ACTION_TYPES.LOAD_CATEGORIES_START }),
  loadCategoriesSuccess: (categories: readonly CatalogCategory[]) => ({
    type: ACTION_TYPES.LOAD_CATEGORIES_SUCCESS,
    categories,
  }),
  loadCategoriesFailure: (error: unknown) => ({ type: ACTION_TYPES.LOAD_CATEGORIES_FAIL, error }),
  // Carries the category alone. The subcategory has its own action, while
  // `setSelectedCatalogRoute` gives both at once, with empty text for what is left out.
  setSelectedCategory: (categoryId: EntityId | null) => ({
    type: ACTION_TYPES.SET_CATALOG_SELECTED_CATEGORY,
    categoryId,
  }),
  setSelectedSubCategory: (subCategoryId: EntityId | null) => ({
    type: ACTION_TYPES.SET_CATALOG_SELECTED_SUBCATEGORY,
    subCategoryId,
  }),
  /** The shelf that the address names. */
  setSelectedCatalogRoute: (categoryId: EntityId = '', subCategoryId: EntityId = '') => ({
    type: ACTION_TYPES.CATALOG_BROWSE,
    categoryId,
    subCategoryId,
  }),

  // The category goes along with start, success and failure, so that loads for several shelves can
  // run side by side and still be told apart.
  loadSubCategoriesStart: (categoryId: EntityId) => ({
    type: ACTION_TYPES.LOAD_SUBCATEGORIES_START,
    categoryId,
  }),
  // The list may be `undefined`, and a rule that reads it has to allow for that.
  loadSubCategoriesSuccess: (
    categoryId: EntityId,
    subcategories: readonly CatalogCategory[] | undefined,
  ) => ({ type: ACTION_TYPES.LOAD_SUBCATEGORIES_SUCCESS, categoryId, subcategories }),
  loadSubCategoriesFailure: (categoryId: EntityId, error: unknown) => ({
    type: ACTION_TYPES.LOAD_SUBCATEGORIES_FAIL,
    categoryId,
    error,
  }),
  loadAllSubCategoriesStart: () => ({ type: ACTION_TYPES.LOAD_ALL_SUBCATEGORIES_START }),
  // Both ends of the pagination may be missing or `null`, so a rule can't count on either.
  loadAllSubCategoriesSuccess: (
    subcategories: readonly CatalogCategory[],
    pagination: { readonly next?: string | null; readonly prev?: string | null },
  ) => ({ type: ACTION_TYPES.LOAD_ALL_SUBCATEGORIES_SUCCESS, subcategories, pagination }),
  // Takes a text under `errorMsg`, whereas the failure for a single category carries the raw error
  // under `error`. A rule that reads the wrong key gets `undefined` without any complaint at run
  // time.
  loadAllSubCategoriesFailure: (errorMsg: string) => ({
    type: ACTION_TYPES.LOAD_ALL_SUBCATEGORIES_FAIL,
    errorMsg,
  }),

  /** With a category begins the list that grows page by page. */
  loadProductsStart: (categoryId?: EntityId | null) => ({
    type: ACTION_TYPES.LOAD_PRODUCTS_START,
    categoryId,
  }),
  // The arguments after the products go by position: whoever gives only the order of a search has
  // to pass `undefined` for the three before it. What is left out is still a key of the action,
  // with `undefined` as its value. Since `ProductOrder` asks for nothing but ids, a list of
  // products fits it too.
  loadProductsSuccess: (
    products: readonly Product[],
    count?: number | null,
    categoryPath?: CategoryPath,
    resetProductsList?: boolean,
    searchResultsOrder?: ProductOrder,
  ) => ({
    type: ACTION_TYPES.LOAD_PRODUCTS_SUCCESS,
    products,
    count,
    categoryPath,
    resetProductsList,
    searchResultsOrder,
  }),
  loadProductsFailure: (error: unknown) => ({ type: ACTION_TYPES.LOAD_PRODUCTS_FAIL, error }),
  // Names no category, so a rule can only apply it to the list that is being read at the time.
  noMoreProducts: () => ({ type: ACTION_TYPES.NO_MORE_PRODUCTS }),
  isSearchingStart: () => ({ type: ACTION_TYPES.IS_SEARCHING_START }),

  loadOneProductStart: (productId: EntityId) => ({
    type: ACTION_TYPES.LOAD_ONE_PRODUCT_START,
    productId,
  }),
  // The id stands beside the product because it is the one that was asked for, and may be text:
  // '5' where the record itself has 5.
  loadOneProductSuccess: (productId: EntityId, product: Product) => ({
    type: ACTION_TYPES.LOAD_ONE_PRODUCT_SUCCESS,
    productId,
    product,
  }),
  loadOneProductFail: (productId: EntityId, errorMsg: unknown) => ({
    type: ACTION_TYPES.LOAD_ONE_PRODUCT_FAIL,
    productId,
    errorMsg,
  }),
  // `null` means that no product is active. The key is `productID` here and for the gallery, but
  // `productId` in the loads.
  setActiveProduct: (productID: number | null) => ({
    type: ACTION_TYPES.SET_ACTIVE_PRODUCT,
    productID,
  }),
  /** The picture that a product's gallery shows. */
  setActiveImage: (productID: number, position: number) => ({
    type: ACTION_TYPES.SET_CATALOG_ACTIVE_RPODUCT_GALLERY_IMAGE,
    productID,
    position,
  }),
  updateProductImagesStart: () => ({ type: ACTION_TYPES.UPDATE_PRODUCTS_IMAGES_START }),
  // Takes whole products, not just their pictures.
  updateProductImagesSuccess: (products: readonly Product[]) => ({
    type: ACTION_TYPES.UPDATE_PRODUCTS_IMAGES_SUCCESS,
    products,
  }),
  updateProductImagesError: (error: unknown) => ({
    type: ACTION_TYPES.UPDATE_PRODUCTS_IMAGES_ERROR,
    error,
  }),

  // The family's key is plain `id` in all three, unlike the `productId` of the products.
  loadProductFamilyStart: (id: EntityId) => ({ type: ACTION_TYPES.LOAD_PFAMILY_START, id }),
  loadProductFamilySuccess: (id: EntityId, productFamily: ProductFamily) => ({
    type: ACTION_TYPES.LOAD_PFAMILY_SUCCESS,
    id,
    productFamily,
  }),
  loadProductFamilyFail: (id: EntityId, errorMsg: string) => ({
    type: ACTION_TYPES.LOAD_PFAMILY_FAIL,
    id,
    errorMsg,
  }),

  loadFulfillmentOptionsStart: (productId: EntityId) => ({
    type: ACTION_TYPES.LOAD_FUL_OPTS_START,
    productId,
  }),
  // These are the questions of a product, kept apart from the answers, which have their own action
  // below.
  loadFulfillmentOptionsSuccess: (
    productId: EntityId,
    fulfillmentOptions: readonly FulfillmentOption[],
  ) => ({ type: ACTION_TYPES.LOAD_FUL_OPTS_SUCCESS, productId, fulfillmentOptions }),
  loadFulfillmentOptionsFail: (productId: EntityId, errorMsg: unknown) => ({
    type: ACTION_TYPES.LOAD_FUL_OPTS_FAIL,
    productId,
    errorMsg,
  }),
  // Answers have no start or failure of their own here. A question that has one needn't be asked:
  // with options 2 and 3, and an answer to 2, only 3 is left.
  loadFulfillmentAnswersSuccess: (
    productId: EntityId,
    fulfillmentAnswers: readonly DefaultAnswer[],
  ) => ({ type: ACTION_TYPES.LOAD_FUL_ANSWERS_SUCCESS, productId, fulfillmentAnswers }),
  // Saving tells only which product it is about. Neither the answers nor, when it fails, the error
  // travel with these three, so the caller has to keep hold of both.
  saveFulfillmentAnswersStart: (productId: EntityId) => ({
    type: ACTION_TYPES.SAVE_FUL_ANSWERS_START,
    productId,
  }),
  saveFulfillmentAnswersSuccess: (productId: EntityId) => ({
    type: ACTION_TYPES.SAVE_FUL_ANSWERS_SUCCESS,
    productId,
  }),
  saveFulfillmentAnswersFail: (productId: EntityId) => ({
    type: ACTION_TYPES.SAVE_FUL_ANSWERS_FAIL,
    productId,
  }),

  // Nothing is named here, as a product has no id before the server has made it. The success
  // doesn't carry the new id either; whoever needs it has to take it from the answer.
  createNewProductStart: () => ({ type: ACTION_TYPES.CREATE_NEW_PRODUCT_START }),
  createNewProductError: () => ({ type: ACTION_TYPES.CREATE_NEW_PRODUCT_ERROR }),
  createNewProductSuccess: () => ({ type: ACTION_TYPES.CREATE_NEW_PRODUCT_SUCCESS }),
  // Adds a single picture; for a whole list there is `replaceTmpImage`.
  saveTmpImage: (img: TemporaryImage) => ({
    type: ACTION_TYPES.SAVE_TEMPORARY_PRODUCT_IMAGE,
    img,
  }),
  clearTmpImage: () => ({ type: ACTION_TYPES.CLEAR_TEMPORARY_PRODUCT_IMAGE }),
  // Goes by the picture's id and not by its position, so it still means the same picture after the
  // order has changed.
  deleteTmpImage: (imageID: number) => ({
    type: ACTION_TYPES.DELETE_TEMPORARY_PRODUCT_IMAGE,
    imageID,
  }),
  /** The same pictures in another order. */
  replaceTmpImage: (images: readonly TemporaryImage[]) => ({
    type: ACTION_TYPES.REPLACE_TEMPORARY_PRODUCT_IMAGE,
    images,
  }),
  /** Whether the page of a new product may be left without a question. */
  adminAllowLeave: (flag: boolean) => ({ type: ACTION_TYPES.ADMIN_ALLOW_LEAVE, flag }),
};
