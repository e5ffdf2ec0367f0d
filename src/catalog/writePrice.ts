import type { Product } from './records';

/** "$1,249.00": the amount as it was entered. Nothing for what has no price. */
export function writePrice({ price }: Pick<Product, 'price'>): string {
  return price == null || price === '' ? '' : `$${price}`;
}
