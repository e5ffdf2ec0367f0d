import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { describeFailure } from '#/backend/http/describeFailure';
import { fetchList } from '#/backend/http/fetchList';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forExtras } from '#/backend/http/forExtras';
import type { ListAnswer, Query } from '#/backend/http/httpTypes';
import { readRecord } from '#/backend/http/readRecord';
import { registerFrameHandler } from '#/backend/socket/frameHandlers';
import type { EntityId } from '#/core/entities/entityRecords';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { watchSession } from '#/core/store/sessionEnd';
import { catalogActions, type CategoryPath } from './catalogActions';
import { renewProduct } from './fetchVisibleProduct';
import { dropAnsweredQuestions } from './questions/questionSelectors';
import { readProduct } from './readProduct';
import {
  PRODUCT_SORT_ORDERS,
  PRODUCT_STATUSES,
  type CatalogCategory,
  type DefaultAnswer,
  type FulfillmentOption,
  type Product,
  type ProductFamily,
} from './records';

interface ProductSearch {
  readonly categoryPath?: CategoryPath;
  readonly limit?: number;
  readonly offset?: number;
  readonly orderBy?: string;
  /** Whether the products take the place of all that are loaded. */
  readonly resetProductsList?: boolean;
  readonly searchTerm?: string;
  /** Whether one variant of a product stands for all. */
  readonly squash_pf?: boolean;
  readonly status?: string | null;
}

const WHOLE_LIST = 200;
const SHOP_PAGE = 24;
const MOST_ANSWERS = 1000;

/** Of all lists whose order the state keeps: only one is shown at a time. */
const productLists = new NewestLoad();

/** Whoever shows what was loaded also says that it could not be. */
const QUIETLY = { token: true, preventShowError: true } as const;

