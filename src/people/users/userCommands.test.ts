import { describe, expect, it } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import type { HttpResponse } from '#/backend/http/httpTypes';
import { sessionActions } from '#/backend/session/sessionActions';
import type { Command } from '#/core/store/command';
import type { User } from '#/core/users/records';
import { TestServer, type TestAnswer, type TestRequest } from '#/testing/TestServer';
import { favoriteUserThunks } from '../directory/favoriteUserCommands';
import type { CreatedEmployee } from '../records';
import { usersThunks } from './userCommands';
import { userEntityActions } from './userEntityActions';

const USERS = '/qvruser/v0.1/users/';

function open(answers: Record<string, TestAnswer> = {}, server = new TestServer(answers)) {
  return { server, store: createAppStore({ APIcall: server }) };
}

const people = (...ids: number[]) => ({
  count: 137,
  next: null,
  previous: null,
  results: ids.map((id) => ({ id })),
});

describe('searches', () => {
  const everywhere = () => usersThunks.searchTermWithFilters();
  const forCase = (typeSearch?: 'forSubscriberAllEmployees' | 'forCasesTeam') => () =>
    usersThunks.searchTermForCases({ typeSearch, userID: 7, serviceTeam: { name: 'Desk' } });
  const ANN = 'first_name__IC=ann&ORtitle__IC=ann&ORemail__IC=ann';

  it.each<[string, () => Command<Promise<void>>, string]>([
    ['ann', everywhere, ANN],
    ['ann ', everywhere, 'first_name__IC=ann &ORtitle__IC=ann &ORemail__IC=ann '],
    ['', everywhere, 'first_name__IC=&ORtitle__IC=&ORemail__IC='],
    [
      'ann lee',
      everywhere,
      'first_name__IC=ann&last_name__IC=lee&ORtitle__IC=ann lee&ORemail__IC=ann lee',
    ],
    [
      'a b ',
      everywhere,
      'first_name__IC=a&ORlast_name__IC=a&ORtitle__IC=a&ORfirst_name__IC=b&ORlast_name__IC=b&ORtitle__IC=b&ORemail__IC=a b ',
    ],
    [
      'ann',
      () => usersThunks.searchTermWithFilters({ getHideFromDirectory: true }),
      `${ANN}&hidden_user__IBOOL=True`,
    ],
    [
      'ann',
      () => usersThunks.searchTerm({ getInactiveUsers: true }),
      'title__IC=ann&ORusername__IC=ann&ORemail__IC=ann&is_active__IBOOL=False',
    ],
    ['ann', forCase('forSubscriberAllEmployees'), `${ANN}&is_active__IBOOL=True&id__!EQ=7`],
    ['', forCase('forSubscriberAllEmployees'), 'is_active__IBOOL=True&id__!EQ=7'],
    [
      'ann',
      forCase('forCasesTeam'),
      `${ANN}&join_service_teams.name__EQ=Desk&is_active__IBOOL=True`,
    ],
    ['ann', forCase(), `${ANN}&join_service_teams.name__EQ=Desk`],
  ])('asks for "%s"', async (text, search, filter) => {
    const { server, store } = open();
    store.dispatch(userEntityActions.setSearchUsersTerm(text));
    await store.dispatch(search());
    expect(server.requests[0]?.query).toMatchObject({ qvr_filters: filter });
  });

  it.each([
    ['forSubscriberAllEmployees', USERS, [2, 3, 5]],
    ['forCasesTeam', `${USERS}service_agents/`, [2]],
    ['forAllAgent', `${USERS}service_agents/`, [2, 3, 7]],
  ] as const)('%s: offers only those who are asked for', async (typeSearch, path, expected) => {
    const inTeam = (id: number) => [{ department_display_name: 'IT', service_teams: [{ id }] }];
    // The server counts conditions beside a name for the last alternative alone, and finds all of them.
    const results = [
      { id: 1, service_departments: inTeam(4), is_active: false },
      { id: 2, service_departments: inTeam(4) },
      { id: 3, service_departments: inTeam(5) },
      { id: 5, service_departments: [] },
      { id: 7, service_departments: inTeam(5) },
    ];
    const { store } = open({ [`GET ${path}`]: { ...people(), results } });
    store.dispatch(userEntityActions.setSearchUsersTerm('ann'));
    const serviceTeam = { id: 4, name: 'Desk' };
    await store.dispatch(usersThunks.searchTermForCases({ typeSearch, userID: 7, serviceTeam }));
    const { users } = store.getState().usersAdmin;
    expect(Object.values(users)).toEqual(expected);
  });

  it('shows only what was searched last, in whatever order the answers come', async () => {
    const { server, answer } = holdAnswers();
    const { store } = open({}, server);
    const search = (text: string, by = {}) => {
      store.dispatch(userEntityActions.setSearchUsersTerm(text));
      return store.dispatch(usersThunks.searchTermWithFilters({ userID: 7, concate: true, ...by }));
    };
    const searches = [search('an'), search('ann'), search('ann', { filterByTeam: true })];
    answer(2, people(3));
    answer(0, people(1));
    answer(1, people(2));
    await Promise.all(searches);
    expect(store.getState().usersAdmin).toMatchObject({ usersList: [3], isLoading: false });
  });
});

