import type { Command } from '#/core/store/command';
import { catalogActions } from './catalogActions';
import { fetchVisibleProduct } from './fetchVisibleProduct';
import { takeOffShelf } from './takeOffShelf';

/** After the server has refused products: looks which of them can still be had, and offers the others no longer. */
export function checkProducts(productIds: readonly number[]): Command<Promise<void>> {
  return async (dispatch) => {
    const answers = await Promise.all(productIds.map((id) => dispatch(fetchVisibleProduct(id))));
    const found = answers.filter((product) => product !== undefined);
    if (found.length > 0) dispatch(catalogActions.loadProductsSuccess(found));
    dispatch(takeOffShelf(productIds.filter((_id, index) => !answers[index])));
  };
}
