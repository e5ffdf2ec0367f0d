import { act, fireEvent, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { formActions } from '#/core/forms/formActions';
import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { isFormValid } from '#/core/forms/formSelectors';
import { SubmitError } from '#/core/forms/runSubmit';
import { useFieldCheck } from '#/core/forms/useFieldCheck';
import { renderWithStore } from '#/testing/renderWithStore';
import { CheckboxField } from './CheckboxField';
import { ErrorForm } from './ErrorForm';
import { FormField } from './FormField';
import { SelectField } from './SelectField';
import { TextAreaField } from './TextAreaField';

const requireName = ({ name }: FormValues): FormErrors => (name ? {} : { name: 'Required' });

test('what the check says waits for a failed submit, which leads to it, and goes once it is right', async () => {
  const user = userEvent.setup();
  const send = vi.fn<(values: FormValues) => void>();
  renderWithStore(
    <ErrorForm form="F" initialValues={{ name: '' }} validate={requireName} onSubmit={send}>
      <FormField name="name" label="Name" />
      <FormField name="age" label="Age" type="number" formError="Too young" />
      <button type="submit">Save</button>
    </ErrorForm>,
  );
  const name = screen.getByLabelText('Name');
  expect(screen.getByText('Too young')).toBeTruthy();

  // Blanks alone become nothing, and the error shows although the field was left only for the button.
  await user.type(name, '  ');
  expect(screen.queryByText('Required')).toBeNull();
  await user.click(screen.getByText('Save'));
  expect(screen.getByText('Required')).toBeTruthy();
  expect(name.getAttribute('aria-invalid')).toBe('true');
  expect(send).not.toHaveBeenCalled();

  await vi.waitFor(() => expect(document.activeElement).toBe(name));
  expect(screen.getAllByRole('alert').map(({ textContent }) => textContent)).toContain('Required');
  await user.keyboard('Ada');
  expect(screen.queryByText('Required')).toBeNull();
  await user.keyboard('{Enter}');
  expect(send).toHaveBeenCalledExactlyOnceWith({ name: 'Ada' });
});

test('each kind of field stores its kind of value, and passing through changes none', async () => {
  const user = userEvent.setup();
  const initialValues = {
    count: 5,
    floor: 5,
    team: undefined,
    isHidden: false,
    note: 'a\r\nb',
    title: 'One\nTwo',
  };
  const { store } = renderWithStore(
    <ErrorForm form="F" initialValues={initialValues}>
      <FormField name="count" label="Count" type="number" />
      <FormField name="floor" label="Floor" />
      <SelectField
        name="team"
        label="Team"
        options={[1, 2].map((value) => ({ value, text: `T${value}` }))}
      />
      <CheckboxField name="isHidden" label="Show" inversed normalize={(value) => !value} />
      <FormField name="note" component={TextAreaField} label="Note" charLimit={2} />
      <FormField name="title" label="Title" />
    </ErrorForm>,
  );
  const values = () => store.getState().form.F?.values;
  for (let presses = 0; presses < 7; presses++) await user.tab();
  expect(values()).toBe(initialValues);
  expect(screen.getByText('4/2')).toBeTruthy();

  await user.clear(screen.getByLabelText('Count'));
  expect(values()).toMatchObject({ count: null });
  // Some tools that fill in forms tell only of the change.
  fireEvent.change(screen.getByLabelText('Count'), { target: { value: '7' } });
  expect(values()).toMatchObject({ count: 7 });
  await user.clear(screen.getByLabelText('Count'));
  await user.type(screen.getByLabelText('Count'), '0');
  await user.click(screen.getByLabelText('Show'));
  expect(values()).toMatchObject({ count: 0, isHidden: true });

  screen.getByLabelText('Team').focus();
  await user.keyboard('{ArrowDown}{ArrowDown}');
  expect(values()).toMatchObject({ team: undefined });
  await user.keyboard('{Enter}');
  expect(values()).toMatchObject({ team: 2 });
});

test('what is no number is not taken for nothing, also where a number is required', async () => {
  const user = userEvent.setup();
  const send = vi.fn<(values: FormValues) => void>();
  const requireAge = ({ age }: FormValues): FormErrors => (age ? {} : { age: 'Required' });
  renderWithStore(
    <ErrorForm form="F" initialValues={{ age: 7 }} validate={requireAge} onSubmit={send}>
      <FormField name="age" label="Age" type="number" normalize={(age) => Number(age) || 0} />
      <button type="submit">Save</button>
    </ErrorForm>,
  );
  const age = screen.getByLabelText<HTMLInputElement>('Age');
  // As a browser reports "1-2".
  const badInput = vi.spyOn(age.validity, 'badInput', 'get').mockReturnValue(true);
  await user.click(age);
  fireEvent.input(age, { target: { value: '' } });
  // It may become one.
  expect(screen.queryByRole('alert')).toBe(null);
  await user.tab();
  expect(screen.getByRole('alert').textContent).toBe('Must be a number');
  await user.click(screen.getByText('Save'));
  expect(send).not.toHaveBeenCalled();
  badInput.mockRestore();
  await user.type(age, '12');
  await user.click(screen.getByText('Save'));
  expect(send).toHaveBeenCalledExactlyOnceWith({ age: 12 });
});

test('a form submits once at a time, on request from outside too, and shows what the server refuses', async () => {
  let refuse: (reason: Error) => void = () => {};
  const send = vi.fn<() => Promise<void>>(() => new Promise((_, reject) => (refuse = reject)));
  const { store } = renderWithStore(
    <ErrorForm form="F" initialValues={{ url: 'x' }} onSubmit={send}>
      <FormField name="url" label="Address" />
    </ErrorForm>,
  );
  act(() => void store.dispatch(formActions.requestSubmit('F')));
  act(() => void store.dispatch(formActions.requestSubmit('F')));
  expect(send).toHaveBeenCalledOnce();
  await act(async () => refuse(new SubmitError({ url: 'Invalid URL' })));
  expect(screen.getByText('Invalid URL')).toBeTruthy();
  act(() => void store.dispatch(formActions.requestSubmit('F')));
  expect(send).toHaveBeenCalledTimes(2);
});

test('a form leaves nothing behind, and begins anew when its first values change', () => {
  const draw = (name: string) => (
    <ErrorForm form="F" initialValues={{ name }} enableReinitialize>
      <FormField name="name" label="Name" />
    </ErrorForm>
  );
  const { store, rerender, unmount } = renderWithStore(draw('Ada'));
  act(() => void store.dispatch(formActions.change('F', 'name', 'Eve')));
  rerender(draw('Ada'));
  expect(screen.getByLabelText<HTMLInputElement>('Name').value).toBe('Eve');
  rerender(draw('Bob'));
  expect(screen.getByLabelText<HTMLInputElement>('Name').value).toBe('Bob');
  unmount();
  expect(store.getState().form).toEqual({});
});

test('a field may bring its own check, which goes with it and leaves those of the form', async () => {
  const user = userEvent.setup();
  const WordField = () => {
    const [least, setLeast] = useState(2);
    const isEnough = (word: unknown) => typeof word === 'string' && word.length >= least;
    useFieldCheck('words[0]', (word) => !isEnough(word) && `At least ${least}`);
    return <button onClick={() => setLeast(4)}>Stricter</button>;
  };
  const draw = (hasWord: boolean) => (
    <ErrorForm form="F" initialValues={{ name: 'Ada' }} validate={requireName}>
      <FormField name="name" label="Name" />
      {hasWord && <WordField />}
    </ErrorForm>
  );
  const { store, rerender } = renderWithStore(draw(true));
  const isValid = () => isFormValid(store.getState(), 'F');
  const fill = (name: string, value: string) =>
    act(() => void store.dispatch(formActions.change('F', name, value)));
  expect(isValid()).toBe(false);
  fill('words[0]', 'lift');
  expect(isValid()).toBe(true);
  fill('words[0]', 'bin');
  await user.click(screen.getByText('Stricter'));
  expect(store.getState().form.F?.syncErrors).toEqual({ words: ['At least 4'] });

  fill('name', '');
  rerender(draw(false));
  expect(store.getState().form.F?.syncErrors).toEqual({ name: 'Required' });
  fill('name', 'Eve');
  expect(isValid()).toBe(true);
});
