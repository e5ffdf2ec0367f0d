import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import type { ApiClient, ListAnswer } from '#/backend/http/httpTypes';
import { readRecord } from '#/backend/http/readRecord';
import { catalogActions } from '#/catalog/catalogActions';
import { catalogThunks, encodeTypedTerm } from '#/catalog/catalogCommands';
import { getSecondaryCategory } from '#/catalog/getSecondaryCategory';
import type { CatalogCategory, Product } from '#/catalog/records';
import { formActions } from '#/core/forms/formActions';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { dpcActions } from './dpcActions';
import type { ReferenceProduct } from './dpcState';

/** The fields to copy out of the reference catalog, each with anything behind it. */
type ChosenFields = Readonly<Record<string, unknown>>;

/** The form of a product in the storefront designer. */
const PRODUCT_FORM = 'CatalogDetailForm';

/** Takes over what the reference catalog knows of a product. Everything rejects when the server refuses. */
export const productCopyThunks = {
  loadSubCategoriesByName:
    (name: string): Command<Promise<ListAnswer<CatalogCategory>>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const answer = await fetchList<CatalogCategory>(APIcall, {
        url: apiEndpoints.genPath('qvrCatalog.categories'),
        query: { qvr_filters: `name__EQ=${encodeTypedTerm(name)}` },
        token: true,
      });
      return answer;
    },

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
      // The person has been told.
      dispatch(catalogThunks.loadOneProduct(product.id, true)).catch(passOver);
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

/** A product that was copied before is renewed from where it came. */
export function postCopy(
  APIcall: ApiClient,
  product: Product,
  fields: ChosenFields,
  model: ReferenceProduct,
) {
  const { eid, sys_dpc_parent: parent } = product;
  return forChanges(APIcall).post({
    url: apiEndpoints.genPath('qvrCatalog.dpci'),
    data: {
      products: [parent ? parent.eid : model.eid],
      copy_unlinked: parent ? null : [eid],
      fields: Object.keys(fields),
    },
    token: true,
  });
}

/** The company's own shelf that is called like one of the reference catalog, with those below it loaded. */
function findOwnCategory(categoryID: number | undefined): Command<Promise<number>> {
  return async (dispatch) => {
    const { name } = await dispatch(loadSubCategoryDPC(categoryID ?? 0));
    const { results } = await dispatch(productCopyThunks.loadSubCategoriesByName(name));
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
      const shelf = readRecord(
        await APIcall.get<CatalogCategory & { readonly results?: readonly CatalogCategory[] }>({
          url,
          token: true,
        }),
      );
      dispatch(catalogActions.loadSubCategoriesSuccess(categoryID, shelf.results));
      return shelf;
    } catch (error) {
      dispatch(catalogActions.loadSubCategoriesFailure(categoryID, error));
      throw error;
    }
  };
}
