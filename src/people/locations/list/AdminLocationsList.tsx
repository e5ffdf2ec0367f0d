/*
 * Lists places page by page, with a search and a filter by type, all of which are read from the
 * address. A change of search, type or page makes a new load, which hands the filters and the
 * offset to updateFilters; the table then shows what the store holds. Whoever arrives by a push
 * while the store still keeps filters is first redirected to an address that spells them out, and
 * nothing is loaded until then.
 */
import { useCallback, useEffect, useMemo } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { Redirect } from '#/core/routes/Redirect';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { readCount } from '#/core/urls/queryText';
import { useIntl } from '#/i18n/useIntl';
import { AddressedList } from '#/lumeno/admin/page/AddressedList';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { useListAddress } from '#/lumeno/admin/page/useListAddress';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import { Dropdown } from '#/ui/kit/Dropdown';
import { adminLocationsThunks, LOCATIONS_PER_PAGE } from '../adminLocationsCommands';
import type { AdminLocation, AdminLocationFilters } from '../adminLocationsState';
import { getLocationParentName } from '../getLocationParentName';
import { nameLocationType } from '../nameLocationType';

const TYPING_PAUSE = 600;
/**
 * Must equal the type that the store starts with, or isFiltered would take untouched filters for
 * chosen ones and redirect on the first visit.
 */
const ALL_TYPES = -1;

/** The company's places, ten at a time. */
export function AdminLocationsList({
  params,
  location,
  history,
}: RouteViewProps<'admin.locations.list'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const kept = useAppSelector(({ adminLocations }) => adminLocations.filters);
  const { count, results } = useAppSelector(({ adminLocations }) => adminLocations.locations);
  const address = useListAddress(location, {
    perPage: LOCATIONS_PER_PAGE,
    pathPage: params.page,
    genPath: (page) => appRoutes.genPath('admin.locations.list', { page }),
  });
  const { choices, paging, search } = address;
  const type = readCount(choices.type) ?? ALL_TYPES;
  // The store keeps what was asked for, for whoever comes back.
  const isComingBack = history.action === 'PUSH' && !address.reset && isFiltered(kept);

  const load = useCallback(async () => {
    // Loading now would ask for the unfiltered list just before the redirect changes the address.
    if (isComingBack) return;
    // Page 3, at ten places a page, has the offset 20.
    const filters = { searchText: search, type };
    await dispatch(adminLocationsThunks.updateFilters(filters, paging.offset));
  }, [dispatch, paging, search, type, isComingBack]);
  const { state, reload } = useLoad(load);

  if (isComingBack) {
    // Defaults become undefined rather than '' or '-1'; kept filters of "par" and 4 give
    // "?search=par&type=4".
    const filters = { search: kept.searchText || undefined, type: writeType(kept.type) };
    return <Redirect to={address.genPath(filters)} />;
  }
  return (
    <ConsolePage title={formatMessage({ id: 'label.admin_title_locations' })}>
      <AddressedList
        address={address}
        state={state}
        onRetry={reload}
        count={count}
        search={{ wait: TYPING_PAUSE }}
        filters={
          <TypeFilter value={type} onChange={(next) => address.change({ type: writeType(next) })} />
        }
      >
        <LocationTable locations={results} />
      </AddressedList>
    </ConsolePage>
  );
}

function isFiltered({ searchText, type }: AdminLocationFilters): boolean {
  return searchText !== '' || type !== ALL_TYPES;
}

function writeType(type: number): string | undefined {
  return type === ALL_TYPES ? undefined : String(type);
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
  // Covers both the time before the types arrive and a failed load.
  if (types.length === 0) return null;
  // Ids become numbers here, like ALL_TYPES and the type read from the address, so that the chosen
  // option can be matched with value.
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

/**
 * The keys pair each heading with the cell of the same name in LocationTable.
 */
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
      // The address carries the position on this page, not in the whole list: the third row of
      // page 3 links to position 2. As other pages have a position 2 as well, the id goes along in
      // the state. indexOf compares by identity, so the rows must be the very objects in
      // locations.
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
