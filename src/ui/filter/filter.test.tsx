/*
 * Renders ListFilter in a simulated page and works it with pointer and keyboard, checking both
 * what it reports and what it shows. Two definitions serve all the tests: a radio filter, and a
 * forced checkbox filter whose second option has a list of its own. They go in either as titled
 * sections or as a plain list, which decides the shape of the report. The tests start with the
 * same helper, as the choices can only be found once the filter is open.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import type { FilterValues, ListFilterDefinition, SectionValues } from './filterRecords';
import { ListFilter } from './ListFilter';

/**
 * The second text is a message id, so the tests look for the label "Time".
 */
const SORT: ListFilterDefinition = {
  key: 'sort',
  type: 'radio',
  options: [
    { value: 'smart', text: 'Smart', checked: true },
    { value: 900_000, text: 'label.time' },
  ],
};
/**
 * Only "tasks" starts ticked. As the filter is forced, unticking it with nothing else ticked must
 * change nothing.
 */
const SHOW: ListFilterDefinition = {
  key: 'show',
  type: 'checkbox',
  isForced: true,
  options: [
    { value: 'tasks', text: 'Tasks', checked: true },
    {
      value: 'types',
      text: 'Types',
      type: 'dropdown',
      options: [1, 2].map((value) => ({ value, text: `Type ${value}` })),
    },
  ],
};

/**
 * Asks for a closed trigger, so it fails if the filter is already open. The radio is awaited,
 * since it may not be there right after the click.
 */
const open = async () => {
  await userEvent.click(screen.getByRole('button', { name: /Filters/, expanded: false }));
  return screen.findByLabelText<HTMLInputElement>('Smart');
};

test('every change reports all choices, and the last forced one stays', async () => {
  const user = userEvent.setup();
  const handleFilter = vi.fn<(values: SectionValues) => void>();
  const sections = [
    { title: 'label.sort_by', filters: [SORT] },
    { title: 'label.show', filters: [SHOW] },
  ] as const;
  render(<ListFilter sections={sections} onFilterChange={handleFilter} />);
  await open();
  await user.click(screen.getByLabelText('Time'));
  const sorted = [
    { value: 'smart', checked: false },
    { value: 900_000, checked: true },
  ];
  // Nobody has touched this section yet, but its values belong in the report too.
  const show = [
    { value: 'tasks', checked: true },
    { value: 'types', checked: false },
  ];
  const report = { 'label.sort_by': { sort: sorted }, 'label.show': { show } };
  expect(handleFilter).toHaveBeenLastCalledWith(report);

  await user.click(screen.getByRole('tab', { name: 'Show' }));
  await user.click(screen.getByLabelText('Tasks'));
  // The refused untick is still reported, with the same values as before.
  expect(handleFilter).toHaveBeenCalledTimes(2);
  expect(handleFilter).toHaveBeenLastCalledWith(report);
  expect(screen.getByLabelText<HTMLInputElement>('Tasks').checked).toBe(true);
});

test('a narrower choice belongs to those who tick its option', async () => {
  const user = userEvent.setup();
  const handleFilter = vi.fn<(values: FilterValues) => void>();
  render(<ListFilter filters={[SORT, SHOW]} onFilterChange={handleFilter} />);
  await open();
  // The checkbox and its list share the name "Types", so the role tells them apart.
  const types = screen.getByRole<HTMLButtonElement>('combobox', { name: 'Types' });
  expect(types.disabled).toBe(true);
  await user.click(screen.getByRole('checkbox', { name: 'Types' }));
  await user.click(types);
  // The arrow moves from "Type 1" to "Type 2". The number 2 is reported as the string '2', because
  // specificTypes is text joined by commas.
  await user.keyboard('{ArrowDown}{Enter}');
  expect(handleFilter.mock.lastCall?.[0].show?.[1]).toEqual({
    value: 'types',
    checked: true,
    specificTypes: '2',
  });
});

test('new definitions win over what was ticked, and a press elsewhere closes the filter', async () => {
  const user = userEvent.setup();
  // Each call copies SORT, so a rerender brings a new definition with equal content. That alone
  // must put the choice back to "Smart".
  const draw = () => (
    <ListFilter filters={[{ ...SORT }]} filteredCount={3} filteredCountLabel="cards" />
  );
  const { rerender } = render(draw());
  const smart = await open();
  await user.click(screen.getByLabelText('Time'));
  expect(smart.checked).toBe(false);
  rerender(draw());
  expect(smart.checked).toBe(true);

  const trigger = screen.getByRole('button', { name: 'Filters (3 cards)' });
  await user.click(document.body);
  expect(trigger.getAttribute('aria-expanded')).toBe('false');
  // The first press opens the filter and the second closes it.
  await user.dblClick(trigger);
  expect(trigger.getAttribute('aria-expanded')).toBe('false');
  // The trigger still has the focus from the presses, so Enter opens the filter again. Escape is
  // then pressed from inside, where the focus would vanish with the panel.
  await user.keyboard('{Enter}');
  screen.getByLabelText('Smart').focus();
  await user.keyboard('{Escape}');
  expect(document.activeElement).toBe(trigger);
  expect(trigger.getAttribute('aria-expanded')).toBe('false');
});
