import { useCallback, useEffect, useMemo, useState } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { Redirect } from '#/core/routes/Redirect';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { AdvancedFilterTabs } from '#/lumeno/admin/filter/AdvancedFilterTabs';
import { attributeFilterOptions } from '#/lumeno/admin/filter/attributeFilterOptions';
import type { FilterParams } from '#/lumeno/admin/filter/filterRecords';
import {
  DEFAULT_LIST,
  ITEMS_PER_PAGE_OPTIONS_DEFAULT,
  readListAddress,
  writeListAddress,
} from '#/lumeno/admin/filter/listAddress';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { RecordList } from '#/lumeno/admin/page/RecordList';
import { Button } from '#/ui/kit/Button';
import { clampPage } from '#/ui/paging/clampPage';
import { PerPagePagination } from '#/ui/paging/PerPagePagination';
import type { AdminUser } from '../../records';
import { userTableThunks } from '../userTableCommands';
import { EXCLUDED_USER_ATTRIBUTES, listUsers } from './listUsers';
import { UserAccessLog } from './UserAccessLog';
import { UserTable } from './UserTable';

/** Everybody in the company, to be found, looked after and disabled. The address holds the whole state of the list. */
export function UsersListPage({
  location: { pathname, search },
  history,
}: RouteViewProps<'admin.users_v2'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { list, fieldOptions } = useAppSelector(({ usersAdmin }) => usersAdmin);
  const [logged, setLogged] = useState<AdminUser>();
  const { filters, keyword, paging } = readListAddress(search);
  const attributes = useMemo(
    () => attributeFilterOptions(fieldOptions, EXCLUDED_USER_ATTRIBUTES),
    [fieldOptions],
  );

  const load = useCallback(async () => {
    if (search) await dispatch(listUsers(search));
  }, [dispatch, search]);
  const { state, reload } = useLoad(load);
  useEffect(() => {
    // Without them the keyword still finds people.
    dispatch(userTableThunks.loadUserOptions()).catch(passOver);
  }, [dispatch]);

  // The last one of a page was disabled, or the list has become shorter meanwhile.
  const lastPage = clampPage(paging.page, list.count, paging.limit);
  const isBeyond = state === 'ready' && !keyword && list.count > 0 && lastPage < paging.page;

  const show = (next: FilterParams, page?: typeof paging) =>
    history.replace(pathname + writeListAddress(next, page));
  if (!search) return <Redirect to={pathname + writeListAddress(DEFAULT_LIST)} />;
  if (isBeyond) {
    return <Redirect to={pathname + writeListAddress(filters, { ...paging, page: lastPage })} />;
  }
  return (
    <ConsolePage
      title={formatMessage({ id: 'label.admin_title_users' })}
      actions={
        <Button
          primary
          icon="add"
          render={<Link to={appRoutes.genPath('admin.users_v2.addUser')} />}
        >
          {formatMessage({ id: 'console.users.add' })}
        </Button>
      }
    >
      <AdvancedFilterTabs
        attributesFilter={attributes}
        filterParams={search}
        minNumParams={3}
        searchItemName={formatMessage({ id: 'console.users.search' })}
        searchTerm={keyword}
        onFilterChange={(params = {}) => show(params)}
        onSearchChange={(searchValue) => show({ searchValue })}
      />
      <RecordList
        state={state}
        onRetry={reload}
        count={list.results.length}
        onReset={() => show(DEFAULT_LIST)}
      >
        <PerPagePagination
          recordCount={list.count}
          currentPage={keyword ? 1 : paging.page}
          // A search brings all that it finds at once.
          itemsPerPageLimit={keyword ? Math.max(list.count, paging.limit) : paging.limit}
          itemsPerPageOptions={ITEMS_PER_PAGE_OPTIONS_DEFAULT}
          isAllOptionAvailable={false}
          entityNameSingular={formatMessage({ id: 'console.users.one' })}
          entityNamePlural={formatMessage({ id: 'label.admin_title_users' })}
          isLoading={state === 'loading'}
          onPaginationChange={({ limit, page }) =>
            show(filters, { limit, page: clampPage(page, list.count, limit) })
          }
        >
          <UserTable users={list.results} onShowLog={setLogged} onDisabled={reload} />
        </PerPagePagination>
      </RecordList>
      {logged && <UserAccessLog user={logged} onClose={() => setLogged(undefined)} />}
    </ConsolePage>
  );
}
