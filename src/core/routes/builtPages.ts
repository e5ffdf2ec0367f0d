import { isLazyPage } from './lazyPage';
import { matchPath } from './matchPath';
import { getRowPath, type PageRow } from './pageTable';
import type { RouteKey } from './routeTable';

const tables: (readonly PageRow[])[] = [];

/**
 * Makes a table of pages known to menus, links and landing paths. The application's tables do so as they load.
 * Gives back how to make it unknown again.
 */
export function registerPages(table: readonly PageRow[]): () => void {
  tables.push(table);
  return () => void tables.splice(tables.indexOf(table), 1);
}

/** Whether a page stands behind the route, so that something may lead there. */
export function isBuilt(key: RouteKey): boolean {
  return tables.some((table) => isBuiltIn(table, key));
}

/** Starts loading what an address will show, before anybody goes there. Settles when all of it can be drawn at once. */
export async function preloadPages(pathname: string): Promise<void> {
  const known = tables.length;
  await Promise.all(tables.flatMap((table) => preloadFrom(table, pathname)));
  // A frame can bring the table of its pages.
  if (tables.length > known) await preloadPages(pathname);
}

/** Whether a row has something to draw or to lead to. */
export function isRowBuilt(row: PageRow): boolean {
  return row.page !== undefined || (row.redirect !== undefined && isBuilt(row.redirect.key));
}

/** Whether a page of the table stands behind the route. */
export function isBuiltIn(table: readonly PageRow[], key: RouteKey): boolean {
  return table.some(
    (row) => (row.key === key && isRowBuilt(row)) || (row.pages && isBuiltIn(row.pages, key)),
  );
}

function preloadFrom(table: readonly PageRow[], pathname: string): Promise<void>[] {
  const row = table.find(
    (one) => isRowBuilt(one) && matchPath(pathname, getRowPath(one) ?? '/', one.exact),
  );
  if (!row?.page) return [];
  const inside = row.pages ? preloadFrom(row.pages, pathname) : [];
  return isLazyPage(row.page) ? [row.page.preload(), ...inside] : inside;
}
