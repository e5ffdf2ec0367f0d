import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { createHttpFailure } from '#/backend/http/httpFailure';
import type { Command } from '#/core/store/command';
import { TestServer } from '#/testing/TestServer';
import { departmentThunks } from './departmentCommands';
import { tellwynSearchConditionThunks } from './searchConditionCommands';
import { substateThunks } from './substateCommands';
import { teamThunks } from './teamCommands';

const category = { display_name: 'Lamps', classification: 1, response_sla: 1, resolve_sla: 1 };
const condition = { action: 'RESOLVE_TASK', service_department: 'e3', order_of_execution: 0 };

test.each<[string, string, Command<Promise<object>>, object]>([
  [
    'category',
    '/task/v0.1/categories/',
    departmentThunks.createTaskCategory(3, { ...category, teams: [] }),
    { id: 7, name: 'Lamps', service_department: 3 },
  ],
  [
    'condition',
    '/case_mgmt/v0.1/conditions/',
    tellwynSearchConditionThunks.createCondition({ ...condition, order_at_bottom: true }),
    { ...condition, id: 7, task_type: null, order_at_bottom: false, order_of_execution: 1 },
  ],
])('a %s is there once though the first answer was lost', async (_kind, path, create, row) => {
  const stored: object[] = [];
  const server = new TestServer({
    [`GET ${path}`]: () => ({ count: 1, next: null, results: stored }),
    [`POST ${path}`]: () => {
      stored.push(row);
      throw createHttpFailure('No answer', { url: '' });
    },
  });
  const { dispatch } = createAppStore({ APIcall: server });
  await expect(dispatch(create)).rejects.toThrow('No answer');
  expect(await dispatch(create)).toMatchObject(row);
  expect(stored).toHaveLength(1);
});

const waiting = { label: 'Waiting', parent: 'open', service_team: 't1', task_type: 'incident' };

test.each<[string, string, Command<Promise<object>>, object]>([
  [
    'substate for another type of cases',
    '/task/v0.1/task_sub_status/',
    substateThunks.addSubstate({
      ...waiting,
      order: 1,
      sub_status: 'Waiting',
      task_type: 'request',
    }),
    waiting,
  ],
  [
    'team of another department',
    '/case_mgmt/v0.1/service_team/',
    teamThunks.createNewTeam(
      { classification: 1, description: 'Lamps', team_lead: 5, team_name: 'First line' },
      3,
    ),
    { name: 'First line', service_department: 2, sys_date_created: new Date().toISOString() },
  ],
])('a %s is made though one has its name, and the first try never arrived', async (...row) => {
  const [, path, create, other] = row;
  let tries = 0;
  const server = new TestServer({
    [`GET ${path}`]: { count: 1, next: null, results: [{ ...other, id: 7 }] },
    [`POST ${path}`]: ({ data }) => {
      tries += 1;
      if (tries === 1) throw createHttpFailure('No answer', { url: '' });
      return {
        ...(data as object),
        id: 8,
        team_members: [{ id: 1, user: 5, auth_group: 'SERVICE_LEAD' }],
      };
    },
  });
  const { dispatch } = createAppStore({ APIcall: server });
  await expect(dispatch(create)).rejects.toThrow('No answer');
  expect(await dispatch(create)).toMatchObject({ id: 8 });
});
