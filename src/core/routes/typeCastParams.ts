import { appRoutes } from './appRoutes';
import { ROUTE_TABLE, type RouteKey } from './routeTable';

type Params = Readonly<Record<string, string | undefined>>;

/**
 * The parameters of a path, as numbers where the route that builds the path insists on digits.
 * A page's own pattern may be looser than the route's, so the whole table is asked.
 */
export function typeCastParams(
  pathname: string,
  params: Params,
): Readonly<Record<string, string | number | undefined>> {
  if (!Object.values(params).some((value) => value && /^\d+$/.test(value))) return params;
  const key = findRoute(pathname, params);
  if (!key) return params;
  const numeric = getDigitParams(key);
  return Object.fromEntries(
    Object.entries(params).map(([name, value]) => [
      name,
      value !== undefined && numeric.has(name) ? Number(value) : value,
    ]),
  );
}

function findRoute(pathname: string, params: Params): RouteKey | undefined {
  return (Object.keys(ROUTE_TABLE) as RouteKey[]).find(
    (key) => appRoutes.genPath(key, params as never, { disableLogError: true }) === pathname,
  );
}

/** The names that the route, or one above it, constrains to digits. */
function getDigitParams(key: RouteKey): ReadonlySet<string> {
  const names = appRoutes.genFullPattern(key).matchAll(/:(\w+)\(\\d\+\)/g);
  return new Set(Array.from(names, ([, name = '']) => name));
}
