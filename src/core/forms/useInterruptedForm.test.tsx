/*
 * Draws a dialog whose form lives in `useLocalForm`, types into it, keeps the text and opens the
 * dialog anew in another drawing. What is kept lies in the module `interruptedForms`, and so
 * outlives the first dialog.
 */
import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import { renderWithStore } from '#/testing/renderWithStore';
import { interruptedForms } from './interruptedForms';
import { useInterruptedForm } from './useInterruptedForm';
import { useLocalForm } from './useLocalForm';

/** The record comes a moment after the dialog. */
function TeamDialog({ team = '' }: { readonly team?: string }) {
  const initialValues = { team };
  const form = useLocalForm({ initialValues, enableReinitialize: 'merge' });
  useInterruptedForm({ ...form, form: 'Team', subject: 4, initialValues });
  return (
    <input
      value={form.values.team}
      onChange={({ target }) => form.setFieldValue('team', target.value)}
    />
  );
}

test('a form outside the store brings back, once, what was typed when a session ended', async () => {
  const open = (view = <TeamDialog />) => {
    const drawn = renderWithStore(view);
    // `keep` does nothing without a signed-in person, and `take` wants the same one.
    act(() => void drawn.store.dispatch(appBootstrapActions.appBootstrapSuccess({}, { id: 7 })));
    return drawn;
  };
  const readText = () => screen.getByRole<HTMLInputElement>('textbox').value;

  const before = open(<TeamDialog team="HR" />);
  await userEvent.type(screen.getByRole('textbox'), ' Berlin');
  // This must come before the unmount, which ends the watch through which `keep` finds the form.
  interruptedForms.keep(before.store.getState());
  before.unmount();

  const after = open();
  // The new form begins with '' and the kept one with 'HR', so nothing is given back and the text
  // goes on waiting.
  expect(readText()).toBe('');
  after.rerender(<TeamDialog team="HR" />);
  // The merge first puts 'HR' into the untouched form; then the starting values agree and the text
  // is taken.
  expect(readText()).toBe('HR Berlin');
  after.unmount();

  open(<TeamDialog team="HR" />);
  expect(readText()).toBe('HR');
});
