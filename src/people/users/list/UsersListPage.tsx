import { useCallback, useEffect, useMemo, useState } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { Redirect } from '#/core/routes/Redirect';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { CsvUploadButton } from '#/integrations/csv/upload/CsvUploadButton';
import { AdvancedFilterTabs } from '#/lumeno/admin/filter/AdvancedFilterTabs';
import { attributeFilterOptions } from '#/lumeno/admin/filter/attributeFilterOptions';
import type { FilterParams } from '#/lumeno/admin/filter/filterRecords';
import { AddressedList } from '#/lumeno/admin/page/AddressedList';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { useListAddress } from '#/lumeno/admin/page/useListAddress';
import { Button } from '#/ui/kit/Button';
import { ITEMS_PER_PAGE_OPTIONS_DEFAULT, type AdminUser } from '../../records';
import { userTableThunks } from '../userTableCommands';
import { EXCLUDED_USER_ATTRIBUTES, listUsers } from './listUsers';
import { UserAccessLog } from './UserAccessLog';
import { UserTable } from './UserTable';

/** With a keyword to be typed, so that the search stands open. */
const DEFAULT_LIST = { searchValue: '' };

/** Everybody in the company, to be found, looked after and disabled. The address holds the whole state of the list. */
export function UsersListPage({ location, history }: RouteViewProps<'admin.users_v2'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { list, fieldOptions } = useAppSelector(({ usersAdmin }) => usersAdmin);
  const [logged, setLogged] = useState<AdminUser>();
  const address = useListAddress(location, {
    perPage: 10,
    afterResize: 'same page',
    steps: 'replace',
  });
  const { asked, choices, paging } = address;
  const { searchValue: keyword } = choices;
  const isNew = !location.search;
  const attributes = useMemo(
    () => attributeFilterOptions(fieldOptions, EXCLUDED_USER_ATTRIBUTES),
    [fieldOptions],
  );

  const load = useCallback(async () => {
    if (!isNew) await dispatch(listUsers(asked, paging));
  }, [dispatch, isNew, asked, paging]);
  const { state, reload } = useLoad(load);
  useEffect(() => {
    // Without them the keyword still finds people.
    dispatch(userTableThunks.loadUserOptions()).catch(passOver);
  }, [dispatch]);

  const show = (next: FilterParams) => history.replace(address.genFirstPath(next));
  if (isNew) return <Redirect to={address.genFirstPath(DEFAULT_LIST)} />;
  return (
    <ConsolePage
      title={formatMessage({ id: 'label.admin_title_users' })}
      actions={
        <>
          <CsvUploadButton onUploaded={reload} />
          <Button
            primary
            icon="add"
            render={<Link to={appRoutes.genPath('admin.users_v2.addUser')} />}
          >
            {formatMessage({ id: 'console.users.add' })}
          </Button>
        </>
      }
    >
      <AdvancedFilterTabs
        attributesFilter={attributes}
        filterParams={location.search}
        minNumParams={3}
        searchItemName={formatMessage({ id: 'console.users.search' })}
        searchTerm={keyword}
        onFilterChange={(params = {}) => show(params)}
        onSearchChange={(searchValue) => show({ searchValue })}
      />
      <AddressedList
        address={address}
        state={state}
        onRetry={reload}
        count={list.count}
        onReset={() => show(DEFAULT_LIST)}
        pager={{
          // A search brings all that it finds at once.
          ...(keyword && { itemsPerPageLimit: Math.max(list.count, paging.limit) }),
          itemsPerPageOptions: ITEMS_PER_PAGE_OPTIONS_DEFAULT,
          isAllOptionAvailable: false,
          entityNameSingular: formatMessage({ id: 'console.users.one' }),
          entityNamePlural: formatMessage({ id: 'label.admin_title_users' }),
        }}
      >
        <UserTable users={list.results} onShowLog={setLogged} onDisabled={reload} />
      </AddressedList>
      {logged && <UserAccessLog user={logged} onClose={() => setLogged(undefined)} />}
    </ConsolePage>
  );
}
