import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, onTestFinished, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { appBootstrapThunks } from '#/backend/session/bootstrapCommands';
import { sessionActions } from '#/backend/session/sessionActions';
import { wsActions } from '#/backend/socket/wsActions';
import { currentLocale } from '#/core/currentLocale';
import { deploymentSettings } from '#/core/deploymentSettings';
import type { Tenant } from '#/core/tenant/records';
import { tenantActions } from '#/tenant/tenantActions';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { HelloBoundary } from './HelloBoundary';
import { helloActions } from './helloCommands';

const BOOTSTRAP = 'GET /bootstrap/v0.1/start/';
const ANSWER = { current_user: { id: 5, eid: 'e5', groups: [], is_active: true } };

function openStore(answer: TestAnswer) {
  const server = new TestServer({ [BOOTSTRAP]: answer });
  const store = createAppStore({ APIcall: server });
  const countStarts = () => server.requests.filter(({ path }) => path.startsWith('/boot')).length;
  return { server, store, countStarts };
}

test('a shell asks at its start whether its own build still fits the server', async () => {
  window.isDesktopMode = true;
  document.head.innerHTML = '<meta name="branch" content="main"><meta name="build" content="1">';
  onTestFinished(() => {
    delete window.isDesktopMode;
    document.head.innerHTML = '';
  });
  const { server, store } = openStore(ANSWER);
  await store.dispatch(helloActions.homeHello());
  const asked = server.requests.find(({ path }) => path === '/common/v0.1/version/');
  expect(asked?.query).toMatchObject({ version: 'main/1' });
});

test('whoever starts reads dates in their own language, also on a page without the frame', async () => {
  const current_user = { ...ANSWER.current_user, preferred_language_id: 'de' };
  const { store } = openStore({ current_user });
  await store.dispatch(appBootstrapThunks.appBootstrap());
  expect(currentLocale.get()).toBe('de');
});

test('a failed start says so, and "Try again" starts anew', async () => {
  let isDown = true;
  const { server, store } = openStore(() => (isDown ? 500 : ANSWER));
  await act(async () => {
    renderWithStore(
      <HelloBoundary hello={helloActions.homeHello} goodbye={helloActions.homeGoodbye}>
        the frame
      </HelloBoundary>,
      { server, store },
    );
  });
  expect(screen.getByRole('alert').textContent).toContain("We couldn't load your workspace");
  isDown = false;
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }));
  expect(await screen.findByText('the frame')).toBeTruthy();
  expect(store.getState().appUI.isHelloDone).toBe(true);
  expect(store.getState().session.currentUser).toBe(5);
});

test('the home start runs once for each person', async () => {
  const { store, countStarts } = openStore(ANSWER);
  await Promise.all([
    store.dispatch(helloActions.homeHello()),
    store.dispatch(helloActions.homeHello()),
  ]);
  await store.dispatch(helloActions.homeHello());
  expect(countStarts()).toBe(1);
  store.dispatch(sessionActions.userLogout());
  await store.dispatch(helloActions.homeHello());
  expect(countStarts()).toBe(2);
});

test('a console that was left before its start leaves the application its socket', async () => {
  const { server, store } = openStore(ANSWER);
  server.generateWebSocket = () =>
    Object.assign(new EventTarget(), { OPEN: 1, readyState: 1, close() {}, send() {} }) as never;
  store.dispatch(sessionActions.setToken('token'));
  await store.dispatch(helloActions.homeHello());
  store.dispatch(helloActions.homeGoodbye());
  const late = store.dispatch(helloActions.adminHello());
  await store.dispatch(helloActions.homeHello());
  store.dispatch(wsActions.connected());
  await late;
  expect(store.getState().ws.open).toBe(true);

  store.dispatch(helloActions.homeGoodbye());
  store.dispatch(wsActions.connected());
  await store.dispatch(helloActions.adminHello());
  expect(store.getState().ws.open).toBe(false);
});

test('a visit is counted only where the company wants it, also when its record comes late', async () => {
  const webAnalyticsUrl = 'https://visits.example/script.js';
  Object.assign(deploymentSettings, { webAnalyticsId: 'X-1', webAnalyticsUrl });
  const startFor = async (isUnwanted: boolean) => {
    const { store } = openStore(ANSWER);
    await store.dispatch(helloActions.homeHello());
    expect(window.ga).toBeUndefined();
    const tenant = { id: 1, ui_config: { newFeature: { disable_ga: isUnwanted } } };
    store.dispatch(tenantActions.getTenantSuccess(tenant as unknown as Tenant));
  };
  await startFor(true);
  expect(window.ga).toBeUndefined();
  await startFor(false);
  expect(window.ga?.q).toHaveLength(2);
  expect(document.querySelector(`script[src="${webAnalyticsUrl}"]`)).not.toBeNull();
  Object.assign(deploymentSettings, { webAnalyticsId: undefined, webAnalyticsUrl: undefined });
});