describe('one person', () => {
  it('is loaded once, comes back at once when known, and is tried again after a failure only by force', async () => {
    let answer: object | number = { id: 5, title: 'Clerk' };
    const { server, store } = open({ [`GET ${USERS}5/`]: () => answer });
    const load = (force?: boolean) => store.dispatch(usersThunks.addUserEntity(5, force));

    const [first, second] = await Promise.all([load(), load()]);
    expect(first).toEqual(second);
    expect(server.requests).toHaveLength(1);

    answer = 500;
    expect(await load()).toMatchObject({ title: 'Clerk' });
    await new Promise((resolve) => setTimeout(resolve));
    expect(server.requests).toHaveLength(2);
    await load();
    expect(server.requests).toHaveLength(2);

    answer = { id: 5, title: 'Head clerk' };
    expect(await load(true)).toMatchObject({ title: 'Head clerk' });
    expect(store.getState().containersStatus.users[5]?.error).toBe(false);
  });

  it('who could not be loaded is refused without another request', async () => {
    const { server, store } = open({ [`GET ${USERS}5/`]: 404 });
    await expect(store.dispatch(usersThunks.addUserEntity(5))).rejects.toThrow('404');
    await expect(store.dispatch(usersThunks.addUserEntity(5))).rejects.toThrow(
      'User 5 prevented from loading since has API errors: true',
    );
    expect(server.requests).toHaveLength(1);
  });
});

it('asks for hundreds of people in parts: servers refuse long addresses', async () => {
  const answer = ({ query }: TestRequest) => {
    const { qvr_filters: filter } = query as { qvr_filters: string };
    return people(...filter.replace('id__IN=', '').split(',').map(Number));
  };
  const { server, store } = open({ [`GET ${USERS}`]: answer });
  const ids = Array.from({ length: 450 }, (_, place) => place + 1);
  const { count, results } = await store.dispatch(usersThunks.getListUsersByID(ids));
  expect([count, results.map(({ id }) => id)]).toEqual([450, ids]);
  expect(server.requests).toHaveLength(3);
});

it('reports a series of assignments as failed when one of them fails', async () => {
  const url = `POST ${USERS}5/take_assignment_for_group/`;
  const { server, store } = open({
    [url]: ({ data }) => (JSON.stringify(data).includes('IT_CONTACT') ? 500 : { HR_CONTACT: 1 }),
  });
  const take = (...roles: string[]) =>
    store.dispatch(usersThunks.takeAssignmentForGroup(5, roles, { HR_CONTACT: 1 }));

  await expect(take('HR_CONTACT', 'IT_CONTACT', 'OPERATIONS')).rejects.toThrow('500');
  expect(server.requests).toHaveLength(2);
  expect(store.getState().usersAdmin.userAssignment[5]?.error).toBeInstanceOf(Error);
  expect(await take('HR_CONTACT')).toEqual({ HR_CONTACT: 1 });
  expect(store.getState().usersAdmin.userAssignment[5]).toMatchObject({ error: null });
});

