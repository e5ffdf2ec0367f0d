import type { RouteQuery } from '#/core/routes/routeLocation';
import { readQueryText, writeQueryText } from './queryText';

/** One query out of several, with its "?"; empty when they are. What a later one names takes the place of the earlier. */
export function joinQueries(...queries: readonly (RouteQuery | string | undefined)[]): string {
  const joined = queries.flatMap((query = {}) =>
    Object.entries(typeof query === 'string' ? readQueryText(query) : query).filter(
      ([, value]) => value !== undefined,
    ),
  );
  const text = writeQueryText(Object.fromEntries(joined));
  return text && `?${text}`;
}
