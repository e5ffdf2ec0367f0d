import { readContactId, type ServiceDepartment, type ServiceDepartmentRoute } from './records';

/** What the form of a department holds, and the server gets. */
export type DepartmentValues = {
  /** The kind, such as "IT". */
  readonly service_department: string;
  readonly display_name: string;
  /** Null until somebody is chosen. */
  readonly technical_contact: number | null;
  readonly default_task_type: string | null;
  readonly route_to: ServiceDepartmentRoute['route_to'] | '';
  readonly description: string;
  readonly loc_display_preference: string;
};

export function toDepartmentValues(
  department?: ServiceDepartment,
  route?: ServiceDepartmentRoute,
): DepartmentValues {
  return {
    service_department: department?.service_department ?? '',
    display_name: department?.display_name ?? '',
    technical_contact: readContactId(department) ?? null,
    default_task_type: department?.default_task_type ?? null,
    route_to: route?.route_to ?? '',
    description: department?.description ?? '',
    loc_display_preference: department?.loc_display_preference ?? '',
  };
}
