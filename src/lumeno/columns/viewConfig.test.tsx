import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { webStorage } from '#/backend/storage/webStorage';
import { useViewConfigState } from './useViewConfigState';
import { ViewConfig } from './ViewConfig';

const COLUMNS = ['Created', 'Phrase', 'Count'].map((label) => ({ label }));
const KEY = 'Lumeno.ViewConfig./table';

beforeEach(() => window.history.replaceState(null, '', '/table'));
afterEach(() => {
  webStorage.removeItem(KEY);
  window.history.replaceState(null, '', '/');
});

function Screen() {
  const state = useViewConfigState({ initialSelection: COLUMNS.slice(0, 2) });
  return (
    <>
      <ViewConfig options={COLUMNS} state={state} />
      <output>{state.currentSelection.map(({ label }) => label).join()}</output>
    </>
  );
}

async function openChoice() {
  const user = userEvent.setup();
  const view = render(<Screen />);
  await user.click(screen.getByRole('button', { name: 'Columns' }));
  const press = (name: string) => user.click(screen.getByRole('button', { name, hidden: true }));
  return { ...view, user, press };
}

test('columns are chosen, moved and taken away, and the browser remembers', async () => {
  const { press, unmount } = await openChoice();
  await press('Count');
  await press('Move up: Count');
  await press('Created');
  expect(screen.getByText('Count,Phrase')).toBeDefined();
  unmount();

  const again = render(<Screen />);
  expect(screen.getByText('Count,Phrase')).toBeDefined();
  again.unmount();
  window.history.replaceState(null, '', '/other-table');
  const other = render(<Screen />);
  expect(screen.getByText('Created,Phrase')).toBeDefined();
  other.unmount();

  window.history.replaceState(null, '', '/table');
  webStorage.setItem(KEY, '{"broken"');
  render(<Screen />);
  expect(screen.getByText('Created,Phrase')).toBeDefined();
});

test('a column that has changed since it was chosen can be chosen beside the old one', async () => {
  const old = { label: 'Phrase', isEditable: false };
  webStorage.setItem(KEY, JSON.stringify([old, { label: 'Count' }]));
  const { press, user } = await openChoice();
  await user.click(screen.getByRole('button', { name: 'Phrase', pressed: false, hidden: true }));
  await press('Move up: Count');
  const chosen = screen.getAllByRole('button', { pressed: true, hidden: true });
  expect(chosen.map(({ textContent }) => textContent)).toEqual(['Count', 'Phrase', 'Phrase']);
});

test('a search may be half a pattern', async () => {
  const { user } = await openChoice();
  const search = screen.getByRole('searchbox', { hidden: true });
  await user.type(search, '(');
  expect(screen.getByText('No results')).toBeDefined();
  await user.clear(search);
  await user.type(search, 'OU.T');
  expect(screen.getByRole('button', { name: 'Count', hidden: true })).toBeDefined();
});
