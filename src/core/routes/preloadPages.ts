import { isLazyPage } from './lazyPage';
import { findRow, type PageRow } from './pageTable';

const tables: (readonly PageRow[])[] = [];

/** Makes a table known to links: pointing at one starts loading its page. The application's tables do so as they load. */
export function registerPages(table: readonly PageRow[]): void {
  tables.push(table);
}

/** Starts loading what an address will show, before anybody goes there. Settles when all of it can be drawn at once. */
export async function preloadPages(pathname: string): Promise<void> {
  const known = tables.length;
  await Promise.all(tables.flatMap((table) => preloadFrom(table, pathname)));
  // A frame can bring the table of its pages.
  if (tables.length > known) await preloadPages(pathname);
}

function preloadFrom(table: readonly PageRow[], pathname: string): Promise<void>[] {
  const row = findRow(table, pathname);
  if (!row?.page) return [];
  const inside = row.pages ? preloadFrom(row.pages, pathname) : [];
  return isLazyPage(row.page) ? [row.page.preload(), ...inside] : inside;
}
