/*
 * Draws the keyword grid against a simulated server and checks what people see and which queries
 * were sent. `start` renders the grid and hands back `draw`, with which a test renders it again
 * with or without the place of a group. Chosen filters are kept outside the component, so they can
 * outlast an unmount.
 */
import { act, screen, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { SlowServer } from '#/testing/SlowServer';
import { REPORT_DEFINITIONS } from '../reportDefinitions';
import { buildKeywordQuery } from './keywordCommands';
import { ReportBasicGrid } from './ReportBasicGrid';
import { sortPhrases } from './sortPhrases';

const { header, custom } = REPORT_DEFINITIONS.keywords;
const ADDRESS = '/admin/reports/custom/keywords/1';

/**
 * The last group has neither keywords nor phrases, so the table must also cope with a row that has
 * an empty name.
 */
const GROUPS = [
  { keywords: 'printer paper', total_count: 2, phrases: [{ text: 'no paper', count: 5 }] },
  {
    keywords: 'VPN',
    total_count: 3,
    phrases: [
      { text: 'vpn is slow', count: 4 },
      { text: 'reset my vpn', count: 9 },
      { text: 'Please start the vpn', count: 1 },
    ],
  },
  { total_count: 1 },
];

const start = (found: object[] = GROUPS, later = found) => {
  const answers = [found];
  const server = new SlowServer({
    'GET /reporting/v0.1/templates/keyword_interactions_report/': { status_url: '/job/1/' },
    'GET /job/1/': () => {
      // The first finished job gives `found`, and those after it give `later`, which is the same
      // unless a test passes its own.
      const data = [{ Values: answers.shift() ?? later }];
      return { status: 'COMPLETED', result_details: { result: { data } } };
    },
  });
  const draw = (phrase?: string) => (
    <ReportBasicGrid
      header={header}
      views={custom}
      report="keywords"
      page={1}
      phrase={phrase}
      search=""
      onChange={() => undefined}
    />
  );
  // Counts only requests for the report itself; the questions about the state of the job are left
  // out.
  const readQueries = () =>
    server.requests.flatMap(({ path, query }) => (path.endsWith('_report/') ? [query] : []));
  return { ...renderWithStore(draw(), { server }), server, draw, readQueries };
};

/**
 * The first row holds the headers and is skipped. Of the others only the first cell is read, the
 * name or the phrase.
 */
const readNames = () =>
  within(screen.getByRole('table'))
    .getAllByRole('row')
    .slice(1)
    .map((row) => within(row).getAllByRole('cell')[0]?.textContent);

const choose = async (filter: RegExp, option: string) => {
  await userEvent.click(screen.getByRole('combobox', { name: filter }));
  await userEvent.click(screen.getByRole('option', { name: option }));
};

test('groups are searched, lead to their phrases, and these keep their order in a search', async () => {
  const { draw, rerender, readQueries } = start();
  await screen.findByRole('link', { name: /VPN/ });
  await userEvent.type(screen.getByRole('searchbox'), 'VPN{Enter}');
  expect(readNames()).toEqual(['VPN']);
  // The link names the place among all groups, which is 1, although the search leaves this group
  // as the only row.
  expect(screen.getByRole('link', { name: /VPN/ }).getAttribute('href')).toBe(`${ADDRESS}/1`);
  // The field now holds 'VPNx', which no group contains.
  await userEvent.type(screen.getByRole('searchbox'), 'x{Enter}');
  await screen.findByText('No phrases found');

  // The phrases have filters of their own, so 'VPNx' doesn't apply to them. They start with the
  // highest count: 9, 4, 1.
  rerender(draw('1'));
  expect(readNames()).toEqual(['reset my vpn', 'vpn is slow', 'Please start the vpn']);
  await choose(/Sort by/, 'Phrases Z-A');
  // Compared by character codes, 'v' comes after 'r', and the capital 'P' before both, so it ends
  // up last.
  expect(readNames()).toEqual(['vpn is slow', 'reset my vpn', 'Please start the vpn']);
  // All three phrases contain an 's', so this shows that a search leaves the chosen order alone.
  await userEvent.type(screen.getByRole('searchbox'), 's{Enter}');
  expect(readNames()).toEqual(['vpn is slow', 'reset my vpn', 'Please start the vpn']);
  // 'VPN' and 'VPNx' only narrow what the first load brought, and the phrases never ask the
  // server, so one query is enough.
  expect(readQueries()).toHaveLength(1);
});

test('what was chosen is there again, and a search that the server made can be taken back', async () => {
  const first = start();
  await screen.findByRole('table');
  // Emptied first, because the field may still hold a search that was kept from before.
  await userEvent.clear(screen.getByRole('searchbox'));
  await userEvent.type(screen.getByRole('searchbox'), 'PAPER{Enter}');
  await choose(/Show/, 'All Keywords');
  expect(first.readQueries().at(-1)).toMatchObject({ searchbar: 'PAPER', freq: 'CUSTOM' });
  expect(first.readQueries().at(-1)).not.toHaveProperty('num_top_keywords');
  first.unmount();

  // The server takes small letters for large ones.
  const { readQueries } = start(GROUPS.slice(0, 1));
  // 'printer paper' doesn't contain 'PAPER' in capitals. It is shown because the answer was made
  // for this very term, and then the grid doesn't filter again.
  await screen.findByRole('link', { name: /printer/ });
  expect(readQueries()).toMatchObject([{ searchbar: 'PAPER' }]);
  await userEvent.clear(screen.getByRole('searchbox'));
  await userEvent.keyboard('{Enter}');
  // An empty search doesn't contain 'PAPER', so the groups at hand may be too few and the server
  // is asked again.
  expect(readQueries()).toMatchObject([{ searchbar: 'PAPER' }, { searchbar: '' }]);
});

test('who reads the phrases of a group goes on with them when the groups come in another order', async () => {
  // VPN moves from place 1 to place 0, and another group takes place 1.
  const others = [...GROUPS.slice(1, 2), { keywords: 'late', phrases: [] }];
  const { draw, rerender, server } = start(GROUPS, others);
  await screen.findByRole('link', { name: /VPN/ });
  server.isSlow = true;
  // A new sorting asks the server again. The phrases are opened before that answer is let through,
  // so place 1 still means VPN.
  await choose(/Sort by/, 'Least Popular');
  rerender(draw('1'));
  server.isSlow = false;
  await act(async () => server.held[0]?.());
  expect(screen.getByRole('heading', { name: 'VPN' })).toBeTruthy();
  expect(readNames()).toContain('reset my vpn');
  // Going back to the groups forgets the opened one. Place 1 is then looked up in the new list,
  // where it is 'late'.
  rerender(draw());
  rerender(draw('1'));
  expect(screen.getByRole('heading', { name: 'late' })).toBeTruthy();
});

test('periods include today, and rare phrases can come first', () => {
  const query = buildKeywordQuery({ time_period: 'LAST_30_DAYS', num_top_keywords: '25' });
  const [from, to] = [query.start_date, query.end_date].map((day) => Date.parse(String(day)));
  expect([query.num_days, ((to ?? 0) - (from ?? 0)) / 86_400_000]).toEqual([30, 30]);
  // 'c' has no count and is taken as 0, so it comes before 'b' with 1.
  const phrases = [{ text: 'a', count: 5 }, { text: 'b', count: 1 }, { text: 'c' }];
  expect(sortPhrases(phrases, 'ascending').map(({ text }) => text)).toEqual(['c', 'b', 'a']);
});
