import { useIntl } from '#/i18n/useIntl';
import { AddNodesField, type AddNodesFieldProps } from './AddNodesField';
import { DepartmentSelect } from './DepartmentSelect';
import { DEPARTMENT_TREE } from './hierarchyTrees';

/** Several departments, each added by itself: `<AddDepartmentsField nodes={teams} onChange={setTeams} />` */
export function AddDepartmentsField(props: AddNodesFieldProps) {
  const { formatMessage } = useIntl();
  return (
    <AddNodesField
      {...props}
      tree={DEPARTMENT_TREE}
      picker={DepartmentSelect}
      label={formatMessage({ id: 'label.departments' })}
      addText={formatMessage({ id: 'ui.audience.add_department' })}
    />
  );
}
