import { useCallback, useEffect, useMemo } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { Redirect } from '#/core/routes/Redirect';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { RecordList } from '#/lumeno/admin/page/RecordList';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import { Dropdown } from '#/ui/kit/Dropdown';
import { clampPage } from '#/ui/paging/clampPage';
import { PaginationMenu } from '#/ui/paging/PaginationMenu';
import { adminLocationsThunks, LOCATIONS_PER_PAGE } from '../adminLocationsCommands';
import type { AdminLocation, AdminLocationFilters } from '../adminLocationsState';
import { getLocationParentName } from '../getLocationParentName';
import { nameLocationType } from '../nameLocationType';
import { ALL_TYPES, genListPath, isFiltered, readFilters } from './listAddress';

const TYPING_PAUSE = 600;

/** The company's places, ten at a time. */
export function AdminLocationsList({
  params,
  location: { search },
  history,
}: RouteViewProps<'admin.locations.list'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const kept = useAppSelector(({ adminLocations }) => adminLocations.filters);
  const { count, results } = useAppSelector(({ adminLocations }) => adminLocations.locations);
  const page = Math.max(1, Math.floor(Number(params.page)) || 1);
  const asked = useMemo(() => readFilters(search), [search]);
  const isComingBack = history.action === 'PUSH' && !isFiltered(asked) && isFiltered(kept);

  const load = useCallback(async () => {
    if (isComingBack) return;
    const filters = { ...asked, searchText: asked.searchText.trim() };
    const offset = LOCATIONS_PER_PAGE * (page - 1);
    await dispatch(adminLocationsThunks.updateFilters(filters, offset));
  }, [dispatch, asked, page, isComingBack]);
  const { state, reload } = useLoad(load);
  const change = (next: Partial<AdminLocationFilters>) =>
    history.replace(genListPath({ ...asked, ...next }));

  if (isComingBack) return <Redirect to={genListPath(kept)} />;
  const lastPage = clampPage(page, count, LOCATIONS_PER_PAGE);
  if (state === 'ready' && lastPage < page) return <Redirect to={genListPath(asked, lastPage)} />;
  return (
    <ConsolePage title={formatMessage({ id: 'label.admin_title_locations' })}>
      <RecordList
        state={state}
        onRetry={reload}
        count={count}
        search={{
          value: asked.searchText,
          wait: TYPING_PAUSE,
          onSearch: (searchText) => change({ searchText }),
        }}
        filters={<TypeFilter value={asked.type} onChange={(type) => change({ type })} />}
        onReset={isFiltered(asked) ? () => change({ searchText: '', type: ALL_TYPES }) : undefined}
        pager={
          <PaginationMenu
            currentPage={page}
            numberPages={Math.ceil(count / LOCATIONS_PER_PAGE)}
            pathname="admin.locations.list"
            query={search}
          />
        }
      >
        <LocationTable locations={results} />
      </RecordList>
    </ConsolePage>
  );
}

interface TypeFilterProps {
  readonly value: number;
  readonly onChange: (type: number) => void;
}

function TypeFilter({ value, onChange }: TypeFilterProps) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const types = useAppSelector(({ adminLocations }) => adminLocations.types);
  useEffect(() => {
    // Without types there is nothing to choose, and the list is there all the same.
    dispatch(adminLocationsThunks.getTypes()).catch(passOver);
  }, [dispatch]);
  if (types.length === 0) return null;
  return (
    <Dropdown
      aria-label={intl.formatMessage({ id: 'console.locations.type' })}
      options={[
        { value: ALL_TYPES, text: intl.formatMessage({ id: 'console.locations.all_types' }) },
        ...types.map(({ id, name }) => ({
          value: Number(id),
          text: nameLocationType(intl, name),
        })),
      ]}
      value={value}
      onChange={onChange}
    />
  );
}

const COLUMNS = {
  name: 'label.location_name',
  parent: 'label.parent_location',
  location_type_name: 'console.locations.type',
} as const;

function LocationTable({ locations }: { readonly locations: readonly AdminLocation[] }) {
  const intl = useIntl();
  const columns = useTextColumns(COLUMNS);
  const cells = useMemo(
    () => ({
      name: (location: AdminLocation) => (
        <Link
          to={appRoutes.genPath('admin.locations.view', { location: locations.indexOf(location) })}
          state={{ locationID: location.id }}
        >
          {location.name}
        </Link>
      ),
      parent: getLocationParentName,
      location_type_name: ({ location_type_name: type }: AdminLocation) =>
        nameLocationType(intl, type),
    }),
    [intl, locations],
  );
  return (
    <Table
      aria-label={intl.formatMessage({ id: 'label.admin_title_locations' })}
      data={locations}
      dataDisplay={columns}
      cells={cells}
      uniqueIdAttribute="id"
    />
  );
}
