/*
 * Runs the report commands against a real store and a test server, with fake timers in place of
 * the waiting between questions to a job. Each test makes its own store, but `rowLoads` belongs to
 * the module of the commands and isn't renewed with it. The tests cover loads that overtake each
 * other, jobs that fail, lists that need no job, the price of a call, and files that are slow to
 * appear.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import type { ApiCallOptions, HttpMethod } from '#/backend/http/httpTypes';
import { catchSavedFiles } from '#/testing/catchSavedFiles';
import { TestServer } from '#/testing/TestServer';
import { reportThunks } from './reportCommands';
import { REPORT_DEFINITIONS } from './reportDefinitions';

const MONTH = { start_date: '2021-02-22', end_date: '2021-03-20' } as const;
const WEEKLY = { ...MONTH, freq: 'WEEKLY' } as const;
const DAILY = { ...MONTH, freq: 'DAILY' } as const;
const { interactions, returnInvestment } = REPORT_DEFINITIONS;

// The clock has to be replaced before a command sets its first timer, or advancing it later would
// not reach that timer.
beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const complete = (...data: object[]) => ({
  status: 'COMPLETED',
  result_details: { result: { data } },
});
/**
 * The total is always 10, so the percentage is ten times the count: 4 gives 40 and 5 gives 50.
 */
const row = (start_date: string, count: number) => ({
  start_date,
  'Non Chit Chat Interactions': count,
  'Total Tellwyn Interactions': 10,
});
const readLast = async (saved: ReturnType<typeof catchSavedFiles>) => {
  const { name, data } = saved.at(-1) ?? {};
  // By default a decoder swallows the byte order mark; with `ignoreBOM` it stays in the text, so
  // that a test can see whether the file has one.
  const decoder = new TextDecoder('utf-8', { ignoreBOM: true });
  return [name, decoder.decode(await data?.arrayBuffer())];
};

test('only the report that was asked for last is shown, and a file has the rows of its own job', async () => {
  const saved = catchSavedFiles();
  const calls: Record<string, number> = {};
  /** Ends after so many questions. */
  const work =
    (name: string, questions: number, ...data: object[]) =>
    () => {
      calls[name] = (calls[name] ?? 0) + 1;
      // With 4 questions the first three answers are "IN_PROGRESS" and the fourth brings the rows.
      return calls[name] < questions ? { status: 'IN_PROGRESS' } : complete(...data);
    };
  const server = new TestServer({
    'GET /reporting/v0.1/templates/tellwyn_interactions_report/': ({ query }) => ({
      status_url: `/job/${(query as typeof WEEKLY).freq}/`,
    }),
    'GET /reporting/v0.1/templates/call_deflection_csv/': { status_url: '/job/file/' },
    'GET /job/WEEKLY/': work('weekly', 4, row('2021-03-01', 99)),
    'GET /job/DAILY/': work(
      'daily',
      2,
      row('2021-03-01', 4),
      row('2021-03-02', 5),
      row('2021-03-03', 6),
    ),
    'GET /job/file/': work('file', 3, { Employee: 'Ada' }),
  });
  const store = createAppStore({ APIcall: server });
  // `startJob` gives `undefined` when the job has started, and only then does `??` go on to wait
  // for it. A "dropped" start is the result as it is.
  const load = async (query: typeof WEEKLY | typeof DAILY) =>
    (await store.dispatch(reportThunks.startJob(query, interactions))) ??
    store.dispatch(reportThunks.updateJobStatus(query, interactions));

  const weekly = load(WEEKLY);
  // Time for the weekly job to start and for its address to be read, since the file's job writes
  // its own address to the same `jobStatusUrl`.
  await vi.advanceTimersByTimeAsync(100);
  const file = store.dispatch(reportThunks.exportData(WEEKLY, returnInvestment));
  await vi.advanceTimersByTimeAsync(100);
  const daily = load(DAILY);
  await vi.advanceTimersByTimeAsync(12_000);
  // The daily report takes the place of the weekly one, which ends as "dropped" before its 99 can
  // be stored. The file isn't part of `rowLoads`, so it is finished although a report began after
  // it.
  expect(await Promise.all([weekly, daily, file])).toEqual(['dropped', undefined, undefined]);
  // The server sent three days but two are kept, and the summary compares these two, 4 and 5. The
  // arrays must have the same length to match.
  expect(store.getState().adminReports).toMatchObject({
    isLoadingData: false,
    data: [{ start_date: 'Mar 01 2021', percent: 40 }, { percent: 50 }],
    summary: { lastWeek: { count: 4 }, thisWeek: { count: 5 } },
  });
  expect(await readLast(saved)).toEqual(['Return-Of-Investment.csv', '\uFEFFEmployee\r\nAda\r\n']);
});

