import type { History } from 'history';
import { appRoutes } from '#/core/routes/appRoutes';
import { readRouteLocation } from '#/core/routes/routeLocation';
import { keepTeam } from './taskPath';

/** A task that is gone doesn't stay open beside its list. Whoever looks at something else by now stays there. */
export function leaveTask(taskId: number, history: History): void {
  const { pathname, query } = readRouteLocation(history.location);
  const isOpenIn = (path: string) => `${pathname}/`.startsWith(`${path}/${taskId}/`);
  const cases = appRoutes.genPath('app.casesFeed');
  if (isOpenIn(cases) || isOpenIn(appRoutes.genPath('app.search.cases'))) {
    history.replace(keepTeam(cases, query));
    return;
  }
  const approvals = appRoutes.genPath('app.approvalsFeed');
  if (isOpenIn(approvals)) history.replace(keepTeam(approvals, query));
}
