import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readRecord } from '#/backend/http/readRecord';
import { catalogActions } from '#/catalog/catalogActions';
import { encodeTypedTerm, loadShelvesBelow } from '#/catalog/catalogCommands';
import { readProduct } from '#/catalog/readProduct';
import { PRODUCT_SORT_ORDERS, type CatalogCategory, type ProductFamily } from '#/catalog/records';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { passOver } from '#/core/store/passOver';
import { dpcActions } from './dpcActions';
import type { ReferenceProduct } from './dpcState';
import { productLoadThunks } from './productLoadCommands';

interface DpcSearch {
  readonly limit?: number;
  readonly page?: number;
  /** 0 stands for all. */
  readonly categoryID?: number;
  readonly subcategoryID?: number;
  readonly orderBy?: string;
  readonly searchTerm?: string;
  /** Also what the company has copied already. */
  readonly inc_owned?: boolean;
}

const foundProducts = new NewestLoad();

const QUIETLY = { token: true, preventShowError: true } as const;

/**
 * The maker's reference catalog, and how companies copy out of it. The pages say themselves what could not be loaded; a
 * copy that fails is told by the client.
 */
export const dpcThunks = {
  /** The top shelves, and after them all shelves below. */
  loadDPCCategories:
    (hasSubcategories = true): Command<Promise<readonly CatalogCategory[] | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(dpcActions.loadTopCategoriesStart());
      try {
        const url = apiEndpoints.genPath('qvrCatalog.dpc.category.top');
        const call = { url, ...QUIETLY };
        const shelves = await fetchWholeList<CatalogCategory>(forExtras(APIcall), call);
        if (shelves === 'dropped') return shelves;
        dispatch(dpcActions.loadTopCategoriesSuccess(shelves));
        if (hasSubcategories) {
          const below = shelves.flatMap(({ children = [] }) => children);
          dispatch(loadSubcategories(below)).catch(passOver);
        }
        return shelves;
      } catch (error) {
        dispatch(dpcActions.loadTopCategoriesError());
        throw error;
      }
    },

  /** The shelves below one, kept with those of the company's own catalog. */
  loadSubCategoriesDPC: (categoryID: number) =>
    loadShelvesBelow(categoryID, 'qvrCatalog.dpc.category.instance.subcategories'),

  /** Adds a product to those that are to be copied, or takes it out again. */
  toggleDpcProductSelect:
    (eid: string): Command =>
    (dispatch, getState) => {
      const isSelected = getState().dpc.selected.includes(eid);
      dispatch(
        isSelected ? dpcActions.removeDpcProductSelect(eid) : dpcActions.addDpcProductSelect(eid),
      );
    },

  /** A page of the catalog. What the company has copied of it comes after it, into `entities.products`. */
  dpcSearch:
    ({
      limit = 1,
      page = 1,
      categoryID,
      subcategoryID,
      orderBy = PRODUCT_SORT_ORDERS.NEGATIVE_SYS_DATE_CREATED,
      searchTerm,
      inc_owned: isOwnedIncluded,
    }: DpcSearch): Command<Promise<ListAnswer<ReferenceProduct> | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(dpcActions.loadDpcStart());
      const filter = new FilterQueryBuilder();
      if (searchTerm) filter.contains('name', encodeTypedTerm(searchTerm));
      if (subcategoryID) filter.equalTo('category.id', subcategoryID);
      else if (categoryID) filter.in('category_all.id', [categoryID]);
      try {
        const answer = await foundProducts.begin(
          fetchList<ReferenceProduct>(APIcall, {
            url: apiEndpoints.genPath('qvrCatalog.dpc.products'),
            query: {
              limit,
              offset: (page - 1) * limit,
              qvr_filters: filter.asQueryString() || undefined,
              order_by: orderBy,
              inc_owned: isOwnedIncluded ? '1' : undefined,
              squash_pf: '1',
            },
            ...QUIETLY,
          }),
        );
        if (answer === 'dropped') return answer;
        const { count, next, previous } = answer;
        const results = answer.results.map(readProduct);
        dispatch(dpcActions.loadDpcSuccess(results, count, next, previous));
        const eids = results.map(({ eid }) => eid);
        dispatch(productLoadThunks.loadProductsByEid(null, eids)).catch(passOver);
        return answer;
      } catch (error) {
        dispatch(dpcActions.loadDpcError(error));
        throw error;
      }
    },

  /**
   * Asks the server to copy products, each with all its variants. It does so in the background; the live connection tells
   * of each one that is done.
   */
  copyToCatalog:
    (eids: readonly string[]): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(dpcActions.copyToCatalogStart());
      try {
        const products = await dispatch(addVariants(eids));
        const { body } = await forChanges(APIcall).post<{
          readonly products_requested?: readonly string[];
        } | null>({
          url: apiEndpoints.genPath('qvrCatalog.dpci'),
          data: { products },
          token: true,
        });
        await fetchList(forExtras(APIcall), {
          url: apiEndpoints.genPath('qvrCatalog.products'),
          query: {
            qvr_filters: `sys_dpc_parent.eid__IN=${(body?.products_requested ?? []).join(',')}`,
          },
          token: true,
        });
      } catch (error) {
        dispatch(dpcActions.copyToCatalogError());
        for (const eid of eids) dispatch(dpcActions.removeDpcProductSelect(eid));
        throw error;
      }
      dispatch(dpcActions.copyToCatalogSuccess());
      for (const eid of eids) {
        dispatch(dpcActions.removeDpcProductSelect(eid));
        dispatch(dpcActions.removeDpcProduct(eid));
      }
    },

  /** Unless it is kept apart, it also goes into `entities.products`, over the company's own product of the same number. */
  loadOneProduct:
    (productID: number, isKeptApart = false): Command<Promise<ReferenceProduct>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(dpcActions.loadSingleProductStart());
      try {
        const answer = await APIcall.get<ReferenceProduct>({
          url: `${apiEndpoints.genPath('qvrCatalog.dpc.products')}${productID}/`,
          query: { inc_owned: 1 },
          ...QUIETLY,
        });
        const product = readProduct(readRecord(answer));
        if (!isKeptApart) dispatch(catalogActions.loadOneProductSuccess(product.id, product));
        dispatch(dpcActions.loadSingleProductSuccess(product));
        return product;
      } catch (error) {
        dispatch(dpcActions.loadSingleProductError());
        throw error;
      }
    },

  loadProductFamily:
    (familyID: number): Command<Promise<ProductFamily>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(dpcActions.setProductFamilyStart());
      try {
        const url = apiEndpoints.genPath('qvrCatalog.dpc.poption_set.instance', { familyID });
        const family = readRecord(await APIcall.get<ProductFamily>({ url, ...QUIETLY }));
        dispatch(dpcActions.setProductFamilySuccess(family));
        return family;
      } catch (error) {
        dispatch(dpcActions.setProductFamilyFail());
        throw error;
      }
    },
};

