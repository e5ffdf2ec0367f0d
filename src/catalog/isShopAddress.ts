import { appRoutes } from '#/core/routes/appRoutes';

const PLACES = ['app.catalog', 'app.search.catalog', 'app.standaloneProduct'] as const;

/** Whether an address belongs to the shop: its shelves, what was searched there, and products without a shelf. */
export function isShopAddress(pathname: string): boolean {
  return PLACES.some((key) => appRoutes.isPartialMatch(key, pathname));
}
