import { act } from '@testing-library/react';
import { expect, test } from 'vitest';
import { tenantActions } from '#/tenant/tenantActions';
import { renderWithStore } from '#/testing/renderWithStore';
import { useAreContactsHidden } from './useAreContactsHidden';

test('nobody is shown before it is known whether the company hides them, and they stay while it is asked again', () => {
  const List = () => (useAreContactsHidden() ? 'nobody' : 'people');
  const { container, store } = renderWithStore(<List />);
  const readAfter = (action: { readonly type: string }) => {
    act(() => void store.dispatch(action));
    return container.textContent;
  };
  const company = { id: 1, name: '', url: '' };
  const ui_config = { displayMenu: { disableDirectory_hideContacts: true } };
  expect(readAfter(tenantActions.getTenantStart())).toBe('nobody');
  expect(readAfter(tenantActions.getTenantFail('offline'))).toBe('people');
  expect(readAfter(tenantActions.getTenantStart())).toBe('people');
  expect(readAfter(tenantActions.getTenantSuccess({ ...company, ui_config }))).toBe('nobody');
  expect(readAfter(tenantActions.getTenantStart())).toBe('nobody');
  expect(readAfter(tenantActions.getTenantFail('offline'))).toBe('nobody');
  expect(readAfter(tenantActions.getTenantSuccess(company))).toBe('people');
});
