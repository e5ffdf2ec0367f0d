/*
 * Describes each report as data: where its rows come from, what its header counts, and which bars,
 * lines, axes, checkboxes and filters its page offers. Small helpers at the end build the parts
 * that repeat, and `findReport` turns a name from an address into a definition. The table is built
 * while the module loads, so the constants it uses must stand above it, whereas the helpers may
 * stand below because function declarations are hoisted. Parts are tied together by strings: a
 * `yAxisId` has to name an axis of the same report, and a checkbox carries the `dataKey` of what
 * it belongs to.
 */
import type { MessageId } from '#/i18n/messageIds';
import { REPORT_METRIC_TEXTS, REPORT_METRICS, type ReportMetric } from './reportMetrics';
import { REPORT_OPTION_KEYS, REPORT_OPTIONS } from './reportOptions';
import type {
  ReportAxis,
  ReportBar,
  ReportCheckbox,
  ReportDefinition,
  ReportFilter,
  ReportLine,
} from './reportRecords';
import { SURVEY_REPORT } from './surveyReport';

const METRICS = REPORT_METRICS;

/**
 * Several definitions hold this same array, and the axes below are shared in the same way, so a
 * change to one of them at run time would show in other reports too.
 */
const X_AXIS: readonly ReportAxis[] = [{ dataKey: 'name' }];
/**
 * The fixed domain keeps the scale from 0 to 100 even if the highest value is 40, so that periods
 * and reports can be compared by eye. `employeeAdoption` has a percent axis of its own without a
 * domain.
 */
const PERCENT_AXIS: ReportAxis = { domain: [0, 100], orientation: 'right', yAxisId: 'percent' };
/**
 * `bar` puts its bars on the axis with this id, so a report that uses `bar` has to list it.
 */
const LEFT_AXIS: ReportAxis = { orientation: 'left', yAxisId: 'left' };
const PERCENT_AND_LEFT = [PERCENT_AXIS, LEFT_AXIS];

/**
 * `returnInvestment` uses this list twice: as the `total` of its percentage and for the sum in its
 * tooltip. A metric added here changes both, but gets no bar or checkbox by itself.
 */
const ALL_RESOLUTIONS = [
  METRICS.AUTOMATED_INCIDENTS,
  METRICS.AUTOMATED_RESOLUTIONS,
  METRICS.AUTOMATED_SERVICE_REQUESTS,
];

/**
 * The shared `stackId` puts these into one column. `helpfulInteractions` also derives its
 * checkboxes and the `total` of its percentage from this list, so a bar added here gets a checkbox
 * and changes the percentage as well.
 */
const FAQ_BARS = [
  bar(METRICS.HELPFUL_FAQS, '#82ca9d', 'faqs'),
  bar(METRICS.NOT_HELPFUL_FAQS, '#925cda', 'faqs'),
  bar(METRICS.NO_FEEDBACK_FAQS, '#ccc', 'faqs'),
  bar(METRICS.NEEDS_CONTENT_NO_MATCH, '#ef5350', 'faqs'),
  bar(METRICS.NEEDS_CONTENT_NO_RESPONSE, '#ffde03', 'faqs'),
  bar(METRICS.ACCURATE_CONTENT_BUT_ASKING_FOR_HELP, '#80deea', 'faqs'),
];

/**
 * Both views of `keywords` use this one object, so it has to be treated as a template: what a
 * person types must be kept elsewhere.
 */
const SEARCHBAR: ReportFilter = {
  key: 'searchbar',
  type: 'SEARCHBAR',
  placeholder: 'console.reports.search_keyword',
  value: '',
};

