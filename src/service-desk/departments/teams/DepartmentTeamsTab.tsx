import { useCallback, useEffect, useMemo, useState } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { Redirect } from '#/core/routes/Redirect';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { joinQueries } from '#/core/urls/joinQueries';
import { useIntl } from '#/i18n/useIntl';
import { RecordList } from '#/lumeno/admin/page/RecordList';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { Button } from '#/ui/kit/Button';
import { clampPage, countPages } from '#/ui/paging/clampPage';
import { PaginationMenu } from '#/ui/paging/PaginationMenu';
import { caseMgmtActions } from '../../caseMgmtActions';
import { DESK_PAGE_SIZE } from '../../fetchDeskPage';
import { readDeskAddress, writeDeskPage } from '../../listAddress';
import type { ServiceTeam } from '../../records';
import { teamThunks } from '../../teamCommands';
import { ServiceTeamDialog } from '../../teams/form/ServiceTeamDialog';
import { ServiceTeamTable } from '../../teams/list/ServiceTeamTable';
import { useOpenDepartment } from '../detail/openDepartment';

const TYPING_PAUSE = 300;

/** The teams of the open department. */
export function DepartmentTeamsTab({
  location: { pathname, search: query },
  history,
}: RouteViewProps<'admin.serviceDepartment.detail.teams'>) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const department = useOpenDepartment();
  const { id: departmentID } = department;
  const { count, list } = useAppSelector(({ caseMgmt }) => caseMgmt.serviceDepartmentTeam);
  const [open, setOpen] = useState<ServiceTeam | 'new'>();
  const { page, search } = readDeskAddress(query);

  const load = useCallback(() => {
    const term = readDeskAddress(query).search.trim();
    const { paging } = readDeskAddress(query, term ? undefined : '-sys_date_created');
    const loadPage = term ? teamThunks.searchTeamTerm : teamThunks.LoadTeamByDepartment;
    dispatch(caseMgmtActions.setSearchTeamTerm(term));
    return dispatch(loadPage({ ...paging, serviceDepartmentID: departmentID }));
  }, [dispatch, query, departmentID]);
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

  const lastPage = clampPage(page, count, DESK_PAGE_SIZE);
  if (answer && state === 'ready' && lastPage < page) {
    return <Redirect to={pathname + writeDeskPage(query, lastPage)} />;
  }
  const showFirst = (term = '') =>
    history.replace(
      pathname + joinQueries(term ? query : '', { page: '1', search: term || undefined }),
    );
  const handleChanged = () => {
    // A new one stands first.
    if (open === 'new' && (page > 1 || search)) showFirst();
    else reload();
  };
  return (
    <>
      <RecordList
        state={state}
        onRetry={reload}
        count={answer ? count : undefined}
        search={{ value: search, wait: TYPING_PAUSE, onSearch: showFirst }}
        onReset={search ? () => showFirst() : undefined}
        actions={
          <Button primary icon="add" onClick={() => setOpen('new')}>
            {intl.formatMessage({ id: 'console.desk.create_department' })}
          </Button>
        }
        empty={intl.formatMessage({ id: 'console.desk.no_department_teams' })}
        pager={
          <PaginationMenu
            currentPage={page}
            numberPages={countPages(count, DESK_PAGE_SIZE)}
            pathname="admin.serviceDepartment.detail.teams"
            pageByQuery
            urlParameter={{ departmentID }}
            query={query}
          />
        }
      >
        <ServiceTeamTable teams={list} menu={menu} />
      </RecordList>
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
