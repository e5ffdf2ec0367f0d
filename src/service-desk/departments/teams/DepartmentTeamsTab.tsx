import { useCallback, useEffect, useMemo, useState } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { AddressedList } from '#/lumeno/admin/page/AddressedList';
import { useListAddress } from '#/lumeno/admin/page/useListAddress';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { Button } from '#/ui/kit/Button';
import { caseMgmtActions } from '../../caseMgmtActions';
import { DESK_PAGE_SIZE } from '../../fetchDeskPage';
import type { ServiceTeam } from '../../records';
import { teamThunks } from '../../teamCommands';
import { ServiceTeamDialog } from '../../teams/form/ServiceTeamDialog';
import { ServiceTeamTable } from '../../teams/list/ServiceTeamTable';
import { useOpenDepartment } from '../detail/openDepartment';

/** The teams of the open department. */
export function DepartmentTeamsTab({
  location,
}: RouteViewProps<'admin.serviceDepartment.detail.teams'>) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const department = useOpenDepartment();
  const { id: departmentID } = department;
  const { list } = useAppSelector(({ caseMgmt }) => caseMgmt.serviceDepartmentTeam);
  const [open, setOpen] = useState<ServiceTeam | 'new'>();
  const address = useListAddress(location, { perPage: DESK_PAGE_SIZE, steps: 'replace' });
  const { page, paging, search } = address;

  const load = useCallback(() => {
    const loadPage = search ? teamThunks.searchTeamTerm : teamThunks.LoadTeamByDepartment;
    const { orderBy = search ? '-sys_date_updated' : '-sys_date_created' } = paging;
    dispatch(caseMgmtActions.setSearchTeamTerm(search));
    return dispatch(loadPage({ ...paging, orderBy, serviceDepartmentID: departmentID }));
  }, [dispatch, paging, search, departmentID]);
  const { state, answer, reload } = useLoad(load);
  useEffect(() => () => void dispatch(caseMgmtActions.resetDepartmentTeamListSearch()), [dispatch]);

  const isOnlyOne = list.length === 1;
  const menu = useMemo<readonly MenuEntry<ServiceTeam>[]>(
    () => [
      {
        icon: 'edit',
        text: 'label.view',
        opensDialog: true,
        run: (team) => async () => setOpen(team),
      },
      {
        icon: 'trash',
        text: 'label.delete',
        isNegative: true,
        isOffered: () => !isOnlyOne,
        run: (team) => deleteTeam(team, reload),
      },
    ],
    [isOnlyOne, reload],
  );

  const handleChanged = () => {
    // A new one stands first.
    if (open === 'new' && (page > 1 || search)) address.change({ search: undefined });
    else reload();
  };
  return (
    <>
      <AddressedList
        address={address}
        state={state}
        onRetry={reload}
        count={answer?.count}
        search={{}}
        actions={
          <Button primary icon="add" onClick={() => setOpen('new')}>
            {intl.formatMessage({ id: 'console.desk.create_department' })}
          </Button>
        }
        empty={intl.formatMessage({ id: 'console.desk.no_department_teams' })}
      >
        <ServiceTeamTable teams={list} menu={menu} />
      </AddressedList>
      {open && (
        <ServiceTeamDialog
          department={department}
          team={open === 'new' ? undefined : open}
          onChanged={handleChanged}
          onClose={() => setOpen(undefined)}
        />
      )}
    </>
  );
}

/** People hear of a failure from the client. */
function deleteTeam({ id, name }: ServiceTeam, onDeleted: () => void): Command<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(teamThunks.deleteOneTeam(id));
    } catch {
      return;
    }
    dispatch(
      tellSuccess('console.desk.team_deleted', {
        title: 'console.toast.success',
        values: { name },
      }),
    );
    onDeleted();
  };
}
