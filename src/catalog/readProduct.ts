import { fitShape } from '#/core/utilities/fitShape';
import type { Product } from './records';

/** Shelves are filled by looking through all products at once, and one of them must not close the shop. */
const LISTS = {
  category: ['id'],
  category_all: ['id'],
  images: [{}],
  pf_options: [{}],
} as const;

export function readProduct<Row extends Product>(product: Row): Row {
  return fitShape(product, LISTS) ?? product;
}