/** The reports by the name in their address, in the order of their list. Look a name up with `findReport`. */
export const REPORT_DEFINITIONS = {
  interactions: {
    eid: 'e31e4429-0ad9-45e6-8a68-12b9a5b87af4',
    custom_url: 'tellwyn_interactions_report',
    header: {
      title: 'console.reports.interactions',
      description: 'console.reports.interactions_hint',
      label: 'console.reports.regular_interactions',
      metric: METRICS.NCC_INTERACTIONS,
    },
    bars: [
      {
        ...bar(METRICS.NCC_INTERACTIONS, '#1b487c', 'cc'),
        name: 'console.reports.regular_interactions',
      },
      bar(METRICS.CC_INTERACTIONS, '#ffb44e', 'cc'),
      bar(METRICS.TOTAL_INTERACTIONS, '#82ca9d'),
    ],
    lines: [percentLine('console.reports.percent_regular', '#ff7300')],
    checkboxes: [
      on(METRICS.TOTAL_INTERACTIONS),
      on(METRICS.CC_INTERACTIONS),
      fixed(METRICS.NCC_INTERACTIONS, 'console.reports.regular_interactions'),
      off('percent', 'console.reports.percent_tellwyn_regular'),
    ],
    percent: { proportion: METRICS.NCC_INTERACTIONS, total: METRICS.TOTAL_INTERACTIONS },
    xAxis: X_AXIS,
    yAxis: PERCENT_AND_LEFT,
  },
  returnInvestment: {
    custom_url: 'call_deflection_report',
    export_url: 'call_deflection_csv',
    header: {
      title: 'console.reports.return_investment',
      description: 'console.reports.return_investment_hint',
      label: 'console.reports.saved_by_call_cost',
      metric: 'saved',
      format: 'currency',
      labelCoefficient: 'callCost',
    },
    bars: [
      bar(METRICS.AUTOMATED_RESOLUTIONS, '#925cda', 'ar'),
      bar(METRICS.AUTOMATED_INCIDENTS, '#ffd700', 'ai'),
      bar(METRICS.AUTOMATED_SERVICE_REQUESTS, '#1b487c', 'asr'),
      { dataKey: 'saved', name: 'console.reports.saved', fill: '#82ca9d', yAxisId: 'left' },
    ],
    lines: [percentLine('console.reports.percent_automated', '#0083d9')],
    checkboxes: [
      on('saved', 'console.reports.saved'),
      on('percent', 'console.reports.percent_automated'),
      on(METRICS.AUTOMATED_RESOLUTIONS),
      off(METRICS.AUTOMATED_INCIDENTS),
      off(METRICS.AUTOMATED_SERVICE_REQUESTS),
    ],
    percent: { proportion: METRICS.AUTOMATED_RESOLUTIONS, total: ALL_RESOLUTIONS },
    custom_metrics: [{ dataKey: 'saved' }],
    tooltip: {
      order: [
        'saved',
        'percent',
        METRICS.AUTOMATED_RESOLUTIONS,
        METRICS.AUTOMATED_INCIDENTS,
        METRICS.AUTOMATED_SERVICE_REQUESTS,
        'total',
      ],
      payload: [
        {
          dataKey: 'total',
          fill: '#28a99c',
          name: 'console.reports.all_interactions',
          // Rows may lack a metric. Anything that isn't a number is left out before adding, since
          // `undefined` would make the sum `NaN` and a string would be joined to it: 3, nothing
          // and 2 give 5. The starting 0 is needed for a row without any of the counts, because
          // `reduce` throws on an empty array that has no initial value.
          value: (row) =>
            ALL_RESOLUTIONS.map((metric) => row[metric])
              .filter((count) => typeof count === 'number')
              .reduce((sum, count) => sum + count, 0),
        },
      ],
    },
    xAxis: X_AXIS,
    yAxis: PERCENT_AND_LEFT,
  },
  helpfulInteractions: {
    custom_url: 'helpful_tellwyn_report',
    header: {
      title: 'console.reports.helpful_interactions',
      description: 'console.reports.helpful_interactions_hint',
      label: 'console.reports.percent_confirmed',
      metric: 'percent',
    },
    bars: FAQ_BARS,
    lines: [percentLine('console.reports.percent_helpful', '#0083d9')],
    checkboxes: [
      ...FAQ_BARS.map(({ dataKey }) => on(dataKey)),
      fixed('percent', 'console.reports.percent_helpful'),
    ],
    percent: {
      proportion: METRICS.HELPFUL_FAQS,
      total: FAQ_BARS.map(({ dataKey }) => dataKey),
    },
    xAxis: X_AXIS,
    yAxis: PERCENT_AND_LEFT,
  },
  newTopics: {
    eid: 'c9f68726-bd0d-4ff1-a60d-868399c4c703',
    header: {
      title: 'console.reports.new_topics',
      description: 'console.reports.new_topics_hint',
      label: 'console.reports.new_intents_number',
      metric: METRICS.NEW_INTENTS,
    },
    bars: [{ ...bar(METRICS.NEW_INTENTS, '#82ca9d'), name: 'console.reports.new_topics_created' }],
    checkboxes: [fixed(METRICS.NEW_INTENTS, 'console.reports.new_topics_created')],
    xAxis: X_AXIS,
    yAxis: [LEFT_AXIS],
  },
  requestTypes: {
    eid: 'd4040154-4212-4fc0-91cb-278c267dfb80',
    header: {
      title: 'console.reports.request_types',
      description: 'console.reports.request_types_hint',
      label: 'console.reports.service_requests',
      metric: METRICS.SERVICE_REQUESTS,
    },
    bars: [bar(METRICS.SERVICE_REQUESTS, '#82ca9d'), bar(METRICS.INCIDENTS, '#1b487c')],
    lines: [percentLine('console.reports.percent_requests', '#925cda')],
    checkboxes: [
      fixed(METRICS.SERVICE_REQUESTS),
      on(METRICS.INCIDENTS),
      on('percent', 'console.reports.percent_requests'),
    ],
    percent: { proportion: METRICS.SERVICE_REQUESTS, total: METRICS.INCIDENTS },
    xAxis: X_AXIS,
    yAxis: PERCENT_AND_LEFT,
  },
  returningEmployees: {
    eid: '20649608-bba2-4536-a593-0488319d8420',
    header: {
      title: 'console.reports.returning_employees',
      description: 'console.reports.returning_employees_hint',
      label: 'console.reports.percent_returning',
      metric: 'percent',
    },
    bars: [bar(METRICS.NEW_EMPLOYEES, '#82ca9d'), bar(METRICS.RETURNING_EMPLOYEES, '#1b487c')],
    lines: [percentLine('console.reports.percent_returning', '#925cda')],
    checkboxes: [
      on(METRICS.NEW_EMPLOYEES),
      fixed(METRICS.RETURNING_EMPLOYEES),
      on('percent', 'console.reports.percent_returning'),
    ],
    percent: { proportion: METRICS.RETURNING_EMPLOYEES, total: METRICS.TOTAL_EMPLOYEES },
    xAxis: X_AXIS,
    yAxis: PERCENT_AND_LEFT,
  },
  unmatchedPhrases: {
    eid: '3d57aa0d-0c72-43be-b0b7-2d60cb63d070',
    header: {
      title: 'console.reports.unknown_phrases',
      description: 'console.reports.unmatched_phrases_hint',
      label: 'console.reports.percent_unknown',
      metric: 'percent',
    },
    bars: [
      {
        dataKey: 'percent',
        name: 'console.reports.percent_unknown',
        fill: '#82ca9d',
        yAxisId: 'percent',
      },
    ],
    checkboxes: [fixed('percent', 'console.reports.percent_unknown')],
    percent: { proportion: METRICS.UNKNOWN_EMPLOYEE_PHRASES, total: METRICS.TOTAL_INTERACTIONS },
    xAxis: X_AXIS,
    yAxis: [{ domain: [0, 100], yAxisId: 'percent' }],
  },
  employeeAdoption: {
    eid: 'd6cf364e-a898-42c1-85ed-24d823913a0b',
    header: {
      title: 'console.reports.employee_adoption',
      description: 'console.reports.employee_adoption_hint',
      label: 'console.reports.employee_adoption_label',
      metric: 'percent',
    },
    bars: [bar(METRICS.UNIQUE_EMPLOYEES, '#341456')],
    areas: [
      {
        dataKey: METRICS.TOTAL_EMPLOYEES,
        name: REPORT_METRIC_TEXTS[METRICS.TOTAL_EMPLOYEES],
        fill: '#be99f7',
        stroke: '#be99f7',
        type: 'monotone',
        yAxisId: 'total',
      },
    ],
    lines: [percentLine('console.reports.percent_unique', '#2153af')],
    checkboxes: [
      on(METRICS.UNIQUE_EMPLOYEES),
      on('percent', 'console.reports.percent_unique'),
      on(METRICS.TOTAL_EMPLOYEES),
    ],
    percent: { proportion: METRICS.UNIQUE_EMPLOYEES, total: METRICS.TOTAL_EMPLOYEES },
    xAxis: X_AXIS,
    yAxis: [
      LEFT_AXIS,
      { orientation: 'left', yAxisId: 'total' },
      { orientation: 'right', yAxisId: 'percent' },
    ],
  },
  survey: SURVEY_REPORT,
  topTopics: {
    custom_url: 'top_intents_report',
    grid: true,
    header: {
      title: 'console.reports.top_topics',
      description: 'console.reports.top_topics_hint',
      label: 'console.reports.top_topic_of_week',
    },
  },
  keywords: {
    custom_url: 'keyword_interactions_report',
    header: {
      title: 'console.reports.keywords',
      description: 'console.reports.keywords_hint',
    },
    custom: {
      groupView: {
        headers: ['console.reports.keyword_group', 'console.reports.phrase_count'],
        filters: [
          SEARCHBAR,
          {
            key: 'num_top_keywords',
            type: 'DROPDOWN',
            label: 'console.reports.show_label',
            options: REPORT_OPTIONS.TOP_KEYWORDS_OPTIONS,
            value: REPORT_OPTION_KEYS.VALUE_25,
          },
          {
            key: 'time_period',
            type: 'DROPDOWN',
            label: 'console.reports.time_period_label',
            options: REPORT_OPTIONS.TIME_RANGE_OPTIONS,
            value: REPORT_OPTION_KEYS.LAST_30_DAYS,
          },
          sortBy(REPORT_OPTIONS.POPULARITY_SORT_OPTIONS),
        ],
      },
      detailView: {
        headers: ['console.reports.phrases', 'console.reports.employees_saying_this'],
        filters: [SEARCHBAR, sortBy(REPORT_OPTIONS.PHRASE_SORT_OPTIONS)],
      },
    },
  },
} as const satisfies Readonly<Record<string, ReportDefinition>>;

