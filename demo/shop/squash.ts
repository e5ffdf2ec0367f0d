/*
 * Thins a list to the first product of each family, keeping its order and every product without a
 * family.
 */
import type { StockItem } from './stock';

/** One variant stands for all. */
export function squash(products: readonly StockItem[]): StockItem[] {
  const seen = new Set<number>();
  return products.filter(({ product_family: family }) => {
    if (family === null) return true;
    if (seen.has(family)) return false;
    seen.add(family);
    return true;
  });
}
