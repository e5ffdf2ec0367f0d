import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { usePageTitle } from '#/core/routes/pageTitles';
import { renderWithStore } from '#/testing/renderWithStore';
import { isHeard } from './NotificationSound';
import { WindowTitle } from './WindowTitle';

test.each([
  [null, 4, true, false],
  [0, 1, false, true],
  [2, 3, true, true],
  [2, 3, false, false],
  [3, 2, true, false],
])(
  'unread from %s to %s, sounds on: %s, is heard: %s',
  (last, unread, isSoundEnabled, expected) => {
    expect(isHeard(last, unread, isSoundEnabled)).toBe(expected);
  },
);

test('the window is named after the innermost page, and in the background only by more messages', () => {
  const Frame = () => {
    usePageTitle('Home');
    return <Page />;
  };
  const Page = () => {
    usePageTitle('Cases');
    return null;
  };
  const { store } = renderWithStore(
    <>
      <WindowTitle />
      <Frame />
    </>,
  );
  const receive = (kind: 'DIRECT' | 'SCOPED', count: number) =>
    act(() => void store.dispatch({ type: `UPDATE_UNREAD_COUNT_${kind}_CHANNELS`, count }));
  receive('DIRECT', 0);
  receive('SCOPED', 0);
  expect(document.title).toBe('Cases - Quarvel');

  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  receive('DIRECT', 1);
  expect(document.title).toBe('Cases - Quarvel');
  receive('DIRECT', 2);
  expect(document.title).toBe('(2) Cases - Quarvel');
  receive('DIRECT', 0);
  expect(document.title).toBe('(2) Cases - Quarvel');
  hidden.mockRestore();
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  expect(document.title).toBe('Cases - Quarvel');
});
