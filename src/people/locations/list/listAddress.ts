import { appRoutes } from '#/core/routes/appRoutes';
import { joinQueries } from '#/core/urls/joinQueries';
import { readQueryText } from '#/core/urls/queryText';
import type { AdminLocationFilters } from '../adminLocationsState';

export const ALL_TYPES = -1;

/** What the list's address asks for: "?search=oak&type=4". The store keeps it, too, for whoever comes back. */
export function readFilters(query: string): AdminLocationFilters {
  const { search, type } = readQueryText(query);
  return {
    searchText: typeof search === 'string' ? search : '',
    type: typeof type === 'string' && /^\d+$/.test(type) ? Number(type) : ALL_TYPES,
  };
}

export function isFiltered({ searchText, type }: AdminLocationFilters): boolean {
  return searchText !== '' || type !== ALL_TYPES;
}

/** What is asked for, from its first page on. */
export function genListPath({ searchText, type }: AdminLocationFilters, page = 1): string {
  return (
    appRoutes.genPath('admin.locations.list', { page }) +
    joinQueries({
      search: searchText || undefined,
      type: type === ALL_TYPES ? undefined : String(type),
    })
  );
}
