import { expect, test, vi } from 'vitest';
import type { ViewIntl } from '#/i18n/useIntl';
import { CONSOLE_EN } from '#/i18n/console/en';
import { INITIAL_DASHBOARD } from '../dashboardState';
import { readInteractionFilters } from '../interactionFilters';
import { buildInteractionWidgets, INTERACTION_DASHBOARD_WIDGETS } from './buildInteractionWidgets';
import { toDeflectedSeries } from './deflectedSeries';
import { getWidgetDrillDown } from './getWidgetDrillDown';
import type { DashboardWidgetInputs } from './records';

const intl: ViewIntl = {
  locale: 'en-us',
  formatMessage: ({ id }) => CONSOLE_EN[id as keyof typeof CONSOLE_EN] ?? id,
};

const { interactions, deflections, abandonment } = INITIAL_DASHBOARD;
const rank = (title: string, count: number) => ({
  title,
  count,
  percent: `${count}%`,
  key: title,
  drillDownIdentifier: { actual_matched_intent: title },
});
const INPUTS: DashboardWidgetInputs = {
  preset: [],
  interactions: [{ ...interactions.totalInteractions, value: 200 }, interactions.uniqueUsers],
  deflections: [{ ...deflections.totalDeflections, value: 81 }, deflections.deflectionPercent],
  abandonment: Object.values(abandonment),
  automationReportsStats: {
    automation_escalations: '-',
    automation_rate: '-',
    automation_success_rate: '-',
    successful_automations: '-',
    total_automations: '-',
  },
  automationReportsByStatus: {},
  topIntentsDrivingAutomation: {},
  interactionsBySource: {},
  contentFeedback: [],
  feedbackDetails: [],
  deflectedVsNoDeflected: [],
  deflectedPeriodLabel: '',
  geoDistribution: [],
  interactionChannels: [],
  interactionsByOsClient: [],
  topMatchedIntents: [],
  unansweredQuestions: [],
  unansweredQuestionsList: [],
  interactionsByMatchedArchetype: [],
  topMatchedIntentsDrivingDeflection: [rank('Badge', 3), rank('Wi-Fi', 5)],
  unansweredQuestionsWithoutKB: [],
  unansweredQuestionsWithKB: [],
  topUnansweredQuestionsByKeywordsGroup: [],
  interactionsByTopic: [],
  interactionsTableUrl: '/all',
  handleClickOnWidget: () => undefined,
};

test('a view decides which widgets there are, in which order, and which tiles', () => {
  const handleClick = vi.fn<(click: unknown) => void>();
  const tile = (widget: string, active = true) => ({ widget, active });
  const draw = (preset: DashboardWidgetInputs['preset']) =>
    buildInteractionWidgets({ ...INPUTS, preset, handleClickOnWidget: handleClick }, intl);
  expect(draw(null)).toBeNull();

  const widgets = draw([
    { widget: 'intents_driving_deflection_widget', active: true },
    { widget: 'feedback_widget', active: true },
    { widget: 'interaction_stats_widget', active: false },
    {
      widget: 'deflection_stats_widget',
      active: true,
      children: [tile('deflection_rate'), tile('gone'), tile('total_deflections')],
    },
    {
      widget: 'possible_abandoned_stats_widget',
      active: true,
      children: [tile('possibly_abandoned', false), tile('possible_abandoned_rate')],
    },
  ]);
  expect(widgets?.map(({ title }) => title)).toEqual([
    'Top 20 Intents Driving Deflection',
    'Deflections',
    'Abandonment',
  ]);
  // Both counts together are 4 percent of all interactions.
  expect(widgets?.[0]?.['footer']).toEqual({
    data: { count: { value: 8 }, percent: { value: '4.00%' } },
  });
  const tiles = widgets
    ?.slice(1)
    .flatMap(({ data }) => data as { label: string; onClick?: () => void }[]);
  expect(tiles?.map(({ label, onClick }) => [label, Boolean(onClick)])).toEqual([
    ['Deflection Rate', false],
    ['Total Deflections', true],
    ['Possibly Abandoned Rate', false],
  ]);
  tiles?.[1]?.onClick?.();
  expect(handleClick).toHaveBeenCalledWith({ data: { widgetType: 'total_deflections' } });
});

test('a chart whose figures are the same is given the same, so that it is not drawn again', () => {
  const preset = Object.keys(INTERACTION_DASHBOARD_WIDGETS).map((widget) => ({
    widget,
    active: true,
  }));
  const drawCharts = (inputs: DashboardWidgetInputs) =>
    (buildInteractionWidgets({ ...inputs, preset }, intl) ?? []).filter(({ widget }) =>
      ['bar', 'bubble', 'geo-map', 'line', 'pie'].includes(widget),
    );
  const first = drawCharts(INPUTS);
  const next = drawCharts({ ...INPUTS, interactions: [interactions.totalInteractions] });
  expect(first).toHaveLength(12);
  const changed = first.flatMap((chart, at) =>
    Object.keys(chart).filter((name) => !Object.is(chart[name], next[at]?.[name])),
  );
  expect(changed).toEqual([]);
});

