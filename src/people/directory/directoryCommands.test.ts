import { describe, expect, it } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import type { ApiCallOptions, HttpMethod } from '#/backend/http/httpTypes';
import { profileThunks } from '#/backend/session/profileCommands';
import { sessionActions } from '#/backend/session/sessionActions';
import type { User } from '#/core/users/records';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { directoryActions } from './directoryActions';
import { directoryThunks } from './directoryCommands';
import { getDirectoryUserRecords, getDirectoryUsersByLetter } from './directorySelectors';

const USERS = '/qvruser/v0.1/users/';
const ME: User = { id: 7, groups: [], favorites: [2] };

/** Keeps every answer back until it is let go, in whatever order. */
class PatientServer extends TestServer {
  private readonly waiting: (() => void)[] = [];

  override async doRequest<Body>(method?: HttpMethod, options?: ApiCallOptions<Body>) {
    await new Promise<void>((go) => this.waiting.push(go));
    return super.doRequest(method, options);
  }

  async answer(...places: number[]): Promise<void> {
    for (const place of places) {
      this.waiting[place]?.();
      await new Promise((done) => setTimeout(done));
    }
  }
}

const person = (id: number, lastName: string): User => ({
  id,
  last_name: lastName,
  nickname: 'Jo',
  is_active: id !== 99,
});

const page = (results: readonly User[], next: string | null = null) => ({
  count: 137,
  next,
  previous: null,
  results,
});

function open(answers: Record<string, TestAnswer> = {}, me = ME) {
  const server = new PatientServer(answers);
  const store = createAppStore({ APIcall: server });
  store.dispatch(sessionActions.userLoginSuccess(me, 0));
  return { server, store };
}

describe('the list', () => {
  it.each<[string, readonly string[], string]>([
    ['a manager', ['MANAGER'], `${USERS}7/team/`],
    ['who looks after new people', ['HR_CONTACT'], USERS],
  ])('shows new hires to %s', async (_who, groups, path) => {
    const { server, store } = open({}, { ...ME, groups });
    store.dispatch(directoryThunks.changeDirectoryList({ filterBy: 'NEW_HIRES' }));
    await server.answer(0);
    expect(server.requests[0]).toMatchObject({
      path,
      query: { qvr_filters: 'user_state__!EQ=MANAGER_CONFIRMED&id__!EQ=7' },
    });
  });

  it('stands under initials, without those who have left', async () => {
    const people = [person(1, 'Öz'), person(2, 'adams'), person(99, 'Abel'), person(3, 'Ames')];
    const { server, store } = open({ [`GET ${USERS}7/team/`]: page(people) });
    store.dispatch(directoryThunks.getDirectoryUsers());
    await server.answer(0);
    const groups = getDirectoryUsersByLetter(store.getState());
    expect(groups?.map(({ letter, users }) => [letter, ...users.map(({ id }) => id)])).toEqual([
      ['Ö', 1],
      ['A', 2, 3],
    ]);
    expect(groups?.[1]?.users[0]?.isFavorited).toBe(true);
  });

  it('takes no answer to what was asked before, nor for somebody else', async () => {
    const { server, store } = open({
      [`GET ${USERS}7/team/`]: page([person(1, 'Old')]),
      [`GET ${USERS}`]: page([person(2, 'New')]),
    });
    const listed = () => store.getState().directory.users.ids;
    store.dispatch(directoryThunks.getDirectoryUsers());
    store.dispatch(directoryThunks.changeDirectoryList({ filterBy: 'ALL' }));
    await server.answer(1, 0);
    expect(listed()).toEqual([2]);

    store.dispatch(directoryThunks.getDirectoryUsers());
    store.dispatch(sessionActions.userLogout());
    await server.answer(2);
    expect(listed()).toBeNull();
  });

  it('leaves out who was taken from the favorites while they load, and takes the newest of two answers', async () => {
    let favorites = [person(2, 'B'), person(3, 'C')];
    const { server, store } = open({ [`GET ${USERS}7/favorites/`]: () => page(favorites) });
    const listed = () => store.getState().directory.users.ids;
    store.dispatch(directoryThunks.changeDirectoryList({ filterBy: 'MY_FAVORITES' }));
    store.dispatch(profileThunks.updateLocalCurrentUser({ ...ME, favorites: [] }));
    await server.answer(0);
    expect(listed()).toEqual([3]);

    store.dispatch(directoryThunks.getDirectoryUsers(true));
    store.dispatch(directoryThunks.getDirectoryUsers(true));
    await server.answer(2);
    favorites = [];
    await server.answer(1);
    expect(listed()).toEqual([2, 3]);
  });

  it('goes on with each person once, and from the new end after a reload', async () => {
    const { server, store } = open({
      [`GET ${USERS}7/team/`]: page([person(1, 'A'), person(2, 'B')], '/second'),
      'GET /second': page([person(2, 'B'), person(3, 'C')]),
    });
    store.dispatch(directoryThunks.getDirectoryUsers());
    await server.answer(0);
    store.dispatch(directoryThunks.getNextDirectoryUsers());
    store.dispatch(directoryThunks.getDirectoryUsers(true));
    await server.answer(2);
    store.dispatch(directoryThunks.getNextDirectoryUsers());
    await server.answer(3, 1);
    expect(getDirectoryUserRecords(store.getState())?.map(({ id }) => id)).toEqual([1, 2, 3]);
    expect(store.getState().directory.users).toMatchObject({
      isLoadingNext: false,
      pagination: { next: null },
    });
  });
});

