import type { Bundle, BundleItem, Product } from '#/catalog/records';
import { selectEntity, selectEntityList } from '#/core/entities/entitySelectors';
import type { RootState } from '#/core/store/rootState';

/** What stands for an item of a bundle, as far as it is loaded: of a family, its first product. */
export function findItemRecord(
  state: RootState,
  { bundle, product, product_family: family }: BundleItem,
): Bundle | Product | undefined {
  if (bundle) return selectEntity(state, 'bundles', bundle);
  if (product) return selectEntity(state, 'products', product);
  return selectEntityList(state, 'products').find((one) => one.product_family === family);
}
