import { screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { platformDetect } from '#/backend/shells/platformDetect';
import { appStorage } from '#/backend/storage/appStorage';
import { HANDOVER_KEYS } from '#/backend/storage/storageKeys';
import { webStorage } from '#/backend/storage/webStorage';
import { appHistory } from '#/core/routes/appHistory';
import { useRouter } from '#/core/routes/routerContext';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { anonResetPasswordActions } from './anonResetPasswordActions';
import { AuthPage } from './landing/AuthPage';
import { LoginPage } from './login/LoginPage';
import { ResetPasswordPage } from './resetPassword/ResetPasswordPage';
import { tenantSelectThunks } from './tenantSelect/tenantSelectCommands';
import { redirectBackToWidgetHost } from './widget/redirectBackToWidgetHost';

function Page({ of: View }: { readonly of: typeof ResetPasswordPage }) {
  return <View {...useRouter()} />;
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => undefined);
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
});

afterEach(() => {
  vi.restoreAllMocks();
  delete window.desktopShell;
  delete window.isDesktopMode;
  webStorage.removeItem(HANDOVER_KEYS.widgetRedirect);
  appHistory.replace('/');
});

test('the identity provider is told who is coming', async () => {
  const ipcSend = vi.fn<(channel: string, payload?: unknown) => void>();
  Object.assign(window, {
    isDesktopMode: true,
    desktopShell: { ipcSend, getAppVersion: () => '1' },
  });
  const server = new TestServer({
    'GET /authentication/v0.1/auth/login/': { redirect_uri: 'https://id.example/?client=1' },
  });
  appHistory.replace('/login?login_hint=jo%2Bhr@acme.example');
  renderWithStore(<Page of={LoginPage} />, { server, path: '/login' });
  await userEvent.click(await screen.findByRole('button', { name: 'Continue to company login' }));
  expect(ipcSend).toHaveBeenCalledExactlyOnceWith(
    'request-sso-login',
    'https://id.example/?client=1&login_hint=jo%2Bhr%40acme.example',
  );
});

test('a sign-on goes on, too, where the identity provider has added a slash to our address', async () => {
  renderWithStore(<Page of={AuthPage} />, { path: '/auth/oauth/?code=1' });
  expect(await screen.findByText('Authenticating with OAuth...')).toBeTruthy();
});

test.each<[TestAnswer, string]>([
  [400, 'Invalid code'],
  [503, "We couldn't check the code. Please try again in a moment."],
])('a code from a link belongs to the address in the link (%s)', async (answer, words) => {
  const server = new TestServer({ 'POST /qvruser/v0.1/users/verify_otp/': answer });
  renderWithStore(<Page of={ResetPasswordPage} />, {
    server,
    path: '/reset-password?fromlink=1&email=jo@acme.example',
  });
  await userEvent.type(screen.getByLabelText(/Verification Code/), ' 123456 {Enter}');
  await screen.findByText(words);
  expect(server.requests).toContainEqual({
    method: 'POST',
    path: '/qvruser/v0.1/users/verify_otp/',
    query: { email: 'jo@acme.example' },
    data: { code: '123456' },
  });

  // From here on the address is known, and the link's code no longer counts.
  await userEvent.click(screen.getByRole('button', { name: 'Send a new code' }));
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('jo@acme.example');
});

test('a code that was sent on an earlier visit does not come before the address of this one', () => {
  const store = createAppStore({ APIcall: new TestServer() });
  store.dispatch(anonResetPasswordActions.sendCodeSuccess('old@acme.example'));
  renderWithStore(<Page of={ResetPasswordPage} />, {
    store,
    path: '/reset-password?email=new@acme.example',
  });
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('new@acme.example');
});

test.each(['javascript:alert(1)', 'no address', ''])(
  'a widget gets nobody back to "%s", and the server is not even asked',
  async (address) => {
    const server = new TestServer();
    const { store } = renderWithStore(null, { server });
    webStorage.setItem(HANDOVER_KEYS.widgetRedirect, address);
    expect(await store.dispatch(redirectBackToWidgetHost())).toBe(false);
    expect(server.requests).toEqual([]);
  },
);

test('addresses of a company open inside from the moment it is chosen', async () => {
  const before = apiEndpoints.getApiServer();
  vi.spyOn(platformDetect, 'isMobileShell').mockReturnValue(true);
  const list = (record: object) => ({ count: 1, next: null, results: [record] });
  const server = new TestServer({
    'GET /tenants/v0.1/tenant/': list({ id: 4, name: 'Acme', url: 'https://acme.example/4/' }),
    'GET /tenants/v0.1/domain/': list({ id: 1, domain: 'acme.example' }),
  });
  const store = createAppStore({ APIcall: server });
  await store.dispatch(tenantSelectThunks.selectTenant('acme'));
  expect(store.getState().tenant.entity).toMatchObject({
    domain: { id: 1 },
    value: { name: 'Acme' },
  });
  apiEndpoints.setDomainResolution(before);
  appStorage.remove('TENANT_URL');
});

test('whoever goes back without a company goes on with the one of before', async () => {
  const before = apiEndpoints.getApiServer();
  const server = new TestServer({ 'GET /tenants/v0.1/tenant/': 404 });
  const { dispatch } = createAppStore({ APIcall: server });
  await expect(dispatch(tenantSelectThunks.selectTenant('acmee'))).rejects.toThrow('404');
  expect(apiEndpoints.getApiServer()).not.toBe(before);
  await dispatch(tenantSelectThunks.keepTenant());
  expect(apiEndpoints.getApiServer()).toBe(before);
  expect(server.requests.at(-1)?.path).toBe('/tenants/v0.1/domain/');
});
