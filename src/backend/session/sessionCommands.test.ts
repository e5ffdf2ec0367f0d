import { afterEach, beforeEach, expect, test, vi } from 'vitest';
// The whole store, as the page has it.
import { createAppStore } from '#/app/createAppStore';
import { appStorage } from '#/backend/storage/appStorage';
import { HANDOVER_KEYS } from '#/backend/storage/storageKeys';
import { webStorage } from '#/backend/storage/webStorage';
import { appHistory } from '#/core/routes/appHistory';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { appBootstrapThunks } from './bootstrapCommands';
import { SIGN_IN_REFUSED } from './records';
import { sessionActions } from './sessionActions';
import { sessionThunks } from './sessionCommands';

const ANNA = { id: 7, eid: 'anna', url: 'https://host/api/users/7/', delegate_of: [8], images: [] };
const BEN = { id: 8, eid: 'ben' };
const LOGIN = 'GET /authentication/v0.1/auth/login/';
const AZURE = `${LOGIN}azure_get_token/`;
const LOGOUT = '/authentication/v0.1/auth/logout/';
const START = 'GET /bootstrap/v0.1/start/';
const WHO_AM_I = 'GET /qvruser/v0.1/whoami/';

const start = (answers: Record<string, TestAnswer> = {}) => {
  const server = new TestServer({
    [START]: { current_user: ANNA, environment: 'production' },
    ...answers,
  });
  return { server, store: createAppStore({ APIcall: server }) };
};

const answerLogin = (status: number, body: object) =>
  vi.stubGlobal(
    'fetch',
    vi.fn<typeof fetch>(async () => Response.json(body, { status })),
  );

const signIn = async (store: ReturnType<typeof start>['store']) => {
  answerLogin(200, { key: 'token' });
  await store.dispatch(sessionThunks.userLogin({ email: 'anna@host', password: 'secret' }));
};

const readPath = () => appHistory.location.pathname + appHistory.location.search;

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  appStorage.remove('SESSION');
  for (const key of Object.values(HANDOVER_KEYS)) webStorage.removeItem(key);
  appHistory.replace('/');
});

test('after a password sign-in the next page load is still signed in', async () => {
  await signIn(start().store);

  const { session } = start().store.getState();
  expect(session).toMatchObject({ accessToken: 'token', currentUser: 7, error: null });
});

test('a refused password leaves the reason for the form, and no session', async () => {
  const { store } = start();
  answerLogin(401, { detail: 'Locked' });
  const refusal = store.dispatch(sessionThunks.userLogin({ email: 'anna@host', password: 'no' }));

  await expect(refusal).rejects.toMatchObject({ status: 401 });
  expect(store.getState().session).toMatchObject({
    error: { detail: 'Locked', status: 401 },
    accessToken: null,
    isLoading: false,
  });
  expect(store.getState().toastNotifications).toEqual([]);
});

test("an answer without a token is no sign-in: a proxy may have spoken in the server's place", async () => {
  const { store } = start();
  answerLogin(200, {});
  const refusal = store.dispatch(sessionThunks.userLogin({ email: 'anna@host', password: 'yes' }));

  await expect(refusal).rejects.toThrow(SIGN_IN_REFUSED);
  expect(store.getState().session).toMatchObject({ error: {}, accessToken: null });
  expect(appStorage.has('SESSION')).toBe(false);
});

test('signing out forgets everything here first, then ends the session at the server', async () => {
  const { server, store } = start({ [`POST ${LOGOUT}`]: 500 });
  await signIn(store);
  store.dispatch(sessionActions.setSessionIndex('saml-1'));
  const answer = store.dispatch(sessionThunks.userLogout());

  expect(appStorage.has('SESSION')).toBe(false);
  expect(store.getState().session).toMatchObject({ accessToken: null, currentUser: null });
  await expect(answer).rejects.toMatchObject({ status: 500 });
  expect(server.requests.at(-1)).toMatchObject({ path: LOGOUT, data: { session_index: 'saml-1' } });

  const asked = server.requests.length;
  await store.dispatch(sessionThunks.userLogout());
  await signIn(store);
  await store.dispatch(sessionThunks.userLogout(true));
  expect(server.requests.slice(asked).filter(({ path }) => path === LOGOUT)).toEqual([]);
});

