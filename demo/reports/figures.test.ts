/*
 * Checks that the figures agree with the lists behind them by asking for both and comparing the
 * numbers. The requests go straight to the route handlers of one demo company, without a server.
 * As the company is shared, a test that changed its interactions would affect those after it.
 */
import { expect, test } from 'vitest';
import { createDemoCompany } from '../company';
import type { Fields } from '../engine/records';
import { people } from '../people/people';

const { world } = createDemoCompany();
/**
 * The days used unless a test names its own; `ask` spreads the query after these.
 */
const RANGE = { start_date: world.clock.day(-200), end_date: world.clock.day(0) };

/**
 * An empty name asks for the bare `report9_data/` path, whose `count` the tests take as the number
 * of interactions listed. Names that begin with "reporting/" are used as whole paths.
 */
function ask(name: string, query: Readonly<Record<string, string>> = {}) {
  const path = name.startsWith('reporting/') ? name : `tellwyn/v0.1/report9_data/${name}`;
  const address = new URL(`http://localhost/api/${path}`);
  for (const [name, value] of Object.entries({ ...RANGE, ...query }))
    address.searchParams.set(name, value);
  const route = world.routes.find('GET', path)!;
  const user = world.users.get(people.admin.id)!;
  const call = { method: 'GET', address, body: {}, files: {}, token: '', user };
  return route.handler({ ...call, params: route.params }) as Fields & {
    readonly count: number;
    readonly results: readonly (Fields & { readonly total: number })[];
  };
}

/**
 * Some filters below contain this condition. The test recognises them by this very text, so it
 * must be inserted from here and not typed anew.
 */
const NO_AUTOMATION = 'automation_status__ISNULL=True';

test('each counter has as many interactions behind it', () => {
  const counters = ask('counters');
  const automations = ask('automation_stats');
  const lists: readonly (readonly [unknown, Readonly<Record<string, string>>])[] = [
    [counters.total_interactions, {}],
    [counters.total_deflections, { deflected: 'true' }],
    [
      counters.total_deflections_by_kb,
      { deflected: 'true', qvr_filters: 'kb_response__IBOOL=True' },
    ],
    [
      counters.total_transferred_to_agent,
      {
        qvr_filters:
          'task_type__!EQ=automation&task_type__!EQ=deflect_request&case_reference__!EQ=',
      },
    ],
    [counters.total_possibly_abandoned, { qvr_filters: 'possibly_abandoned__IBOOL=True' }],
    [
      automations.successful_automations,
      { qvr_filters: 'automation_status__IN=automation success,automation' },
    ],
    [
      automations.automation_escalations,
      { qvr_filters: 'automation_status__EQ=automation escalation' },
    ],
  ];
  // Without the check for more than zero, a figure and a list that were both empty would pass as
  // equal.
  for (const [figure, query] of lists) {
    expect(figure).toBeGreaterThan(0);
    expect(ask('', query).count).toBe(figure);
  }
});

// Each line names a figure, the field that holds an entry's value, and the filter that should list
// the same interactions. The "@" stands for that value and may occur once only, since `replace`
// changes just the first.
test.each([
  ['get_top_matched_intents', 'intent', 'actual_matched_intent__EQ=@'],
  [
    'get_top_unanswered_questions',
    'intent',
    `actual_matched_intent__EQ=@&no_response__IBOOL=True&${NO_AUTOMATION}`,
  ],
  [
    'get_top_unanswered_questions_with_and_without_kb',
    'intent',
    `actual_matched_intent__EQ=@&no_response__IBOOL=True&kb_response__IBOOL=False&${NO_AUTOMATION}`,
  ],
  [
    'get_top_unanswered_questions_by_keywords_group',
    'keywords',
    `actual_matched_intent__EQ=&kb_response__!IBOOL=True&keywords__EQ=@&${NO_AUTOMATION}`,
  ],
  [
    'get_top_intents_driving_automation',
    'intent',
    'actual_matched_intent__EQ=@&automation_status__IN=automation,automation success',
  ],
  ['get_geo_distribution', 'country', 'iso_country_code__EQ=@'],
  ['get_interactions_by_channel', 'interaction_channel', 'channel__EQ=@'],
  ['get_interactions_by_topic', 'application', 'actual_matched_application__EQ=@'],
  ['get_interactions_by_source', 'source_name', 'source__EQ=@'],
  ['get_automation_reports_by_status', 'automation_status', 'automation_status__EQ=@'],
  [
    'get_interactions_by_matched_archetype',
    'archetype',
    `matched_archetype_intent__EQ=@&${NO_AUTOMATION}`,
  ],
])('%s: each entry has as many interactions behind it', (path, name, filter) => {
  // If the list leaves out automated interactions, the figure has to be asked under the same
  // condition, or its totals would include rows that the list lacks.
  const common = filter.includes(NO_AUTOMATION) ? { qvr_filters: NO_AUTOMATION } : undefined;
  const { results } = ask(path, common);
  expect(results.length).toBeGreaterThan(2);
  // Copies the entries with the total exchanged for the count of the list. Comparing whole arrays
  // then shows which entry differs.
  const lists = results.map((entry) => {
    const list = ask('', { qvr_filters: filter.replace('@', String(entry[name])) });
    return { ...entry, total: list.count };
  });
  expect(lists).toEqual(results);
});

test.each([
  [30, 'weekly'],
  [365, 'monthly'],
])('the periods of %i days are %s and leave out no interaction', (days, frequency) => {
  // Replaces only the start; the end stays at day 0 from `RANGE`.
  const range = { start_date: world.clock.day(-days) };
  const feedback = ask('get_content_feedback', range);
  // Collects the counts of all kinds of feedback in all periods. Their sum equals the length of
  // the list only if no interaction is missed, whether by the periods or by the kinds.
  const all = feedback.results.flatMap(({ content }) => Object.values(content as object));
  expect(feedback.frequency).toBe(frequency);
  expect(all.reduce((sum, count) => sum + count, 0)).toBe(ask('', range).count);
});

test('the file of spared calls has a line for each that the chart and the dashboard count', () => {
  const days = { start_date: world.clock.day(-30), end_date: world.clock.day(1) };
  const report = (name: string, freq: string) => {
    const { status_url: url } = ask(`reporting/v0.1/templates/${name}`, { ...days, freq });
    const id = Number(String(url).split('/').at(-2));
    // The first answer about the job is dropped, and the data is read from the second.
    world.jobs.ask(id);
    return (world.jobs.ask(id) as { result_details: { result: { data: Fields[] } } }).result_details
      .result.data;
  };
  // The frequency changes how the chart groups the calls, but not how many there are, so the file
  // must have as many lines as the chart's sum each time.
  for (const freq of ['DAILY', 'WEEKLY', 'MONTHLY']) {
    const rows = report('call_deflection_report', freq);
    const spared = rows.reduce((sum, row) => sum + Number(row['Automated Resolutions']), 0);
    expect(spared).toBeGreaterThan(0);
    expect(report('call_deflection_csv', freq)).toHaveLength(spared);
  }
  // The dashboard is asked for the same days, as other ones would give another total.
  const total = Number(ask('counters', days).total_deflections);
  expect(report('call_deflection_csv', 'DAILY')).toHaveLength(total);
});
