import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { sessionActions } from '#/backend/session/sessionActions';
import { NewestLoad } from '#/core/store/NewestLoad';
import { TestServer } from '#/testing/TestServer';
import { createOnce } from './createOnce';
import { fetchWholeList } from './fetchWholeList';
import { createHttpFailure } from './httpFailure';
import { pollJob } from './pollJob';
import { readChanged } from './readChanged';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const URL = apiEndpoints.genPath('qvrRbac.group');
const GROUPS = URL.replace(`${apiEndpoints.getApiServer()}/api`, '');

function signOut() {
  createAppStore({ APIcall: new TestServer() }).dispatch(sessionActions.userLogout());
}

/** A load that ends when the test says so. */
function hold() {
  let end = (_answer: string) => {};
  let fail = (_reason: Error) => {};
  const load = new Promise<string>((resolve, reject) => {
    end = resolve;
    fail = reject;
  });
  return { load, end, fail };
}

test('of loads that overtake each other only the newest counts, with its further pages', async () => {
  const [old, oldPage, next, nextPage] = [hold(), hold(), hold(), hold()];
  const list = new NewestLoad();
  const outcomes = Promise.all([
    list.begin(old.load),
    list.add(oldPage.load),
    list.begin(next.load),
    list.add(nextPage.load),
  ]);
  nextPage.end('page 2');
  next.end('page 1');
  old.fail(new Error('late'));
  oldPage.end('late');
  expect(await outcomes).toEqual(['dropped', 'dropped', 'page 1', 'page 2']);

  await expect(list.begin(Promise.reject(new Error('refused')))).rejects.toThrow('refused');
  const last = hold();
  const outcome = list.begin(last.load);
  signOut();
  last.end('of somebody else');
  expect(await outcome).toBe('dropped');
});

test('a whole list goes on at our own server in large pages, whatever its links name, without what is null', async () => {
  const server = new TestServer({
    [`GET ${GROUPS}`]: {
      results: [1, null, 2],
      next: `http://inner:8000/api${GROUPS}?all=no&limit=20&offset=2`,
    },
    [`GET ${GROUPS}?all=no&limit=1000&offset=2`]: { results: [3], next: '?offset=3' },
    [`GET ${GROUPS}?offset=3`]: { results: [4], next: null },
  });
  const call = { url: URL, query: { all: 'no' }, token: true };
  expect(await fetchWholeList(server, call)).toEqual([1, 2, 3, 4]);
  expect(server.requests.map(({ query }) => query)).toEqual([{ all: 'no' }, undefined, undefined]);
});

test('a list without an end fails, and one that nobody waits for stops', async () => {
  const page = { results: [1], next: `${URL}?offset=1` };
  const leaving = new AbortController();
  let leave = () => {};
  const server = new TestServer({
    [`GET ${GROUPS}`]: page,
    [`GET ${GROUPS}?offset=1`]: () => {
      leave();
      return page;
    },
  });
  await expect(fetchWholeList(server, { url: URL, token: true })).rejects.toThrow('no end');
  server.requests.length = 0;
  leave = () => leaving.abort();
  expect(await fetchWholeList(server, { url: URL, token: true, signal: leaving.signal })).toBe(
    'dropped',
  );
  expect(server.requests).toHaveLength(2);
});

const JOB_URL = apiEndpoints.genPath('commons.jobStatus.instance', { statusID: 7 });
const JOB = `GET ${JOB_URL.replace(`${apiEndpoints.getApiServer()}/api`, '')}`;

test('a job is asked for until it ends or the bound is reached', async () => {
  const states = ['SCHEDULED', 'IN_PROGRESS', 'FAILED'];
  const server = new TestServer({ [JOB]: () => ({ id: 7, status: states.shift() }) });
  const job = pollJob(server, { url: JOB_URL, wait: 3000 });
  await vi.advanceTimersByTimeAsync(5999);
  expect(server.requests).toHaveLength(2);
  await vi.advanceTimersByTimeAsync(1);
  expect(await job).toMatchObject({ status: 'FAILED' });

  const endless = new TestServer({ [JOB]: { status: 'IN_PROGRESS' } });
  const bounded = pollJob(endless, { url: JOB_URL, wait: 500, bound: 3 });
  await vi.advanceTimersByTimeAsync(1000);
  expect(await bounded).toMatchObject({ status: 'IN_PROGRESS' });
  expect(endless.requests).toHaveLength(3);
});

test('nobody asks for a job any more after the page was left or the person has signed out', async () => {
  const server = new TestServer({ [JOB]: { status: 'IN_PROGRESS' } });
  const leaving = new AbortController();
  const jobOfPage = pollJob(server, { url: JOB_URL, wait: 3000, signal: leaving.signal });
  const jobOfPerson = pollJob(server, { url: JOB_URL, wait: 3000 });
  await vi.advanceTimersByTimeAsync(10);
  leaving.abort();
  expect(await jobOfPage).toBe('dropped');
  signOut();
  await vi.advanceTimersByTimeAsync(3000);
  expect(await jobOfPerson).toBe('dropped');
  expect(server.requests).toHaveLength(2);
});