test.each([
  ['a provider', { redirect_uri: 'https://provider/' }, 'https://provider/'],
  ['no provider', {}, undefined],
  ['an answer that fails', 500, undefined],
])('knows how this company signs in: %s', async (_name, answer, address) => {
  const { store } = start({ [LOGIN]: answer });
  await store.dispatch(sessionThunks.getAuthLogin());
  expect(store.getState().session).toMatchObject({ externalLoginChecked: true });
  expect(store.getState().session.externalLoginRedirectUri).toBe(address);
});

test('a single sign-on leads back to the page first asked for', async () => {
  const { server, store } = start({ [AZURE]: { key: 'token' } });
  store.dispatch(sessionActions.userSetPreviousUrl('?workflowEID=5'));
  const landing = store.dispatch(sessionThunks.authenticateWithOAuth('code=a%2Bb&state=1'));
  expect(store.getState().session.tokenRetrievalStarted).toBe(true);
  await vi.advanceTimersByTimeAsync(3000);
  await landing;

  expect(server.requests[0]).toMatchObject({ query: 'code=a%2Bb&state=1' });
  expect(readPath()).toBe('/app/home?workflowEID=5');
  expect(store.getState().session).toMatchObject({ tokenRetrievalStarted: false, currentUser: 7 });
  expect(appStorage.get('SESSION')).toMatchObject({ accessToken: 'token' });
});

test("in the mobile shell's sign-in window a single sign-on stores nothing and stays", async () => {
  const { store } = start({ [AZURE]: { key: 'token' } });
  webStorage.setItem(HANDOVER_KEYS.isInAppBrowser, 'true');
  const landing = store.dispatch(sessionThunks.authenticateWithOAuth('code=1'));
  await vi.advanceTimersByTimeAsync(3000);
  await landing;

  expect(appStorage.has('SESSION')).toBe(false);
  expect(readPath()).toBe('/');
});

const TRY_AGAIN = 'The server did not answer as expected. Please try again in a moment.';

test.each([
  ['succeeds', {}, ''],
  ['is refused', { [START]: 400 }, 'Unable to login with the credentials provided'],
  ['fails', { [START]: 500 }, `${TRY_AGAIN} (Status 500)`],
  ['is answered by a proxy', { [START]: null }, TRY_AGAIN],
])(
  'the token that a landing page left in the clear is gone when the sign-on %s',
  async (_name, answers, message) => {
    const { store } = start(answers);
    webStorage.setItem(HANDOVER_KEYS.authToken, 'token');
    webStorage.setItem(HANDOVER_KEYS.widgetFrame, 'true');
    const landing = store.dispatch(sessionThunks.authenticateWithSAML());
    await vi.advanceTimersByTimeAsync(3000);
    await landing;

    expect(webStorage.getItem(HANDOVER_KEYS.authToken)).toBeNull();
    expect(store.getState().session.auth_error_msg).toBe(message);
    expect(readPath()).toBe(message ? '/' : '/widget-auth-success');
  },
);

test('a landing without a token says so', async () => {
  const { store } = start();
  await store.dispatch(sessionThunks.authenticateWithSAML());
  expect(store.getState().session.auth_error_msg).toContain('Unable to login');
});

test('acts as somebody else, and any choice leads back', async () => {
  let me: object = BEN;
  const { store } = start({ [WHO_AM_I]: () => me, 'GET /qvruser/v0.1/users/8/': BEN });
  await signIn(store);
  await store.dispatch(sessionThunks.impersonateUser(BEN.id));
  expect(store.getState().session).toMatchObject({
    accessToken: 'token',
    currentUser: 8,
    impersonation: {
      impersonatingUser: 8,
      impersonatingUserEid: 'ben',
      originalUser: 7,
      original_delegate_of: [8],
    },
  });

  me = ANNA;
  await store.dispatch(sessionThunks.impersonateUser(99));
  const { currentUser, impersonation } = store.getState().session;
  expect([currentUser, impersonation.impersonatingUserEid]).toEqual([7, null]);
});

test('an impersonation that fails leaves nobody acting in the name of somebody else', async () => {
  const { store } = start({ [WHO_AM_I]: 500, 'GET /qvruser/v0.1/users/8/': BEN });
  await signIn(store);
  await expect(store.dispatch(sessionThunks.impersonateUser(BEN.id))).rejects.toThrow('Status 500');
  expect(store.getState().session).toMatchObject({
    currentUser: 7,
    impersonation: { impersonatingUser: null, impersonatingUserEid: null },
  });
});

