/*
 * Runs the commands of the cases report against a real store and a test server, with faked timers
 * so that the waiting between polls costs no real time. The first test overlaps three runs and
 * expects that just the last one reaches the state. The second lets a run time out and then fail
 * twice in one store, reading the newest toast each time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { passOver } from '#/core/store/passOver';
import { TestServer } from '#/testing/TestServer';
import { csvCasesReportThunks } from './csvCasesReportCommands';

const { cancelCsvCasesReport, downloadCsvCasesReport, resetReport } = csvCasesReportThunks;

const QUERY = {
  start_date: '2027-01-01',
  end_date: '2027-02-01',
  show_order_items: false,
  show_discarded_cases: true,
  show_custom_case_fields: false,
};
const START = 'GET /reporting/v0.1/templates/tellwyn_case_report/';
/**
 * Polls ask for a job under this path, without the `/api` of the `status_url`. The finished job is
 * read once more at the `status_url` itself, so job 3 is listed under both.
 */
const job = (id: number) => `GET /common/v0.1/job_status/${id}/`;

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test('only the file that was asked for last is offered, whatever becomes of those given up', async () => {
  let started = 0;
  const done = (file: string) => ({
    status: 'COMPLETED',
    result_details: { tellwyn_case_report: file, message: 'Ready' },
  });
  let second = { status: 'IN_PROGRESS' };
  const server = new TestServer({
    [START]: () => ({ status_url: `/api/common/v0.1/job_status/${(started += 1)}/` }),
    [job(1)]: done('/1.csv'),
    // A function, so that each poll reads what `second` holds by then.
    [job(2)]: () => second,
    [job(3)]: done('/3.csv'),
    'GET /api/common/v0.1/job_status/3/': done('/3.csv'),
    'POST /common/v0.1/job_status/2/cancel/': { msg: 'Cancelled' },
  });
  const store = createAppStore({ APIcall: server });
  const getReport = () => store.getState().csvCasesReport;

  // The first is given up before it has begun, the second while it is being made.
  const runs = [store.dispatch(downloadCsvCasesReport(QUERY))];
  store.dispatch(resetReport());
  runs.push(store.dispatch(downloadCsvCasesReport(QUERY)));
  await vi.advanceTimersByTimeAsync(100);
  expect(getReport()).toMatchObject({ isLoading: true, jobID: '2' });
  store.dispatch(resetReport());
  runs.push(store.dispatch(downloadCsvCasesReport(QUERY)));
  await store.dispatch(cancelCsvCasesReport('2'));
  second = { status: 'FAILED' };
  await vi.advanceTimersByTimeAsync(1000);

  // When the cancelling of job 2 is answered, the state must already name job 3: with `null` or
  // '2' there, the command would reset and drop the third run too.
  expect(await Promise.all(runs)).toEqual(['dropped', 'dropped', undefined]);
  expect(getReport()).toEqual({
    downloadURL: '/3.csv',
    isLoading: false,
    jobID: '3',
    message: 'Ready',
  });
  expect(store.getState().toastNotifications).toEqual([]);
});

test('people hear why there is no file, and can ask again', async () => {
  let answer: object | number = { status: 'IN_PROGRESS' };
  const server = new TestServer({
    [START]: { status_url: '/api/common/v0.1/job_status/1/' },
    [job(1)]: () => answer,
  });
  const store = createAppStore({ APIcall: server });
  const fail = async () => {
    // Caught at once, because the run rejects while the timers advance, before anything awaits it.
    const run = store.dispatch(downloadCsvCasesReport(QUERY)).catch(passOver);
    await vi.advanceTimersByTimeAsync(600 * 500);
    await run;
    expect(store.getState().csvCasesReport.isLoading).toBe(false);
    return store.getState().toastNotifications.at(-1)?.message;
  };
  expect(await fail()).toBe('The report generation is taking too much time.');
  // One request starts the job and 500 polls follow, 600 ms apart, before it is given up.
  expect(server.requests).toHaveLength(501);
  answer = { status: 'FAILED', result_details: { message: 'Disk full' } };
  expect(await fail()).toBe('Disk full');
  answer = { status: 'FAILED', result_details: null };
  expect(await fail()).toBe('There was an error downloading the report.');
});
