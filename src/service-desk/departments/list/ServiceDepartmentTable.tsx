import { useMemo } from 'react';
import { askToConfirm } from '#/backend/shells/askToConfirm';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { Link } from '#/core/routes/Link';
import { useHistory } from '#/core/routes/routerContext';
import type { Command } from '#/core/store/command';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import { UserNameById } from '#/people/names/UserNameById';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { Header } from '#/ui/kit/Header';
import { departmentThunks } from '../../departmentCommands';
import { getTeamDepartment, readContactId, type ServiceDepartment } from '../../records';
import { genDepartmentPath } from '../genDepartmentPath';

interface ServiceDepartmentTableProps {
  readonly departments: readonly ServiceDepartment[];
  /** The company's default team was asked for, whatever came of it. */
  readonly isDefaultKnown: boolean;
  readonly onEdit: (department: ServiceDepartment) => void;
  readonly onDeleted: () => void;
}

const COLUMNS = {
  display_name: 'console.desk.department_column',
  technical_contact: 'console.desk.technical_contact',
  sys_date_created: 'label.created',
} as const;

export function ServiceDepartmentTable({
  departments,
  isDefaultKnown,
  onEdit,
  onDeleted,
}: ServiceDepartmentTableProps) {
  const intl = useIntl();
  const history = useHistory();
  const defaultID = useAppSelector(
    ({ caseMgmt }) => getTeamDepartment(caseMgmt.defaultServiceTeam)?.id,
  );
  const isOnlyOne = departments.length === 1;
  const columns = useTextColumns(COLUMNS);
  const cells = useMemo(
    () => ({
      display_name: ({ display_name: name, id, service_department: kind }: ServiceDepartment) => (
        <Header as="h3" size="small" sub={kind}>
          <Link to={genDepartmentPath(id)}>
            {name || intl.formatMessage({ id: 'console.desk.no_name' })}
          </Link>
        </Header>
      ),
      technical_contact: (department: ServiceDepartment) => (
        <UserNameById userId={readContactId(department)} />
      ),
      sys_date_created: ({ sys_date_created: time }: ServiceDepartment) =>
        formatLocalizedDate(time, false, intl.locale),
    }),
    [intl],
  );
  const menu = useMemo<readonly MenuEntry<ServiceDepartment>[]>(
    () => [
      {
        icon: 'eye',
        text: 'label.view',
        opensPage: true,
        run:
          ({ id }) =>
          async () =>
            history.push(genDepartmentPath(id)),
      },
      {
        icon: 'edit',
        text: 'label.edit',
        opensDialog: true,
        run: (department) => async () => onEdit(department),
      },
      {
        icon: 'trash',
        text: 'label.delete',
        isNegative: true,
        isOffered: ({ id }) => !isOnlyOne && isDefaultKnown && id !== defaultID,
        run: (department) => deleteDepartment(department, onDeleted),
      },
    ],
    [history, onEdit, onDeleted, isOnlyOne, isDefaultKnown, defaultID],
  );
  return (
    <Table
      aria-label={intl.formatMessage({ id: 'console.desk.department_list' })}
      data={departments}
      dataDisplay={columns}
      cells={cells}
      menu={menu}
      uniqueIdAttribute="id"
    />
  );
}

/** People hear of a failure from the client. */
function deleteDepartment(
  { id, display_name: subject, service_department: name = '' }: ServiceDepartment,
  onDeleted: () => void,
): Command<Promise<void>> {
  return async (dispatch) => {
    const isMeant = await askToConfirm({
      text: 'console.desk.delete_question',
      values: { name },
      // Several departments may be of this kind.
      subject,
      title: 'console.desk.delete_title',
      agree: 'label.ok',
    });
    if (!isMeant) return;
    try {
      await dispatch(departmentThunks.deleteOneDepartment(id));
    } catch {
      return;
    }
    dispatch(
      tellSuccess('console.desk.department_deleted', {
        title: 'console.toast.success',
        values: { name },
      }),
    );
    onDeleted();
  };
}
