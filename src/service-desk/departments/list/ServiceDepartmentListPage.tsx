import { useCallback, useState } from 'react';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { AddressedList } from '#/lumeno/admin/page/AddressedList';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { useListAddress } from '#/lumeno/admin/page/useListAddress';
import { Button } from '#/ui/kit/Button';
import { caseMgmtActions } from '../../caseMgmtActions';
import { departmentThunks } from '../../departmentCommands';
import { DESK_PAGE_SIZE } from '../../fetchDeskPage';
import type { ServiceDepartment } from '../../records';
import { teamContextThunks } from '../../teamContextCommands';
import { DepartmentDialog } from '../form/DepartmentDialog';
import { ServiceDepartmentTable } from './ServiceDepartmentTable';

const TYPING_PAUSE = 500;

/** Who takes care of what in the company, a page at a time. */
export function ServiceDepartmentListPage({
  location,
}: RouteViewProps<'admin.serviceDepartment.list'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { count, list } = useAppSelector(({ caseMgmt }) => caseMgmt.serviceDepartment);
  const [edited, setEdited] = useState<ServiceDepartment | 'new'>();
  const address = useListAddress(location, {
    perPage: DESK_PAGE_SIZE,
    usualOrder: '-sys_date_updated',
  });
  const { page, paging, search } = address;

  const load = useCallback(() => {
    dispatch(caseMgmtActions.setSearchDepartmentTerm(search));
    return dispatch(departmentThunks.loadServiceDepartmentList(paging));
  }, [dispatch, paging, search]);
  const { state, answer, reload } = useLoad(load);
  // Its department can't be deleted. People hear of a failure from the client.
  const { state: defaultTeam } = useLoad(
    useCallback(() => dispatch(teamContextThunks.getDefaultServiceTeam()), [dispatch]),
  );

  const handleSaved = () => {
    // What was edited stays in its row, and a new one stands first.
    if (edited !== 'new') return;
    if (page > 1 || search) address.change({ search: undefined });
    else reload();
  };
  return (
    <ConsolePage
      title={formatMessage({ id: 'console.desk.department_list' })}
      actions={
        <Button primary icon="add" onClick={() => setEdited('new')}>
          {formatMessage({ id: 'console.desk.create_department' })}
        </Button>
      }
    >
      <AddressedList
        address={address}
        state={state}
        onRetry={reload}
        count={answer ? count : undefined}
        search={{ wait: TYPING_PAUSE }}
        empty={formatMessage({ id: 'console.desk.no_departments' })}
      >
        <ServiceDepartmentTable
          departments={list}
          isDefaultKnown={defaultTeam !== 'loading'}
          onEdit={setEdited}
          onDeleted={reload}
        />
      </AddressedList>
      {edited && (
        <DepartmentDialog
          department={edited === 'new' ? undefined : edited}
          onFailed={reload}
          onSaved={handleSaved}
          onClose={() => setEdited(undefined)}
        />
      )}
    </ConsolePage>
  );
}
