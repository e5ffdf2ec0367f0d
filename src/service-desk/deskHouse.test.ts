import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { createHttpFailure } from '#/backend/http/httpFailure';
import { readCreated } from '#/backend/http/partlyCreated';
import { ACTION_TYPES } from '#/core/actionTypes';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { caseMgmtActions } from './caseMgmtActions';
import { departmentThunks } from './departmentCommands';
import type { DepartmentValues } from './departmentValues';
import { tellwynSearchConditionThunks } from './searchConditionCommands';
import { substateThunks } from './substateCommands';
import { searchTeamClassifications } from './teamClassificationCommands';
import { teamThunks } from './teamCommands';
import { teamMemberThunks } from './teamMemberCommands';

const DESK = '/case_mgmt/v0.1';
const PEOPLE = {
  'GET /qvruser/v0.1/users/': { count: 0, next: null, previous: null, results: [] },
};

function open(answers: Record<string, TestAnswer>) {
  const server = new TestServer({ ...PEOPLE, ...answers });
  const store = createAppStore({ APIcall: server });
  const listChanges = () =>
    server.requests.flatMap(({ method, path, data }) =>
      method === 'GET' ? [] : [[`${method} ${path.replace(`${DESK}/`, '')}`, data]],
    );
  return { store, listChanges };
}

const VALUES: DepartmentValues = {
  display_name: 'Workshop',
  service_department: 'IT',
  description: '',
  technical_contact: 12,
  default_task_type: null,
  loc_display_preference: 'none',
  route_to: 'QUARVEL',
};

test('a department whose creation fails half-way is known, so that it can be completed', async () => {
  const { store } = open({
    [`POST ${DESK}/service_department/`]: { id: 9, technical_contact: 12 },
    [`POST ${DESK}/service_department_route/`]: 500,
  });
  const creation = store.dispatch(departmentThunks.createNewDepartment(VALUES));
  const failure: unknown = await creation.catch((error: unknown) => error);
  expect(readCreated(failure)).toEqual({ id: 9, technical_contact: 12 });
  expect(store.getState().caseMgmt.serviceDepartment).toMatchObject({ isLoading: false, list: [] });
});

test('whoever was the contact of a department before loses its rights, whomever the answer names', async () => {
  const { store, listChanges } = open({
    [`PATCH ${DESK}/service_department/9/`]: { id: 9, technical_contact: { id: 12 } },
    [`PUT ${DESK}/service_department_route/3/`]: {},
    [`POST ${DESK}/service_department/9/remove_user_from_group/`]: {},
    [`POST ${DESK}/service_department/9/add_user_to_group/`]: { id: 9, technical_contact: 12 },
  });
  store.dispatch(
    caseMgmtActions.loadServiceDepartmentSuccess([{ id: 9, technical_contact: 11 }], 1),
  );
  const ids = { serviceDepartmentID: 9, serviceDepartmentRouteID: 3 };
  await store.dispatch(departmentThunks.editDepartment(VALUES, ids));
  expect(listChanges()).toEqual([
    ['PATCH service_department/9/', VALUES],
    ['PUT service_department_route/3/', { route_to: 'QUARVEL' }],
    ['POST service_department/9/remove_user_from_group/', { user: 12 }],
    ['POST service_department/9/remove_user_from_group/', { user: 11 }],
    ['POST service_department/9/add_user_to_group/', { user: 12 }],
  ]);
});

