import { fitShape } from '#/core/utilities/fitShape';
import type { CatalogCategory } from './records';

/** One shelf without a name must not take the others with it. */
export function readShelf(shelf: CatalogCategory): CatalogCategory {
  const read = fitShape(shelf, { name: 'text', path: 'text', children: ['id'] }) ?? shelf;
  return read.name === undefined ? { ...read, name: '' } : read;
}
