import { weakMapMemoize } from '@reduxjs/toolkit';
import { Link } from '#/core/routes/Link';
import type { MessageId } from '#/i18n/messageIds';
import type { ViewIntl } from '#/i18n/useIntl';
import { CHART_DEFAULTS } from '#/lumeno/dashboard/charts/chartSettings';
import type { DashboardWidgetConfig } from '#/lumeno/dashboard/records';
import {
  toAutomationStatTiles,
  toAutomationStatusSlices,
  toTopIntentsDrivingAutomationRows,
} from '../automationFigures';
import { HELPFUL_FEEDBACK_LABELS, HELPFUL_FEEDBACK_TEXTS } from '../helpfulFeedback';
import type { CounterTile, RankedEntry } from '../records';
import type { ViewWidgetEntry } from '../savedViews';
import { DASHBOARD_WIDGET_KEYS, type DashboardWidgetKey } from '../widgetKeys';
import { nameEmptyGroups } from './nameEmptyGroups';
import type { DashboardWidgetInputs, SourceCounts } from './records';
import { percentOf, sumField } from './sums';
import { bubbleWidget, listWidget, pieWidget, statsWidget } from './widgetBuilders';
import { withStatClicks } from './withStatClicks';

const KEYS = DASHBOARD_WIDGET_KEYS;

/** The widgets of a view, in its order. Null while there is none. */
export function buildInteractionWidgets(
  inputs: DashboardWidgetInputs,
  intl: ViewIntl,
): readonly DashboardWidgetConfig[] | null {
  return inputs.preset?.flatMap((entry) => buildWidget(entry, inputs, intl) ?? []) ?? null;
}

function buildWidget(
  { widget, active, children = [] }: ViewWidgetEntry,
  inputs: DashboardWidgetInputs,
  intl: ViewIntl,
): DashboardWidgetConfig | undefined {
  const key = widget.replace('_widget', '');
  if (!active || !Object.hasOwn(INTERACTION_DASHBOARD_WIDGETS, key)) return undefined;
  const known = key as DashboardChartKey;
  const build: Build = INTERACTION_DASHBOARD_WIDGETS[known];
  const built = build(inputs, (id) => intl.formatMessage({ id }), intl);
  const config = {
    ...built,
    ...(GROUPED.has(built.widget) &&
      Array.isArray(built.data) && { data: nameEmptyGroups(built.data, intl) }),
    ...inputs.describeLoad?.(known),
  };
  if (children.length === 0) return config;
  const tiles = (config.data ?? []) as readonly CounterTile[];
  return {
    ...config,
    data: children.flatMap(
      (child) => (child.active && tiles.find((tile) => tile.widget === child.widget)) || [],
    ),
  };
}

/** What shows one entry for each group. */
const GROUPED: ReadonlySet<string> = new Set(['bubble', 'geo-map', 'list', 'pie']);

type Say = (id: MessageId) => string;
type Build = (inputs: DashboardWidgetInputs, say: Say, intl: ViewIntl) => DashboardWidgetConfig;

/** A chart compares what it is given with what it has drawn: what stays the same is made once. */
const makeStatusSlices = weakMapMemoize(toAutomationStatusSlices);
const makeSourceSlices = weakMapMemoize(({ results = [] }: SourceCounts) =>
  results.map(({ source_name: source, total }) => ({
    id: source,
    label: source,
    value: total,
    widgetType: KEYS.INTERACTIONS_BY_SOURCE,
    drillDownIdentifier: { source },
  })),
);
const nameFeedback = weakMapMemoize(({ formatMessage }: ViewIntl) => ({
  [HELPFUL_FEEDBACK_LABELS.feedback]: formatMessage({ id: HELPFUL_FEEDBACK_TEXTS.feedback }),
  [HELPFUL_FEEDBACK_LABELS.no_feedback]: formatMessage({ id: HELPFUL_FEEDBACK_TEXTS.no_feedback }),
}));
const FEEDBACK = [HELPFUL_FEEDBACK_LABELS.feedback, HELPFUL_FEEDBACK_LABELS.no_feedback];
const CLIENTS = ['Chrome', 'Safari', 'Edge', 'Mobile Chrome', 'Mobile Safari', 'Tellwyn', 'Other'];
const CLIENT_COLORS = [...CHART_DEFAULTS.colors, '#4daf4a'];
const LIST_FIELDS = ['title', 'count', 'percent'];
/** Keeps the axis of a chart that has nothing to show. */
const NO_QUESTIONS = [{ label: '', value: 0 }];

