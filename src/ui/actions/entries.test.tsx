import { screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { afterEach, expect, test, vi } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { EntryButtons } from './EntryButtons';
import { EntryMenu } from './EntryMenu';
import { listOffered, type MenuEntry } from './menuEntry';

afterEach(() => vi.restoreAllMocks());

const remove = vi.fn<(team: string) => void | Promise<void>>();
const MENU: readonly MenuEntry<string>[] = [
  { icon: 'check', text: 'label.completed' },
  { icon: 'user', text: 'label.assign', isOffered: (team) => team !== 'IT' },
  {
    icon: 'trash',
    text: 'label.remove',
    question: { text: 'label.are_you_sure' },
    run: (team) => async () => remove(team),
  },
];

test('both drawings offer the same, ask before it, and leave what only tells something', async () => {
  const user = userEvent.setup();
  const confirm = vi.spyOn(window, 'confirm').mockReturnValueOnce(false).mockReturnValue(true);
  const entries = listOffered(MENU, 'IT');
  renderWithStore(
    <>
      <EntryButtons entries={entries} subject="IT" />
      <EntryMenu entries={entries} subject="IT" />
    </>,
  );
  const buttons = screen.getAllByRole<HTMLButtonElement>('button');
  expect(buttons.map(({ textContent, disabled }) => [textContent, disabled])).toEqual([
    ['Completed', true],
    ['Remove', false],
    ['', false],
  ]);
  await user.click(screen.getByRole('button', { name: 'Remove' }));
  expect(confirm).toHaveBeenCalledExactlyOnceWith('Are you sure?');
  expect(remove).not.toHaveBeenCalled();

  await user.click(screen.getByRole('button', { name: 'Actions' }));
  const items = screen.getAllByRole('menuitem');
  expect(items.map(({ textContent }) => textContent)).toEqual(['Completed', 'Remove']);
  let finish = () => {};
  remove.mockReturnValueOnce(new Promise((resolve) => (finish = resolve)));
  await user.keyboard('{Enter}');
  await vi.waitFor(() => expect(remove).toHaveBeenCalledExactlyOnceWith('IT'));

  await user.click(screen.getByRole('button', { name: 'Actions' }));
  expect(screen.queryByRole('menuitem')).toBeNull();
  finish();
  await vi.waitFor(async () => {
    await user.click(screen.getByRole('button', { name: 'Actions' }));
    screen.getByRole('menuitem', { name: 'Remove' });
  });
});

test('a menu sets apart what changes something from what only opens it', async () => {
  const entries: readonly MenuEntry<string>[] = [
    { icon: 'eye', text: 'label.view', opensPage: true, run: () => async () => {} },
    { icon: 'edit', text: 'label.edit', opensDialog: true, run: () => async () => {} },
    { icon: 'star', text: 'label.assign', run: () => async () => {} },
    { icon: 'trash', text: 'label.remove', isNegative: true, run: () => async () => {} },
  ];
  renderWithStore(<EntryMenu entries={entries} subject="IT" />);
  await userEvent.click(screen.getByRole('button', { name: 'Actions' }));
  const menu = screen.getByRole('menu');
  const parts = [...menu.querySelectorAll('[role="menuitem"], hr')];
  expect(parts.map(({ textContent }) => textContent)).toEqual([
    'View',
    'Edit',
    '',
    'Assign',
    'Remove',
  ]);
});
