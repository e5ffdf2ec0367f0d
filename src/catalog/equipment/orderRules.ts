/*
 * Stores loaded pending orders as records, each fitted to a shape with a list of items, or as it
 * came where fitShape gives nothing.
 */
import { entityRules } from '#/core/entities/entityRules';
import { putRecords } from '#/core/entities/entityTable';
import { fitShape } from '#/core/utilities/fitShape';
import type { PendingOrder } from '../records';
import type { assetActions } from './assetActions';

export const orderRules = entityRules<PendingOrder, typeof assetActions>({
  GET_PENDING_ORDERS_SUCCESS: (orders, { orders: loaded }) =>
    putRecords(orders, loaded, (order) => fitShape(order, { items: [{}] }) ?? order),
});
