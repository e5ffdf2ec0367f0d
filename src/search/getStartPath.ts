import { appRoutes } from '#/core/routes/appRoutes';
import type { SearchContext } from './searchContexts';

/** Where somebody goes who is done with a page of results: to the place that was searched. */
export function getStartPath({ launchesFromRoute: start }: SearchContext): string {
  return appRoutes.genPath(start ?? 'app.toDo', {} as never);
}
