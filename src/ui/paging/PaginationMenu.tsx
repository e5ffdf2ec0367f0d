import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteQuery } from '#/core/routes/routeLocation';
import type { RouteKey } from '#/core/routes/routeTable';
import { joinQueries } from '#/core/urls/joinQueries';
import { PageLinks } from './PageLinks';

type RouteParams = Readonly<Record<string, string | number | null | undefined>>;
type Query = RouteQuery | string;

export interface PaginationMenuProps {
  /** From 1 on. */
  readonly currentPage: number;
  readonly numberPages: number;
  /** Where the links lead. Its parameter `page` gets the page. */
  readonly pathname: RouteKey;
  /** Other parameters of the route. */
  readonly pathOptions?: RouteParams;
  /** Puts the page into the query instead; `urlParameter` then holds the parameters of the route. */
  readonly pageByQuery?: boolean;
  readonly urlParameter?: RouteParams;
  /** What the links keep of the address, and what they add to it. */
  readonly query?: Query;
  readonly search?: Query;
  /** The current page is on its way. */
  readonly loading?: boolean;
}

/** Links to the pages of a list that stands at a route, with its page in the path or in the query. */
export function PaginationMenu({
  pathname,
  pathOptions,
  pageByQuery = false,
  urlParameter,
  query,
  search,
  ...rest
}: PaginationMenuProps) {
  const genPath = (page: number) => {
    const params = { ...(pageByQuery ? urlParameter : { page }), ...pathOptions };
    return (
      appRoutes.genPath(pathname, params as never) +
      joinQueries(query, pageByQuery ? { page: String(page) } : '', search)
    );
  };
  return <PageLinks {...rest} genPath={genPath} />;
}