/**
 * These are the exact names, not just `string`, because the table is checked with `satisfies`
 * instead of being annotated with its type. For the same reason callers that use a definition by
 * name know which optional fields it has, as `loadGridData` needs for `custom_url`.
 */
export type ReportKey = keyof typeof REPORT_DEFINITIONS;

/** The report that an address names; nothing where there is none. */
export function findReport(key: string): ReportDefinition | undefined {
  // A name from an address can be any text. A plain lookup would also find what objects inherit,
  // so "constructor" would give a function instead of nothing. The cast holds only because the
  // check for an own key comes first.
  return Object.hasOwn(REPORT_DEFINITIONS, key) ? REPORT_DEFINITIONS[key as ReportKey] : undefined;
}

/**
 * The return type narrows `dataKey` to a metric. Without that, `FAQ_BARS` couldn't pass its keys
 * to `on` alone, as a checkbox without a label of its own must be for a metric.
 */
function bar(
  metric: ReportMetric,
  fill: string,
  stackId?: string,
): ReportBar & { dataKey: ReportMetric } {
  // The name is the usual text of the metric. A report that wants another one spreads the result
  // and puts `name` after it, since the later property wins. Without a `stackId` the bar stands by
  // itself, as the total of `interactions` does beside its "cc" stack. A bar that belongs on the
  // percent axis has to be written out, as in `unmatchedPhrases`.
  return { dataKey: metric, name: REPORT_METRIC_TEXTS[metric], fill, stackId, yAxisId: 'left' };
}

