import { createSelector } from '@reduxjs/toolkit';
import { sortBy, uniqBy } from 'es-toolkit/array';
import { selectEntityList } from '#/core/entities/entitySelectors';
import type { RootState } from '#/core/store/rootState';
import type { Product } from './records';

interface ProductListOptions {
  /** One product of each family stands for all its variants; so it is unless said otherwise. */
  readonly filterProductFamilies?: boolean;
  readonly sortBy?: keyof Product;
  /** One of `PRODUCT_STATUSES`, or "ALL". */
  readonly status?: string;
}

/** All products that are loaded, in order. */
export const getProductList = createSelector(
  [
    (state: RootState) => selectEntityList(state, 'products'),
    (_state: RootState, options?: ProductListOptions) => options?.filterProductFamilies ?? true,
    (_state: RootState, options?: ProductListOptions) => options?.sortBy ?? 'name',
    (_state: RootState, options?: ProductListOptions) => options?.status ?? 'ALL',
  ],
  (products, isOnePerFamily, field, status): readonly Product[] => {
    const sorted = sortBy(products, [(product) => toKey(product[field]), ({ _index }) => _index]);
    const listed = isOnePerFamily ? uniqBy(sorted, getVariantKey) : sorted;
    return status === 'ALL' ? listed : listed.filter((product) => product.status === status);
  },
);

/** Alike for all variants of a product. One without variants stands for itself. */
export function getVariantKey({ id, product_family: family }: Product): string {
  return family == null ? `product ${id}` : `family ${family}`;
}

function toKey(value: unknown): unknown {
  return typeof value === 'string' ? value.toLowerCase() : value;
}
