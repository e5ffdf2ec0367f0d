import { act, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { usePageTitle } from '#/core/routes/pageTitles';
import { renderWithStore } from '#/testing/renderWithStore';
import { isHeard } from './NotificationSound';
import { playNotificationSound } from './playNotificationSound';
import { UnreadNews } from './UnreadNews';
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

test('who can’t see the number hears when it has risen, but not of what was read at once', () => {
  vi.useFakeTimers();
  const { store } = renderWithStore(<UnreadNews />);
  const receive = (count: number, wait = 1000) => {
    act(() => void store.dispatch({ type: 'UPDATE_UNREAD_COUNT_DIRECT_CHANNELS', count }));
    act(() => void vi.advanceTimersByTime(wait));
  };
  const heard = () => screen.getByRole('status').textContent;
  act(() => void store.dispatch({ type: 'UPDATE_UNREAD_COUNT_SCOPED_CHANNELS', count: 0 }));
  receive(4);
  expect(heard()).toBe('');
  receive(5, 100);
  receive(4);
  expect(heard()).toBe('');
  receive(5);
  expect(heard()).toBe('5 unread messages');
  vi.useRealTimers();
});

test('a new message is heard with what the first click has loaded', () => {
  const log: string[] = [];
  class Sound {
    load = () => log.push('load');
    play = async () => log.push('play');
  }
  vi.stubGlobal('Audio', Sound);
  playNotificationSound();
  expect(log).toEqual([]);
  document.body.click();
  playNotificationSound();
  expect(log).toEqual(['load', 'play']);
  vi.unstubAllGlobals();
});
