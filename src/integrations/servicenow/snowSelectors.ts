import { createSelector } from '@reduxjs/toolkit';
import { selectEntityList } from '#/core/entities/entitySelectors';
import type { RootState } from '#/core/store/rootState';

/** Products that the connected service desk has, too, by their names. */
export const getSnowMappingProducts = createSelector(
  (state: RootState) => selectEntityList(state, 'products'),
  (products) =>
    products
      .filter((product) => product.snow_url)
      .toSorted((one, other) => (one.name ?? '').localeCompare(other.name ?? '')),
);
