import { mapValues, pick } from 'es-toolkit/object';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { createOnce } from '#/backend/http/createOnce';
import { describeFailure } from '#/backend/http/describeFailure';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import type { ApiClient } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import { tellFailure } from '#/backend/toasts/tellFailure';
import { readAmount } from '#/catalog/amounts';
import { catalogActions } from '#/catalog/catalogActions';
import { encodeTypedTerm } from '#/catalog/catalogCommands';
import {
  PRODUCT_SORT_ORDERS,
  PRODUCT_STATUSES,
  type CatalogCategory,
  type DefaultAnswer,
  type FulfillmentAnswers,
  type Product,
} from '#/catalog/records';
import type { EntityId } from '#/core/entities/entityRecords';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { joinRunning } from '#/core/store/runningWork';
import { watchSession } from '#/core/store/sessionEnd';
import { snowProductActions } from '#/integrations/snowProductActions';
import { postCopy } from './productCopyCommands';
import { uploadPictures } from './productImageCommands';
import { productLoadThunks } from './productLoadCommands';
import { describeNewProduct, describeProduct, type ProductFormValues } from './productRecord';

/** What administrators do about the company's products. Everything rejects when the server refuses. */
export const productThunks = {
  ...productLoadThunks,

  /** The next page of all shelves below others; after the last page it begins anew. */
  loadAllSubCategories:
    (): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const { isLoadingSubCategories, subCatPagination } = getState().catalog;
      if (isLoadingSubCategories) return;
      dispatch(catalogActions.loadAllSubCategoriesStart());
      const { next } = subCatPagination;
      try {
        const answer = await fetchList<CatalogCategory>(APIcall, {
          url: next || apiEndpoints.genPath('qvrCatalog.categories'),
          // The link holds its filter already.
          query: next ? undefined : { qvr_filters: 'parent__!ISNULL=true' },
          ...QUIETLY,
        });
        const { next: following, previous, results } = answer;
        const pagination = { next: following, prev: previous };
        dispatch(catalogActions.loadAllSubCategoriesSuccess(results, pagination));
      } catch (error) {
        dispatch(catalogActions.loadAllSubCategoriesFailure(describeFailure(error)));
        throw error;
      }
    },

  /** What came from the connected service desk: what fits a term, or the next page of all. */
  loadSnowProducts:
    (term = ''): Command<Promise<readonly Product[]>> =>
    async (dispatch, getState, { APIcall }) => {
      const { next } = getState().integration.snowProducts.pagination;
      const isNextPage = !term && Boolean(next);
      const hasSessionEnded = watchSession();
      const answer = await fetchList<Product>(APIcall, {
        url: (isNextPage && next) || apiEndpoints.genPath('qvrCatalog.products'),
        query: isNextPage
          ? undefined
          : {
              qvr_filters: term ? `name__IC=${encodeTypedTerm(term)}` : undefined,
              snow_product: 'true',
            },
        token: true,
      });
      const { count, next: following, previous, results } = answer;
      if (hasSessionEnded()) return results;
      dispatch(catalogActions.loadProductsSuccess(results, count || null));
      if (!term) {
        const pagination = { next: following, prev: previous };
        dispatch(snowProductActions.loadSnowProductsSuccess(pagination));
      }
      return results;
    },

  changeProductCategory: (productId: number, categoryId: number): Command<Promise<Product>> =>
    saveProduct(productId, async (APIcall) => {
      const url = apiEndpoints.genPath('qvrCatalog.products.instance', { productID: productId });
      const call = { url, data: { category: [categoryId] }, token: true };
      return readChanged(APIcall, await forChanges(APIcall).patch<Partial<Product>>(call));
    }),

  /** Saves the fields that are given, and leaves all others alone. People are told why, when the server refuses. */
  updateProductAttributes:
    (productId: number, values: ProductFormValues): Command<Promise<Product>> =>
    async (dispatch) => {
      const url = apiEndpoints.genPath('qvrCatalog.products.instance', { productID: productId });
      const data = describeProduct(values);
      try {
        return await dispatch(
          saveProduct(productId, async (APIcall) => {
            const call = { url, data, ...QUIETLY };
            return readChanged(APIcall, await forChanges(APIcall).patch<Partial<Product>>(call));
          }),
        );
      } catch (error) {
        dispatch(tellFailure('console.product.not_saved', error));
        throw error;
      }
    },

  changeProductStatus: (productId: number, status: string): Command<Promise<Product>> =>
    saveProduct(productId, async (APIcall) => {
      const url = apiEndpoints.genPath('qvrCatalog.products.instance', { productID: productId });
      const answer = await postStatus(APIcall, productId, status);
      const known = () => ({ status });
      return readChanged<Partial<Product>>(APIcall, answer, { url, key: 'status', known });
    }),

  /** Answers questions for everybody, or lets them be asked again where nothing is given. */
  saveFulfillmentAnswers:
    (productID: EntityId, answers: FulfillmentAnswers): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(catalogActions.saveFulfillmentAnswersStart(productID));
      const known = getState().catalog.fulfillmentAnswers[productID] ?? [];
      try {
        const endings = await Promise.allSettled(
          Object.entries(answers).map(([option, value]) =>
            saveAnswer(APIcall, productID, { option, value }, known),
          ),
        );
        // Whoever loads the answers next finds all that has worked.
        for (const ending of endings) if (ending.status === 'rejected') throw ending.reason;
        dispatch(catalogActions.saveFulfillmentAnswersSuccess(productID));
      } catch (error) {
        dispatch(catalogActions.saveFulfillmentAnswersFail(productID));
        throw error;
      }
    },

  /**
   * Creates a product with its pictures. Once it exists, it stays also when a picture or the status is refused; the
   * person is told of that.
   */
  createNewProduct:
    (values: ProductFormValues, status: string): Command<Promise<Product>> =>
    (dispatch, getState, { APIcall }) =>
      // Somebody may begin with another one meanwhile.
      joinRunning(`new product ${JSON.stringify(values)}`, async () => {
        dispatch(catalogActions.createNewProductStart());
        const { temporaryImages: pictures } = getState().catalog;
        const { copyAttributesProduct: fields, copyAttributesProductID, products } = getState().dpc;
        let product: Product;
        try {
          product = await postProduct(APIcall, describeNewProduct(values));
        } catch (error) {
          dispatch(catalogActions.createNewProductError());
          throw error;
        }
        const model = products.find(({ id }) => id === copyAttributesProductID);
        if (model && Object.keys(fields).length > 0) {
          await postCopy(APIcall, product, fields, model).catch(passOver);
        }
        await dispatch(uploadPictures(product.id, pictures));
        if (getState().catalog.temporaryImages === pictures) {
          dispatch(catalogActions.clearTmpImage());
        }
        if (status !== PRODUCT_STATUSES.DRAFT) {
          await postStatus(APIcall, product.id, status).catch(passOver);
        }
        dispatch(catalogActions.adminAllowLeave(true));
        dispatch(catalogActions.createNewProductSuccess());
        return product;
      }),
};

