/*
 * Drives the dashboard's commands through a real store against test servers and checks the state
 * that comes out. ANSWERS is the common stock of answers, in which single tests replace a few. The
 * tests cover a full query, two queries whose answers cross, a call cost that is 0 or can't be
 * had, and a correction that the server confirms without content.
 */
import { expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { SlowServer } from '#/testing/SlowServer';
import { TestServer } from '#/testing/TestServer';
import { dashboardActions } from './dashboardActions';
import { dashboardThunks } from './dashboardCommands';
import { interactionThunks } from './interactionCommands';

/**
 * Two alternatives, the second opening with OR, so that a filter has to be added to both.
 */
const QUERY = {
  start_date: '2024-05-01',
  end_date: '2024-05-31',
  qvr_filters: 'os__EQ=iOS&ORos__EQ=',
};
const PATH = 'GET /tellwyn/v0.1/report9_data';
/**
 * The blank intent has the highest total, so it would stand out if it weren't dropped.
 */
const INTENTS = [
  { intent: 'Parking', total: 3 },
  { intent: '', total: 9 },
  { intent: 'Lunch', total: 1 },
];

const ANSWERS = {
  'GET /config/v0.1/configuration/deflected_cost_savings_coefficient/': { value: '12.5' },
  [`${PATH}/counters/`]: {
    total_interactions: 200,
    total_unique_users: null,
    on_mobile: 0.5,
    total_deflections: 20,
    deflection_precent: 0.1234,
    total_possibly_abandoned: 5,
  },
  [`${PATH}/get_top_unanswered_questions/`]: { results: INTENTS },
  [`${PATH}/get_top_matched_intents/`]: { results: INTENTS },
  [`${PATH}/get_geo_distribution/`]: { results: [{ country: 'DEU', total: 2 }] },
  [`${PATH}/get_content_feedback/`]: {
    frequency: 'weekly',
    results: [
      {
        start_date: '2024-05-25',
        end_date: '2024-05-31',
        content: { helpful: 2, no_match: 1, no_feedback: 4 },
      },
    ],
  },
  [`${PATH}/get_deflected_data/`]: { frequency: 'monthly', results: [] },
  [`${PATH}/get_interactions_by_os_client/`]: {
    results: [
      { os: 'Windows', client: 'Chrome', total: 10 },
      { os: 'Android', client: 'Chrome', total: 2 },
      { os: 'Android', client: 'Mobile Chrome', total: 3 },
      { os: 'Linux', client: 'Chrome', total: 99 },
    ],
  },
  [`${PATH}/get_interactions_by_channel/`]: {
    results: [
      { interaction_channel: 'slack', total: 3 },
      { interaction_channel: 'Web', total: 10 },
      { interaction_channel: 'SLACK', total: 2 },
    ],
  },
  [`${PATH}/get_interactions_by_topic/`]: { results: [{ application: 'IT', total: 4 }] },
  [`${PATH}/get_interactions_by_matched_archetype/`]: {
    results: [
      { application: 'IT', archetype: 'reset', label: null, total: 3 },
      { application: 'HR', archetype: 'leave', label: 'Time off', total: 1 },
    ],
  },
  [`${PATH}/get_top_matched_intents_driving_deflection/`]: { results: INTENTS.slice(0, 1) },
  [`${PATH}/get_top_unanswered_questions_by_keywords_group/`]: {
    results: [{ keywords: 'car, park', total: 6 }],
  },
  [`${PATH}/get_top_unanswered_questions_with_and_without_kb/`]: { results: [] },
};

test('a query fills every figure, and what was automated is no unanswered question', async () => {
  const server = new TestServer(ANSWERS);
  const store = createAppStore({ APIcall: server });
  await store.dispatch(dashboardThunks.getData(QUERY));
  const { dashboard } = store.getState();
  // 5 of 200 possibly abandoned is 2.50%, and `transferredToAgent` is "-" as the counters don't
  // name it. `unansweredQuestions` stands in reverse order, `unansweredQuestionsList` doesn't;
  // there 3 of 200 interactions is 1.5%, written 2%. The intent without a name is gone from each.
  expect(dashboard).toMatchObject({
    abandonment: { totalPossibleAbandonedRate: { value: '2.50%' } },
    deflections: { deflectionPercent: { value: '12.34%' }, transferredToAgent: { value: '-' } },
    interactions: { onMobile: { value: '50.00%' }, totalInteractions: { value: 200 } },
    contentFeedback: {
      loading: false,
      results: [{ Feedback: 3, 'No Feedback': 4, weekly: '05/31', start_date: '05/25/2024' }],
    },
    feedbackDetails: { results: [{ value: 2 }, { value: 0 }, { value: 1 }, {}, {}] },
    geoDistribution: { results: [{ id: 'DEU', value: 2 }] },
    interactionChannels: {
      results: [
        { id: 'Web', value: 10 },
        { id: 'Slack', value: 5 },
      ],
    },
    interactionsByMatchedArchetype: {
      results: [
        { title: 'reset', percent: '75%' },
        { title: 'Time off', percent: '25%' },
      ],
    },
    topMatchedIntents: { results: [{ label: 'Parking' }, { label: 'Lunch' }] },
    unansweredQuestions: { results: [{ label: 'Lunch' }, { label: 'Parking', value: 3 }] },
    unansweredQuestionsList: { results: [{ title: 'Parking', count: 3, percent: '2%' }, {}] },
  });
  // Reduced to name and total, Android being 2 + 3 = 5. Linux with its 99 isn't one of the systems
  // shown.
  const systems = dashboard.interactionsByOsClient.results.map((row) => [
    row.os,
    row.totalInteractionsByOs,
  ]);
  // As an object the order doesn't matter here; the place of the largest is checked next.
  expect(Object.fromEntries(systems)).toEqual({
    iOS: 0,
    macOS: 0,
    Other: 0,
    Android: 5,
    Windows: 10,
  });
  expect(systems.at(-1)).toEqual(['Windows', 10]);
  // The condition on the automation status has to follow each alternative; at the end alone it
  // would belong to the second one.
  const asked = server.requests.find(({ path }) => path.endsWith('/get_top_unanswered_questions/'));
  expect(asked?.query).toMatchObject({
    qvr_filters:
      'os__EQ=iOS&automation_status__ISNULL=True&ORos__EQ=&automation_status__ISNULL=True',
  });
});

test('figures of an earlier query change nothing, however late they come', async () => {
  const server = new SlowServer({
    ...ANSWERS,
    // Answers with the start date of its own query, so the state tells which query filled it.
    [`${PATH}/get_geo_distribution/`]: ({ query }) => ({
      results: [{ country: Object(query).start_date, total: 1 }],
    }),
    [`${PATH}/counters/`]: ({ query }) => ({ total_interactions: Object(query).start_date }),
  });
  const store = createAppStore({ APIcall: server });
  server.isSlow = true;
  for (const start_date of ['2001', '2002']) {
    // Not awaited, since neither query can finish before the answers are released.
    void store.dispatch(dashboardThunks.getData({ ...QUERY, start_date }));
  }
  // Both queries have 13 requests waiting by then.
  await vi.waitFor(() => expect(server.held).toHaveLength(26));
  // Switched off first, so that requests sent after a release aren't held; the loop goes over a
  // copy and would miss them.
  server.isSlow = false;
  // The newest go first, so the answers for 2001 come last and must not replace those for 2002.
  for (const release of server.held.toReversed()) release();
  await vi.waitFor(() =>
    expect(store.getState().dashboard).toMatchObject({
      geoDistribution: { loading: false, results: [{ id: '2002' }] },
      interactions: { loading: false, totalInteractions: { value: 2002 } },
    }),
  );
});

test.each([
  [{ value: 0 }, 200],
  [500, 0],
])(
  'without a call cost the counters come, unless it can not be asked for (%j)',
  async (cost, total) => {
    const path = 'GET /config/v0.1/configuration/deflected_cost_savings_coefficient/';
    const store = createAppStore({ APIcall: new TestServer({ ...ANSWERS, [path]: cost }) });
    await store.dispatch(dashboardThunks.getData(QUERY));
    // The other figures come in both cases, while a cost that can't be had leaves the total at 0.
    expect(store.getState().dashboard.geoDistribution.results).toHaveLength(1);
    expect(store.getState().dashboard.interactions.totalInteractions.value).toBe(total);
  },
);

test('a corrected interaction shows what was saved, though the server confirms it without a word and can not be asked', async () => {
  const path = '/tellwyn/v0.1/report9_data/e1/';
  // Neither answer holds the interaction, so what the state shows must come from the change that
  // was sent and the row that was there.
  const server = new TestServer({ [`PATCH ${path}`]: null, [`GET ${path}`]: 500 });
  const store = createAppStore({ APIcall: server });
  const interaction = { eid: 'e1', interaction_eid: 'i1', user_name: 'Ann', deflected: true };
  // Puts the interaction among the rows, so there is one to correct.
  store.dispatch(dashboardActions.getTableDetailsInteractionSuccess(interaction));
  // Sent as `customer_deflected` among the custom fields, it is expected back as `deflected`.
  const change = { sys_custom_fields: { customer_deflected: false } };
  await store.dispatch(interactionThunks.updateInteraction(change, 'e1'));
  expect(store.getState().dashboard.report.data.results).toMatchObject([
    { ...interaction, deflected: false },
  ]);
});