/** What each figure of a view looks like, by its key. */
export const INTERACTION_DASHBOARD_WIDGETS = {
  [KEYS.INTERACTION_STATS]: (inputs, say) =>
    statsWidget(
      withStatClicks(inputs.interactions, inputs.handleClickOnWidget),
      say('console.dashboard.interactions'),
      [{ content: say('console.dashboard.view'), as: Link, to: inputs.interactionsTableUrl }],
    ),
  [KEYS.DEFLECTION_STATS]: (inputs, say) =>
    statsWidget(
      withStatClicks(inputs.deflections, inputs.handleClickOnWidget),
      say('console.dashboard.deflections'),
    ),
  [KEYS.POSSIBLE_ABANDONED_STATS]: (inputs, say) =>
    statsWidget(
      withStatClicks(inputs.abandonment, inputs.handleClickOnWidget),
      say('console.dashboard.abandonment'),
    ),
  [KEYS.AUTOMATION_STATS]: (inputs, say, intl) =>
    statsWidget(
      withStatClicks(
        toAutomationStatTiles(inputs.automationReportsStats, intl),
        inputs.handleClickOnWidget,
      ),
      say('console.dashboard.automations'),
    ),

  [KEYS.AUTOMATION_REPORTS_BY_STATUS]: (inputs, say, intl) =>
    pieWidget({
      title: say('console.dashboard.automation_by_status'),
      description: say('console.dashboard.automation_by_status_hint'),
      data:
        inputs.automationReportsByStatus &&
        makeStatusSlices(inputs.automationReportsByStatus, intl),
      actionHandler: inputs.handleClickOnWidget,
    }),
  [KEYS.FEEDBACK_DETAILS]: (inputs, say) =>
    pieWidget({
      title: say('console.dashboard.feedback_details'),
      description: say('console.dashboard.feedback_details_hint'),
      data: inputs.feedbackDetails,
      actionHandler: inputs.handleClickOnWidget,
    }),
  [KEYS.INTERACTIONS_CHANNEL]: (inputs, say) =>
    pieWidget({
      title: say('console.dashboard.channels'),
      description: say('console.dashboard.channels_hint'),
      data: inputs.interactionChannels,
      actionHandler: inputs.handleClickOnWidget,
    }),
  [KEYS.TOP_MATCHED_INTENTS]: (inputs, say) =>
    pieWidget({
      title: say('console.dashboard.matched_intents'),
      description: say('console.dashboard.matched_intents_hint'),
      data: inputs.topMatchedIntents,
      actionHandler: inputs.handleClickOnWidget,
    }),
  [KEYS.INTERACTIONS_BY_SOURCE]: (inputs, say) =>
    pieWidget({
      title: say('console.dashboard.sources'),
      description: say('console.dashboard.sources_hint'),
      data: inputs.interactionsBySource && makeSourceSlices(inputs.interactionsBySource),
      actionHandler: inputs.handleClickOnWidget,
    }),

  [KEYS.DEFLECTED]: (inputs, say) => ({
    widget: 'line',
    title: say('console.dashboard.deflected'),
    description: say('console.dashboard.deflected_hint'),
    data: inputs.deflectedVsNoDeflected,
    axisBottomLabel: inputs.deflectedPeriodLabel,
    axisLeftLabel: say('console.dashboard.count'),
    colors: CHART_DEFAULTS.colors,
    enableSlices: 'x',
  }),
  [KEYS.GEO_DISTRIBUTION]: (inputs, say) => ({
    widget: 'geo-map',
    title: say('console.dashboard.countries'),
    description: say('console.dashboard.countries_hint'),
    data: inputs.geoDistribution,
    onClick: inputs.handleClickOnWidget,
  }),
  [KEYS.HELPFUL_FEEDBACK]: ({ contentFeedback, handleClickOnWidget }, say, intl) => {
    const frequency = contentFeedback?.[0]?.frequency;
    const isMonthly = frequency === 'monthly';
    return {
      widget: 'bar',
      title: say('console.interactions.user_feedback'),
      description: say('console.dashboard.user_feedback_hint'),
      data: contentFeedback,
      keys: FEEDBACK,
      labels: nameFeedback(intl),
      indexBy: frequency,
      axisBottomLabel: say(isMonthly ? 'console.dashboard.month' : 'console.dashboard.week_ending'),
      axisLeftLabel: say('console.dashboard.requests'),
      onClick: handleClickOnWidget,
    };
  },
  [KEYS.INTERACTIONS_OS_CLIENT]: (inputs, say) => ({
    widget: 'bar',
    title: say('console.dashboard.clients'),
    description: say('console.dashboard.clients_hint'),
    data: inputs.interactionsByOsClient,
    keys: CLIENTS,
    colors: CLIENT_COLORS,
    indexBy: 'os',
    layout: 'horizontal',
    axisBottomLabel: say('console.dashboard.requests'),
    axisLeftLabel: say('console.dashboard.os'),
    onClick: inputs.handleClickOnWidget,
  }),
  [KEYS.TOP_UNANSWERED_QUESTIONS]: ({ unansweredQuestions, handleClickOnWidget }, say) => ({
    widget: 'bar',
    title: say('console.dashboard.unanswered'),
    description: say('console.dashboard.unanswered_hint'),
    data: unansweredQuestions?.length === 0 ? NO_QUESTIONS : unansweredQuestions,
    indexBy: 'label',
    layout: 'horizontal',
    axisLeft: null,
    onClick: handleClickOnWidget,
  }),

  [KEYS.TOP_UNANSWERED_QUESTIONS_BY_KEYWORDS_GROUP]: (inputs, say) =>
    bubbleWidget({
      title: say('console.dashboard.keywords'),
      description: say('console.dashboard.keywords_hint'),
      data: inputs.topUnansweredQuestionsByKeywordsGroup,
      actionHandler: inputs.handleClickOnWidget,
    }),
  [KEYS.TOP_INTERACTIONS_BY_TOPIC]: (inputs, say) =>
    bubbleWidget({
      title: say('console.dashboard.topics'),
      description: say('console.dashboard.topics_hint'),
      data: inputs.interactionsByTopic,
      actionHandler: inputs.handleClickOnWidget,
    }),

  [KEYS.INTENTS_DRIVING_AUTOMATION_REPORTS]: (inputs, say) =>
    rankingWidget(inputs, say, {
      title: 'console.dashboard.automating',
      hint: 'console.dashboard.automating_hint',
      rows:
        inputs.topIntentsDrivingAutomation &&
        toTopIntentsDrivingAutomationRows(
          inputs.topIntentsDrivingAutomation,
          inputs.automationReportsStats,
        ),
    }),
  [KEYS.TOP_UNANSWERED_QUESTIONS_LIST]: (inputs, say) =>
    rankingWidget(inputs, say, {
      title: 'console.dashboard.unanswered_list',
      hint: 'console.dashboard.unanswered_list_hint',
      rows: inputs.unansweredQuestionsList,
    }),
  [KEYS.TOP_CONVERSATION_AREAS]: (inputs, say) =>
    rankingWidget(inputs, say, {
      title: 'console.dashboard.areas',
      hint: 'console.dashboard.areas_hint',
      rows: inputs.interactionsByMatchedArchetype,
    }),
  [KEYS.TOP_INTENTS_DRIVING_DEFLECTIONS]: (inputs, say) =>
    rankingWidget(inputs, say, {
      title: 'console.dashboard.deflecting',
      hint: 'console.dashboard.deflecting_hint',
      rows: inputs.topMatchedIntentsDrivingDeflection,
    }),
  [KEYS.TOP_INTENTS_UNANSWERED_WITHOUT_KB]: (inputs, say) =>
    rankingWidget(inputs, say, {
      title: 'console.dashboard.without_article',
      hint: 'console.dashboard.without_article_hint',
      rows: inputs.unansweredQuestionsWithoutKB,
    }),
  [KEYS.TOP_INTENTS_UNANSWERED_WITH_KB]: (inputs, say) =>
    rankingWidget(inputs, say, {
      title: 'console.dashboard.with_article',
      hint: 'console.dashboard.with_article_hint',
      rows: inputs.unansweredQuestionsWithKB,
    }),
} satisfies Partial<Record<DashboardWidgetKey, Build>>;

/** A chart, list or row of tiles of the dashboard. */
export type DashboardChartKey = keyof typeof INTERACTION_DASHBOARD_WIDGETS;

interface Ranking {
  readonly title: MessageId;
  readonly hint: MessageId;
  readonly rows: readonly RankedEntry[] | undefined;
}

/** Below a list stands how much of all interactions it explains. */
function rankingWidget(
  { interactions, handleClickOnWidget }: DashboardWidgetInputs,
  say: Say,
  { title, hint, rows }: Ranking,
): DashboardWidgetConfig {
  const count = sumField(rows, 'count');
  const percent = percentOf(interactions[0]?.value, count);
  return listWidget({
    title: say(title),
    description: say(hint),
    data: rows,
    keys: LIST_FIELDS,
    header: {
      settings: { sticky: true },
      labels: {
        title: say('console.common.title'),
        count: say('console.dashboard.count'),
        percent: say('console.dashboard.percent'),
      },
    },
    footer: {
      data: { count: { value: count }, percent: { value: percent === '-' ? '-' : `${percent}%` } },
    },
    action: handleClickOnWidget,
  });
}
