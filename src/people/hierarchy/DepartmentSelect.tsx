import { useIntl } from '#/i18n/useIntl';
import { HierarchySelect, type HierarchySelectProps } from './HierarchySelect';
import { DEPARTMENT_TREE } from './hierarchyTrees';

/** Picks a department level by level: `<DepartmentSelect noRootPreselect onChange={setDepartment} />` */
export function DepartmentSelect(props: HierarchySelectProps) {
  const intl = useIntl();
  return (
    <HierarchySelect
      {...props}
      tree={DEPARTMENT_TREE}
      keepsUnconfirmed
      header={intl.formatMessage({ id: 'label.pick_a_department' })}
      formatNode={({ name }) => name}
    />
  );
}
