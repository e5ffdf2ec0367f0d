/*
 * Works the Dropdown as a user does, mostly by keyboard, and checks which option ends up chosen. A
 * small owner component holds the choice, so that a selection comes back as the new value. The
 * tests cover the plain list, the search field, a search done by the owner, and clearing.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { Dropdown } from './Dropdown';
import type { DropdownProps } from './dropdownTypes';

/**
 * "Finance" and "Facilities" share a first letter, "Legal" is off and stands between two usable
 * options, and the last one has accents.
 */
const TEAMS = ['Finance', 'Facilities', 'Legal', 'Événements'].map((text) => ({
  value: text,
  text,
  disabled: text === 'Legal',
}));

/**
 * Props given by a test come last and replace these, so a test can also hold the value itself.
 */
function Teams(props: Partial<DropdownProps<string>>) {
  const [team, setTeam] = useState<string>();
  const settings = {
    options: TEAMS,
    'aria-label': 'Team',
    value: team,
    onChange: setTeam,
    ...props,
  };
  return <Dropdown {...(settings as DropdownProps<string>)} />;
}

test('letters and arrow keys move past what is off, and Tab takes it only where it should', async () => {
  const user = userEvent.setup();
  const { rerender } = render(<Teams />);
  const combobox = screen.getByRole('combobox');
  await user.tab();
  // "fac" reaches Facilities, and the arrow skips Legal and lands on Événements. Tab then leaves
  // without choosing it, unless selectOnBlur is set.
  await user.keyboard('fac{ArrowDown}');
  await user.tab();
  expect(combobox.textContent).toBe('');
  rerender(<Teams selectOnBlur />);
  await user.tab({ shift: true });
  await user.keyboard('fac{ArrowDown}');
  await user.tab();
  expect(combobox.textContent).toBe('Événements');
});

test('a search heeds neither case nor accents, and leaves Enter to a word still being composed', async () => {
  const user = userEvent.setup();
  render(<Teams search />);
  const combobox = screen.getByRole<HTMLInputElement>('combobox');
  await user.type(combobox, 'EVENE');
  expect(screen.getAllByRole('option')).toHaveLength(1);
  // Browsers report key code 229 while an input method is composing a word. That Enter belongs to
  // the word, so the list must stay open.
  fireEvent.keyDown(combobox, { key: 'Enter', keyCode: 229 });
  expect(screen.getByRole('listbox')).toBeTruthy();
  await user.keyboard('{Enter}');
  expect(combobox.value).toBe('Événements');
});

test('what was chosen keeps its name when the owner searches on', async () => {
  const user = userEvent.setup();
  const handleSearch = vi.fn<(term: string) => void>();
  const props = { search: 'outside', onSearchChange: handleSearch } as const;
  const { rerender } = render(<Teams {...props} />);
  await user.type(screen.getByRole('combobox'), 'f{Enter}');
  // The owner's new results no longer contain Finance, yet the field must go on showing its name.
  rerender(<Teams {...props} options={[]} />);
  expect(screen.getByRole<HTMLInputElement>('combobox').value).toBe('Finance');
  // The empty term comes from choosing: the search starts afresh.
  expect(handleSearch.mock.calls).toEqual([['f'], ['']]);
});

test('Tab goes past the cross of a choice, which Delete takes away', async () => {
  const user = userEvent.setup();
  const Screen = ({ search }: { readonly search: boolean }) => {
    const [team, setTeam] = useState<string | undefined>('Finance');
    return (
      <>
        <Teams search={search} value={team} onChange={setTeam} onClear={() => setTeam(undefined)} />
        <input aria-label="Room" />
      </>
    );
  };
  // With search the combobox is an input, without it a button, and both must behave alike.
  for (const search of [true, false]) {
    const { unmount } = render(<Screen search={search} />);
    await user.tab();
    await user.tab();
    // The first Tab enters the combobox and the second reaches the next field, without a stop at
    // the cross.
    expect(document.activeElement).toBe(screen.getByLabelText('Room'));
    // Throws if there is no cross, so the Tab check above can't pass merely because none was
    // drawn.
    screen.getByRole('button', { name: 'Clear' });
    await user.tab({ shift: true });
    await user.keyboard('{Delete}');
    expect(screen.queryByRole('button', { name: 'Clear' })).toBeNull();
    unmount();
  }
});
