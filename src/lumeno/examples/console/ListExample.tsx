import { useMemo, useState } from 'react';
import { Link } from '#/core/routes/Link';
import { useRouter } from '#/core/routes/routerContext';
import type { LoadState } from '#/core/store/loadState';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { Button } from '#/ui/kit/Button';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Label } from '#/ui/kit/Label';
import { AddressedList } from '../../admin/page/AddressedList';
import { ConsolePage } from '../../admin/page/ConsolePage';
import { useListAddress } from '../../admin/page/useListAddress';
import type { DataDisplayEntry } from '../../records';
import { Table } from '../../table/Table';
import { useSelectionState } from '../../table/useSelectionState';
import { useTableSortState } from '../../table/useTableSortState';
import { ImportDialog } from './ImportDialog';
import { LOCATIONS, type ExampleLocation, type LocationKind } from './locations';
import { NewLocationDialog } from './NewLocationDialog';
import { useWords } from './words';

/** A list. The address also opens its dialogs, and shows it while it loads, fails, or has nothing. */
export function ListExample() {
  const words = useWords();
  const { history, location } = useRouter();
  const [locations, setLocations] = useState(LOCATIONS);
  const address = useListAddress(location, { perPage: 10, afterResize: 'same page' });
  const { choices, paging, search } = address;
  const { kind } = choices;
  const sortState = useTableSortState({ sortAttribute: 'name' });
  const selection = useSelectionState();
  const state = readState(location.query['state']);
  const known = state === undefined ? locations : [];
  const found = known.filter(
    (entry) =>
      (!kind || entry.kind === kind) &&
      `${entry.name} ${entry.city}`.toLowerCase().includes(search.toLowerCase()),
  );
  const columns = useMemo<readonly DataDisplayEntry[]>(
    () => [
      { module: 'text', attribute: 'name', label: words.name },
      { module: 'text', attribute: 'kind', label: words.kind },
      { module: 'text', attribute: 'city', label: words.city },
      { module: 'number', attribute: 'people', label: words.people },
      { module: 'number', attribute: 'cases', label: words.cases },
      { module: 'text', attribute: 'isOpen', label: words.status },
    ],
    [words],
  );
  const cells = useMemo(
    () => ({
      name: ({ name }: ExampleLocation) => <Link to="/locations/1/details">{name}</Link>,
      kind: (entry: ExampleLocation) => words.kinds[entry.kind],
      isOpen: ({ isOpen }: ExampleLocation) => (
        <Label tone={isOpen ? 'positive' : undefined}>{isOpen ? words.active : words.closed}</Label>
      ),
    }),
    [words],
  );
  const menu = useMemo<readonly MenuEntry<ExampleLocation>[]>(
    () => [
      {
        icon: 'edit',
        text: 'label.edit',
        opensPage: true,
        run: () => async () => history.push('/locations/1/details'),
      },
      {
        icon: 'trash',
        text: 'label.delete',
        isNegative: true,
        question: { text: 'label.are_you_sure' },
        run: (entry) => async () => setLocations((all) => all.filter((other) => other !== entry)),
      },
    ],
    [history],
  );
  const open = (path: string) => () => history.push(path + location.search);
  const close = open('/locations');
  return (
    <ConsolePage
      title={words.locations}
      actions={
        <>
          <Button basic onClick={open('/locations/import')}>
            {words.importAll}
          </Button>
          <Button primary icon="add" onClick={open('/locations/new')}>
            {words.newLocation}
          </Button>
        </>
      }
    >
      <AddressedList
        address={address}
        state={state ?? 'ready'}
        onRetry={() => history.push('/locations')}
        count={found.length}
        search={{ label: words.searchLocations }}
        filters={
          <Dropdown
            aria-label={words.kind}
            placeholder={words.all}
            options={Object.entries(words.kinds).map(([value, text]) => ({
              value: value as LocationKind,
              text,
            }))}
            value={kind as LocationKind | undefined}
            onChange={(next) => address.change({ kind: next })}
            onClear={() => address.change({ kind: undefined })}
          />
        }
        // The state that is shown stands in the address, too, and is no search.
        onReset={state ? undefined : address.reset}
        empty={words.none}
        selection={selection}
        selectionActions={
          <Button
            basic
            negative
            onClick={() => {
              setLocations((all) => all.filter(({ id }) => !selection.selectedIds.includes(id)));
              selection.setSelectedIds([]);
            }}
          >
            {words.archive}
          </Button>
        }
        pager={{ entityNamePlural: words.locations }}
      >
        <Table
          aria-label={words.locations}
          data={found.slice(paging.offset, paging.offset + paging.limit)}
          dataDisplay={columns}
          cells={cells}
          selections={selection}
          sortable
          sortState={sortState}
          menu={menu}
        />
      </AddressedList>
      {location.pathname === '/locations/new' && (
        <NewLocationDialog
          taken={locations.map(({ name }) => name)}
          onClose={close}
          onCreate={(created) => setLocations((all) => [created, ...all])}
        />
      )}
      <ImportDialog open={location.pathname === '/locations/import'} onClose={close} />
    </ConsolePage>
  );
}

function readState(asked: unknown): LoadState | undefined {
  return asked === 'loading' || asked === 'failed' || asked === 'ready' ? asked : undefined;
}
