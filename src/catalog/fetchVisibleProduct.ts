import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forExtras } from '#/backend/http/forExtras';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { readRecord } from '#/backend/http/readRecord';
import type { EntityId } from '#/core/entities/entityRecords';
import type { Command } from '#/core/store/command';
import { catalogActions } from './catalogActions';
import type { Product } from './records';

/**
 * A product that is one of several: nothing when it was taken off, or isn't for this person. Then the others are shown
 * without it, and nobody is led away from the page.
 */
export function fetchVisibleProduct(productID: EntityId): Command<Promise<Product | undefined>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrCatalog.products.instance', { productID });
    try {
      const call = { url, token: true, preventShowError: true };
      const answer = await forExtras(APIcall).get<Product>(call);
      return readRecord(answer);
    } catch (error) {
      if (isHttpFailure(error) && (error.status === 403 || error.status === 404)) return undefined;
      throw error;
    }
  };
}

/** Loads a product again for all who show it. Where it can't be had any more, all stays as it is. */
export function renewProduct(productId: EntityId): Command<Promise<void>> {
  return async (dispatch) => {
    const product = await dispatch(fetchVisibleProduct(productId));
    if (product) dispatch(catalogActions.loadOneProductSuccess(productId, product));
  };
}