describe('the selected person', () => {
  const answers = {
    [`GET ${USERS}1/`]: 500,
    [`GET ${USERS}2/`]: { ...person(2, 'B'), manager: `https://host/api${USERS}3/` },
    [`GET ${USERS}3/`]: person(3, 'C'),
  };

  it('is the one asked for last, also when an earlier one fails late', async () => {
    const { server, store } = open(answers);
    const ends: unknown[] = [];
    store.dispatch(directoryThunks.selectDirectoryUser(1, (error) => ends.push(error)));
    store.dispatch(directoryThunks.selectDirectoryUser(2));
    await server.answer(0);
    expect(ends).toEqual([{}]);
    expect(store.getState().directory.selectedUser).toMatchObject({ isLoading: true, error: null });
    await server.answer(1, 2);
    expect(store.getState().directory.selectedUser).toMatchObject({ id: 2, error: null });
  });

  it('shows at once when selected before', async () => {
    const { server, store } = open(answers);
    store.dispatch(directoryThunks.selectDirectoryUser(2));
    await server.answer(0, 1);
    store.dispatch(directoryActions.selectDirectoryUserStart());
    store.dispatch(directoryThunks.selectDirectoryUser(2));
    expect(store.getState().directory.selectedUser.id).toBe(2);
  });
});

it('says why nobody can be added, and takes another try', async () => {
  let installed: readonly object[] = [];
  const server = new TestServer({
    'GET /workflow/v0.1/workflow/': () => ({ results: installed }),
    'POST /workflow/v0.1/workflowrequest/': { id: 4 },
  });
  const store = createAppStore({ APIcall: server });
  const press = () => {
    store.dispatch(directoryThunks.openAddEmployeeWorkflow());
    expect(readButton()).toEqual({ failed: false, isLoading: true });
  };
  const readButton = () => store.getState().directory.openAddEmployeeWorkflow;
  press();
  await expect.poll(readButton).toEqual({ failed: true, isLoading: false });
  expect(store.getState().toastNotifications).toHaveLength(1);
  installed = [{ id: 9 }];
  press();
  await expect.poll(readButton).toEqual({ failed: false, isLoading: false });
  expect(store.getState().appUI.workflowModal.isOpen).toBe(true);
});