/** What comes back is put into the product as it is by then: somebody may have changed it meanwhile. */
function saveProduct(
  productId: number,
  save: (APIcall: ApiClient) => Promise<Partial<Product>>,
): Command<Promise<Product>> {
  return async (dispatch, getState, { APIcall }) => {
    dispatch(catalogActions.loadOneProductStart(productId));
    try {
      const changed = await save(APIcall);
      const product = {
        ...selectEntity(getState(), 'products', productId),
        ...changed,
        id: productId,
      };
      dispatch(catalogActions.loadOneProductSuccess(productId, product));
      return product;
    } catch (error) {
      dispatch(catalogActions.loadOneProductFail(productId, error));
      throw error;
    }
  };
}

/** For calls of whose failure people hear in our own words. */
const QUIETLY = { token: true, preventShowError: true } as const;

async function saveAnswer(
  APIcall: ApiClient,
  productID: EntityId,
  { option, value }: { readonly option: string; readonly value: unknown },
  known: readonly DefaultAnswer[],
): Promise<void> {
  const answer = known.find((candidate) => String(candidate.option) === option);
  if (answer) {
    const url = apiEndpoints.genPath('qvrCatalog.products.instance.defaultAnswers.instance', {
      productID,
      answerID: answer.id,
    });
    if (value) await forChanges(APIcall).patch({ url, data: { value }, ...QUIETLY });
    else await forChanges(APIcall).del({ url, ...QUIETLY });
  } else if (value) {
    const url = apiEndpoints.genPath('qvrCatalog.products.instance.defaultAnswers', { productID });
    await forChanges(APIcall).post({
      url,
      data: { option, product: productID, value },
      ...QUIETLY,
    });
  }
}

const AMOUNTS = ['price', 'cost', 'recurring_price'] as const;

function postProduct(
  APIcall: ApiClient,
  data: ReturnType<typeof describeNewProduct>,
): Promise<Product> {
  const common = { url: apiEndpoints.genPath('qvrCatalog.products'), token: true };
  return createOnce({
    url: common.url,
    data,
    create: async () => readRecord(await forChanges(APIcall).post<Product>({ ...common, data })),
    find: async (isOurs) => {
      const query = { limit: 24, order_by: PRODUCT_SORT_ORDERS.NEGATIVE_SYS_DATE_CREATED };
      const { results } = await fetchList<Product>(APIcall, { ...common, query });
      // What was sent as 1249 comes back as "1,249.00".
      return results.find((one) =>
        isOurs({ ...one, ...mapValues(pick(one, AMOUNTS), readAmount) }),
      );
    },
  });
}

function postStatus(APIcall: ApiClient, productID: number, status: string) {
  const url = apiEndpoints.genPath('qvrCatalog.products.instance.changeStatus', { productID });
  return forChanges(APIcall).post<{ readonly status: string }>({
    url,
    data: { status },
    token: true,
  });
}
