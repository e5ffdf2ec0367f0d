import { act, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { PlatformDetector } from '#/backend/shells/PlatformDetector';
import { appStorage } from '#/backend/storage/appStorage';
import { webStorage } from '#/backend/storage/webStorage';
import { deploymentSettings } from '#/core/deploymentSettings';
import { useBootstrapStart } from './AuthContext';
import { Authentication } from './Authentication';
import { createRequestInstance } from './createRequestInstance';
import { fillPathParams } from './fillPathParams';
import { namedCompany } from './namedCompany';
import { PlatformContext } from './PlatformContext';
import { KIT_AUTH_TYPES } from './records';
import { storedSession } from './storedSession';
import { useAPIGet } from './useAPIGet';
import { useAPISet } from './useAPISet';

const KEY = 'QUARVEL_SESSION';
const readStored = () =>
  (JSON.parse(webStorage.getItem(KEY) ?? '{}') as { data?: Record<string, string> }).data;

/** By method and path below "/api/"; a number is a refusal. */
let answers: Record<string, object | number>;
let sent: Request[];

beforeEach(() => {
  Object.assign(deploymentSettings, { apiServer: 'https://acme.example' });
  sent = [];
  answers = {
    'GET images/v0.1/tenant_images/': {
      results: [
        { type: 'logo', image: 'old.png' },
        { type: 'logo', svg: 'new.svg', image: null },
      ],
    },
    'GET tenants/v0.1/domain/': { results: [{ id: 9, domain: 'acme.example' }] },
    'GET tenants/v0.1/tenant/': { results: [{ id: 1, name: 'Acme' }] },
    'GET authentication/v0.1/auth/login/': {},
    'POST authentication/v0.1/auth/login/': { key: 'secret' },
    'POST authentication/v0.1/auth/logout/': 500,
    'GET bootstrap/v0.1/start/': { current_user: { first_name: 'Ada' }, status: 'theirs' },
  };
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    const request = new Request(url, init);
    sent.push(request);
    const path = new URL(url).pathname.replace('/api/', '');
    const answer = answers[`${request.method} ${path}`] ?? 404;
    return typeof answer === 'number'
      ? Response.json({}, { status: answer })
      : Response.json(answer);
  });
});

afterEach(() => {
  Object.assign(deploymentSettings, { apiServer: undefined });
  storedSession.remove();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

function Inside() {
  const { logout, profile, status } = useBootstrapStart();
  const { data } = useAPIGet<{ text: string }>({ url: '/api/notes/:id/', params: { id: 7 } });
  return (
    <>
      <p>
        {status} {(profile as { first_name?: string } | null)?.first_name} {data?.data.text}
      </p>
      <button type="button" onClick={() => void logout?.()}>
        Leave
      </button>
    </>
  );
}

const draw = () =>
  render(
    <Authentication>
      <Inside />
    </Authentication>,
  );

async function signIn(password = 'oak') {
  const user = userEvent.setup();
  await user.type(await screen.findByLabelText('Username'), 'ada');
  await user.type(screen.getByLabelText('Password'), password);
  await user.click(screen.getByRole('button', { name: 'Login' }));
  return user;
}

test('whoever signs in stays signed in until signing out, and leaves nothing to the next person', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  answers['GET notes/7/'] = { text: 'for Ada' };
  const { unmount } = draw();
  const user = await signIn();
  await screen.findByText('AUTHENTICATED Ada for Ada');
  expect(readStored()).toEqual({ TOKEN: expect.any(String), AUTH: KIT_AUTH_TYPES.BASIC });
  expect(readStored()?.TOKEN).not.toContain('secret');
  expect(sent.at(-1)?.headers.get('authorization')).toBe('Token secret');

  unmount();
  draw();
  // The server refuses the sign-out: it holds all the same.
  await user.click(await screen.findByRole('button', { name: 'Leave' }));
  expect((await screen.findByRole<HTMLImageElement>('img')).src).toContain('new.svg');
  expect(readStored()).toBeUndefined();

  answers['GET bootstrap/v0.1/start/'] = { current_user: { first_name: 'Ben' } };
  answers['GET notes/7/'] = 403;
  await signIn();
  await screen.findByText('AUTHENTICATED Ben');
});

test('whoever signs out in another window can not be read here any more, but it may be opened', async () => {
  draw();
  await signIn();
  await screen.findByText(/AUTHENTICATED Ada/);
  const count = sent.length;
  const hear = (newValue: string | null) =>
    act(() => void window.dispatchEvent(new StorageEvent('storage', { key: KEY, newValue })));
  appStorage.put('SESSION', { previousUrl: '' });
  hear(webStorage.getItem(KEY));
  expect(screen.queryByLabelText('Username')).toBeNull();
  storedSession.remove();
  hear(null);
  await screen.findByLabelText('Username');
  expect(sent).toHaveLength(count);
});

test('a company that was named in a shell is still known when its page has loaded', async () => {
  vi.stubGlobal('desktopShell', {});
  onTestFinished(namedCompany.forget);
  const open = () =>
    render(
      <PlatformContext value={new PlatformDetector()}>
        <Authentication />
      </PlatformContext>,
    );
  const { unmount } = open();
  await userEvent.type(screen.getByLabelText('Tenant Name'), 'acme{Enter}');
  unmount();
  open();
  await userEvent.click(await screen.findByRole('button', { name: 'Change Tenant' }));
  await screen.findByLabelText('Tenant Name');
  expect(namedCompany.read()).toBeNull();
});

test('a change sends its data, whatever its method, and a page in place of the answer is none', async () => {
  const request = createRequestInstance({ baseURL: 'https://acme.example' });
  answers['DELETE notes/'] = {};
  await request({ method: 'DELETE', url: '/api/notes/', data: { ids: [1] } });
  expect(await sent[0]?.json()).toEqual({ ids: [1] });

  vi.stubGlobal(
    'fetch',
    async () => new Response('<!doctype html><h1>Sign in to the network</h1>'),
  );
  const save = request({ method: 'PATCH', url: '/api/notes/7/', data: { name: 'May' } });
  await expect(save).rejects.toMatchObject({ url: 'https://acme.example/api/notes/7/' });
});

test('a refused sign-in says so, and the next one may work', async () => {
  answers['POST authentication/v0.1/auth/login/'] = 400;
  draw();
  await signIn('wrong');
  expect((await screen.findByRole('alert')).textContent).toContain('Wrong username or password');
  answers['POST authentication/v0.1/auth/login/'] = { key: 'secret' };
  await signIn();
  await screen.findByText(/AUTHENTICATED Ada/);
});

test('whoever types on while a sign-in is being refused stays in the password', async () => {
  let refuse = () => {};
  const refusal = new Promise<void>((resolve) => {
    refuse = resolve;
  });
  answers['POST authentication/v0.1/auth/login/'] = 400;
  const { fetch } = globalThis;
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    if (init.method === 'POST') await refusal;
    return fetch(url, init);
  });
  draw();
  const user = await signIn('wrong');
  await user.type(screen.getByLabelText('Username'), 'ada');
  await user.type(screen.getByLabelText('Password'), 'o');
  refuse();
  await screen.findByRole('alert');
  await user.keyboard('ak');
  expect(screen.getByLabelText<HTMLInputElement>('Username').value).toBe('ada');
  expect(screen.getByLabelText<HTMLInputElement>('Password').value).toBe('oak');
});

