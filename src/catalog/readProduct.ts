import { fitShape } from '#/core/utilities/fitShape';
import type { Product } from './records';

/** Shelves are filled by looking through all products at once, and one of them must not close the shop. */
const SHAPE = {
  name: 'text',
  short_description: 'text',
  description: 'text',
  specifications: 'text',
  brand_name: 'text',
  model_name: 'text',
  model_no: 'text',
  tellwyn_url: 'text',
  category: ['id'],
  category_all: ['id'],
  images: [{}],
  pf_options: [{}],
} as const;

export function readProduct<Row extends Product>(product: Row): Row {
  return fitShape(product, SHAPE) ?? product;
}
