import { expect, test } from 'vitest';
// The team context reads the signed-in person, too.
import { createAppStore } from '#/app/createAppStore';
import { ACTION_TYPES } from '#/core/actionTypes';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { caseMgmtActions } from './caseMgmtActions';
import { caseMgmtThunks } from './caseMgmtCommands';
import { caseMgmtSelectors } from './caseMgmtSelectors';
import { tellwynSearchConditionActions } from './searchConditionActions';

const TEAMS = '/case_mgmt/v0.1/service_team/';
const it = { id: 60, display_name: 'IT', service_department_type_id: 'IT' };
const people = { id: 61, display_name: 'People', service_department: 'HR' };
const MY_TEAMS = [
  { id: 3, name: 'Desk', service_department: it },
  { id: 4, name: 'Partners', service_department: people },
  { id: 5, name: 'Networks', service_department: it },
];

function open(answers: Record<string, TestAnswer> = {}) {
  const server = new TestServer(answers);
  const store = createAppStore({ APIcall: server });
  return { server, store };
}

test.each<[string, number | null, object, number, number | null, number | null]>([
  ['what was chosen', 5, { team: '12' }, 4, 5, 60],
  ["the address's team, also a foreign one", null, { team: '12' }, 4, 12, null],
  ["the company's team", null, { team: 'abc' }, 4, 4, 61],
  ['the first one', null, { team: '' }, 9, 3, 60],
])('cases are those of %s', (_name, chosen, query, defaultId, teamId, departmentId) => {
  const { store } = open();
  const read = () => [
    caseMgmtSelectors.selectSelectedServiceTeamId(store.getState()),
    caseMgmtSelectors.selectSelectedServiceDepartmentId(store.getState()),
  ];
  store.dispatch(caseMgmtActions.setDefaultServiceTeam({ id: defaultId }));
  expect(read()).toEqual([null, null]);
  store.dispatch(caseMgmtActions.setMyTeams(MY_TEAMS));
  store.dispatch(caseMgmtActions.selectServiceTeam(chosen));
  store.dispatch(caseMgmtActions.setLocationQuery({ ...query }));
  expect(read()).toEqual([teamId, departmentId]);
  expect(caseMgmtSelectors.selectMyServiceDepartments(store.getState())).toEqual([
    { id: 60, name: 'IT', type: 'IT' },
    { id: 61, name: 'People', type: 'HR' },
  ]);
});

test.each([
  [true, '-1', -1],
  [false, '-1', null],
  [true, 'external', null],
  [false, '7', 7],
])('approvals by address: manager %s, team %s', (isManager, team, choice) => {
  const { store } = open();
  const me = { id: 1, is_manager: isManager };
  store.dispatch({ type: ACTION_TYPES.APP_BOOTSTRAP_SUCCESS, bootstrapData: {}, me });
  const read = () => caseMgmtSelectors.selectSelectedApprovalTeamId(store.getState());
  store.dispatch(caseMgmtActions.setLocationQuery({ team }));
  expect(read()).toBe(choice);
  store.dispatch(caseMgmtActions.selectApprovalServiceTeam('external'));
  expect(read()).toBe('external');
});

test('a list can begin without the default team, and says what is missing', async () => {
  const { store } = open({
    [`GET ${TEAMS}default_team/`]: 500,
    [`GET ${TEAMS}my_teams/`]: { results: MY_TEAMS },
  });
  const slow = store.dispatch(caseMgmtThunks.getDefaultAndMyTeams());
  await expect(slow).resolves.toBeUndefined();
  expect(caseMgmtSelectors.selectSelectedServiceTeamId(store.getState())).toBe(3);
  await expect(store.dispatch(caseMgmtThunks.getDefaultServiceTeam())).rejects.toThrow(
    'Status 500',
  );
  expect(store.getState().caseMgmt.defaultServiceTeamError).toBe('Status 500');
});

test('a company may have no default team', async () => {
  const { store } = open({
    [`GET ${TEAMS}default_team/`]: null,
    [`GET ${TEAMS}my_teams/`]: { results: MY_TEAMS },
  });
  await store.dispatch(caseMgmtThunks.getDefaultAndMyTeams());
  expect(caseMgmtSelectors.selectSelectedServiceTeamId(store.getState())).toBe(3);
});

test('teams that arrive after their person has signed out are dropped', async () => {
  const { store } = open({ [`GET ${TEAMS}my_teams/`]: { results: MY_TEAMS } });
  const load = store.dispatch(caseMgmtThunks.MyTeams());
  store.dispatch({ type: ACTION_TYPES.USER_LOGOUT });
  await load;
  expect(store.getState().caseMgmt.myServiceTeams).toEqual([]);
});