function loadSubcategories(ids: readonly number[]): Command<Promise<void>> {
  return async (dispatch, _getState, { APIcall }) => {
    dispatch(dpcActions.loadSubCategoriesStart());
    try {
      const shelves = await fetchWholeList<CatalogCategory>(forExtras(APIcall), {
        url: apiEndpoints.genPath('qvrCatalog.dpc.category'),
        query: { qvr_filters: `id__IN=${ids.join(',')}` },
        ...QUIETLY,
      });
      if (shelves !== 'dropped') dispatch(dpcActions.loadSubCategoriesSuccess(shelves));
    } catch (error) {
      dispatch(dpcActions.loadSubCategoriesError());
      throw error;
    }
  };
}

/** The variants of these products, and the products themselves. */
function addVariants(eids: readonly string[]): Command<Promise<readonly string[]>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const chosen = await fetchWholeList<ReferenceProduct>(APIcall, {
      url: apiEndpoints.genPath('qvrCatalog.dpc.products'),
      query: { qvr_filters: `eid__IN=${eids.join(',')}` },
      token: true,
    });
    if (chosen === 'dropped') throw new Error('The session has ended.');
    const familyIds = chosen.flatMap(({ product_family: family }) => family ?? []);
    if (familyIds.length === 0) return eids;
    const families = await fetchWholeList<ProductFamily>(APIcall, {
      url: apiEndpoints.genPath('qvrCatalog.dpc.poption_set'),
      query: { qvr_filters: `id__IN=${familyIds.join(',')}` },
      token: true,
    });
    if (families === 'dropped') throw new Error('The session has ended.');
    const variants = families.flatMap(({ products }) => products.flatMap(({ eid }) => eid ?? []));
    return [...new Set([...variants, ...eids])];
  };
}
