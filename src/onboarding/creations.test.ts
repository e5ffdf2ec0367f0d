import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { createHttpFailure } from '#/backend/http/httpFailure';
import { TestServer } from '#/testing/TestServer';
import { creationThunks } from './creationCommands';

const { postPlacement, postSchedule, postTemplate } = creationThunks;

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
