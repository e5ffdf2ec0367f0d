import { createTemporaryId } from '../createTemporaryId';
import { BUNDLE_ITEM_TYPES, type BundleItem, type BundleItemType } from '../records';

/** What an item of a new bundle holds. One of a product family names both the family and one of its products. */
export interface TemporaryItemContent {
  readonly bundleItemType: BundleItemType;
  readonly product?: number | null;
  readonly bundle?: number | null;
  readonly product_family?: number | null;
}

/** An item of a bundle that isn't saved yet. */
export function createTemporaryItem(content: TemporaryItemContent): BundleItem {
  const fault = findFault(content);
  if (fault) throw new Error(fault);
  const { bundle = null, bundleItemType, product = null, product_family = null } = content;
  return { bundle, id: createTemporaryId(), product, product_family, type: bundleItemType };
}

function findFault({
  bundle,
  bundleItemType: type,
  product,
  product_family: family,
}: Partial<TemporaryItemContent>): string | undefined {
  if (!type) return 'bundle item type is required';
  if (!Object.hasOwn(BUNDLE_ITEM_TYPES, type)) return 'bundle item type is not valid';
  if (!bundle && !product) return 'no bundle or product found, one needs to get Set';
  if (bundle && product) return 'please use bundle or product but not both';
  if (type === 'PRODUCT_BUNDLE' && !bundle) return 'type bundle, can not have a empty bundle';
  if (type === 'PRODUCT' && !product) return 'type product selected but product is null';
  if (type === 'PRODUCT_FAMILY') {
    if (!product) return 'type product family selected but product is null';
    if (!family) return 'product_family should not be null';
  }
  return undefined;
}
