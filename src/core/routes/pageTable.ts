import { appRoutes } from './appRoutes';
import { matchPath } from './matchPath';
import type { RouteKey } from './routeTable';
import type { RouteView } from './routeView';

export interface GuardFlags {
  /** Open only to people who are signed in; everybody else signs in first, and comes back. */
  readonly isLoginRequired?: boolean;
  /** Open only while nobody is signed in. */
  readonly isAnonsOnly?: boolean;
  /** Open only to the role groups that the page needs. */
  readonly isPermissionsProtected?: boolean;
  /** The page whose role groups count here, where the page's own address names none. */
  readonly guardedAs?: RouteKey;
}

/** One page of an ordered table: the first row whose path matches is drawn, or followed. */
export interface PageRow extends GuardFlags {
  readonly key?: RouteKey;
  /** Where the pattern differs from that of the key. Without both, the row takes every address. */
  readonly path?: string;
  /** Whether only the page's own path leads to it, and no deeper one. */
  readonly exact?: boolean;
  /** The page itself. Without one its place stays empty. */
  readonly page?: RouteView;
  /** The rows of a frame: it gets the matching one as its children. */
  readonly pages?: readonly PageRow[];
  /** Leads on to another page, keeping the parameters that are in the address. */
  readonly redirect?: PageRedirect;
}

export interface PageRedirect {
  readonly key: RouteKey;
  /** Fill in what the address lacks. */
  readonly params?: Readonly<Record<string, string | number>>;
}

export function getRowPath({ path, key }: PageRow): string | undefined {
  return path ?? (key && appRoutes.genFullPattern(key));
}

/** The row that an address chooses. */
export function findRow<Row extends PageRow>(
  rows: readonly Row[],
  pathname: string,
): Row | undefined {
  return rows.find((row) => matchPath(pathname, getRowPath(row) ?? '/', row.exact));
}
