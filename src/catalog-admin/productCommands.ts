import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { describeFailure } from '#/backend/http/describeFailure';
import type { ApiClient, HttpResponse, ListAnswer, Query } from '#/backend/http/httpTypes';
import { catalogActions } from '#/catalog/catalogActions';
import { catalogThunks, encodeTypedTerm, fetchProducts } from '#/catalog/catalogCommands';
import { getSecondaryCategory } from '#/catalog/getSecondaryCategory';
import {
  PRODUCT_STATUSES,
  type CatalogCategory,
  type DefaultAnswer,
  type FulfillmentAnswers,
  type Product,
  type ProductImage,
  type TemporaryImage,
} from '#/catalog/records';
import { joinRunning } from '#/catalog/runningWork';
import type { EntityId } from '#/core/entities/entityRecords';
import { selectEntity, selectEntityList } from '#/core/entities/entitySelectors';
import { formActions } from '#/core/forms/formActions';
import type { Command } from '#/core/store/command';
import { imageHelpers } from '#/core/utilities/imageHelpers';
import { snowProductActions } from '#/integrations/snowProductActions';
import { dpcActions, type ReferenceProduct } from './dpcActions';
import { describeNewProduct, describeProduct, type ProductFormValues } from './productRecord';

/** The fields to copy out of the reference catalog, each with anything behind it. */
type ChosenFields = Readonly<Record<string, unknown>>;

/** The form of a product in the storefront designer. */
const PRODUCT_FORM = 'CatalogDetailForm';
const LONGEST_SIDE = 480;

