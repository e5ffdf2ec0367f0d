import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { emailPolicyActions } from './emailPolicyActions';
import { TestEmailAddressSettings } from './TestEmailAddressSettings';

test('an address that arrives late leaves the one that somebody is typing', () => {
  const { store } = renderWithStore(<TestEmailAddressSettings />);
  const address = screen.getByRole<HTMLInputElement>('textbox');
  fireEvent.change(address, { target: { value: 'new@acme.org' } });
  act(() => void store.dispatch(emailPolicyActions.getTestEmailSuccess('old@acme.org')));
  expect(address.value).toBe('new@acme.org');
});
