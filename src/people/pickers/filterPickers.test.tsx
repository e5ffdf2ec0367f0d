import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import type { FilterValues, ListFilterDefinition } from '#/ui/filter/filterRecords';
import { ListFilter } from '#/ui/filter/ListFilter';
import { LocationFilterPicker } from '../hierarchy/LocationFilterPicker';
import { UserFilterPicker } from './UserFilterPicker';
// Loaded ahead, so that no test waits for it.
import './UserSelectDialog';

const ADA = { id: 5, nickname: 'Ada', last_name: 'Lee' };
const NORWAY = { id: 1, name: 'Norway', location_type_name: 'country', children: [] };
const FILTERS: readonly ListFilterDefinition[] = [
  {
    key: 'only',
    type: 'checkbox',
    options: [
      { value: 'people', text: 'Some people', type: 'user', picker: UserFilterPicker },
      { value: 'places', text: 'Some places', type: 'location', picker: LocationFilterPicker },
    ],
  },
];

test('people and places are picked in a filter, which stays open meanwhile', async () => {
  const user = userEvent.setup();
  const handleFilter = vi.fn<(values: FilterValues) => void>();
  const server = new TestServer({
    'GET /qvruser/v0.1/users/': { count: 1, next: null, results: [ADA] },
    'GET /places/v0.1/locations/': { results: [NORWAY] },
  });
  renderWithStore(<ListFilter filters={FILTERS} onFilterChange={handleFilter} />, { server });
  await user.click(screen.getByRole('button', { name: 'Filters' }));
  const people = await screen.findByRole<HTMLButtonElement>('combobox', { name: 'Some people' });
  expect(people.disabled).toBe(true);

  await user.click(screen.getByRole('checkbox', { name: 'Some people' }));
  await user.click(people);
  await user.click(await screen.findByRole('button', { name: 'Ada Lee' }));
  await user.click(screen.getByRole('button', { name: 'Select' }));
  await user.click(screen.getByRole('checkbox', { name: 'Some places' }));
  await user.click(screen.getByRole('combobox', { name: 'Some places' }));
  await user.click(await screen.findByRole('combobox', { name: 'Country' }));
  await user.keyboard('{Enter}');
  await user.click(screen.getByRole('button', { name: 'Select' }));
  expect(handleFilter).toHaveBeenLastCalledWith({
    only: [
      { value: 'people', checked: true, specificUser: '5' },
      { value: 'places', checked: true, specificLocation: '1' },
    ],
  });
  await screen.findByText('Country: Norway');
  expect(screen.getByRole('button', { name: 'Filters', expanded: true })).toBeTruthy();

  await user.click(screen.getByRole('button', { name: 'Remove Ada Lee' }));
  expect(handleFilter.mock.lastCall?.[0].only?.[0]).toMatchObject({ specificUser: '' });
});
