import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { createHttpFailure } from '#/backend/http/httpFailure';
import { TestServer } from '#/testing/TestServer';
import { departmentThunks } from './departmentCommands';

test('a category is there once though the first answer was lost', async () => {
  const stored: object[] = [];
  const server = new TestServer({
    'GET /task/v0.1/categories/': () => ({ count: 1, next: null, results: stored }),
    'POST /task/v0.1/categories/': () => {
      stored.push({ id: 7, name: 'Lamps', service_department: 3 });
      throw createHttpFailure('No answer', { url: '' });
    },
  });
  const { dispatch } = createAppStore({ APIcall: server });
  const values = { display_name: 'Lamps', classification: 1, response_sla: 1, resolve_sla: 1 };
  const press = () => dispatch(departmentThunks.createTaskCategory(3, { ...values, teams: [] }));
  await expect(press()).rejects.toThrow('No answer');
  expect(await press()).toMatchObject({ id: 7, name: 'Lamps' });
  expect(stored).toHaveLength(1);
});
