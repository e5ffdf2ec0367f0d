import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { appHistory } from '#/core/routes/appHistory';
import { APIcall } from './apiClient';
import { apiEndpoints } from './endpoints/apiEndpoints';
import { errorsApiReducer } from './errorsApi/errorsApiState';
import { createOnce } from './http/createOnce';
import { forChanges } from './http/forChanges';
import type { ApiCallOptions } from './http/httpTypes';
import { toastNotificationsReducer } from './toasts/toastNotificationsState';

const formerStore = APIcall.store;
const url = apiEndpoints.genPath('qvrUser.users.instance', { userID: 12 });
const ERRORS = [{ message: 'Too long', parameterName: 'name' }, { message: 'Taken' }];

let store: ReturnType<typeof createStore>;
let answer: () => Response;

function createStore() {
  const reducer = combineReducers({
    toastNotifications: toastNotificationsReducer,
    errorsApi: errorsApiReducer,
    session: (session = { currentUser: null }) => session,
  });
  return configureStore({
    reducer,
    middleware: (getDefault) => getDefault({ serializableCheck: false }),
  });
}

function answerWith(status: number, body?: object) {
  answer = () => (body ? Response.json(body, { status }) : new Response(null, { status }));
}

function readToasts() {
  const toasts = store.getState().toastNotifications;
  return toasts.map(({ title, message }) => [title, message]);
}

beforeEach(() => {
  store = createStore();
  APIcall.setStore(store);
  appHistory.replace('/here');
  vi.stubGlobal('fetch', async () => {
    await new Promise((resolve) => setTimeout(resolve, 0));
    return answer();
  });
});

afterEach(() => {
  APIcall.store = formerStore;
  appHistory.replace('/');
  vi.unstubAllGlobals();
});

test.each<[number, object | undefined, ApiCallOptions, string, unknown[][]]>([
  [401, undefined, {}, '/logout?isLocalOnly=', []],
  [401, undefined, { preventKickOut: true }, '/here', [[401, ' SEE CONSOLE ']]],
  [403, undefined, {}, '/app', []],
  [403, undefined, { isExternalAPI: true }, '/here', [[403, ' SEE CONSOLE ']]],
  [403, undefined, { preventKickOut: 403, preventShowError: 403 }, '/here', []],
  [410, undefined, { preventKickOut: true }, '/app', []],
  [404, { errors: ERRORS }, {}, '/here', [[404, 'Not found']]],
  [
    409,
    { errors: ERRORS },
    {},
    '/here',
    [
      [409, 'Too long'],
      [409, 'Taken'],
    ],
  ],
  [500, { detail: 'x' }, {}, '/here', [[500, ' SEE CONSOLE ']]],
  [500, { detail: 'x' }, { preventShowError: true }, '/here', []],
  [500, { detail: 'x' }, { preventShowError: 403 }, '/here', [[500, ' SEE CONSOLE ']]],
  [502, undefined, {}, '/here', [['Network Failure', undefined]]],
])('a %i with %j and the options %j', async (status, body, options, place, toasts) => {
  answerWith(status, body);
  await expect(APIcall.get({ url, ...options })).rejects.toMatchObject({ status });
  const { pathname, search } = appHistory.location;
  expect([pathname + search, readToasts()]).toEqual([place, toasts]);
});

test.each(['/app', '/app/home', '/login'])(
  'whoever is at %s stays there when a call is refused',
  async (place) => {
    appHistory.replace(place);
    answerWith(403);
    const { key } = appHistory.location;
    await expect(APIcall.get({ url })).rejects.toMatchObject({ status: 403 });
    expect([appHistory.location.key, readToasts()]).toEqual([key, []]);
  },
);

test('whoever is refused a change stays there, and reads why', async () => {
  answerWith(403, { errors: [{ message: 'Not yours' }] });
  await expect(forChanges(APIcall).post({ url, data: {}, token: true })).rejects.toMatchObject({
    status: 403,
  });
  expect([appHistory.location.pathname, readToasts()]).toEqual(['/here', [[403, 'Not yours']]]);
});

