import { DepartmentSelect } from './DepartmentSelect';
import { HierarchySelectField, type HierarchySelectFieldProps } from './HierarchySelectField';
import type { HierarchyTreeNode } from './records';

interface DepartmentSelectFieldProps extends HierarchySelectFieldProps {
  /** What the form stores; otherwise the id. */
  readonly mapDepartmentToValue?: (department: HierarchyTreeNode) => unknown;
  readonly onSelectDepartment?: (department: HierarchyTreeNode | null, value: unknown) => void;
}

/** A department in a form: `<FormField name="department" component={DepartmentSelectField} label="Department" />` */
export function DepartmentSelectField({
  mapDepartmentToValue,
  onSelectDepartment,
  ...rest
}: DepartmentSelectFieldProps) {
  return (
    <HierarchySelectField
      {...rest}
      picker={DepartmentSelect}
      mapToValue={mapDepartmentToValue}
      onSelect={onSelectDepartment}
    />
  );
}