test('a group that nobody has named has a name in the charts', () => {
  const draw = (widget: string, data: Partial<DashboardWidgetInputs>) =>
    buildInteractionWidgets({ ...INPUTS, ...data, preset: [{ widget, active: true }] }, intl)?.[0]
      ?.data;
  const interactionsBySource = { results: [{ source_name: '', total: 3 }] };
  expect(draw('interactions_by_source', { interactionsBySource })).toMatchObject([
    { id: 'Empty', label: 'Empty', value: 3, drillDownIdentifier: { source: '' } },
  ]);
  const topMatchedIntentsDrivingDeflection = [rank('', 3), rank('Wi-Fi', 5)];
  expect(draw('intents_driving_deflection', { topMatchedIntentsDrivingDeflection })).toMatchObject([
    { title: 'Empty' },
    { title: 'Wi-Fi' },
  ]);
});

test.each([
  ['all interactions', { data: { widgetType: 'total_interactions' } }, {}],
  [
    'cases',
    { data: { widgetType: 'transferred_to_agent' } },
    { case_reference: '', operator_case_reference: 'differentTo' },
  ],
  [
    'a browser on a system',
    {
      id: 'Chrome',
      data: { os: 'Windows', totalInteractionsByOs: 7, drillDownIdentifier: {}, Chrome: 7 },
    },
    { client: 'Chrome', os: 'Windows', channel: 'Web' },
  ],
  [
    'a week without feedback, written as the British do',
    {
      id: 'No Feedback',
      data: {
        widgetType: 'helpful_feedback',
        start_date: '05/06/2026',
        end_date: '11/06/2026',
        datePattern: 'DD/MM/YYYY',
      },
    },
    { start_date: '2026-06-05', end_date: '2026-06-11', helpful_feedback: 'no_feedback' },
  ],
  [
    'any feedback, of the kinds that are counted',
    {
      id: 'Feedback',
      data: {
        widgetType: 'helpful_feedback',
        start_date: '06/05/2026',
        end_date: '06/11/2026',
        datePattern: 'MM/DD/YYYY',
      },
    },
    {
      start_date: '2026-06-05',
      end_date: '2026-06-11',
      helpful_feedback: ['helpful', 'more_help'],
    },
  ],
  [
    'a question without an answer, which nothing was done about either',
    { drillDownIdentifier: { actual_matched_intent: 'Badge', no_response: true, strange: 'x' } },
    {
      actual_matched_intent: 'Badge',
      no_response: 'true',
      automation_status: '',
      operator_automation_status: 'isNull',
    },
  ],
  [
    'a country that nobody has named',
    { data: { drillDownIdentifier: { iso_country_code: null } } },
    { iso_country_code: '', operator_iso_country_code: 'isNull' },
  ],
  [
    'an intent without a name',
    { drillDownIdentifier: { actual_matched_intent: '' } },
    { actual_matched_intent: '', operator_actual_matched_intent: 'equalTo' },
  ],
])('a click leads to what was counted: %s', (_, click, filters) => {
  const query = readInteractionFilters(
    'start_date=2026-05-01&end_date=2026-06-30&os=iOS&helpful_feedback=helpful&helpful_feedback=more_help&helpful_feedback=no_feedback',
  );
  expect(getWidgetDrillDown(click, query)).toEqual({ ...query, ...filters });
});

test('a country without interactions leads nowhere', () => {
  expect(getWidgetDrillDown({ id: 'FRA' }, readInteractionFilters(''))).toBeUndefined();
});

test('the lines of deflection have a point for each period, and none for an answer without counts', () => {
  const content = { deflected: 4, not_deflected: 2 };
  const results = [{ end_date: '2026-05-31', content }];
  expect(toDeflectedSeries({ frequency: 'monthly', results }, intl)).toEqual([
    { id: 'Deflected', data: [{ x: 'MAY', y: 4 }] },
    { id: 'Not Deflected', data: [{ x: 'MAY', y: 2 }] },
    { id: 'Empty', data: [{ x: 'MAY', y: null }] },
  ]);
  const empty = toDeflectedSeries(
    { frequency: 'weekly', results: [{ end_date: '2026-05-31' }] },
    intl,
  );
  expect(empty.map(({ data }) => data)).toEqual([[], [], []]);
  expect(toDeflectedSeries({}, intl)).toEqual([]);
});