test('a report that fails says why, and nobody waits for the one before', async () => {
  // The handler reads this variable at each request, so the test can change what the next start of
  // a job gets; a number is answered as a failure with that status.
  let start: object | number = { status_url: '/job/1/' };
  const server = new TestServer({
    'GET /reporting/v0.1/templates/': ({ query }) => ({
      results: JSON.stringify(query).includes('eid__EQ=known') ? [{ id: 7 }] : [],
    }),
    'GET /reporting/v0.1/templates/7/get_report/': () => start,
    'GET /job/1/': { status: 'FAILED', result_details: { message: 'Too many rows' } },
    'GET /job/2/': { status: 'IN_PROGRESS' },
  });
  const store = createAppStore({ APIcall: server });
  const { newTopics } = REPORT_DEFINITIONS;
  await expect(store.dispatch(reportThunks.getID('unknown'))).rejects.toThrow('report');
  // `newTopics` has no `custom_url`, so `startJob` needs the 7 that this puts into the state for
  // its address.
  await store.dispatch(reportThunks.getID('known'));
  await store.dispatch(reportThunks.startJob(WEEKLY, newTopics));
  const update = () => store.dispatch(reportThunks.updateJobStatus(WEEKLY, newTopics));
  await expect(update()).rejects.toThrow('Too many rows');
  expect(store.getState().adminReports.error).toMatchObject({ message: 'Too many rows' });

  start = { status_url: '/job/2/' };
  await store.dispatch(reportThunks.startJob(WEEKLY, newTopics));
  // This wait is left open on purpose: its job never ends, and the next start has to release the
  // page from it.
  void update();
  start = 500;
  await expect(store.dispatch(reportThunks.startJob(DAILY, newTopics))).rejects.toThrow('500');
  expect(store.getState().adminReports).toMatchObject({ isLoadingData: false, jobStatusUrl: null });
  // The address is checked before `loadDataStart`, so this rejection isn't stored and the error
  // with status 500 stays.
  await expect(update()).rejects.toThrow('An URL must be provided');
  // Gives the abandoned wait time to ask again, to show that it doesn't touch the stored error.
  await vi.advanceTimersByTimeAsync(3000);
  expect(store.getState().adminReports.error).toMatchObject({ status: 500 });
});

test('a list that is at hand comes at once, or only what leads it', async () => {
  const periods = [{ Values: [{ keywords: 'vpn' }, { keywords: 'mail' }] }, { Values: [] }];
  const server = new TestServer({
    'GET /reporting/v0.1/templates/keyword_interactions_report/': { data: periods },
  });
  const store = createAppStore({ APIcall: server });
  const load = (isSummary: boolean) =>
    store.dispatch(reportThunks.loadGridData(WEEKLY, REPORT_DEFINITIONS.keywords, isSummary));
  expect(await load(false)).toEqual(periods);
  await load(true);
  // The first record of each period counts, so "mail" is left out, and a period without records
  // gives `null`.
  const summary = { lastWeek: { keywords: 'vpn' }, percent: null, thisWeek: null };
  expect(store.getState().adminReports).toMatchObject({ summary, isLoadingData: false });
});

test('without a price of a call one is assumed, after people have heard of it', async () => {
  const server = new TestServer({
    'GET /config/v0.1/configuration/deflected_cost_savings_coefficient/': { value: 0 },
  });
  const store = createAppStore({ APIcall: server });
  // The first call rejects to make the missing price known; the second gives 1 without asking the
  // server again, hence the single request.
  await expect(store.dispatch(reportThunks.getCallCost())).rejects.toThrow('not defined');
  expect(await store.dispatch(reportThunks.getCallCost())).toBe(1);
  expect(server.requests).toHaveLength(1);
});

test('the file of interactions is asked for until it is there, but not for ever', async () => {
  const saved = catchSavedFiles();
  /** Sends the file with the given answer. */
  class FileServer extends TestServer {
    files = 0;
    readyAt = 3;
    override async doRequest<Body>(method?: HttpMethod, options?: ApiCallOptions<Body>) {
      const answer = await super.doRequest(method, options);
      // Only requests for a blob count as attempts at the file; other answers pass unchanged.
      if (options?.responseType !== 'blob') return answer;
      this.files += 1;
      // With `readyAt` 3 the first two attempts keep the type of the ordinary answer, and the
      // third is the first to be "text/csv".
      const type = this.files >= this.readyAt ? 'text/csv' : answer.type;
      return { ...answer, type, body: new Blob(['a'], { type: `${type};charset=utf-8` }) as Body };
    }
  }
  const server = new FileServer();
  const store = createAppStore({ APIcall: server });
  const download = store.dispatch(reportThunks.downloadReportByType('2021-03-01', '2021-03-09'));
  // The flag is set while the command is being dispatched, before any timer has moved.
  expect(store.getState().adminReports.isLoadingReport).toBe(true);
  await vi.advanceTimersByTimeAsync(1000);
  await download;
  expect(await readLast(saved)).toEqual(['Tellwyn-Interaction-Report.csv', 'a']);

  // The file would be there at attempt 101, just after the command has given up at 100.
  Object.assign(server, { files: 0, readyAt: 101 });
  const slow = store.dispatch(reportThunks.downloadReportByType('2021-03-01', '2021-03-09', 9));
  // The handler is attached before the clock moves; otherwise the rejection would come while
  // nobody listens for it.
  const end = slow.catch(String);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await end).toMatch('too much time');
  expect(server.files).toBe(100);
  expect(store.getState().adminReports.isLoadingReport).toBe(false);
  expect(saved).toHaveLength(1);
});
