import { appRoutes } from '#/core/routes/appRoutes';
import { isBuilt } from '#/core/routes/builtPages';

/** The first tab of a department. */
export function genDepartmentPath(departmentID: number): string {
  return appRoutes.genPath(
    isBuilt('admin.serviceDepartment.detail.teams')
      ? 'admin.serviceDepartment.detail.teams'
      : 'admin.serviceDepartment.detail.categories',
    { departmentID },
  );
}
