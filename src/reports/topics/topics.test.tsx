/*
 * Runs the topic grid against a server that finishes each job at once, and checks rows, paging,
 * filters and the queries sent. The server remembers the query of each job by its address, which
 * decides the data it returns and lets the test read afterwards what was asked. One test goes
 * through it all in order: first page, second page, then a change of period.
 */
import { screen, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import type { Query } from '#/backend/http/httpTypes';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import { REPORT_DEFINITIONS } from '../reportDefinitions';
import { ReportGrid } from './ReportGrid';

const topic = (name: string, Count: number, Type = 'Non Chit Chat') => ({
  'Topic Name': name,
  Count,
  Type,
});
/**
 * Eleven topics, one more than fits on a page.
 */
const OVERALL = [
  topic('VPN', 90),
  topic('Hello', 40, 'Chit Chat'),
  ...Array.from({ length: 9 }, (_, place) => topic(`Topic ${place}`, 1)),
];
/**
 * The earlier period comes first. VPN rises from 4 to 6, Hello falls from 3 to 1, and Topic 0 has
 * no earlier count.
 */
const COMPARED = [
  [topic('VPN', 4), topic('Hello', 3)],
  [topic('VPN', 6), topic('Hello', 1), topic('Topic 0', 5)],
];

/** Makes each report at once. The address of a job holds what it was started with. */
const createServer = () => {
  // A Map keeps the order of insertion, so its values later list the queries in the order the jobs
  // were started.
  const jobs = new Map<string, Query>();
  // Routes are fixed when the server is made, so addresses for 20 jobs are laid out in advance;
  // the test starts five.
  const answers = Array.from({ length: 20 }, (_, id) => [
    `GET /job/${id}/`,
    () => {
      // Only the query for the whole time has the frequency CUSTOM. The comparison and the summary
      // both get the two periods.
      const isWhole = jobs.get(`/job/${id}/`)?.freq === 'CUSTOM';
      const periods = isWhole ? [OVERALL] : COMPARED;
      const data = periods.map((Values) => ({ Values }));
      return { status: 'COMPLETED', result_details: { result: { data } } };
    },
  ]);
  const server = new TestServer({
    ...Object.fromEntries(answers),
    'GET /reporting/v0.1/templates/top_intents_report/': ({ query }) => {
      // The size is read before the job is added, so the first is /job/0/ and no address comes
      // twice.
      const url = `/job/${jobs.size}/`;
      jobs.set(url, query as Query);
      return { status_url: url };
    },
  });
  return { server, jobs };
};

test('topics are compared with the period before, a page at a time', async () => {
  const { server, jobs } = createServer();
  const paths: string[] = [];
  const draw = (page: number) => (
    <ReportGrid
      header={REPORT_DEFINITIONS.topTopics.header}
      report="topTopics"
      page={page}
      search=""
      onChange={(path) => paths.push(path)}
    />
  );
  const { rerender } = renderWithStore(draw(1), { server });
  const table = await screen.findByRole('table');
  // Looks the table up anew at each call and leaves out the row of headings.
  const readRows = () =>
    within(screen.getByRole('table'))
      .getAllByRole('row')
      .slice(1)
      .map((row) =>
        within(row)
          .getAllByRole('cell')
          .map((cell) => cell.textContent?.trim()),
      );
  expect(readRows().slice(0, 3)).toEqual([
    ['VPN', 'Regular', '90 times', '4 times', '6 times', '50%'],
    ['Hello', 'Chit Chat', '40 times', '3 times', '1 time', '66%'],
    ['Topic 0', 'Regular', '1 time', '–', '5 times', '–'],
  ]);
  expect(within(table).getByRole('img', { name: 'Less often' })).toBeTruthy();
  expect(readRows()).toHaveLength(10);
  // The summary takes the first topic of the later period.
  expect(screen.getByText('This Week').parentElement?.textContent).toContain('VPN');

  // Turning the page needs no wait, as all topics are already there: the eleventh is left for page
  // 2.
  rerender(draw(2));
  expect(readRows()).toHaveLength(1);
  await userEvent.click(screen.getByRole('combobox', { name: /Time Period/ }));
  await userEvent.click(screen.getByRole('option', { name: 'Last 60 days' }));
  // The heading changes only once the new topics have arrived, so this also waits for the second
  // load. It names weeks because daily isn't offered for 60 days.
  await screen.findByRole('columnheader', { name: 'Triggered: Last Week' });
  // Asked for once, as the filter was changed on page 2.
  expect(paths).toEqual(['/admin/reports/grid/topTopics/1']);

  // Missing values join as empty text: the summary has no interaction type, hence the two spaces
  // in "WEEKLY  2". Spaces at the end are cut.
  const sent = [...jobs.values()].map(({ freq, interaction_type, num_top_intents, num_months }) =>
    [freq, interaction_type, num_top_intents, num_months].join(' ').trimEnd(),
  );
  // The first three are the summary, the whole time and the comparison. The change of period adds
  // just two, since the summary isn't loaded again.
  expect(sent).toEqual(['WEEKLY  2', 'CUSTOM  25 1', 'DAILY', 'CUSTOM  25 2', 'WEEKLY']);
});
