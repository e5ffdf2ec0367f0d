import { appRoutes } from '#/core/routes/appRoutes';
import { isBuilt } from '#/core/routes/builtPages';
import type { SearchContext } from './searchContexts';

/** Where somebody goes who is done with a page of results: to the place that was searched, if it exists. */
export function getStartPath({ launchesFromRoute: start }: SearchContext): string {
  return appRoutes.genPath(start && isBuilt(start) ? start : 'app.toDo', {} as never);
}