test('what was created although the answer got lost is not created again', async () => {
  const stored = [{ id: 1, title: 'Lamp', sys_date_created: '2020-01-01T00:00:00Z' }];
  let isCut = true;
  const data = { title: 'Lamp' };
  const create = () =>
    createOnce({
      url: URL,
      data,
      create: async () => {
        const row = { ...data, id: stored.length + 1, sys_date_created: new Date().toISOString() };
        if (isCut) throw createHttpFailure('No answer', { url: URL });
        stored.push(row);
        return row;
      },
      find: async (isOurs) => stored.find(isOurs),
    });
  await expect(create()).rejects.toThrow('No answer');
  isCut = false;
  // It had not arrived.
  expect(await create()).toMatchObject({ id: 2 });
  expect(await create()).toMatchObject({ id: 3 });

  isCut = true;
  await expect(create()).rejects.toThrow('No answer');
  // The next person may make the same.
  signOut();
  await expect(create()).rejects.toThrow('No answer');
  stored.push({ id: 9, title: 'Lamp', sys_date_created: new Date().toISOString() });
  stored.splice(1, 2);
  expect(await create()).toMatchObject({ id: 9 });
});

test.each<[string, object, object, number?]>([
  ['the one that was sent', { title: 'Lamp', price: '5.00', shop: { id: 3 } }, { id: 2 }],
  ['one that was there before', { eid: 'e1', title: 'Lamp' }, { id: 9 }],
  ['an older one', { title: 'Lamp', sys_date_created: '2020-01-01T00:00:00Z' }, { id: 9 }],
  ['one of another shop', { title: 'Lamp', shop: { id: 4 } }, { id: 9 }],
  ['one with another price', { title: 'Lamp', price: 7, text: 'Old' }, { id: 9 }],
  [
    'the one with its day and place',
    { day: '2027-01-04T00:00:00Z', room: { eid: 'r' } },
    { id: 2 },
  ],
  ['one that somebody has', { title: 'Lamp', owner: { name: 'Ann' }, tags: [] }, { id: 9 }],
  ['yesterday’s', { title: 'Lamp' }, { id: 9 }, 86_400_000],
])('a second try after a lost answer finds %s', async (which, row, expected, pause = 1000) => {
  const stored = { id: 2, ...row };
  let isCut = true;
  const create = () =>
    createOnce<object>({
      url: which,
      data: {
        title: 'Lamp ',
        price: 5,
        day: '2027-01-04',
        shop: 3,
        room: 'r',
        owner: null,
        tags: null,
        text: undefined,
        parts: [1],
        color: 'red',
      },
      knownIds: ['e1', undefined],
      rewritten: ['color'],
      create: async () => {
        if (isCut) throw createHttpFailure('No answer', { url: URL });
        return { id: 9 };
      },
      find: async (isOurs) => [stored].find(isOurs),
    });
  await expect(create()).rejects.toThrow('No answer');
  isCut = false;
  vi.advanceTimersByTime(pause);
  expect(await create()).toMatchObject(expected);
});

test('the same once more is created, though the first one is there and a gateway loses the second', async () => {
  const stored: { id: number; notes: string }[] = [];
  let isCut = false;
  const create = (notes = 'Called') =>
    createOnce({
      url: URL,
      data: { notes },
      create: async () => {
        if (isCut) throw await failAtGateway();
        const row = { id: stored.length + 20, notes };
        stored.push(row);
        return row;
      },
      find: async (isOurs) => stored.find(isOurs),
    });
  await create('Called him');
  // It was shortened since.
  stored[0]!.notes = 'Called';
  isCut = true;
  await expect(create()).rejects.toThrow('504');
  isCut = false;
  expect(await create()).toMatchObject({ id: 21 });
  isCut = true;
  await expect(create()).rejects.toThrow('504');
  stored.push({ id: 30, notes: 'Called' });
  expect(await create()).toMatchObject({ id: 30 });
});

/** With a status, though nobody knows what the server has done. */
function failAtGateway(): Promise<unknown> {
  return new TestServer({ [`GET ${GROUPS}`]: 504 }).get({ url: URL }).catch((error) => error);
}

test('a change that is confirmed without a word holds, though nobody can read the record', async () => {
  const server = new TestServer({
    [`GET ${GROUPS}`]: 500,
    [`PATCH ${GROUPS}`]: {},
    [`POST ${GROUPS}`]: null,
  });
  const known = () => ({ id: 5, name: 'Old', size: 3 });
  const data = { name: 'New', size: undefined };
  const call = { url: URL, data, token: true };
  const patched = await server.patch<object>(call);
  expect(await readChanged(server, patched, { known })).toEqual({ id: 5, name: 'New', size: 3 });
  // The data of a POST may mean anything.
  const posted = await server.post<object>(call);
  expect(await readChanged(server, posted, { known })).toEqual(known());
  expect(await readChanged(server, posted, { known, changes: data })).toMatchObject({
    name: 'New',
  });
});

test('what a server has created without a word is looked for at once', async () => {
  const row = { id: 3 };
  let isListed = false;
  let count = 0;
  const press = () =>
    createOnce<object>({
      url: URL,
      data: { title: 'Chair' },
      create: async () => {
        count += 1;
        throw new Error('The answer is no record.');
      },
      find: async () => (isListed ? row : undefined),
    });
  await expect(press()).rejects.toThrow('no record');
  isListed = true;
  expect([await press(), count]).toEqual([row, 1]);
  expect([await press(), count]).toEqual([row, 2]);
});
