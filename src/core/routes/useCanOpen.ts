import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { appRoutes } from './appRoutes';
import { isBuilt } from './builtPages';
import { canOpenPath } from './routePermissions';
import type { RouteKey } from './routeTable';

/** Whether a link may lead there: the page exists, and the signed-in person's role opens it. */
export function useCanOpen(key: RouteKey): boolean {
  return useAppSelector(
    (state) => isBuilt(key) && canOpenPath(getCurrentUser(state), appRoutes.genFullPattern(key)),
  );
}