/** Loads what the shop shows. */
export const catalogThunks = {
  /** The top shelves, once. How it ended stands in the store. */
  loadCategories:
    (): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const { categories, isLoadingCategories } = getState().catalog;
      if (isLoadingCategories || categories.length > 0) return;
      dispatch(catalogActions.loadCategoriesStart());
      try {
        const url = apiEndpoints.genPath('qvrCatalog.categories.top');
        const loaded = await fetchWholeList<CatalogCategory>(APIcall, { url, ...QUIETLY });
        if (loaded !== 'dropped') dispatch(catalogActions.loadCategoriesSuccess(loaded));
      } catch (error) {
        dispatch(catalogActions.loadCategoriesFailure(error));
      }
    },

  /** The shelves below a top shelf. */
  loadSubCategories: (categoryID: EntityId) =>
    loadShelvesBelow(categoryID, 'qvrCatalog.categories.instance.subcategories'),

  /** A list of products, from one shelf or from all. */
  loadProductsBy:
    ({
      categoryPath = {},
      limit = WHOLE_LIST,
      offset,
      orderBy = PRODUCT_SORT_ORDERS.NEGATIVE_SYS_DATE_CREATED,
      resetProductsList = false,
      searchTerm = '',
      squash_pf: isOnePerFamily = true,
      status,
    }: ProductSearch = {}): Command<Promise<readonly Product[] | 'dropped'>> =>
    async (dispatch) => {
      const terms = [
        writeCategoryTerm(categoryPath),
        status?.trim() && encodeURI(`status__EQ=${status}`),
        searchTerm && `name__IC=${encodeTypedTerm(searchTerm)}`,
      ];
      dispatch(catalogActions.loadProductsStart());
      try {
        const answer = await productLists.begin(
          dispatch(
            fetchProducts({
              squash_pf: isOnePerFamily ? '1' : undefined,
              offset,
              limit,
              order_by: orderBy || undefined,
              qvr_filters: terms.filter(Boolean).join('&') || undefined,
            }),
          ),
        );
        if (answer === 'dropped') return answer;
        const { count, results } = answer;
        const order = results.map(({ id }) => ({ id }));
        dispatch(
          catalogActions.loadProductsSuccess(
            results,
            limit ? count : null,
            categoryPath,
            resetProductsList,
            order,
          ),
        );
        return results;
      } catch (error) {
        dispatch(catalogActions.loadProductsFailure(error));
        throw error;
      }
    },

  /**
   * The next page of a top shelf or one below it: another shelf than last time begins anew. It gives what came; nothing
   * means that there is no more.
   */
  loadCatalogProducts:
    ({
      categoryId = null,
      limit = SHOP_PAGE,
      searchTerm = '',
    }: {
      readonly categoryId?: EntityId | null;
      readonly limit?: number;
      readonly searchTerm?: string;
    }): Command<Promise<readonly Product[] | 'dropped'>> =>
    async (dispatch, getState) => {
      const { count, searchResultsOrder, selectedSubCategory } = getState().catalog;
      const isNextPage = categoryId === selectedSubCategory;
      const order = (isNextPage && searchResultsOrder) || [];
      if (isNextPage && count && count === order.length) {
        dispatch(catalogActions.noMoreProducts());
        return [];
      }
      const terms = [
        encodeURI(`category_all.id__IN=${categoryId}&status__EQ=${PRODUCT_STATUSES.ACTIVE}`),
        searchTerm && `name__IC=${encodeTypedTerm(searchTerm)}`,
      ];
      dispatch(catalogActions.loadProductsStart(categoryId));
      const page = dispatch(
        fetchProducts({
          qvr_filters: terms.filter(Boolean).join('&'),
          limit,
          offset: order.length,
          order_by: PRODUCT_SORT_ORDERS.NAME,
          squash_pf: '1',
        }),
      );
      try {
        const answer = await (isNextPage ? productLists.add(page) : productLists.begin(page));
        if (answer === 'dropped') return answer;
        const { results } = answer;
        dispatch(
          catalogActions.loadProductsSuccess(results, answer.count, { categoryId }, false, [
            ...order,
            ...results.map(({ id }) => ({ id })),
          ]),
        );
        return results;
      } catch (error) {
        dispatch(catalogActions.loadProductsFailure(error));
        throw error;
      }
    },

  /** Refuses a product that is just being loaded or saved, unless it is forced. */
  loadOneProduct:
    (productID: EntityId, isForced = false): Command<Promise<Product>> =>
    async (dispatch, getState, { APIcall }) => {
      if (getState().catalog.isLoadingProductStatus[productID] && !isForced) {
        throw new Error('Product already loading');
      }
      dispatch(catalogActions.loadOneProductStart(productID));
      const hasSessionEnded = watchSession();
      try {
        const url = apiEndpoints.genPath('qvrCatalog.products.instance', { productID });
        // Who may not see it is told as if it were gone: a colleague's link can lead here.
        const answer = await forExtras(APIcall).get<Product>({ url, ...QUIETLY });
        const product = readRecord(answer);
        if (!hasSessionEnded()) dispatch(catalogActions.loadOneProductSuccess(productID, product));
        return product;
      } catch (error) {
        dispatch(catalogActions.loadOneProductFail(productID, error));
        throw error;
      }
    },

  loadProductFamily:
    (pfamilyId: EntityId): Command<Promise<ProductFamily>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(catalogActions.loadProductFamilyStart(pfamilyId));
      try {
        const url = apiEndpoints.genPath('qvrCatalog.productFamilies.instance', { pfamilyId });
        const family = readRecord(await APIcall.get<ProductFamily>({ url, ...QUIETLY }));
        dispatch(catalogActions.loadProductFamilySuccess(pfamilyId, family));
        return family;
      } catch (error) {
        dispatch(catalogActions.loadProductFamilyFail(pfamilyId, describeFailure(error)));
        throw error;
      }
    },

  /** The questions of a product. One without its own has those of the product that stands for its shelf. */
  loadFulfillmentOptions:
    (productId: EntityId): Command<Promise<readonly FulfillmentOption[]>> =>
    async (dispatch, getState) => {
      dispatch(catalogActions.loadFulfillmentOptionsStart(productId));
      try {
        const own = await dispatch(fetchQuestions(productId));
        if (!selectEntity(getState(), 'products', productId)) {
          await dispatch(renewProduct(productId));
        }
        const options = own.length > 0 ? own : await dispatch(fetchShelfQuestions(productId));
        dispatch(catalogActions.loadFulfillmentOptionsSuccess(productId, options));
        return options;
      } catch (error) {
        dispatch(catalogActions.loadFulfillmentOptionsFail(productId, error));
        throw error;
      }
    },

  /** The answers that an administrator has given for everybody. */
  loadFulfillmentAnswers:
    (productID: EntityId): Command<Promise<readonly DefaultAnswer[]>> =>
    async (dispatch, _getState, { APIcall }) => {
      const answer = await fetchList<DefaultAnswer>(APIcall, {
        url: apiEndpoints.genPath('qvrCatalog.products.instance.defaultAnswers', { productID }),
        query: { limit: MOST_ANSWERS },
        ...QUIETLY,
      });
      const { results } = answer;
      dispatch(catalogActions.loadFulfillmentAnswersSuccess(productID, results));
      return results;
    },

  /** What somebody who orders the product is asked; nothing means that it goes into the cart as it is. */
  getFulfillmentQuestionsByProduct:
    (productId: EntityId): Command<Promise<readonly FulfillmentOption[]>> =>
    async (dispatch) => {
      const [answers, options] = await Promise.all([
        dispatch(catalogThunks.loadFulfillmentAnswers(productId)),
        dispatch(catalogThunks.loadFulfillmentOptions(productId)),
      ]);
      return dropAnsweredQuestions(options, answers);
    },
};

