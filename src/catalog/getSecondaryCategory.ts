import type { Product } from './records';

/** The shelf above the one on which a product stands. */
export function getSecondaryCategory({
  category = [],
  category_all: all = [],
}: Pick<Product, 'category' | 'category_all'>): number | undefined {
  return all.find((id) => id !== category[0]);
}