test('no answer is told as a network failure, once for all calls that got none', async () => {
  answer = () => {
    throw new TypeError('Failed to fetch');
  };
  await expect(APIcall.get({ url })).rejects.toMatchObject({ url, status: undefined });
  await expect(APIcall.get({ url })).rejects.toMatchObject({ url, status: undefined });
  expect(readToasts()).toEqual([['Network Failure', 'Try again later.']]);
});

const PAGE = '<!doctype html><p>Please sign in to the network';

test.each<[string, string, string, Partial<ApiCallOptions>, boolean]>([
  ['a page', 'text/html', PAGE, {}, false],
  ['a page that says to be something else', 'text/plain', `\n${PAGE}`, {}, false],
  ['a page in place of a file', 'text/html; charset=utf-8', PAGE, { responseType: 'blob' }, false],
  ['a page that was asked for', 'text/html', PAGE, { isPageExpected: true }, true],
  ['a word that is sent as a page', 'text/html', 'OK', {}, true],
  ['a file without a type of its own', 'text/html', '%PDF-1.7', { responseType: 'blob' }, true],
  ['a picture of markup', 'image/svg+xml', '<svg/>', { responseType: 'blob' }, true],
  ['nothing', 'text/html', '', {}, true],
])('%s', async (_name, type, text, options, isAnswer) => {
  answer = () => new Response(text, { headers: { 'content-type': type } });
  const outcome = await APIcall.post({ url, token: true, ...options }).catch((error) => error);
  expect(outcome).toMatchObject(isAnswer ? { status: 200 } : { url, status: undefined });
  expect(readToasts()).toEqual(isAnswer ? [] : [['Network Failure', 'Try again later.']]);
});

test('whatever was created behind a page is found by the next press', async () => {
  answer = () => new Response(PAGE);
  const sent: string[] = [];
  const create = () =>
    createOnce({
      url,
      data: { name: 'Lamp' },
      create: async () => {
        sent.push('POST');
        return (await APIcall.post<object>({ url, token: true })).body;
      },
      find: async () => ({ id: 7 }),
    });
  await expect(create()).rejects.toThrow('page');
  expect([await create(), sent]).toEqual([{ id: 7 }, ['POST']]);
});

test('refused fields are kept for their form until the same address accepts', async () => {
  const readErrors = () =>
    store.getState().errorsApi.errors.map(({ id, message }) => [id, message]);
  const save = (address = url) => APIcall.patch({ url: address, preventShowError: true });

  answerWith(400, { errors: ERRORS });
  await expect(save()).rejects.toMatchObject({ status: 400 });
  answerWith(400, { errors: [{ message: 'Other' }] });
  await expect(save('https://other.example.com/')).rejects.toMatchObject({ status: 400 });
  answerWith(400, { errors: [] });
  await expect(save('https://third.example.com/')).rejects.toMatchObject({ status: 400 });
  expect(readErrors()).toEqual([
    ['qvruser.v0.1.users.12', 'Too long'],
    ['qvruser.v0.1.users.12', 'Taken'],
    ['https://other.example.com/', 'Other'],
  ]);

  answerWith(200, {});
  await save();
  expect(readErrors()).toEqual([['https://other.example.com/', 'Other']]);
  expect(readToasts()).toEqual([]);
});

test('a lost place is looked up without a word, but its neighbours are not', async () => {
  answerWith(500);
  const lookUp = (locationID: number) =>
    APIcall.get({ url: apiEndpoints.genPath('qvrPlaces.locations.instance', { locationID }) });
  await expect(lookUp(1)).rejects.toMatchObject({ status: 500 });
  expect(readToasts()).toEqual([]);
  await expect(lookUp(12)).rejects.toMatchObject({ status: 500 });
  expect(readToasts()).toHaveLength(1);
});