/** Of the company's own catalog, or of the reference catalog: both number their shelves for themselves. */
export function loadShelvesBelow(
  categoryID: EntityId,
  endpoint:
    | 'qvrCatalog.categories.instance.subcategories'
    | 'qvrCatalog.dpc.category.instance.subcategories',
): Command<Promise<readonly CatalogCategory[] | 'dropped'>> {
  return async (dispatch, _getState, { APIcall }) => {
    dispatch(catalogActions.loadSubCategoriesStart(categoryID));
    try {
      const url = apiEndpoints.genPath(endpoint, { categoryID });
      const loaded = await fetchWholeList<CatalogCategory>(APIcall, { url, ...QUIETLY });
      if (loaded !== 'dropped') {
        dispatch(catalogActions.loadSubCategoriesSuccess(categoryID, loaded));
      }
      return loaded;
    } catch (error) {
      dispatch(catalogActions.loadSubCategoriesFailure(categoryID, error));
      throw error;
    }
  };
}

/** `isExtra` is for pages that can do without them. */
export function fetchProducts(
  query: Query,
  isExtra = false,
): Command<Promise<ListAnswer<Product>>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrCatalog.products');
    const client = isExtra ? forExtras(APIcall) : APIcall;
    const answer = await fetchList<Product>(client, { url, query, ...QUIETLY });
    return { ...answer, results: answer.results.map(readProduct) };
  };
}

/** What somebody typed, for a filter that is encoded once more with its call: "AT&T" stays one term. */
export function encodeTypedTerm(text: string): string {
  return encodeURI(text).replaceAll('&', '%26');
}

/** The shelf itself, or all below a top shelf. "0" stands for none. */
function writeCategoryTerm({ categoryId, subCategoryId }: CategoryPath): string {
  if (Number(subCategoryId)) return encodeURI(`category.id__EQ=${subCategoryId}`);
  return Number(categoryId) ? encodeURI(`category_all.id__IN=${categoryId}`) : '';
}

export function fetchQuestions(
  productId: EntityId,
): Command<Promise<readonly FulfillmentOption[]>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const questions = await fetchWholeList<FulfillmentOption>(APIcall, {
      url: apiEndpoints.genPath('qvrCatalog.fulfillmentOptions'),
      query: { qvr_filters: encodeURI(`products__IN=${productId}`) },
      ...QUIETLY,
    });
    if (questions === 'dropped') throw new Error('The session has ended.');
    return questions;
  };
}

function fetchShelfQuestions(productId: EntityId): Command<Promise<readonly FulfillmentOption[]>> {
  return async (dispatch, getState, { APIcall }) => {
    const product = selectEntity(getState(), 'products', productId);
    if (!product) throw new Error('product not loaded');
    const [shelf] = product.category ?? [];
    if (shelf === undefined) return [];
    const answer = await fetchList<{ readonly default_product: number }>(APIcall, {
      url: apiEndpoints.genPath('serviceNowIntegration.defaultWorkflowMap'),
      query: { qvr_filters: encodeURI(`catalog_category__EQ=${shelf}`) },
      ...QUIETLY,
    });
    const [map] = answer.results;
    return map ? dispatch(fetchQuestions(map.default_product)) : [];
  };
}

// What was copied from the reference catalog arrives late, its pictures last: a load that runs already may miss them.
registerFrameHandler('DpcProductUpdateComplete', ({ product_id: productId }) =>
  catalogThunks.loadOneProduct(productId, true),
);
