import type { Query } from '#/backend/http/httpTypes';
import { catalogActions } from '#/catalog/catalogActions';
import { encodeTypedTerm, fetchProducts } from '#/catalog/catalogCommands';
import { PRODUCT_STATUSES, type Product } from '#/catalog/records';
import type { Command } from '#/core/store/command';
import { watchSession } from '#/core/store/sessionEnd';

/** Finds the company's own products, for pages that change none. Everything rejects when the server refuses. */
export const productLoadThunks = {
  /** For the editor of bundles. */
  searchProductsBundle: (term?: string | null): Command<Promise<readonly Product[]>> =>
    loadList({
      qvr_filters: term
        ? `name__IC=${encodeTypedTerm(term)}&status__EQ=${PRODUCT_STATUSES.ACTIVE}`
        : undefined,
      squash_pf: '1',
    }),

  /** What the company has copied from these products of the reference catalog. */
  loadProductsByEid: (
    eid: string | null = null,
    eids: readonly string[] = [],
  ): Command<Promise<readonly Product[]>> =>
    loadList(
      {
        qvr_filters: eid
          ? `sys_dpc_parent.eid__EQ=${eid}`
          : `sys_dpc_parent.eid__IN=${eids.join(',')}`,
      },
      true,
    ),
};

function loadList(query: Query, isExtra = false): Command<Promise<readonly Product[]>> {
  return async (dispatch) => {
    dispatch(catalogActions.loadProductsStart());
    const hasSessionEnded = watchSession();
    try {
      const { count, results } = await dispatch(fetchProducts(query, isExtra));
      if (!hasSessionEnded()) dispatch(catalogActions.loadProductsSuccess(results, count));
      return results;
    } catch (error) {
      dispatch(catalogActions.loadProductsFailure(error));
      throw error;
    }
  };
}
