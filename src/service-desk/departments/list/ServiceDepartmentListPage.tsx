import { useCallback, useState } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Redirect } from '#/core/routes/Redirect';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { joinQueries } from '#/core/urls/joinQueries';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { RecordList } from '#/lumeno/admin/page/RecordList';
import { Button } from '#/ui/kit/Button';
import { clampPage, countPages } from '#/ui/paging/clampPage';
import { PaginationMenu } from '#/ui/paging/PaginationMenu';
import { caseMgmtActions } from '../../caseMgmtActions';
import { departmentThunks } from '../../departmentCommands';
import { DESK_PAGE_SIZE } from '../../fetchDeskPage';
import { readDeskAddress, writeDeskPage } from '../../listAddress';
import type { ServiceDepartment } from '../../records';
import { teamContextThunks } from '../../teamContextCommands';
import { DepartmentDialog } from '../form/DepartmentDialog';
import { ServiceDepartmentTable } from './ServiceDepartmentTable';

const TYPING_PAUSE = 500;
const PATH = appRoutes.genPath('admin.serviceDepartment.list');

/** Who takes care of what in the company, a page at a time. */
export function ServiceDepartmentListPage({
  location: { search: query },
  history,
}: RouteViewProps<'admin.serviceDepartment.list'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { count, list } = useAppSelector(({ caseMgmt }) => caseMgmt.serviceDepartment);
  const [edited, setEdited] = useState<ServiceDepartment | 'new'>();
  const { page, search } = readDeskAddress(query);

  const load = useCallback(() => {
    const asked = readDeskAddress(query);
    dispatch(caseMgmtActions.setSearchDepartmentTerm(asked.search.trim()));
    return dispatch(departmentThunks.loadServiceDepartmentList(asked.paging));
  }, [dispatch, query]);
  const { state, answer, reload } = useLoad(load);
  // Its department can't be deleted. People hear of a failure from the client.
  const { state: defaultTeam } = useLoad(
    useCallback(() => dispatch(teamContextThunks.getDefaultServiceTeam()), [dispatch]),
  );

  const lastPage = clampPage(page, count, DESK_PAGE_SIZE);
  if (answer && state === 'ready' && lastPage < page) {
    return <Redirect to={PATH + writeDeskPage(query, lastPage)} />;
  }
  const showFirst = (term = '') =>
    history.replace(
      PATH + joinQueries(term ? query : '', { page: '1', search: term || undefined }),
    );
  return (
    <ConsolePage
      title={formatMessage({ id: 'console.desk.department_list' })}
      actions={
        <Button primary icon="add" onClick={() => setEdited('new')}>
          {formatMessage({ id: 'console.desk.create_department' })}
        </Button>
      }
    >
      <RecordList
        state={state}
        onRetry={reload}
        count={answer ? count : undefined}
        search={{ value: search, wait: TYPING_PAUSE, onSearch: showFirst }}
        onReset={search ? () => showFirst() : undefined}
        empty={formatMessage({ id: 'console.desk.no_departments' })}
        pager={
          <PaginationMenu
            currentPage={page}
            numberPages={countPages(count, DESK_PAGE_SIZE)}
            pathname="admin.serviceDepartment.list"
            pageByQuery
            query={query}
          />
        }
      >
        <ServiceDepartmentTable
          departments={list}
          isDefaultKnown={defaultTeam !== 'loading'}
          onEdit={setEdited}
          onDeleted={reload}
        />
      </RecordList>
      {edited && (
        <DepartmentDialog
          department={edited === 'new' ? undefined : edited}
          onChanged={reload}
          onClose={() => setEdited(undefined)}
        />
      )}
    </ConsolePage>
  );
}
