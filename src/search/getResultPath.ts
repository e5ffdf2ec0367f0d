import { appRoutes } from '#/core/routes/appRoutes';
import { getResultParams } from './getResultParams';
import type { SearchResult } from './records';
import type { SearchContext } from './searchContexts';

/** The address of a found thing; none where no page shows it. */
export function getResultPath(
  context: SearchContext,
  result: SearchResult,
  viewerId: number | null,
): string | undefined {
  const params = getResultParams(context, result, viewerId);
  // Without its shelf, a product's number would be taken for that of a shelf.
  const isShelved = context.name !== 'CATALOG' || (params.categoryID && params.subcategoryID);
  const route = isShelved ? context.routeToResult : 'app.standaloneProduct.detail';
  if (!route) return undefined;
  return appRoutes.genPath(route, params as never) || undefined;
}
