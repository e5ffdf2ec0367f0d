import { appRoutes } from '#/core/routes/appRoutes';
import type { CatalogCategory } from '../records';

/** The address of a shelf, which names the one above it, too. */
export function getShelfPath({ id, children = [], parent_id: above }: CatalogCategory): string {
  const params = above && children.length === 0 ? [above, id] : [id];
  return appRoutes.genPath('app.catalog', { categoryID: params[0], subcategoryID: params[1] });
}
