import { appRoutes } from '#/core/routes/appRoutes';

/** The first tab of a department. */
export function genDepartmentPath(departmentID: number): string {
  return appRoutes.genPath('admin.serviceDepartment.detail.teams', { departmentID });
}
