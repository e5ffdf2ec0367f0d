import type { EntityId } from '#/core/entities/entityRecords';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { catalogActions } from './catalogActions';
import { PRODUCT_STATUSES } from './records';

/** Products that the server doesn't give any more, although they are known here: the shop stops offering them. */
export function takeOffShelf(productIds: readonly EntityId[]): Command {
  return (dispatch, getState) => {
    const gone = productIds
      .map((id) => selectEntity(getState(), 'products', id))
      .filter((product) => product !== undefined)
      .map((product) => ({ ...product, status: PRODUCT_STATUSES.INACTIVE }));
    if (gone.length > 0) dispatch(catalogActions.loadProductsSuccess(gone));
  };
}
