/*
 * Checks that survey results are fetched and shaped as the report needs them. One test runs the
 * load command through the app's store against a test server, with fake timers for the waiting;
 * the other calls the shaping function directly.
 */
import { expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { TestServer } from '#/testing/TestServer';
import { loadSurveyResults } from './loadSurveyResults';
import { shapeSurveyResults } from './shapeSurveyResults';

test('the results of a survey are waited for, and only its own are shown', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const rows = [
    { users_surveyed_count: -1, total_users_response_count: 3, questions: [{ Yes: 2 }] },
  ];
  // Each status request takes one entry off this list, so the job is complete at the third.
  const states = ['SCHEDULED', 'IN_PROGRESS', 'COMPLETED'];
  const server = new TestServer({
    'GET /surveys/v0.1/surveys/': { results: [{ eid: 'lunch-eid' }] },
    'GET /reporting/v0.1/templates/surveys_report/': { status_url: '/job/7/' },
    'GET /job/7/': () => ({ status: states.shift(), result_details: { result: { data: rows } } }),
  });
  const store = createAppStore({ APIcall: server });
  const load = store.dispatch(loadSurveyResults('lunch'));
  // Moves the fake clock past the pauses between status requests.
  await vi.advanceTimersByTimeAsync(6100);
  await load;
  vi.useRealTimers();
  // The first request looks the survey up; the second must carry the eid found there, not 'lunch'.
  expect(server.requests[1]?.query).toMatchObject({ freq: 'ALL_TIME', survey_id: 'lunch-eid' });
  expect(store.getState().adminReports).toMatchObject({
    isLoadingData: false,
    data: [{ users_surveyed_count: 'N/A', questions: [{ responses: [{ percentage: 67 }] }] }],
  });

  const page = new AbortController();
  const next = store.dispatch(loadSurveyResults('radio', page.signal));
  // The old rows must go as soon as the next load is dispatched, before anything is awaited.
  expect(store.getState().adminReports.data).toBeNull();
  page.abort();
  // An aborted load resolves and leaves no rows behind.
  await next;
  expect(store.getState().adminReports.data).toBeNull();
});

test('answers have their share of all who answered, and of nobody there is none', () => {
  const questions = [{ question_text: 'Soup?', response_count: 3, Yes: 2, No: 1 }];
  const [some, none] = shapeSurveyResults([
    { users_surveyed_count: 9, total_users_response_count: 3, questions },
    { questions: [{ question_text: 'Soup?', Yes: 0 }] },
  ]);
  expect(some?.questions[0]?.responses).toEqual([
    { label: 'response_count', value: 3, percentage: 100 },
    { label: 'Yes', value: 2, percentage: 67 },
    { label: 'No', value: 1, percentage: 33 },
  ]);
  // A missing total counts as 0, and 0 / 0 gives NaN, which the matcher takes as equal to NaN.
  expect(none).toMatchObject({
    users_surveyed_count: 'N/A',
    questions: [{ responses: [{ label: 'Yes', percentage: Number.NaN }] }],
  });
});
