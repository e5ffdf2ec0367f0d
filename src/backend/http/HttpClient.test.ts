import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { HttpClient } from './HttpClient';
import type { ApiCallOptions } from './httpTypes';

const URL = 'https://acme.example.com/api/things/';

let sent: Request[];

beforeEach(() => {
  sent = [];
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    sent.push(new Request(url, init));
    const status = url.includes('missing') ? 404 : 200;
    return Response.json({ errors: [] }, { status });
  });
});

afterEach(() => {
  vi.unstubAllGlobals();
});

test('identical calls of one turn share one request, and each caller is told after the one before', async () => {
  const log: string[] = [];
  const client = new HttpClient({
    onAnySuccess: () => log.push('hook'),
    onAnyError: () => log.push('failure hook'),
  });
  const callTwice = (url: string) =>
    Promise.allSettled(
      ['first', 'second'].map((name) =>
        client
          .get({ url, success: () => log.push(name), error: () => log.push(`${name} failed`) })
          .finally(() => log.push(`${name} settled`)),
      ),
    );

  const [first, second] = await callTwice(URL);
  expect(log.splice(0)).toEqual(['first', 'hook', 'first settled', 'second', 'second settled']);
  expect(second).toEqual(first);
  expect(sent).toHaveLength(1);

  await callTwice(`${URL}missing/`);
  expect(log).toEqual([
    'first failed',
    'failure hook',
    'first settled',
    'second failed',
    'second settled',
  ]);
  expect(sent).toHaveLength(2);

  await new Promise((resolve) => setTimeout(resolve, 1));
  await client.get({ url: URL });
  expect(sent).toHaveLength(3);
});

test('every upload is sent, and so is every call that differs in method, query or data', async () => {
  const client = new HttpClient();
  const form = new FormData();
  form.append('name', 'a');
  await Promise.all([
    client.post({ url: URL, data: form }),
    client.post({ url: URL, data: new FormData() }),
    client.post({ url: URL, data: { id: 7 }, attach: new Blob(['x']) }),
    client.post({ url: URL, data: { id: 7 }, attach: new Blob(['x']) }),
    client.post({ url: URL, data: { id: 7 } }),
    client.put({ url: URL, data: { id: 7 } }),
    client.del({ url: URL, data: { id: 7 } }),
    client.get({ url: URL, query: { a: 'x&y', b: undefined, c: 0 } }),
    client.get({ url: `${URL}?d=1`, query: 'e=2' }),
  ]);
  expect(sent.map((request) => request.method).join(' ')).toBe(
    'POST POST POST POST POST PUT DELETE GET GET',
  );
  expect([...(await sent[2]!.formData()).keys()]).toEqual(['id', 'picture']);
  expect(await sent[4]!.json()).toEqual({ id: 7 });
  expect(await sent[6]!.text()).toBe('');
  expect(sent.slice(7).map(({ url }) => url)).toEqual([`${URL}?a=x%26y&c=0`, `${URL}?d=1&e=2`]);
});

test("a call that can't be written fails like any other", async () => {
  const outcome = new HttpClient().get({ url: URL, token: 'ключ' }).catch(() => 'failed');
  expect(await outcome).toBe('failed');
});

test('a client of its own hands on whatever was answered', async () => {
  vi.stubGlobal('fetch', async () => new Response('<p>Moved', { status: 203 }));
  expect(await new HttpClient().get({ url: URL })).toMatchObject({ status: 203, text: '<p>Moved' });
});

const STATE = {
  appVersion: { clientId: 'build' },
  session: { accessToken: 'abc', impersonation: { impersonatingUserEid: 'eid' } },
};

test.each<[string, object, ApiCallOptions, (string | null)[]]>([
  ['a plain call', STATE, {}, [null, 'eid', 'build', 'cookie']],
  ['the session token', STATE, { token: true }, ['Token abc', 'eid', 'build', 'cookie']],
  ['a given token', STATE, { token: 'own' }, ['Token own', 'eid', 'build', 'cookie']],
  ['a temporary token', {}, { token: false, tmpToken: 'tmp' }, ['Token tmp', null, null, 'cookie']],
  ['nobody signed in', {}, { token: true }, [null, null, null, 'cookie']],
  ['another host', STATE, { token: true, isExternalAPI: true }, ['Token abc', null, 'build', null]],
])('headers of %s', async (_name, state, options, expected) => {
  vi.stubGlobal('document', { cookie: 'a=b; csrftoken=cookie' });
  vi.stubGlobal('location', { protocol: 'https:' });
  const client = new HttpClient({ store: { getState: () => state, dispatch: () => undefined } });
  await client.get({ url: URL.replace('https', 'http'), ...options });
  const { headers, url } = sent[0]!;
  const names = ['Authorization', 'X-AS-USER', 'X-Client-ID', 'X-CSRFToken'];
  expect(names.map((name) => headers.get(name))).toEqual(expected);
  expect(url).toBe(URL);
});
