import { appRoutes } from '#/core/routes/appRoutes';
import { getSecondaryCategory } from './getSecondaryCategory';
import type { Product } from './records';

/** The address of a product on its shelf. "0" stands for a shelf that it hasn't. */
export function getProductPath(
  product: Pick<Product, 'category' | 'category_all'> & { readonly id: number },
): string {
  return appRoutes.genPath('app.catalog.detail', {
    categoryID: getSecondaryCategory(product) ?? 0,
    subcategoryID: product.category?.[0] ?? 0,
    catalogID: product.id,
  });
}