test("the application's session opens the kit, too, and stays as it is", async () => {
  appStorage.put('SESSION', { accessToken: 'shared', currentUser: 3 });
  const stored = webStorage.getItem(KEY);
  draw();
  await screen.findByText(/AUTHENTICATED Ada/);
  expect(sent.at(-1)?.headers.get('authorization')).toBe('Token shared');
  expect(webStorage.getItem(KEY)).toBe(stored);
});

test('a record without a token is nobody, and one that cannot be read can be got rid of', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  appStorage.put('SESSION', { previousUrl: '/app/cases' });
  const { unmount } = draw();
  await screen.findByLabelText('Username');
  unmount();

  const TOKEN = '{"iv":"AAAAAAAAAAAAAAAAAAAAAA==","ct":"AAAAAAAAAAAAAAAA","salt":"AAAAAAAAAAA="}';
  webStorage.setItem(KEY, JSON.stringify({ data: { TOKEN }, dataType: 'object' }));
  draw();
  await screen.findByRole('heading', { name: 'Oops' });
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }));
  await screen.findByLabelText('Username');
  expect(readStored()).toBeUndefined();
});

test('a company that cannot be reached is asked for by name', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  answers['GET tenants/v0.1/tenant/'] = 500;
  draw();
  await screen.findByLabelText('Tenant Name');
  await waitFor(() =>
    expect(screen.getByRole('alert').textContent).toContain('There was an error'),
  );
});

test('values fill only their own segment of a path', () => {
  const fill = (id?: string | number) => fillPathParams('/api/notes/:id/lines/', { id });
  expect([7, '7/../8', '7?x', '..', '', undefined].map(fill)).toEqual([
    '/api/notes/7/lines/',
    '/api/notes/7%2F..%2F8/lines/',
    '/api/notes/7%3Fx/lines/',
    '/api/notes/id_NOT_FOUND/lines/',
    '/api/notes/id_NOT_FOUND/lines/',
    '/api/notes/id_NOT_FOUND/lines/',
  ]);
});

test("reading and changing refuse the other's methods, and pages outside the kit", () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const Reader = ({ method }: { method: string }) => {
    useAPIGet({ method: method as 'GET', url: '/api/' });
    return null;
  };
  const Changer = ({ method }: { method: string }) => {
    useAPISet({ method: method as 'PATCH', url: '/api/' });
    return null;
  };
  expect(() => render(<Reader method="POST" />)).toThrow(
    "POST is an invalid parameter for 'method'. Try one of: GET, OPTIONS",
  );
  expect(() => render(<Changer method="GET" />)).toThrow(
    "GET is an invalid parameter for 'method'. Try one of: DELETE, PATCH, POST, PUT",
  );
  expect(() => render(<Reader method="GET" />)).toThrow(/useAPIGet .* inside AuthContext/);
  expect(() => render(<Changer method="PUT" />)).toThrow(/useAPISet .* inside AuthContext/);
});
