/*
 * Uses whole tables as people do, finding things by role and name, clicking and typing. All tests
 * but the one about turning pages go through `drawTable`, whose `Screen` keeps the records and
 * passes each event to a spy. That one draws `Table` itself, because it has to swap the data from
 * outside.
 */
import { render, screen, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import type { DataDisplayEntry, RecordAction } from '../records';
import { Table } from './Table';
import type { TableProps } from './tableTypes';
import { useTableSortState } from './useTableSortState';

interface Person {
  readonly id: number;
  readonly name: string;
  readonly floor: number;
}

/**
 * The names are out of order on purpose: by character codes "Chloé" would come before "bo",
 * regardless of case it comes after. Hers is also the only one longer than the limit of 10 used
 * below.
 */
const PEOPLE: readonly Person[] = [
  { id: 1, name: 'bo', floor: 2 },
  { id: 2, name: 'Ada', floor: 1 },
  { id: 3, name: 'Chloé from the second floor', floor: 2 },
];

const COLUMNS: readonly DataDisplayEntry[] = [
  { module: 'text', attribute: 'name', label: 'Name' },
  { module: 'number', attribute: 'floor', label: 'Floor' },
];

const ACTIONS: readonly RecordAction[] = [
  { module: 'button', name: 'view', content: 'View' },
  { module: 'button', name: 'call', content: 'Call' },
  { module: 'edit' },
];

/** A screen that stores what is saved. */
function Screen({ onAction, ...props }: TableProps<Person>) {
  const [people, setPeople] = useState(PEOPLE);
  const sortState = useTableSortState();
  return (
    <Table
      data={people}
      dataDisplay={COLUMNS}
      sortState={sortState}
      {...props}
      onAction={(event, record) => {
        // The spy hears of the event before the record is stored. "edit.start" brings a record
        // too, so the name of the event decides what is saved.
        onAction?.(event, record);
        if (event.name !== 'edit.save' || !record) return;
        setPeople((old) => old.map((other) => (other.id === record.id ? record : other)));
      }}
    />
  );
}

function drawTable(props: TableProps<Person>) {
  const handleAction = vi.fn<NonNullable<TableProps<Person>['onAction']>>();
  render(<Screen {...props} onAction={handleAction} />);
  return { handleAction, user: userEvent.setup() };
}

/**
 * The text of each row's first cell, which is the name where rows have no checkbox. The first row
 * holds the headings and is left out.
 */
function readRows() {
  return screen
    .getAllByRole('row')
    .slice(1)
    .map((row) => within(row).getAllByRole('cell')[0]?.textContent);
}

test('a heading sorts up, down and not at all, and a name is shortened only for reading', async () => {
  const { user } = drawTable({ sortable: 'name', truncateColumns: 10 });
  // A limit of 10 leaves 9 characters and three dots: "Chloé fro" and "...".
  const given = ['bo', 'Ada', 'Chloé fro...'];
  expect(readRows()).toEqual(given);

  const heading = screen.getByRole('button', { name: 'Name' });
  // The sort state begins without an attribute but already ASCENDING, so the first press only sets
  // the attribute. The next two lead to DESCENDING and UNSORTED, which brings back the given
  // order.
  await user.click(heading);
  expect(readRows()).toEqual(['Ada', 'bo', 'Chloé fro...']);
  expect(screen.getByRole('columnheader', { name: 'Name' }).ariaSort).toBe('ascending');
  await user.click(heading);
  expect(readRows()).toEqual(['Chloé fro...', 'bo', 'Ada']);
  await user.click(heading);
  expect(readRows()).toEqual(given);
  expect(screen.queryByRole('button', { name: 'Floor' })).toBeNull();
});

test('selecting tells the new selection, and stops at the limit', async () => {
  const { handleAction, user } = drawTable({
    selections: { max: 2, selectedRows: ['3'] } as const,
  });
  // These are the boxes of the three rows. With a shared selection, as in a later test, the box
  // for all rows comes first.
  const [first, second, third] = screen.getAllByRole<HTMLInputElement>('checkbox');
  await user.click(first!);
  expect(handleAction).toHaveBeenLastCalledWith(
    { name: 'select', selection: ['3', '1'] },
    undefined,
  );
  // "3" and "1" already fill the limit of 2, so this press changes nothing and tells nobody; hence
  // only two calls in the end.
  await user.click(second!);
  expect(second!.checked).toBe(false);
  await user.click(third!);
  expect(handleAction).toHaveBeenLastCalledWith(
    { name: 'unselect', selection: ['3', '1', '3'] },
    undefined,
  );
  expect(handleAction).toHaveBeenCalledTimes(2);
  expect([first!.checked, third!.checked]).toEqual([true, false]);
});

test('one row at a time is edited in its place, and keeps what nobody touched', async () => {
  const { handleAction, user } = drawTable({
    actions: { modules: ACTIONS, actionButtonMenuIndex: 1 },
    sortable: true,
    truncateColumns: 10,
  });
  const buttons = () => screen.getAllByRole<HTMLButtonElement>('button', { name: 'Edit' });
  await user.click(buttons()[2]!);
  // Two buttons are left, because the row being edited has none of its own.
  expect(buttons().map((button) => button.disabled)).toEqual([true, true]);
  const row = screen.getAllByRole('row')[3]!;
  expect(within(row).queryByRole('button', { name: 'View' })).toBeNull();

  // The name field has the focus once editing starts, so one Tab leads to the floor.
  await user.tab();
  expect(document.activeElement).toBe(screen.getByRole('spinbutton', { name: 'Floor' }));
  await user.keyboard('{Control>}a{/Control}5');
  // Sorts in the middle of editing, by the stored floors: Ada 1, bo 2, Chloé 2. The row stays last
  // and must keep what was typed.
  await user.click(screen.getByRole('button', { name: 'Floor' }));
  await user.click(screen.getByRole('button', { name: 'Save' }));
  // The floor comes back as a text, and the name whole, although reading shows it shortened.
  expect(handleAction).toHaveBeenLastCalledWith(
    { name: 'edit.save' },
    { ...PEOPLE[2], floor: '5' },
  );
  expect(within(row).getByText('5')).toBeDefined();
  // The text "5" sorts after the numbers 1 and 2, so the saved row is still the third, and its
  // "Edit" button has the focus again.
  expect(document.activeElement).toBe(buttons()[2]);
});

test('what was typed waits for whoever turns the page meanwhile', async () => {
  const user = userEvent.setup();
  const draw = (data: readonly Person[]) => (
    <Table data={data} dataDisplay={COLUMNS} actions={{ modules: ACTIONS }} />
  );
  const { rerender } = render(draw(PEOPLE.slice(0, 1)));
  await user.click(screen.getByRole('button', { name: 'Edit' }));
  await user.keyboard('!');
  // Takes the edited row away; the next line brings it back with another name and floor.
  rerender(draw(PEOPLE.slice(1)));
  rerender(draw([{ id: 1, name: 'Bo', floor: 3 }]));
  // The touched field keeps "bo!", while the untouched floor follows the new record.
  expect(screen.getByDisplayValue('bo!')).toBeDefined();
  expect(screen.getByDisplayValue('3')).toBeDefined();

  // Row 1 was neither saved nor closed, yet Ada can be edited: `startEditing` drops the old draft,
  // so her own name shows.
  rerender(draw(PEOPLE.slice(1, 2)));
  await user.click(screen.getByRole('button', { name: 'Edit' }));
  expect(screen.getByDisplayValue('Ada')).toBeDefined();
});

test('the actions of a record stand in its row or in its menu', async () => {
  const { handleAction, user } = drawTable({
    actions: {
      modules: ACTIONS,
      actionButtonMenuIndex: 1,
      // Leaves Ada with "View" alone. It fits in her row, so only two menus are drawn and the
      // second one is Chloé's.
      resolveRecordActions: ({ id }, modules) => (id === 2 ? modules.slice(0, 1) : modules),
    },
  });
  await user.click(screen.getAllByRole('button', { name: 'View' })[1]!);
  expect(handleAction.mock.lastCall).toMatchObject([{ name: 'view' }, PEOPLE[1]]);
  const menus = screen.getAllByRole('button', { name: 'Actions' });
  expect(menus).toHaveLength(2);
  await user.click(menus[1]!);
  // `hidden` finds the entry even if the test's DOM counts the menu as not visible.
  await user.click(screen.getByRole('menuitem', { name: 'Call', hidden: true }));
  expect(handleAction.mock.lastCall).toMatchObject([{ name: 'call' }, PEOPLE[2]]);
});

test('rows that can’t be selected have no box, and "all" leaves them out', async () => {
  // This spy stores nothing, so the selection stays empty and "all" passes on just the ids of the
  // selectable rows.
  const setSelectedIds = vi.fn<(ids: readonly string[]) => void>();
  const selections = { selectedIds: [], setSelectedIds };
  const { user } = drawTable({ selections, isSelectable: ({ id }) => id !== 2 });
  const [all, ...boxes] = screen.getAllByRole('checkbox');
  expect(boxes).toHaveLength(2);
  await user.click(all!);
  expect(setSelectedIds).toHaveBeenCalledWith(['1', '3']);
});

test('a row that fails leaves the others standing', () => {
  // React reports errors from drawing on the console, which would clutter the output here.
  const silence = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const resolveRecordActions = ({ id }: Person) => {
    if (id === 2) throw new Error('No actions for her');
    return ACTIONS;
  };
  drawTable({ actions: { modules: ACTIONS, resolveRecordActions } });
  // `getByText` throws on a second match, so this also proves that just one row failed.
  expect(screen.getByText('Something went wrong:')).toBeDefined();
  expect(screen.getByText('bo')).toBeDefined();
  silence.mockRestore();
});
