import type { Location } from 'history';

/** The address, with its search text read: a text for each name, a list for a name that repeats. */
export interface RouteLocation extends Location {
  readonly query: RouteQuery;
}

export type RouteQuery = Readonly<Record<string, string | readonly string[] | undefined>>;

const extended = new WeakMap<Location, RouteLocation>();

/** The same location always gives the same record, so that views can compare it. */
export function readRouteLocation(location: Location): RouteLocation {
  let known = extended.get(location);
  if (!known) {
    known = { ...location, query: readQuery(location.search) };
    extended.set(location, known);
    extended.set(known, known);
  }
  return known;
}

function readQuery(search: string): RouteQuery {
  const values = new URLSearchParams(search);
  return Object.fromEntries(
    [...new Set(values.keys())].map((name) => {
      const all = values.getAll(name);
      return [name, all.length > 1 ? all : all[0]];
    }),
  );
}
