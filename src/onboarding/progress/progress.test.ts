import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { SlowServer } from '#/testing/SlowServer';
import type { TestAnswer } from '#/testing/TestServer';
import { formatDeadlineLabel } from '../formatDeadlineLabel';
import { onboardProgressManagerViewActions } from '../managerViewActions';
import { onboardProgressManagerViewThunks } from '../managerViewCommands';
import { performanceThunks } from '../performanceCommands';
import { getPerformanceDetailForUser, selectManagerOnboardingProgress } from './progressSelectors';

const TODO = '/todo/v0.1';
const LIST = `POST ${TODO}/progress_summary/manager_view/`;
const ADA = { id: 5, nickname: 'Ada', last_name: 'Okafor', manager: null };

const listOf = (results: readonly object[], next: string | null = null) => ({
  count: results.length,
  next,
  previous: null,
  results,
});

function open(answers: Record<string, TestAnswer>) {
  const server = new SlowServer({
    'GET /qvruser/v0.1/users/': listOf([ADA]),
    'GET /qvruser/v0.1/users/5/': ADA,
    ...answers,
  });
  const store = createAppStore({ APIcall: server });
  const load = () =>
    store.dispatch(onboardProgressManagerViewThunks.getOnboardProgressManagerView());
  const getList = () => store.getState().onboardProgressManagerView.getOnboardProgressManagerView;
  return { server, store, load, getList };
}

test('a manager’s list goes on where it ended, unless another order was asked for meanwhile', async () => {
  const next = 'https://acme.example/api/todo/v0.1/progress_summary/manager_view/?offset=1';
  const { server, store, load, getList } = open({
    [LIST]: listOf([{ id: 1, user: 5, complete_state_count: 2, normal_state_count: 1 }], next),
    [`POST ${next}`]: listOf([{ id: 2, user: 5 }]),
  });
  load();
  await vi.waitFor(() => expect(getList().values).toHaveLength(1));
  expect(selectManagerOnboardingProgress(store.getState())).toMatchObject([
    { user: ADA, progress: { completed: 2, total: 3 } },
  ]);

  const loadNext = () =>
    store.dispatch(onboardProgressManagerViewThunks.getNextOnboardProgressManagerView());
  loadNext();
  loadNext();
  await vi.waitFor(() => expect(getList().isLoadingNext).toBe(false));
  expect(getList().values?.map(({ id }) => id)).toEqual([1, 2]);
  expect(server.requests.filter(({ path }) => path === next)).toMatchObject([
    { data: { activity_recipients: ['NEW_HIRE'] }, query: undefined },
  ]);

  load();
  await vi.waitFor(() => expect(getList().pagination.next).toBe(next));
  server.isSlow = true;
  loadNext();
  store.dispatch(onboardProgressManagerViewActions.setSortBy('user__start_date'));
  load();
  await vi.waitFor(() => expect(server.held).toHaveLength(2));
  server.isSlow = false;
  for (const release of server.held.toReversed()) release();
  await vi.waitFor(() => expect(getList().isLoading).toBe(false));
  expect(getList().values?.map(({ id }) => id)).toEqual([1]);
});

test('a person’s activities bring a manager’s outdated list up to date; what came too late changes nothing', async () => {
  const { server, store, load, getList } = open({
    [LIST]: listOf([{ id: 1, user: 5, complete_state_count: 1, normal_state_count: 1 }]),
    [`GET ${TODO}/progress/`]: listOf([
      { id: 71, todo: 9, state: 'COMPLETE' },
      { id: 72, todo: 9, state: 'NORMAL' },
      { id: 73, todo: 8, state: 'WARNING' },
    ]),
    [`GET ${TODO}/template/`]: listOf([{ id: 9, eid: 'nine', title: 'Read' }]),
    [`GET ${TODO}/progress_summary/`]: listOf([{ id: 1, scheduled_state_count: 4 }]),
  });
  const countLists = () => server.requests.filter(({ path }) => path.includes('manager_view'));
  const open5 = () => store.dispatch(performanceThunks.loadPerformanceDetailList(5, 'NEW_HIRE'));
  load();
  await vi.waitFor(() => expect(getList().values).toHaveLength(1));
  await open5();
  // What is due soon isn't counted by either side.
  expect(countLists()).toHaveLength(1);
  const activities = getPerformanceDetailForUser(store.getState(), 5);
  expect(activities.map(({ template, state, count }) => template?.title ?? count ?? state)).toEqual(
    ['Read', 'Read', 'WARNING', 4],
  );

  store.dispatch(
    onboardProgressManagerViewActions.getOnboardProgressManagerViewSuccess([{ id: 1, user: 5 }], {
      next: null,
      prev: null,
    }),
  );
  await open5();
  expect(countLists()).toHaveLength(2);

  const late = open5();
  store.dispatch(performanceThunks.closePerformanceDetail());
  expect(await late).toBe('dropped');
  const { performance, template } = store.getState().onboardActivity;
  expect([performance.isLoading, template.items]).toEqual([false, []]);
  await expect(store.dispatch(performanceThunks.loadPerformanceDetailList(5))).rejects.toThrow(
    'error - No type has been passed',
  );
});

test('a search for people is sent as the server reads it, and only the newest counts', async () => {
  const { server, store } = open({
    [`GET ${TODO}/progress_summary/`]: ({ query }) =>
      listOf([{ id: JSON.stringify(query).includes('R%26D') ? 2 : 1, user: 5 }]),
  });
  const older = store.dispatch(performanceThunks.loadPerformanceList({ offset: 0 }));
  store.dispatch({ type: 'SET_TERM_SEARCH_PERFORMANCE_ACTIVITY', term: 'R&D' });
  const newer = store.dispatch(performanceThunks.loadPerformanceList({ offset: 0 }));
  expect([await older, await newer]).toMatchObject(['dropped', [{ id: 2 }]]);
  expect(store.getState().onboardActivity.performance).toMatchObject({
    isSearching: false,
    list: [{ id: 2 }],
  });
  expect(server.requests[1]?.query).toMatchObject({
    limit: 24,
    qvr_filters:
      'type__EQ=NEW_HIRE&user.nickname__IC=R%26D&ORuser.last_name__IC=R%26D&status__!EQ=ARCHIVED',
  });
});

beforeEach(() => void vi.useFakeTimers({ now: Date.UTC(2026, 4, 4, 12), toFake: ['Date'] }));
afterEach(() => void vi.useRealTimers());

test.each([
  [undefined, 'No due date'],
  ['2026-05-04T12:00:00Z', 'A few minutes Remaining'],
  ['2026-05-04T11:59:00Z', 'A few minutes Overdue'],
  ['2026-05-04T13:00:00Z', '1 Hour Remaining'],
  ['2026-05-05T12:30:00Z', '1 day Remaining'],
  ['2026-05-02T09:00:00Z', '2 days 3 Hours Overdue'],
])('an activity that is due at %s: %s', (deadline, label) => {
  expect(formatDeadlineLabel({ deadline })).toBe(label);
});