/** What administrators do about the company's products. Everything rejects when the server refuses. */
export const productThunks = {
  loadSubCategoriesByName:
    (name: string): Command<Promise<ListAnswer<CatalogCategory>>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const { body } = await APIcall.get<ListAnswer<CatalogCategory>>({
        url: apiEndpoints.genPath('qvrCatalog.categories'),
        query: { qvr_filters: `name__EQ=${name}` },
        token: true,
      });
      return body;
    },

  /** The next page of all shelves below others; after the last page it begins anew. */
  loadAllSubCategories:
    (): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const { isLoadingSubCategories, subCatPagination } = getState().catalog;
      if (isLoadingSubCategories) return;
      dispatch(catalogActions.loadAllSubCategoriesStart());
      const { next } = subCatPagination;
      try {
        const { body } = await APIcall.get<ListAnswer<CatalogCategory>>({
          url: next || apiEndpoints.genPath('qvrCatalog.categories'),
          // The link holds its filter already.
          query: next ? undefined : { qvr_filters: 'parent__!ISNULL=true' },
          token: true,
        });
        const pagination = { next: body.next, prev: body.previous };
        dispatch(catalogActions.loadAllSubCategoriesSuccess(body.results, pagination));
      } catch (error) {
        dispatch(catalogActions.loadAllSubCategoriesFailure(describeFailure(error)));
        throw error;
      }
    },

  /** For the editor of bundles. */
  searchProductsBundle: (term?: string | null): Command<Promise<readonly Product[]>> =>
    loadList({
      qvr_filters: term ? `name__IC=${term}&status__EQ=${PRODUCT_STATUSES.ACTIVE}` : undefined,
      squash_pf: '1',
    }),

  /** What the company has copied from these products of the reference catalog. */
  loadProductsByEid: (
    eid: string | null = null,
    eids: readonly string[] = [],
  ): Command<Promise<readonly Product[]>> =>
    loadList({
      qvr_filters: eid
        ? `sys_dpc_parent.eid__EQ=${eid}`
        : `sys_dpc_parent.eid__IN=${eids.join(',')}`,
    }),

  /** What came from the connected service desk: what fits a term, or the next page of all. */
  loadSnowProducts:
    (term = ''): Command<Promise<readonly Product[]>> =>
    async (dispatch, getState, { APIcall }) => {
      const { next } = getState().integration.snowProducts.pagination;
      const isNextPage = !term && Boolean(next);
      const { body } = await APIcall.get<ListAnswer<Product>>({
        url: (isNextPage && next) || apiEndpoints.genPath('qvrCatalog.products'),
        query: isNextPage
          ? undefined
          : {
              qvr_filters: term ? `name__IC=${encodeTypedTerm(term)}` : undefined,
              snow_product: 'true',
            },
        token: true,
      });
      dispatch(catalogActions.loadProductsSuccess(body.results, body.count || null));
      if (!term) {
        const pagination = { next: body.next, prev: body.previous };
        dispatch(snowProductActions.loadSnowProductsSuccess(pagination));
      }
      return body.results;
    },

  changeProductCategory: (productId: number, categoryId: number): Command<Promise<Product>> =>
    saveProduct(productId, (APIcall) =>
      APIcall.patch<Product>({
        url: apiEndpoints.genPath('qvrCatalog.products.instance', { productID: productId }),
        data: { category: [categoryId] },
        token: true,
      }),
    ),

  /** Saves the fields that are given, and leaves all others alone. */
  updateProductAttributes: (
    productId: number,
    values: ProductFormValues,
  ): Command<Promise<Product>> =>
    saveProduct(productId, (APIcall) =>
      APIcall.patch<Product>({
        url: apiEndpoints.genPath('qvrCatalog.products.instance', { productID: productId }),
        data: describeProduct(values),
        token: true,
      }),
    ),

  changeProductStatus: (productId: number, status: string): Command<Promise<Product>> =>
    saveProduct(productId, (APIcall) => postStatus(APIcall, productId, status)),

  /** Takes a form that `imageHelpers.convertFormData` has made. */
  addProductImage:
    (picture: FormData): Command<Promise<ProductImage>> =>
    (dispatch, getState, { APIcall }) =>
      dispatch(
        changeImages(async () => {
          const url = apiEndpoints.genPath('qvrCatalog.productsImages');
          const { body } = await APIcall.post<ProductImage>({ url, data: picture, token: true });
          const productId = Number(picture.get('qvr_catalog'));
          const products = selectEntityList(getState(), 'products').map((product) =>
            product.id === productId
              ? { ...product, images: [...(product.images ?? []), body] }
              : product,
          );
          return { products, outcome: body };
        }),
      ),

  deleteProductImage:
    (imageID: number, productId: number): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrCatalog.productsImages.instance', { imageID });
      await APIcall.del({ url, token: true });
      const product = selectEntity(getState(), 'products', productId);
      if (!product) return;
      const images = product.images?.filter(({ id }) => id !== imageID) ?? [];
      dispatch(catalogActions.loadOneProductSuccess(productId, { ...product, images }));
    },

  /** Stores the order in which the pictures are given. */
  orderImages:
    (productId: number, images: readonly ProductImage[]): Command<Promise<void>> =>
    (dispatch, getState, { APIcall }) =>
      dispatch(
        changeImages(async () => {
          const find = () => {
            const product = selectEntity(getState(), 'products', productId);
            if (!product) throw new Error('product not loaded');
            return product;
          };
          find();
          const answers = await Promise.all(
            images.map(({ id: imageID }, ordering) =>
              APIcall.patch<ProductImage>({
                url: apiEndpoints.genPath('qvrCatalog.productsImages.instance', { imageID }),
                data: { ordering },
                token: true,
              }),
            ),
          );
          const ordered = { ...find(), images: answers.map(({ body }) => body) };
          return { products: [ordered], outcome: undefined };
        }),
      ),

  /** Answers questions for everybody, or lets them be asked again where nothing is given. */
  saveFulfillmentAnswers:
    (productID: EntityId, answers: FulfillmentAnswers): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(catalogActions.saveFulfillmentAnswersStart(productID));
      const known = getState().catalog.fulfillmentAnswers[productID] ?? [];
      try {
        await Promise.all(
          Object.entries(answers).map(([option, value]) =>
            saveAnswer(APIcall, productID, { option, value }, known),
          ),
        );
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
      joinRunning('new product', async () => {
        dispatch(catalogActions.createNewProductStart());
        let product: Product;
        try {
          const url = apiEndpoints.genPath('qvrCatalog.products');
          const data = describeNewProduct(values);
          product = (await APIcall.post<Product>({ url, data, token: true })).body;
        } catch (error) {
          dispatch(catalogActions.createNewProductError());
          throw error;
        }
        const { copyAttributesProduct: fields, copyAttributesProductID, products } = getState().dpc;
        const model = products.find(({ id }) => id === copyAttributesProductID);
        if (model && Object.keys(fields).length > 0) {
          await postCopy(APIcall, product, fields, model as unknown as ReferenceProduct).catch(
            ignore,
          );
        }
        await uploadPictures(APIcall, product.id, getState().catalog.temporaryImages).catch(ignore);
        dispatch(catalogActions.clearTmpImage());
        if (status !== PRODUCT_STATUSES.DRAFT) {
          await postStatus(APIcall, product.id, status).catch(ignore);
        }
        dispatch(catalogActions.adminAllowLeave(true));
        dispatch(catalogActions.createNewProductSuccess());
        return product;
      }),

  /** The server copies in the background; the product is loaded anew now, and pushed when all is there. */
  copyDpcAttributes:
    (product: Product, fields: ChosenFields, model: ReferenceProduct): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(catalogActions.loadOneProductStart(product.id));
      try {
        await postCopy(APIcall, product, fields, model);
      } catch (error) {
        dispatch(catalogActions.loadOneProductFail(product.id, error));
        throw error;
      }
      dispatch(dpcActions.clearCopyAttributesProduct());
      dispatch(catalogThunks.loadOneProduct(product.id, true)).catch(ignore);
    },

  /** Fills the form of a new product from one of the reference catalog, and finds the shelf of the same name. */
  copyAttributesProduct:
    (
      modelId: number,
      fields: ChosenFields,
      models: readonly ReferenceProduct[],
    ): Command<Promise<void>> =>
    async (dispatch) => {
      const model = models.find(({ id }) => id === modelId);
      if (!model) throw new Error('product not loaded');
      const copied = model as unknown as Readonly<Record<string, unknown>>;
      for (const key of Object.keys(fields)) {
        dispatch(formActions.change(PRODUCT_FORM, [key], copied[key]));
      }
      const [category, subcategory] = await Promise.all([
        dispatch(findOwnCategory(getSecondaryCategory(model))),
        dispatch(findOwnCategory(model.category?.[0])),
      ]);
      dispatch(catalogActions.setSelectedCategory(category));
      dispatch(formActions.change(PRODUCT_FORM, ['subcategory'], subcategory));
      dispatch(formActions.change(PRODUCT_FORM, ['category'], category));
    },
};

