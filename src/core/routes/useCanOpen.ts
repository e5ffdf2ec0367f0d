import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { appRoutes } from './appRoutes';
import { canOpenPath } from './routePermissions';
import type { RouteKey } from './routeTable';

/** Whether a link may lead there: the signed-in person's role opens the page. */
export function useCanOpen(key: RouteKey): boolean {
  return useAppSelector((state) =>
    canOpenPath(getCurrentUser(state), appRoutes.genFullPattern(key)),
  );
}