it('keeps the lists of people apart: pages, gathered ids, and the table of the administration', () => {
  const { store } = open();
  const load = (ids: number[], options = {}) => {
    const users: User[] = ids.map((id) => ({ id }));
    store.dispatch(userEntityActions.addUsersEntitiesSuccess({ users, count: 137, ...options }));
    return store.getState().usersAdmin;
  };
  load([1, 2, 3], { concate: true });
  expect(load([3, 4], { concate: true })).toMatchObject({ usersList: [1, 2, 3, 4], users: {} });
  expect(load([5, 6])).toMatchObject({ usersList: [1, 2, 3, 4], users: { 0: 5, 1: 6 } });
  expect(load([7], { concate: true, resetUsersList: true })).toMatchObject({ usersList: [7] });

  store.dispatch(userEntityActions.addUserSessionSuccess(people(1, 2), {}));
  store.dispatch(userEntityActions.removeUserEntity(2));
  expect(store.getState().usersAdmin.list).toMatchObject({ count: 136, results: [{ id: 1 }] });
});

it('creates the employee of a workflow with role, contacts and department, and goes on after a failure unless somebody has changed them', async () => {
  const { server, store } = open({
    [`POST ${USERS}`]: { id: 5 },
    [`POST ${USERS}5/add_to_group/`]: { id: 5 },
    [`POST ${USERS}5/take_assignment_for_group_as_admin/`]: 500,
  });
  const employee = {
    first_name: 'A',
    last_name: 'B',
    secondary_email: 'a@b.c',
    location_id: '3',
    manager_id: 4,
  };
  const contacts = {
    is_manager: true,
    user_contacts: { IT_CONTACT: '8' },
    departmentSelected: { id: 2 },
  };
  let createdEmployee: CreatedEmployee | undefined;
  const create = usersThunks.createNewUserFromBEScratch(
    employee,
    contacts,
    (created) => async () => {
      createdEmployee = created;
    },
  );
  await expect(store.dispatch(create)).rejects.toThrow('500');
  expect(server.requests.map(({ path, data }) => [path, data])).toEqual([
    [
      USERS,
      expect.objectContaining({ email: 'a@b.c', manager: expect.stringMatching(/users\/4\/$/) }),
    ],
    [`${USERS}5/add_to_group/`, { name: 'MANAGER' }],
    [`${USERS}5/take_assignment_for_group_as_admin/`, { group_name: 'IT_CONTACT', user: 8 }],
  ]);

  const createAgain = async (fields: object) => {
    const before = server.requests.length;
    const again = usersThunks.createNewUserFromBEScratch(
      { ...employee, ...fields },
      { ...contacts, createdEmployee },
    );
    await store.dispatch(again).catch(() => undefined);
    return server.requests[before]?.path;
  };
  expect(await createAgain({})).toBe(`${USERS}5/add_to_group/`);
  expect(await createAgain({ first_name: 'C' })).toBe(USERS);
});

it('knows a new role and a new favorite, though the server confirms both without a word and can not be asked', async () => {
  const { store } = open({
    [`POST ${USERS}5/add_to_group/`]: null,
    [`POST ${USERS}5/add_favorite/`]: null,
    [`GET ${USERS}5/`]: 500,
  });
  const user: User = { id: 5, groups: ['MANAGER'], favorites: [2] };
  store.dispatch(sessionActions.userLoginSuccess(user, 0));
  store.dispatch(userEntityActions.addUserEntitySuccess(5, user));
  await store.dispatch(usersThunks.addOrRemoveRoleToUser(5, 'ADMIN', true));
  await store.dispatch(favoriteUserThunks.favoriteUser(3));
  expect(store.getState().entities.users.entities[5]).toMatchObject({
    groups: ['MANAGER', 'ADMIN'],
    favorites: [2, 3],
  });
});

/** A server that answers each call when the test says so. */
function holdAnswers() {
  const waiting: ((body: object) => void)[] = [];
  class SlowServer extends TestServer {
    override doRequest<Body>(): Promise<HttpResponse<Body>> {
      return new Promise((resolve) => {
        waiting.push((body) => resolve({ body } as HttpResponse<Body>));
      });
    }
  }
  return {
    server: new SlowServer(),
    answer: (call: number, body: object) => waiting[call]?.(body),
  };
}
