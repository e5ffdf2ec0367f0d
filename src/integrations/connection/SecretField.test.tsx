import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { getFormValues } from '#/core/forms/formSelectors';
import { renderWithStore } from '#/testing/renderWithStore';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { SecretField } from './SecretField';

function open(forgetsStored = false) {
  const { store } = renderWithStore(
    <ErrorForm form="Login" initialValues={{ token: 'stored' }}>
      <FormField
        name="token"
        component={SecretField}
        stored="stored"
        forgetsStored={forgetsStored}
        label="Token"
      />
    </ErrorForm>,
  );
  const field = screen.getByLabelText<HTMLInputElement>('Token');
  return () => [field.value, getFormValues(store.getState(), 'Login').token];
}

test('a secret is empty for a new one, and left empty it stays the stored one', async () => {
  const read = open();
  expect(read()).toEqual(['stored', 'stored']);
  await userEvent.tab();
  expect(read()).toEqual(['', 'stored']);
  await userEvent.keyboard('new');
  expect(read()).toEqual(['new', 'new']);
  await userEvent.tab();
  expect(read()).toEqual(['new', 'new']);
  await userEvent.clear(screen.getByLabelText('Token'));
  expect(read()).toEqual(['', 'stored']);
  await userEvent.tab();
  expect(read()).toEqual(['stored', 'stored']);
});

test('one that the server has to get anew is missing until it is typed', async () => {
  const read = open(true);
  await userEvent.tab();
  await userEvent.tab();
  expect(read()).toEqual(['', '']);
});
