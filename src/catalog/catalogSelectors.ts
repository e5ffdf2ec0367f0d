import { createSelector } from '@reduxjs/toolkit';
import { sumBy } from 'es-toolkit/math';
import type { EntityId } from '#/core/entities/entityRecords';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { RootState } from '#/core/store/rootState';
import { getProductList } from './productListSelectors';
import type { CatalogCategory, Product } from './records';
import { getSecondaryCategory } from './getSecondaryCategory';

/** A shelf with fewer products shows them all at once, in place of the shelves below it. */
export const SUBCATEGORY_SPLIT_THRESHOLD = 12;

/** What the address names. */
interface ShopPlace {
  readonly params?: {
    readonly categoryID?: EntityId | null;
    readonly subcategoryID?: EntityId | null;
  };
}

type Categories = readonly CatalogCategory[];

const getCategoryParam = (_state: RootState, { params }: ShopPlace) => params?.categoryID;
const getSubcategoryParam = (_state: RootState, { params }: ShopPlace) => params?.subcategoryID;

/** The top shelves with something on them. */
export const selectActiveCategories = createSelector(
  [({ catalog }: RootState) => catalog.categories],
  (categories): Categories => categories.filter(hasProducts),
);

/** The shelves with something on them below the one that is selected; null until they are loaded. */
export const selectActiveSubCategories = createSelector(
  [
    ({ catalog }: RootState) => catalog.selectedCategoryId,
    ({ catalog }: RootState) => catalog.subCategories,
  ],
  (selectedId, subCategories): Categories | null =>
    (selectedId && subCategories[selectedId]?.filter(hasProducts)) || null,
);

/** The shelves that the shop shows at a place; null until they are loaded. */
export const selectCatalogCategoryItems = createSelector(
  [selectActiveCategories, selectActiveSubCategories, getCategoryParam, getSubcategoryParam],
  (categories, subCategories, categoryId, subCategoryId): Categories | null => {
    if (!categoryId) return categories;
    if (!subCategoryId || !subCategories?.length) return subCategories;
    const category = categories.find(({ id }) => id === Number(categoryId));
    const isSmall = (category?.num_active_products ?? 0) < SUBCATEGORY_SPLIT_THRESHOLD;
    return isSmall
      ? subCategories
      : subCategories.filter(({ id }) => String(id) === String(subCategoryId));
  },
);

/** How many products, each with all its variants, stand on those shelves; null while there are none. */
export const selectActiveProductCount = createSelector([selectCatalogCategoryItems], countProducts);

/** What stands on those shelves, by name. */
export const selectCategoryItemProducts = createSelector(
  [selectCatalogCategoryItems, (state: RootState) => getProductList(state)],
  (categories, products): readonly Product[] | null =>
    categories && products.filter((product) => isOnOneOf(product, categories)),
);

export function countProducts(categories: Categories | null): number | null {
  if (!categories?.length) return null;
  return sumBy(
    categories,
    ({ num_active_products: all = 0, num_active_products_squashed: squashed = all }) => squashed,
  );
}

/** Whether a product stands on one of these shelves or below it. */
export function isOnOneOf({ category_all: all = [] }: Product, categories: Categories): boolean {
  return categories.some(({ id }) => all.includes(id));
}

/** Whether the products of a place have been loaded. */
export function isProductListLoaded(
  { catalog }: RootState,
  categoryId?: EntityId | null,
  subCategoryId?: EntityId | null,
): boolean {
  return catalog.isLoadingDoneProductsMap[categoryId ?? '']?.[subCategoryId ?? ''] === true;
}

/** The product with this id; without one, that which the detail shows. */
export function getSelectedProduct(
  state: RootState,
  productId: EntityId | null = state.catalog.selectedProductId,
): Product | undefined {
  return selectEntity(state, 'products', productId);
}

/** The shelf of the product that the detail shows. */
export function getSelectedProductSubCategory(state: RootState): number | null {
  return getSelectedProduct(state)?.category?.[0] ?? null;
}

/** The shelf above it. */
export function getSelectedProductCategory(state: RootState): number | null {
  const product = getSelectedProduct(state);
  return (product?.category?.length && getSecondaryCategory(product)) || null;
}

/** The gallery picture of the product that the detail shows. */
export function getSelectedProductGalleryImage({ catalog }: RootState): number {
  return catalog.activeProductGalleryImage[catalog.selectedProductId ?? ''] ?? 0;
}

function hasProducts({ num_active_products: count = 0 }: CatalogCategory): boolean {
  return count > 0;
}
