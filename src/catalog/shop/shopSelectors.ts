import { createSelector } from '@reduxjs/toolkit';
import { uniqBy } from 'es-toolkit/array';
import type { RootState } from '#/core/store/rootState';
import type { CategoryPath } from '../catalogActions';
import {
  countProducts,
  isOnOneOf,
  selectActiveCategories,
  selectActiveSubCategories,
  selectCatalogCategoryItems,
  SUBCATEGORY_SPLIT_THRESHOLD,
} from '../catalogSelectors';
import { getProductList, getVariantKey } from '../productListSelectors';
import { PRODUCT_STATUSES, type CatalogCategory, type Product } from '../records';
import type { ShopPlace } from './shopPlace';

/** What the shop shows at a place. */
export interface ShopListing {
  /** Products, in place of the shelves below. */
  readonly hasProducts: boolean;
  /** The shelves by which they are grouped; null until they are loaded. */
  readonly shelves: readonly CatalogCategory[] | null;
  readonly products: readonly Product[];
  /** Whose products have to be loaded for it: all of a small shelf at once. */
  readonly path: CategoryPath;
}

const FOR_SALE = { filterProductFamilies: false, status: PRODUCT_STATUSES.ACTIVE };

/** What can be bought, by name. One of each family stands for all its variants. */
const selectGoods = createSelector(
  [(state: RootState) => getProductList(state, FOR_SALE)],
  (products): readonly Product[] => uniqBy(products, getVariantKey),
);

export const selectShopListing = createSelector(
  [
    selectActiveCategories,
    selectActiveSubCategories,
    (state: RootState, params: ShopPlace) => selectCatalogCategoryItems(state, { params }),
    (_state: RootState, { categoryID }: ShopPlace) => categoryID,
    (_state: RootState, { subcategoryID }: ShopPlace) => subcategoryID,
    selectGoods,
  ],
  (top, below, browsed, categoryId, subCategoryId, goods): ShopListing => {
    const isSmallShop = isSmall(top);
    // Things may also stand right on a top shelf, with none below it.
    const isUndivided = browsed?.length === 0;
    const shelves = isSmallShop
      ? top
      : isUndivided
        ? top.filter(({ id }) => id === categoryId)
        : browsed;
    const isWholeShelf = !subCategoryId || browsed === below;
    return {
      hasProducts: isSmallShop || isUndivided || subCategoryId !== undefined || isSmall(browsed),
      shelves,
      products: shelves ? goods.filter((product) => isOnOneOf(product, shelves)) : [],
      path: isSmallShop
        ? {}
        : { categoryId, subCategoryId: isWholeShelf ? undefined : subCategoryId },
    };
  },
);

/** What stands beside the list while nobody has chosen anything: the first product on its first shelf. */
export const selectFirstCatalogProduct = createSelector(
  [selectShopListing],
  ({ products, shelves }): Product | undefined => {
    const [shelf] = shelves ?? [];
    return products.find((product) => shelf && isOnShelf(product, shelf)) ?? products[0];
  },
);

/** Too few products for shelves within shelves. */
export function isSmall(shelves: readonly CatalogCategory[] | null): boolean {
  const count = countProducts(shelves);
  return count !== null && count < SUBCATEGORY_SPLIT_THRESHOLD;
}

/** Whether a product stands on a shelf, or on one below it. */
export function isOnShelf(
  { category = [], category_all: all = [] }: Product,
  shelf: CatalogCategory,
) {
  const [own] = category;
  return all.includes(shelf.id) || (own !== undefined && Boolean(shelf.children?.includes(own)));
}