test('a picker keeps the team that is chosen already, whatever is searched', async () => {
  const [chosen, found] = [MY_TEAMS[0]!, MY_TEAMS[2]!];
  const { server, store } = open({
    [`GET ${TEAMS}`]: ({ query }) => ({
      count: 1,
      results: JSON.stringify(query).includes('eid__EQ') ? [chosen] : [found],
    }),
  });
  const search = caseMgmtThunks.loadServiceTeamByDepartment(60, 'net', 'eid-3');
  expect(await store.dispatch(search)).toEqual([found, chosen]);
  const filters = server.requests.map(({ query }) => query);
  expect(filters).toEqual([
    { qvr_filters: 'eid__EQ=eid-3' },
    { qvr_filters: 'service_department__EQ=60&name__IC=net' },
  ]);
});

test('conditions trade places, and a new first one moves the others down', () => {
  const { store } = open();
  const condition = (id: number) => ({
    id,
    eid: `c${id}`,
    action: 'RESOLVE_TASK',
    service_department: 'd',
    order_of_execution: id,
  });
  const read = () =>
    store
      .getState()
      .caseMgmt.tellwynSearchConditions.list.map(({ eid, order_of_execution: order }) => [
        eid,
        order,
      ]);
  const { createConditionSuccess, loadConditionsSuccess, swapConditionsSuccess } =
    tellwynSearchConditionActions;
  store.dispatch(loadConditionsSuccess([1, 2, 3].map(condition), 'd'));
  store.dispatch(swapConditionsSuccess('c1', 'c3'));
  store.dispatch(swapConditionsSuccess('c1', 'gone'));
  expect(read()).toEqual([
    ['c3', 1],
    ['c2', 2],
    ['c1', 3],
  ]);
  store.dispatch(createConditionSuccess(condition(0), true));
  expect(read()).toEqual([
    ['c0', 0],
    ['c3', 2],
    ['c2', 3],
    ['c1', 4],
  ]);
});

test('the members of a team are each listed once, with one place for somebody new', () => {
  const { store } = open();
  const read = () => store.getState().caseMgmt.teamRelationShip.map(({ id }) => id);
  store.dispatch(caseMgmtActions.loadTeamSuccess([{ id: 1, user: 11 }], 1));
  store.dispatch(caseMgmtActions.startAddMember());
  store.dispatch(caseMgmtActions.startAddMember());
  store.dispatch(caseMgmtActions.addTeamMemberSuccess({ id: 2, user: 12 }));
  store.dispatch(caseMgmtActions.addTeamMemberSuccess({ id: 3, user: 11 }));
  expect(read()).toEqual([2, 'newMember', 'newMember', 3]);
  store.dispatch(caseMgmtActions.cleanMembersList());
  store.dispatch(caseMgmtActions.deleteMemberSuccess(2));
  expect(read()).toEqual([3]);
});

test('an audience is named by the codes of its places, even where one is the id of another', async () => {
  const places = [
    { id: 12, code: 'A', name: 'Attic' },
    { id: 13, code: '12', name: 'Barn' },
  ];
  const answerOne =
    (rows: readonly object[]): TestAnswer =>
    ({ query }) => {
      const wanted = decodeURIComponent(JSON.stringify(query)).match(/__EQ=(\w+)/)?.[1];
      return { results: rows.filter((row) => Object.values(row).map(String).includes(wanted!)) };
    };
  const { store } = open({
    'GET /places/v0.1/locations/': ({ query }) => ({
      results: places.filter(({ code }) => JSON.stringify(query).includes(`code__EQ=${code}"`)),
    }),
    'GET /qvruser/v0.1/department/': answerOne([{ id: 5, name: 'Design' }]),
    'GET /qvruser/v0.1/job_role/': answerOne([{ id: 6, name: 'Carpenter' }]),
  });
  const name = (departments: number[]) =>
    store.dispatch(
      caseMgmtThunks.faqLoadDeptJobLocNames({
        locations: ['A', '12', 'gone'],
        departments,
        job_roles: [6],
      }),
    );
  expect(await name([5])).toEqual({
    departments: { 5: 'Design' },
    job_roles: { 6: 'Carpenter' },
    locations: { Attic: 'Attic', Barn: 'Barn', A: places[0], 12: places[1], 13: 13 },
  });
  await expect(name([99])).rejects.toThrow('99');
});
