import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { createHttpFailure } from '#/backend/http/httpFailure';
import type { Command } from '#/core/store/command';
import { TestServer } from '#/testing/TestServer';
import { departmentThunks } from './departmentCommands';
import { tellwynSearchConditionThunks } from './searchConditionCommands';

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
    tellwynSearchConditionThunks.createCondition(condition),
    { ...condition, id: 7, task_type: null, order_of_execution: 1 },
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
