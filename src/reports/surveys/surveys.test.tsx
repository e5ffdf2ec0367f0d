/*
 * Checks the survey report at two places: the figures shown for one question, and the saving of a
 * file. The first test runs rows through shapeSurveyRows, buildBars and listChartEntries into the
 * tooltip, as plain functions without a server. The second runs the download thunk in a real store
 * against a test server, whose file type and job status are changed between three downloads.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { passOver } from '#/core/store/passOver';
import { catchSavedFiles } from '#/testing/catchSavedFiles';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { shapeSurveyRows } from '../jobs/shapeSurveyRows';
import { listChartEntries } from '../pages/chart/chartSeries';
import { buildBars } from './buildBars';
import { SurveyQuestionTooltip } from './SurveyQuestionTooltip';
import { surveyReportThunks } from './surveyReportCommands';

afterEach(() => {
  vi.useRealTimers();
});

test('the figures of a question are its own, also in a survey of eleven', () => {
  // Eleven questions give the place 10, whose keys begin with the digits of places 1 and 0. The
  // first question has figures of its own, so that a mix-up shows. "No. 1" holds a dot, which must
  // stay part of the label.
  const questions = Array.from({ length: 11 }, (_, place) => ({
    question_text: `Question ${place + 1}`,
    response_count: place === 0 ? 3 : 40,
    Yes: place === 0 ? 2 : 30,
    'No. 1': place === 0 ? 1 : 10,
    Never: 0,
  }));
  // A count of -1 is to be read as "Not Applicable".
  const answered = { users_surveyed_count: -1, total_users_response_count: 40, questions };
  // The period ends on the day before the second argument: 2027-03-09 gives 03/08/2027 below.
  const rows = shapeSurveyRows([{ ...answered, dates: { start: '03/01/2027' } }], '2027-03-09');
  const entries = listChartEntries(rows[0] ?? {}, buildBars(rows));
  const read = (question?: number) =>
    renderWithStore(
      <SurveyQuestionTooltip row={rows[0] ?? {}} entries={entries} question={question} />,
    ).container.textContent;
  // The shares are taken from the 3 responses to this question: 2 of 3 is 66.67%, 1 of 3 is
  // 33.33%.
  expect(read(0)).toBe(
    '03/01/2027 - 03/08/2027Surveys Sent: Not ApplicableUser Responses: 3Q1. Question 1' +
      'Yes66.67%(2)No. 133.33%(1)Never0%(0)',
  );
  expect(read(10)).toContain('Q11. Question 11Yes75.00%(30)');
  // Without a question the count is that of the whole survey.
  expect(read()).toContain('User Responses: 40');
});

test('a file with all answers is saved, or people hear why there is none', async () => {
  vi.useFakeTimers();
  const saved = catchSavedFiles();
  /** Sends the file with the given type. */
  class FileServer extends TestServer {
    type = 'text/csv';
    /**
     * Only the request for the file is changed; the answers about the job pass through.
     * `this.type` is read at each request, so setting it later affects the next download.
     */
    override async doRequest<Body>(...call: Parameters<TestServer['doRequest']>) {
      const answer = await super.doRequest<Body>(...(call as []));
      if (call[1]?.responseType !== 'blob') return answer;
      return { ...answer, type: this.type, body: new Blob(['a'], { type: this.type }) as Body };
    }
  }
  // Read by the route at each request, so a new value changes what the next download is told.
  let job: object = { status: 'COMPLETED' };
  const server = new FileServer({
    'GET /surveys/v0.1/surveys/lunch/generate_report/': { job: { id: 4 }, download_url: '/file/' },
    'GET /common/v0.1/job_status/4/': () => job,
  });
  const store = createAppStore({ APIcall: server });
  const download = async () => {
    const query = { surveyID: 'lunch', startDate: '2027-01-01', endDate: '2027-01-30' };
    const run = store
      .dispatch(surveyReportThunks.downloadSurveyReport({ ...query, anonymize_users: true }))
      .catch(passOver);
    // The clock is moved before the run is awaited, as its waits would never end while the time
    // stands still. 50,000 ms are the 100 waits of 500 ms in makeFile.
    await vi.advanceTimersByTimeAsync(50_000);
    await run;
    expect(store.getState().surveys.isLoadingReportSurvey).toBe(false);
    return store.getState().toastNotifications.at(-1)?.message;
  };
  expect(await download()).toBeUndefined();
  expect(saved).toMatchObject([{ name: 'Survey Report.csv' }]);
  expect(server.requests[0]?.query).toEqual({
    start_date: '2027-01-01',
    end_date: '2027-01-30',
    show_user_data: false,
  });
  server.type = 'application/json';
  expect(await download()).toBe('Document type error');
  job = { status: 'IN_PROGRESS' };
  expect(await download()).toBe('The report generation is taking too much time.');
  // Still the one from the first download: neither failure saved anything.
  expect(saved).toHaveLength(1);
});