test('an agent who becomes lead of their team is its agent no longer', async () => {
  const members = [
    { id: 1, user: 11, auth_group: 'SERVICE_LEAD' },
    { id: 2, user: 12, auth_group: 'SERVICE_AGENT' },
  ];
  const team = { id: 7, name: 'Saws', team_lead: 12, team_members: members };
  const { store, listChanges } = open({
    [`PATCH ${DESK}/service_team/7/`]: team,
    [`GET ${DESK}/service_team/7/`]: { ...team, team_members: [{ id: 5, user: 12 }] },
    [`POST ${DESK}/service_team/7/remove_membership/`]: {},
    [`POST ${DESK}/service_team/7/change_direct_linked_team_lead/`]: {},
    [`POST ${DESK}/service_team/7/send_invitation/`]: {},
  });
  const values = { team_name: 'Saws', classification: 3, description: '', team_lead: 12 };
  await store.dispatch(teamThunks.updateOneTeam(values, 7, 9));
  expect(listChanges().slice(1)).toEqual([
    ['POST service_team/7/remove_membership/', { team_relationship_id: 2 }],
    ['POST service_team/7/change_direct_linked_team_lead/', { team_lead: 12 }],
    ['POST service_team/7/send_invitation/', { team_relationship_id: 5 }],
  ]);
});

test('somebody whom a colleague has added meanwhile is not added twice, and may come back after leaving', async () => {
  const member = { id: 4, user: 12, auth_group: 'SERVICE_AGENT' };
  let members = [member];
  const { store, listChanges } = open({
    [`GET ${DESK}/service_team/7/`]: () => ({ id: 7, name: 'Saws', team_members: members }),
    [`POST ${DESK}/service_team/7/create_membership/`]: () => {
      members = [member];
      return null;
    },
    [`POST ${DESK}/service_team/7/send_invitation/`]: {},
  });
  const values = { name: 12, role: 'SERVICE_AGENT', faqAdmin: false } as const;
  const add = () => store.dispatch(teamMemberThunks.addNewMemberToTeam(values, 7));
  expect(await add()).toEqual({ alreadyExist: true });
  expect(listChanges()).toEqual([]);
  members = [];
  expect(await add()).toEqual({ alreadyExist: null });
  expect(listChanges().at(-1)).toEqual([
    'POST service_team/7/send_invitation/',
    { team_relationship_id: 4 },
  ]);
});

test('who has joined a team although the answer got lost is invited by the next try, and by no other', async () => {
  const members = [{ id: 3, user: 11, auth_group: 'SERVICE_LEAD' }];
  const { store, listChanges } = open({
    [`GET ${DESK}/service_team/7/`]: () => ({ id: 7, name: 'Saws', team_members: [...members] }),
    [`POST ${DESK}/service_team/7/create_membership/`]: ({ data }) => {
      members.push({ id: 4, ...(data as { user: number; auth_group: string }) });
      throw createHttpFailure('No answer', { url: '' });
    },
    [`POST ${DESK}/service_team/7/send_invitation/`]: {},
  });
  const add = (name: number, role: 'SERVICE_AGENT' | 'SERVICE_LEAD') =>
    store.dispatch(teamMemberThunks.addNewMemberToTeam({ name, role, faqAdmin: false }, 7));
  await expect(add(12, 'SERVICE_AGENT')).rejects.toThrow('No answer');
  expect(await add(11, 'SERVICE_LEAD')).toEqual({ alreadyExist: true });
  expect(await add(12, 'SERVICE_LEAD')).toEqual({ alreadyExist: true });
  expect(await add(12, 'SERVICE_AGENT')).toEqual({ alreadyExist: null });
  expect(await add(12, 'SERVICE_AGENT')).toEqual({ alreadyExist: true });
  expect(listChanges().slice(1)).toEqual([
    ['POST service_team/7/send_invitation/', { team_relationship_id: 4 }],
  ]);
});

test('whoever takes themselves out of a team is out, though their own record can not be read', async () => {
  const { store } = open({
    [`GET ${DESK}/service_team/7/`]: { id: 7, name: 'Saws', team_lead: 11 },
    [`POST ${DESK}/service_team/7/remove_membership/`]: {},
    'GET /qvruser/v0.1/users/12/': 500,
  });
  store.dispatch({ type: ACTION_TYPES.APP_BOOTSTRAP_SUCCESS, bootstrapData: {}, me: { id: 12 } });
  store.dispatch(caseMgmtActions.loadTeamSuccess([{ id: 4, user: 12 }], 1));
  await store.dispatch(teamMemberThunks.deleteRelationMember(4, 7));
  expect(store.getState().caseMgmt.teamRelationShip).toEqual([]);
});

