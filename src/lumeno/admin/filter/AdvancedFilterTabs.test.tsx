import { act, screen, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { useRouter } from '#/core/routes/routerContext';
import { readQueryText, writeQueryText } from '#/core/urls/queryText';
import { renderWithStore } from '#/testing/renderWithStore';
import { AdvancedFilterTabs } from './AdvancedFilterTabs';
import { attributeFilterOptions, type FieldDescription } from './attributeFilterOptions';
import type { FilterParams } from './filterRecords';

const FIELDS: readonly FieldDescription[] = [
  { attribute: 'name', type: 'CharField' },
  { attribute: 'joined', type: 'DateField' },
  { attribute: 'is_remote', type: 'BooleanField' },
  { attribute: 'eid', type: 'UUIDField' },
];

/** A page that keeps the filter in its address; its attributes come when somebody presses the button. */
function FilteredPage({ isLate = false }: { readonly isLate?: boolean }) {
  const { history, location } = useRouter();
  const [fields, setFields] = useState(isLate ? [] : FIELDS);
  const apply = (params: FilterParams = {}) =>
    history.push({ search: `?${writeQueryText({ ...params, page: 1 })}` });
  return (
    <>
      <AdvancedFilterTabs
        attributesFilter={attributeFilterOptions(fields)}
        filterParams={location.search}
        minNumParams={3}
        searchItemName="Search people"
        searchTerm={String(readQueryText(location.search)['searchValue'] ?? '')}
        onFilterChange={apply}
        onSearchChange={(searchValue) => apply({ searchValue })}
      />
      <button onClick={() => setFields(FIELDS)}>Load</button>
    </>
  );
}

const user = userEvent.setup();
const press = (name: string) => user.click(screen.getByRole('button', { name }));
const isOff = (name: string) => screen.getByRole<HTMLButtonElement>('button', { name }).disabled;
const getRow = (number: number) =>
  within(screen.getByRole('group', { name: `Condition ${number}` }));
const choose = async (number: number, control: string, option: string) => {
  await user.click(getRow(number).getByRole('combobox', { name: control }));
  await user.click(screen.getByRole('option', { name: option }));
};

test('conditions are put together, applied, and taken away again', async () => {
  const { history } = renderWithStore(<FilteredPage />);
  const getAddress = () => history.location.search;
  expect([isOff('Apply'), isOff('Clear')]).toEqual([true, true]);
  await press('Add a condition');
  screen.getByText('Fill this row');

  await choose(1, 'Attribute', 'Name');
  await choose(1, 'Operator', 'in');
  expect(isOff('Apply')).toBe(true);
  await user.type(getRow(1).getByRole('textbox'), 'a, b ,c');
  expect(screen.queryByText('Fill this row')).toBeNull();
  await press('Apply');
  expect(getAddress()).toBe('?match=%26&name=a%2Cb%2Cc&operator_name=in&page=1');
  expect(getRow(1).getByRole('textbox')).toHaveProperty('value', 'a, b ,c');
  expect(isOff('Apply')).toBe(true);
  screen.getByRole('tab', { name: 'Advanced Filtering (Active)' });

  await press('Add a condition');
  await choose(2, 'Attribute', 'Name');
  await choose(2, 'Operator', 'is equal to');
  await press('Apply');
  screen.getByText('Attribute already used');
  // A yes or no can't be "in" a list: the operator of the other kind goes.
  await choose(2, 'Operator', 'in');
  await choose(2, 'Attribute', 'Is Remote');
  await choose(2, 'Operator', 'is equal to');
  await choose(2, 'Value', 'True');
  await user.click(getRow(1).getByRole('button', { name: 'Remove this condition' }));
  await press('Apply');
  expect(getAddress()).toBe('?is_remote=true&match=%26&operator_is_remote=equalTo&page=1');
  await press('Remove this condition');
  expect(getAddress()).toBe('?page=1');
});

test('the rows show what the address says, until somebody changes them', async () => {
  const { history } = renderWithStore(<FilteredPage isLate />, {
    path: '/?name=oak&operator_name=contains&match=or',
  });
  const getName = () => getRow(1).getByRole<HTMLInputElement>('textbox');
  await press('Load');
  expect(getName().value).toBe('oak');

  await user.type(getName(), 's');
  await press('Apply');
  await act(async () => history.back());
  expect([getName().value, isOff('Apply')]).toEqual(['oak', true]);

  await user.type(getName(), 'en');
  await act(async () => history.push('/?name=oak&operator_name=contains&match=or&page=2'));
  expect([getName().value, isOff('Apply')]).toEqual(['oaken', false]);
  await press('Clear');
  expect(isOff('Apply')).toBe(false);
  await press('Apply');
  expect(history.location.search).toBe('?page=1');
});

test('a condition that nobody could put together is shown where a link has it, and kept', async () => {
  const { history } = renderWithStore(<FilteredPage />, {
    path: '/?is_remote=&operator_is_remote=isNull',
  });
  expect(getRow(1).getByRole('combobox', { name: 'Operator' }).textContent).toBe('is empty');
  await press('Add a condition');
  await choose(2, 'Attribute', 'Name');
  await choose(2, 'Operator', 'is not empty');
  await press('Apply');
  expect(history.location.search).toBe(
    '?is_remote&match=%26&name&operator_is_remote=isNull&operator_name=notNull&page=1',
  );
});

test('a keyword waits for Enter, and takes the place of the conditions', async () => {
  const { history } = renderWithStore(<FilteredPage />, { path: '/?name=oak' });
  await user.click(screen.getByRole('tab', { name: 'Keyword Search' }));
  const field = screen.getByRole('searchbox');
  await user.type(field, 'elm');
  await user.click(screen.getByRole('tab', { name: 'Advanced Filtering' }));
  expect(history.location.search).toBe('?name=oak');
  await user.click(screen.getByRole('tab', { name: 'Keyword Search' }));
  await user.type(field, '{Enter}');
  expect(history.location.search).toBe('?page=1&searchValue=elm');

  await user.click(screen.getByRole('tab', { name: 'Advanced Filtering' }));
  expect(getRow(1).getByRole<HTMLInputElement>('combobox', { name: 'Attribute' }).value).toBe('');
  await press('Apply');
  expect(history.location.search).toBe('?page=1');
});

test('a malformed UUID is told at its row', async () => {
  renderWithStore(<FilteredPage />);
  await choose(1, 'Attribute', 'Eid');
  await choose(1, 'Operator', 'is equal to');
  await user.type(getRow(1).getByRole('textbox'), '1753DB17-e36d-41ac-9185-8cc9981c7dc');
  screen.getByText('This should be a valid UUID');
  await user.type(getRow(1).getByRole('textbox'), '6');
  expect([screen.queryByRole('alert'), isOff('Apply')]).toEqual([null, false]);
});
