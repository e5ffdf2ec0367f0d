import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { createHttpFailure } from '#/backend/http/httpFailure';
import { TestServer } from '#/testing/TestServer';
import { creationThunks } from './creationCommands';

const { postGroup, postPlacement, postSchedule, postTemplate } = creationThunks;

test.each([
  ['template', () => postTemplate({ title: 'Read', activity_type: 'offboarding' })],
  ['schedule', () => postSchedule({ name: 'First weeks', description: 'For all', groups: [] })],
  ['schedule_to_template', () => postPlacement({ interval: 40, schedule: 5, template: 1 })],
])(
  'a %s is made once, though the answer was lost and somebody presses again',
  async (kind, post) => {
    const stored: object[] = [];
    const server = new TestServer({
      [`POST /todo/v0.1/${kind}/`]: ({ data }) => {
        const now = new Date().toISOString();
        const dates = { sys_date_created: now, sys_date_updated: now };
        stored.push({ id: 7, status: 'DRAFT', ...dates, ...(data as object) });
        throw createHttpFailure('Connection lost', { url: kind });
      },
      [`GET /todo/v0.1/${kind}/`]: () => ({ count: 1, next: null, results: stored }),
    });
    const { dispatch } = createAppStore({ APIcall: server });
    await expect(dispatch<Promise<unknown>>(post())).rejects.toThrow('Connection lost');
    await expect(dispatch<Promise<unknown>>(post())).resolves.toMatchObject({ id: 7 });
    expect(stored).toHaveLength(1);
  },
);

test('a copy that never arrived is made by the next try, though its original says the same', async () => {
  const data = { name: 'First weeks', description: 'For all' };
  let tries = 0;
  const server = new TestServer({
    'POST /todo/v0.1/schedule/': () => {
      tries += 1;
      if (tries === 1) throw createHttpFailure('Connection lost', { url: '' });
      return { ...data, id: 8 };
    },
    'GET /todo/v0.1/schedule/': {
      count: 1,
      next: null,
      results: [{ ...data, id: 7, status: 'DRAFT' }],
    },
  });
  const { dispatch } = createAppStore({ APIcall: server });
  await expect(dispatch(postSchedule(data, 7))).rejects.toThrow('Connection lost');
  expect(await dispatch(postSchedule(data, 7))).toMatchObject({ id: 8 });
});

test('a group is found again in whatever order the server keeps its places', async () => {
  const known = { id: 1, departments: [1, 30, 4] };
  const server = new TestServer({
    'POST /todo/v0.1/schedule/5/groups/': () => {
      throw createHttpFailure('Connection lost', { url: '' });
    },
    'GET /todo/v0.1/schedule/5/': { id: 5, groups: [known, { ...known, id: 2 }] },
  });
  const { dispatch } = createAppStore({ APIcall: server });
  const post = () => dispatch(postGroup(5, { departments: [30, 4, 1] }, [known]));
  await expect(post()).rejects.toThrow('Connection lost');
  expect(await post()).toMatchObject({ id: 2 });
});
