/*
 * Runs whole exports against a test server and fake timers, one that succeeds and one that fails.
 * Both must stop asking, cancel the job once and give the right result.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { TestServer } from '#/testing/TestServer';
import { exportInteractions } from './exportInteractions';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const RUNNING = { status: 'IN_PROGRESS' };

test.each([
  ['is done', { status: 'COMPLETED', sys_custom_fields: { file: '/file.csv' } }, '/file.csv', 0],
  ['fails', { status: 'FAILED', result_details: { message: 'Too many rows' } }, undefined, 1],
])('an export that %s ends, and so does its job', async (_name, end, file, toasts) => {
  // Counts the status requests. The first two are told that the job is running, and the third gets
  // its end.
  let questions = 0;
  const server = new TestServer({
    'GET /tellwyn/v0.1/report9_data/csv/': { id: 7 },
    'GET /common/v0.1/job_status/7/': () => ((questions += 1) < 3 ? RUNNING : end),
  });
  const store = createAppStore({ APIcall: server });
  const exported = store.dispatch(exportInteractions({}, new AbortController().signal));
  // With ten seconds before each question, they fall at 10 and 20 seconds. The third is due at 30.
  await vi.advanceTimersByTimeAsync(29_000);
  expect(questions).toBe(2);
  // This leaves time for several more questions, so a count of three proves that the polling has
  // stopped.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await exported).toBe(file);
  expect(questions).toBe(3);
  expect(server.requests.filter(({ path }) => path.endsWith('/7/cancel/'))).toHaveLength(1);
  expect(store.getState().toastNotifications.map(({ message }) => message)).toEqual(
    toasts > 0 ? ['Too many rows'] : [],
  );
});
