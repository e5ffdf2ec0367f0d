import { act, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { SlowServer } from '#/testing/SlowServer';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { useUserSettings, type UserSettingsAccess } from './useUserSettings';

const settingsOf = (userID: number) => `/qvruser/v0.1/users/${userID}/user_settings/`;

function openSettings(answers: Record<string, TestAnswer>) {
  const server = new TestServer(answers);
  const seen: { current?: UserSettingsAccess } = {};
  const Person = ({ userID }: { readonly userID: number }) => {
    seen.current = useUserSettings(userID);
    return null;
  };
  const { rerender } = renderWithStore(<Person userID={5} />, { server });
  const getPosts = () => server.requests.filter(({ method }) => method === 'POST');
  return { seen, getPosts, switchTo: (userID: number) => rerender(<Person userID={userID} />) };
}

test('a change is written into the record of the person who made it', async () => {
  let stored: object = { user_settings: { tips: 'on' } };
  const { seen, getPosts, switchTo } = openSettings({
    [`GET ${settingsOf(5)}`]: { user_settings: { tips: 'off', color: 'red' } },
    [`GET ${settingsOf(6)}`]: () => stored,
    [`POST ${settingsOf(6)}`]: ({ data }) => (stored = data ?? {}),
  });
  switchTo(6);
  expect(seen.current).toMatchObject({ isLoadingUserSettings: true, usersSettings: {} });
  // What another window saved meanwhile stays.
  stored = { user_settings: { tips: 'later' } };
  await act(async () => {
    await Promise.all([
      seen.current?.updateUsersSettings(1, 'a'),
      seen.current?.updateUsersSettings(2, 'b'),
    ]);
  });
  expect(seen.current?.usersSettings).toEqual({ tips: 'later', a: 1, b: 2 });
  expect(getPosts().at(-1)).toMatchObject({
    path: settingsOf(6),
    data: { user_settings: { tips: 'later', a: 1, b: 2 } },
  });
});

test('settings that could not be read are not overwritten, but a change holds here, and is saved with the next', async () => {
  let isDown = true;
  const { seen, getPosts } = openSettings({
    [`GET ${settingsOf(5)}`]: () => (isDown ? 500 : { user_settings: { tips: 'off' } }),
  });
  await act(async () => {
    expect(await seen.current?.updateUsersSettings('red', 'color')).toBe(false);
  });
  expect(getPosts()).toEqual([]);
  expect(seen.current).toMatchObject({
    isLoadingUserSettings: false,
    usersSettings: { color: 'red' },
  });
  isDown = false;
  await act(async () => {
    expect(await seen.current?.updateUsersSettings('big', 'size')).toBe(true);
  });
  const settings = { tips: 'off', color: 'red', size: 'big' };
  expect(seen.current?.usersSettings).toEqual(settings);
  expect(getPosts()[0]?.data).toEqual({ user_settings: settings });
});

test('of two quick choices on a slow connection the last one is shown at once, stays, and is saved', async () => {
  let stored: unknown = { user_settings: { view: 'old', size: 1 } };
  const server = new SlowServer({
    [`GET ${settingsOf(5)}`]: () => stored,
    [`POST ${settingsOf(5)}`]: ({ data }) => (stored = data),
  });
  const shown: unknown[] = [];
  const seen: { current?: UserSettingsAccess } = {};
  const Person = () => {
    seen.current = useUserSettings(5);
    shown.push(seen.current.usersSettings.view);
    return null;
  };
  renderWithStore(<Person />, { server });
  await waitFor(() => expect(shown.at(-1)).toBe('old'));

  server.isSlow = true;
  const choose = (view: string) => act(() => void seen.current?.updateUsersSettings(view, 'view'));
  choose('first');
  await waitFor(() => expect(server.held).toHaveLength(1));
  choose('second');
  expect(shown.at(-1)).toBe('second');
  server.isSlow = false;
  await act(async () => server.held[0]?.());
  await waitFor(() => expect(stored).toEqual({ user_settings: { view: 'second', size: 1 } }));
  expect(shown.slice(shown.indexOf('second'))).not.toContain('first');
});

test('whoever has set nothing yet, for which the server answers 400, sets something', async () => {
  const { seen, getPosts } = openSettings({ [`GET ${settingsOf(5)}`]: 400 });
  await act(async () => {
    expect(await seen.current?.updateUsersSettings('red', 'color')).toBe(true);
  });
  expect(seen.current?.usersSettings).toEqual({ color: 'red' });
  expect(getPosts()[0]?.data).toEqual({ user_settings: { color: 'red' } });
});