test('only kinds of teams of the own department are offered, whatever was typed', async () => {
  const kind = (id: number, service_department: string) => ({
    id,
    name: 'Pay',
    service_department,
  });
  const results = [kind(1, 'HR'), kind(2, 'FINANCE')];
  const { store } = open({
    [`GET ${DESK}/service_team_classification/`]: { count: 2, next: null, previous: null, results },
  });
  const search = searchTeamClassifications({ searchQuery: 'pay roll', departmentName: 'HR' });
  expect(await store.dispatch(search)).toEqual([kind(1, 'HR')]);
});

test('what ends when the list of another team or department is open leaves that list alone', async () => {
  const listOf = (id: number) => ({ count: 1, next: null, previous: null, results: [{ id }] });
  const lead = { id: 4, user: 12, auth_group: 'SERVICE_LEAD' };
  const { store, listChanges } = open({
    [`GET ${DESK}/conditions/`]: listOf(1),
    [`DELETE ${DESK}/conditions/5/`]: {},
    [`GET ${DESK}/service_team/`]: listOf(2),
    [`POST ${DESK}/service_team/`]: { id: 7, name: 'Saws', team_lead: 12, team_members: [lead] },
    [`POST ${DESK}/service_team/7/send_invitation/`]: {},
    'GET /task/v0.1/task_sub_status/': listOf(3),
    'POST /task/v0.1/task_sub_status/': { id: 8 },
  });
  const { deleteCondition, loadConditions } = tellwynSearchConditionThunks;
  const team = { team_name: 'Saws', classification: 3, description: '', team_lead: 12 };
  const substate = { label: 'Dull', sub_status: 'Dull', service_team: 'first', order: 1 };
  await Promise.all([
    store.dispatch(deleteCondition(5, 'first')),
    store.dispatch(loadConditions('second')),
    store.dispatch(teamThunks.createNewTeam(team, 1)),
    store.dispatch(teamThunks.LoadTeamByDepartment({ serviceDepartmentID: 2 })),
    store.dispatch(substateThunks.addSubstate(substate)),
    store.dispatch(substateThunks.loadSubstates({ serviceTeamEID: 'second' })),
  ]);
  expect(listChanges()).toHaveLength(4);
  const { tellwynSearchConditions, serviceDepartmentTeam, serviceTeam } = store.getState().caseMgmt;
  expect(tellwynSearchConditions).toMatchObject({
    list: [{ id: 1 }],
    serviceDepartmentEID: 'second',
  });
  expect(serviceDepartmentTeam).toMatchObject({ count: 1, list: [{ id: 2 }], isLoading: false });
  expect(serviceTeam).toMatchObject({ substates: { list: [{ id: 3 }] }, isLoading: false });
});

test('a substate of the next page moves up for one that is deleted', async () => {
  let rows = Array.from({ length: 26 }, (_, id) => ({ id, service_team: 'saws' }));
  const { store } = open({
    'GET /task/v0.1/task_sub_status/': () => ({ count: rows.length, results: rows.slice(0, 25) }),
    'DELETE /task/v0.1/task_sub_status/3/': () => {
      rows = rows.filter(({ id }) => id !== 3);
      return {};
    },
  });
  await store.dispatch(substateThunks.loadSubstates({ serviceTeamEID: 'saws', limit: 25 }));
  const read = () => store.getState().caseMgmt.serviceTeam.substates;
  await store.dispatch(substateThunks.removeSubstate(read().list[3]!, 25, 0));
  await expect.poll(() => read().list.map(({ id }) => id)).toContain(25);
  expect(read()).toMatchObject({ count: 25, list: { length: 25 } });
});