function loadList(query: Query): Command<Promise<readonly Product[]>> {
  return async (dispatch) => {
    dispatch(catalogActions.loadProductsStart());
    try {
      const { count, results } = await dispatch(fetchProducts(query));
      dispatch(catalogActions.loadProductsSuccess(results, count));
      return results;
    } catch (error) {
      dispatch(catalogActions.loadProductsFailure(error));
      throw error;
    }
  };
}

/** What comes back is put into the product as it is by then: somebody may have changed it meanwhile. */
function saveProduct(
  productId: number,
  save: (APIcall: ApiClient) => Promise<HttpResponse<Partial<Product>>>,
): Command<Promise<Product>> {
  return async (dispatch, getState, { APIcall }) => {
    dispatch(catalogActions.loadOneProductStart(productId));
    try {
      const { body } = await save(APIcall);
      const product = {
        ...selectEntity(getState(), 'products', productId),
        ...body,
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

function changeImages<Outcome>(
  change: () => Promise<{ readonly products: readonly Product[]; readonly outcome: Outcome }>,
): Command<Promise<Outcome>> {
  return async (dispatch) => {
    dispatch(catalogActions.updateProductImagesStart());
    try {
      const { products, outcome } = await change();
      dispatch(catalogActions.updateProductImagesSuccess(products));
      return outcome;
    } catch (error) {
      dispatch(catalogActions.updateProductImagesError(error));
      throw error;
    }
  };
}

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
    if (value) await APIcall.patch({ url, data: { value }, token: true });
    else await APIcall.del({ url, token: true });
  } else if (value) {
    const url = apiEndpoints.genPath('qvrCatalog.products.instance.defaultAnswers', { productID });
    await APIcall.post({ url, data: { option, product: productID, value }, token: true });
  }
}

function postStatus(APIcall: ApiClient, productID: number, status: string) {
  const url = apiEndpoints.genPath('qvrCatalog.products.instance.changeStatus', { productID });
  return APIcall.post<{ readonly status: string }>({ url, data: { status }, token: true });
}

/** A product that was copied before is renewed from where it came. */
function postCopy(
  APIcall: ApiClient,
  product: Product,
  fields: ChosenFields,
  model: ReferenceProduct,
) {
  const { eid, sys_dpc_parent: parent } = product;
  return APIcall.post({
    url: apiEndpoints.genPath('qvrCatalog.dpci'),
    data: {
      products: [parent ? parent.eid : model.eid],
      copy_unlinked: parent ? null : [eid],
      fields: Object.keys(fields),
    },
    token: true,
  });
}

/** One after the other; where one is refused, those after it aren't sent. */
async function uploadPictures(
  APIcall: ApiClient,
  productId: number,
  pictures: readonly TemporaryImage[],
): Promise<void> {
  const url = apiEndpoints.genPath('qvrCatalog.productsImages');
  for (const [ordering, { image_480: address }] of pictures.entries()) {
    const image = new Image();
    image.src = address;
    await image.decode();
    const picture = await imageHelpers.createImg(image, LONGEST_SIDE);
    const data = imageHelpers.convertFormData({ id: productId, ordering, picture_480: picture });
    await APIcall.post({ url, data, token: true });
  }
}

/** The company's own shelf that is called like one of the reference catalog, with those below it loaded. */
function findOwnCategory(categoryID: number | undefined): Command<Promise<number>> {
  return async (dispatch) => {
    const { name } = await dispatch(loadSubCategoryDPC(categoryID ?? 0));
    const { results } = await dispatch(productThunks.loadSubCategoriesByName(name));
    const [category] = results;
    if (!category) throw new Error(`There is no shelf "${name}".`);
    await dispatch(catalogThunks.loadSubCategories(category.id));
    return category.id;
  };
}

/** A shelf of the reference catalog. */
export function loadSubCategoryDPC(categoryID: number): Command<Promise<CatalogCategory>> {
  return async (dispatch, _getState, { APIcall }) => {
    dispatch(catalogActions.loadSubCategoriesStart(categoryID));
    try {
      const url = apiEndpoints.genPath('qvrCatalog.dpc.category.instance', { categoryID });
      const { body } = await APIcall.get<
        CatalogCategory & { readonly results?: readonly CatalogCategory[] }
      >({ url, token: true });
      dispatch(catalogActions.loadSubCategoriesSuccess(categoryID, body.results));
      return body;
    } catch (error) {
      dispatch(catalogActions.loadSubCategoriesFailure(categoryID, error));
      throw error;
    }
  };
}

/** The person has been told. */
function ignore(): void {}
