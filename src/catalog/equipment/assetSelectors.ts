import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store/rootState';
import type { Asset, CatalogCategory, PendingOrder } from '../records';

export interface AssetGroups {
  /** In the order of the shop's shelves. */
  readonly categories: readonly {
    readonly category: CatalogCategory;
    readonly assets: readonly Asset[];
  }[];
  readonly uncategorized: readonly Asset[];
}

/** The person's equipment by the top shelf on which each thing stands in the shop. */
export const selectAssetsByCategory = createSelector(
  [({ asset }: RootState) => asset.assetItems, ({ catalog }: RootState) => catalog.categories],
  (assets, categories): AssetGroups => {
    const findShelf = (asset: Asset) =>
      listShelves(asset).find((name) => categories.some((category) => category.name === name));
    const isOnNoShelf = (asset: Asset) => listShelves(asset).includes(null);
    const shelved = assets.filter((asset) => !isOnNoShelf(asset));
    return {
      categories: categories
        .map((category) => ({
          category,
          assets: shelved.filter((asset) => findShelf(asset) === category.name),
        }))
        .filter((group) => group.assets.length > 0),
      uncategorized: assets.filter((asset) => isOnNoShelf(asset) && asset.product_name),
    };
  },
);

/** One thing without a sound list must not take the others with it. */
function listShelves({ categories_all: names }: Asset): readonly (string | null)[] {
  return Array.isArray(names) ? names : [];
}

/** What the person has ordered and not received; null until it is loaded. */
export const selectPendingOrders = createSelector(
  [
    ({ entities }: RootState) => entities.orders,
    ({ asset }: RootState) => asset.pendingOrders.values,
  ],
  (orders, ids): readonly PendingOrder[] | null =>
    ids && ids.map((id) => orders.entities[id]).filter((order) => order !== undefined),
);
