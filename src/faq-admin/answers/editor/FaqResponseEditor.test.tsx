/*
 * Works the editor through its toolbar, as a person would, and checks what `getEditorState` is
 * told after an insertion and after its undo.
 */
import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import type { EditedText } from '../records';
import { FaqResponseEditor } from './FaqResponseEditor';

test('a new link is told with the lines that nobody touched, and once it is taken back there is nothing to save', async () => {
  const stored = { phrase: 'Two  blanks', url: null };
  const getEditorState = vi.fn<(edited?: EditedText) => void>();
  // Both untouched lines have to turn up in the value beside the new link. The one that is
  // switched off must not: `answerLinesFromEditor` adds it at the save.
  const lines = [stored, { phrase: 'Old', active: false }, { phrase: 'See' }];
  renderWithStore(<FaqResponseEditor lines={lines} getEditorState={getEditorState} />);
  const press = async (role: string, name: string) =>
    userEvent.click(await screen.findByRole(role, { name }));

  expect(screen.queryByText('Old')).toBeNull();
  await press('button', 'Link');
  await press('menuitem', 'External Link');
  await userEvent.type(screen.getByLabelText('External Link'), 'https://acme.test/p');
  await userEvent.type(screen.getByLabelText('Text to display'), 'portal');
  await press('button', 'Done');
  await vi.waitFor(() => expect(getEditorState).toHaveBeenCalled());
  const value = getEditorState.mock.lastCall?.[0]?.value;
  expect(value?.flat().map(({ phrase }) => phrase)).toEqual([
    '[portal](https://acme.test/p) Two  blanks',
    'See',
  ]);

  await press('button', 'Undo');
  // Undefined stands for "as stored"; a value with equal lines would count as a change.
  await vi.waitFor(() => expect(getEditorState).toHaveBeenLastCalledWith(undefined));
});