/**
 * Draws the field `percent`, which isn't a metric of the server but a proportion worked out for
 * each row: 4 of 10 gives 40. A report with this line therefore needs a `percent` entry that says
 * what is divided by what, and an axis with the id "percent".
 */
function percentLine(name: ReportLine['name'], stroke: string): ReportLine {
  return { dataKey: 'percent', name, stroke, yAxisId: 'percent' };
}

/** A metric in its own words or in others, or one of the fields that pages add. */
type Shown = readonly [ReportMetric] | readonly [ReportMetric | 'percent' | 'saved', MessageId];

/**
 * The three checkbox helpers build on each other: `off` finds the name and label, `on` ticks the
 * box, and `fixed` also locks it.
 */
function on(...shown: Shown): ReportCheckbox {
  // The spread has to come first, or the `false` from `off` would win.
  return { ...off(...shown), defaultChecked: true };
}

function fixed(...shown: Shown): ReportCheckbox {
  // The box is locked in its ticked state, so what it stands for can't be hidden by the person who
  // looks at the report.
  return { ...on(...shown), disabled: true };
}

function off(...shown: Shown): ReportCheckbox {
  // The name is the key of the data, not a text for people; it equals the `dataKey` of the bar,
  // line or area that the box is about.
  const [name] = shown;
  // Checking the length tells the compiler which form it has. One item is always a metric, so its
  // text can be looked up; "percent" and "saved" are only accepted together with a label.
  // `off('percent', 'console.reports.percent_tellwyn_regular')` takes the given label, while
  // `off(METRICS.AUTOMATED_INCIDENTS)` takes the text of the metric. The lookup uses `shown[0]`
  // because `name` isn't narrowed by this check.
  const label = shown.length === 2 ? shown[1] : REPORT_METRIC_TEXTS[shown[0]];
  return { name, label, defaultChecked: false };
}

/**
 * Both views of `keywords` get a filter with the same key and differ only in their options. The
 * order at the start is descending whatever is passed, so a list of options needs an entry for it.
 */
function sortBy(options: ReportFilter['options']): ReportFilter {
  return {
    key: 'sort_by',
    type: 'DROPDOWN',
    label: 'console.reports.sort_by_label',
    options,
    value: REPORT_OPTION_KEYS.DESCENDING,
  };
}
