import { appRoutes } from '#/core/routes/appRoutes';

/** The first tab of a team. */
export function genTeamPath(teamID: number): string {
  return appRoutes.genPath('admin.serviceTeams.detail.members', { teamID });
}