test('a colleague who takes the right back leaves people in their own name, also for the next page load', async () => {
  let isAllowed = true;
  const { store } = start({
    [START]: () => {
      const isActing = store.getState().session.impersonation.impersonatingUserEid !== null;
      return isActing && !isAllowed ? 403 : { current_user: isActing ? BEN : ANNA };
    },
    [WHO_AM_I]: BEN,
    'GET /qvruser/v0.1/users/8/': BEN,
  });
  await signIn(store);
  await store.dispatch(sessionThunks.impersonateUser(BEN.id));
  isAllowed = false;
  await store.dispatch(appBootstrapThunks.appBootstrap());
  for (const { session } of [store.getState(), start().store.getState()]) {
    expect(session).toMatchObject({
      accessToken: 'token',
      currentUser: 7,
      impersonation: { impersonatingUser: null, impersonatingUserEid: null },
    });
  }
});

test('a malformed field of the own record is left out at the start', async () => {
  const odd = { title: {}, groups: 'ADMIN', images: [null, { id: 1, picture: 'a.png' }] };
  const { store } = start({ [START]: { current_user: { ...ANNA, ...odd } } });
  const { me } = await store.dispatch(appBootstrapThunks.appBootstrap());
  expect(me).toEqual({ ...ANNA, images: [{ id: 1, picture: 'a.png' }] });
});

test('a start that was asked for in another name changes nothing when it is answered', async () => {
  const { store } = start();
  await signIn(store);
  const late = store.dispatch(appBootstrapThunks.appBootstrap());
  store.dispatch(sessionActions.impersonatingStart());
  await expect(late).rejects.toThrow('session has ended');
  expect(store.getState().entities.users.ids).toEqual([]);
});

test('what another window has begun stays stored when the user is read anew, but not when one acts for another', async () => {
  const { store } = start({ [WHO_AM_I]: BEN, 'GET /qvruser/v0.1/users/8/': BEN });
  await signIn(store);
  appStorage.put('SESSION', { accessToken: 'newer', currentUser: 9 });
  await store.dispatch(sessionThunks.whoami());
  expect(appStorage.get('SESSION')).toMatchObject({ accessToken: 'newer', currentUser: 9 });
  await store.dispatch(sessionThunks.impersonateUser(BEN.id));
  expect(appStorage.get('SESSION')).toMatchObject({ accessToken: 'token', currentUser: 8 });
});

test("shows and ends another user's sessions", async () => {
  const path = '/authentication/v0.1/active_sessions/';
  const answer = { count: 1, results: [{ username: 'ben', details: [{}] }] };
  const { server, store } = start({ [`GET ${path}`]: answer });
  const readEntry = () => store.getState().session.userAccessTokens.ben;

  await expect(store.dispatch(sessionThunks.loadActiveSessions())).rejects.toEqual([
    'Username should not be empty',
  ]);
  await store.dispatch(sessionThunks.loadActiveSessions('ben'));
  expect(server.requests).toMatchObject([
    { path, query: { detail: 'yes', qvr_filters: 'user.username__EQ=ben' } },
  ]);
  expect(readEntry()).toEqual({ ...answer, isLoading: false });
  await store.dispatch(sessionThunks.removeAccessTokensFor({ id: 8, username: 'ben' }));
  expect(readEntry()).toEqual({ isLoading: false });
});

test('profile changes reach the record of the signed-in user', async () => {
  const { server, store } = start({
    [`PATCH ${ANNA.url}`]: ({ data }) => Object.assign({}, ANNA, data),
  });
  await signIn(store);
  await store.dispatch(sessionThunks.updateUserProfile({ title: 'Lead' }));
  expect(store.getState().entities.users.entities[7]).toMatchObject({ title: 'Lead' });
  await store.dispatch(sessionThunks.assignDelegate());
  expect(server.requests.at(-1)).toMatchObject({ data: { delegates: [] } });
});

test('a change counts as made though the record cannot be read after it', async () => {
  const picture = { id: 3, type: 'PROFILE', picture: 'https://x/anna.png' };
  const { store } = start({
    [`PATCH ${ANNA.url}`]: {},
    'POST /images/v0.1/profile_image/': picture,
    [`GET ${ANNA.url}`]: 500,
    [WHO_AM_I]: 500,
  });
  await signIn(store);
  await store.dispatch(sessionThunks.assignDelegate(8));
  expect(store.getState().entities.users.entities[7]).toMatchObject({ delegates: [8] });
  await store.dispatch(sessionThunks.updteUserImages({ data: {} }));
  expect(store.getState().entities.users.entities[7]).toMatchObject({ id: 7, images: [picture] });
});
