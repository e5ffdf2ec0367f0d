import { afterEach, beforeEach, expect, test, vi } from 'vitest';
// The whole store, as the page has it.
import { createAppStore } from '#/app/createAppStore';
import { APIcall } from '#/backend/apiClient';
import { formActions } from '#/core/forms/formActions';
import { TestServer } from '#/testing/TestServer';
import { downloadUpstreamIndex } from './updateCheck';
import { versionActions } from './versionActions';

const MINUTE = 60_000;
const reload = vi.fn<() => void>();

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('location', { href: 'http://acme.test/app/home', reload });
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  reload.mockClear();
  document.head.innerHTML = '';
  document.body.innerHTML = '';
});

function createPage(build: string) {
  return `<meta name='branch' content='release/7'><meta name='build' content='${build}'>`;
}

function openStore(offeredBuild: string) {
  const server = new TestServer({
    'GET http://acme.test/index.html': { page: createPage(offeredBuild) },
  });
  return { server, store: createAppStore({ APIcall: server }) };
}

test('a new build is announced, and loaded as soon as nothing is typed', async () => {
  const { store } = openStore('43');
  store.dispatch(versionActions.clientVersionId('release/7/42', false, 'production'));
  document.body.innerHTML = '<textarea></textarea>';
  const field = document.querySelector('textarea') as HTMLTextAreaElement;
  field.value = 'Dear all';
  field.dispatchEvent(new Event('input', { bubbles: true }));

  const comparison = await store.dispatch(downloadUpstreamIndex());

  expect(comparison).toEqual({
    currentBranch: '7',
    currentBuild: '42',
    newBranch: '7',
    newBuild: '43',
  });
  expect(store.getState().toastNotifications).toMatchObject([
    { title: 'Application has been updated', dismissAfter: 30_000 },
  ]);
  await vi.advanceTimersByTimeAsync(10 * MINUTE);
  expect(reload).not.toHaveBeenCalled();
  field.value = '';
  store.dispatch(formActions.change('profile', 'language', 'de'));
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(reload).not.toHaveBeenCalled();
  store.dispatch(formActions.destroy('profile'));
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(reload).toHaveBeenCalledOnce();
});

test('a page that never noted its build compares its own head, and stops asking after 90 times', async () => {
  const { server, store } = openStore('42');
  document.head.innerHTML = createPage('42');

  await store.dispatch(downloadUpstreamIndex());
  await vi.advanceTimersByTimeAsync(120 * MINUTE);

  expect(store.getState().toastNotifications).toEqual([]);
  expect(reload).not.toHaveBeenCalled();
  expect(server.requests).toHaveLength(91);
});

test('a shell that has the page among its own files asks them without a word', async () => {
  vi.stubGlobal('location', { href: 'file:///app/index.html', protocol: 'file:' });
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')));
  const store = createAppStore({ APIcall });
  const formerStore = APIcall.store;
  APIcall.setStore(store);
  await expect(store.dispatch(downloadUpstreamIndex())).rejects.toThrow('did not answer');
  expect(store.getState().toastNotifications).toEqual([]);
  APIcall.store = formerStore;
});
