import type { RootState } from '#/core/store/rootState';
import { getCurrentUser } from '#/core/users/currentUser';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { getTeamDepartment } from '#/service-desk/records';
import type { Task } from '../records';

/** Whether a case belongs to one of the departments for which the person works. */
export function isOwnCase(state: RootState, task: Task): boolean {
  const departmentId = task.service_department?.id;
  const departments = getCurrentUser(state)?.service_departments ?? [];
  return (
    departments.some(({ id }) => id === departmentId) ||
    caseMgmtSelectors
      .selectMyServiceTeams(state)
      .some((team) => getTeamDepartment(team)?.id === departmentId)
  );
}
