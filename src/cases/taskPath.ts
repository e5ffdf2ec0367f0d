import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteQuery } from '#/core/routes/routeLocation';
import { joinQueries } from '#/core/urls/joinQueries';

/**
 * An address beside a list, with the list's team kept in it: after a reload, Back or Forward the same list stands there.
 *
 * `keepTeam(appRoutes.genPath('app.casesFeed.detail', { caseID }), useLocation().query)`
 */
export function keepTeam(path: string, { team }: RouteQuery, more: RouteQuery = {}): string {
  return path + joinQueries({ ...more, team });
}

/** What is known of a case. Its conversation stands beside that, under a tab. */
export function genCasePath(caseID: number, query: RouteQuery): string {
  const path = appRoutes.genPath('app.casesFeed.detail.info', { caseID });
  return keepTeam(path, query, { taskId: String(caseID) });
}
