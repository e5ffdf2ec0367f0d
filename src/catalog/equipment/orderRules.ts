import { entityRules } from '#/core/entities/entityRules';
import { putRecords } from '#/core/entities/entityTable';
import type { PendingOrder } from '../records';

export const orderRules = entityRules<PendingOrder>({
  GET_PENDING_ORDERS_SUCCESS: (
    orders,
    { orders: loaded }: { readonly orders: readonly PendingOrder[] },
  ) => putRecords(orders, loaded),
});
