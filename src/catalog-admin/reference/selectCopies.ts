import { createSelector } from '@reduxjs/toolkit';
import type { Product } from '#/catalog/records';
import type { RootState } from '#/core/store/rootState';
import { selectEntityList } from '#/core/entities/entitySelectors';

/** What the company has copied, as far as it is loaded, by the eid of the product in the reference catalog. */
export const selectCopies: (state: RootState) => ReadonlyMap<string, Product> = createSelector(
  [(state: RootState) => selectEntityList(state, 'products')],
  (products) =>
    new Map(
      products.flatMap((product) => {
        const { sys_dpc_parent: link } = product;
        return link ? [[link.eid, product] as const] : [];
      }),
    ),
);
