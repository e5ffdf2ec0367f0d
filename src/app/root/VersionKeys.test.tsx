import { fireEvent } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { VersionKeys } from './VersionKeys';

test.each([
  ['Control v e r', 1],
  ['Control V E R', 1],
  ['Control Control v e r', 1],
  ['Control v x e r', 0],
])('%s tells %i time(s) which versions run', (keys, times) => {
  const { store } = renderWithStore(<VersionKeys />);
  for (const key of keys.split(' ')) fireEvent.keyDown(document.body, { key });
  expect(store.getState().toastNotifications).toHaveLength(times);
});
