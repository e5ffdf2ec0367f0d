import { pathToRegexp, type Key } from 'path-to-regexp';

/** What a pattern found in a path. Values are texts, and absent when an optional segment is. */
export interface RouteMatch {
  readonly path: string;
  /** The matched part of the address. */
  readonly url: string;
  readonly isExact: boolean;
  readonly params: Readonly<Record<string, string | undefined>>;
}

interface PathMatcher {
  readonly expression: RegExp;
  readonly keys: readonly Key[];
}

const matchers = new Map<string, PathMatcher>();

/**
 * Reads a path with a pattern of `appRoutes.genFullPattern`. Letter case counts, because the permissions
 * compare segments letter for letter. Without `exact` the pattern may match the first segments only.
 */
export function matchPath(pathname: string, path: string, exact = false): RouteMatch | null {
  const { expression, keys } = getMatcher(path, exact);
  const found = expression.exec(pathname);
  if (!found) return null;
  const url = found[0];
  return {
    path,
    url: url === '' ? '/' : url,
    isExact: url === pathname,
    params: Object.fromEntries(keys.map(({ name }, index) => [name, decode(found[index + 1])])),
  };
}

function getMatcher(path: string, exact: boolean): PathMatcher {
  const id = `${exact ? '=' : '>'}${path}`;
  const known = matchers.get(id);
  if (known) return known;
  const keys: Key[] = [];
  // The expression itself allows a last "/": one in the pattern would make it a must.
  const pattern = path.length > 1 ? path.replace(/\/$/, '') : path;
  const matcher = {
    expression: pathToRegexp(pattern, keys, { end: exact, sensitive: true }),
    keys,
  };
  matchers.set(id, matcher);
  return matcher;
}

/** A person may type "/app/cases/100%" into the address bar. */
function decode(value: string | undefined): string | undefined {
  if (value === undefined) return undefined;
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}
