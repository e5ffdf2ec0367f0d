import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { readDate } from '#/core/dates/readDate';
import type { AddressQuery } from '#/core/urls/queryText';
import { AUTOMATION_STATUS } from '../automationFigures';
import { ALL_OPTION } from '../filterOptions';
import {
  ANY_FEEDBACK_VALUE,
  HELPFUL_FEEDBACK_KEYS,
  HELPFUL_FEEDBACK_LABELS,
} from '../helpfulFeedback';
import { INTERACTION_REPORT_FIELDS, MOBILE_OS_LIST } from '../interactionFields';
import { DEFAULT_FILTER_VALUES } from '../interactionFilters';
import { DASHBOARD_WIDGET_KEYS } from '../widgetKeys';
import type { WidgetClick } from './widgetBuilders';

const FIELDS = INTERACTION_REPORT_FIELDS;
const KEYS = DASHBOARD_WIDGET_KEYS;

type Fields = Readonly<Record<string, unknown>>;

/**
 * The filters of the interactions that a clicked tile, row, bar or slice has counted, on top of those of the dashboard.
 * Nothing where it has counted none.
 */
export function getWidgetDrillDown(
  click: WidgetClick,
  query: AddressQuery,
): AddressQuery | undefined {
  const data = readFields(click.data);
  const filters = FILTERS[String(data['widgetType'])];
  if (filters) return { ...query, ...filters(data, click, query) };

  const identifier = readFields(click.drillDownIdentifier ?? data['drillDownIdentifier']);
  const found = 'totalInteractionsByOs' in data ? readClient(data, click) : identifier;
  const known = Object.entries(found).filter(([field]) => field in query);
  if (known.length === 0) return undefined;
  const isWithoutAutomated = known.some(([field]) => WITHOUT_AUTOMATED.has(field));
  const asked = known.flatMap(([field, value]) => Object.entries(askFor(field, value)));
  return { ...query, ...Object.fromEntries(asked), ...(isWithoutAutomated && NOT_AUTOMATED) };
}

/** Some figures leave out what was automated. So does the list behind them. */
const NOT_AUTOMATED = { [FIELDS.AUTOMATION_STATUS]: '', operator_automation_status: 'isNull' };

/** Only such figures lead to interactions by these fields. */
const WITHOUT_AUTOMATED: ReadonlySet<string> = new Set([
  FIELDS.NO_RESPONSE,
  FIELDS.ACTUAL_MATCHED_ARCHETYPE,
]);

const ALL_AUTOMATIONS = () => ({
  [FIELDS.AUTOMATION_STATUS]: Object.values(AUTOMATION_STATUS),
});
const DEFLECTED_BY_ARTICLES = () => ({
  [FIELDS.KB_DISPLAYED]: 'true',
  [FIELDS.DEFLECTED]: 'true',
});

/** What tiles add, and charts whose entries don't say it themselves. */
const FILTERS: Readonly<
  Record<
    string,
    ((data: Fields, click: WidgetClick, query: AddressQuery) => AddressQuery) | undefined
  >
> = {
  [KEYS.TOTAL_AUTOMATIONS]: ALL_AUTOMATIONS,
  [KEYS.AUTOMATION_SUCCESS_RATE]: ALL_AUTOMATIONS,
  [KEYS.AUTOMATION_RATE]: ALL_AUTOMATIONS,
  [KEYS.SUCCESSFUL_AUTOMATIONS]: () => ({
    [FIELDS.AUTOMATION_STATUS]: [AUTOMATION_STATUS.automationSuccess, AUTOMATION_STATUS.automation],
  }),
  [KEYS.AUTOMATION_ESCALATIONS]: () => ({
    [FIELDS.AUTOMATION_STATUS]: AUTOMATION_STATUS.automationEscalation,
  }),
  [KEYS.POSSIBLE_ABANDONED]: () => ({ [FIELDS.POSSIBLE_ABANDONED]: 'true' }),
  [KEYS.HELPFUL_FEEDBACK]: readFeedback,
  [KEYS.DEFLECTION_BY_KB]: DEFLECTED_BY_ARTICLES,
  [KEYS.KB_DEFLECTIONS]: DEFLECTED_BY_ARTICLES,
  [KEYS.TOTAL_INTERACTIONS]: () => ({}),
  [KEYS.TOTAL_DEFLECTIONS]: () => ({ [FIELDS.DEFLECTED]: 'true' }),
  [KEYS.TRANSFERRED_TO_AGENT]: () => ({
    [FIELDS.CASE_REFERENCE]: '',
    operator_case_reference: 'differentTo',
  }),
  [KEYS.MOBILE_INTERACTIONS]: () => ({ [FIELDS.OS]: MOBILE_OS_LIST }),
  [KEYS.INTERACTIONS_BY_SOURCE]: (data) => askForGroup(data, FIELDS.INTERACTIONS_BY_SOURCE),
  [KEYS.TOP_UNANSWERED_QUESTIONS_BY_KEYWORDS_GROUP]: (data) => ({
    [FIELDS.ACTUAL_MATCHED_INTENT]: '',
    operator_actual_matched_intent: 'equalTo',
    [FIELDS.KB_DISPLAYED]: 'true',
    operator_kb_displayed: 'differentTo',
    ...askForGroup(data, FIELDS.KEYWORDS),
    ...NOT_AUTOMATED,
  }),
};

/** The bar of a period: its days stand in the row as people read them. */
function readFeedback(row: Fields, { id }: WidgetClick, query: AddressQuery): AddressQuery {
  const readDay = (field: 'start_date' | 'end_date') => {
    const day = readDate(String(row[field]), { pattern: String(row['datePattern']) });
    return day.isValid() ? day.format(DATE_FORMATS.DATE_FORMAT) : DEFAULT_FILTER_VALUES[field];
  };
  const [kind] = Object.entries(HELPFUL_FEEDBACK_LABELS).find(([, label]) => label === id) ?? [];
  // Of some kinds alone, any feedback is any of those.
  const counted = [query[FIELDS.HELPFUL] ?? []].flat();
  const isOfSome = kind === ANY_FEEDBACK_VALUE && !counted.includes(ALL_OPTION.value);
  return {
    [FIELDS.START_DATE]: readDay('start_date'),
    [FIELDS.END_DATE]: readDay('end_date'),
    [FIELDS.HELPFUL]: isOfSome
      ? counted.filter((one) => one !== HELPFUL_FEEDBACK_KEYS.no_feedback)
      : kind,
  };
}

/** The bar of a program on a system. */
function readClient(row: Fields, { id }: WidgetClick): Fields {
  return {
    ...readFields(row['drillDownIdentifier']),
    [FIELDS.CLIENT]: id,
    [FIELDS.OS]: row['os'],
    [FIELDS.CHANNEL]: 'Web',
  };
}

function readFields(value: unknown): Fields {
  return typeof value === 'object' && value !== null ? (value as Fields) : {};
}

function askForGroup({ drillDownIdentifier }: Fields, field: string): AddressQuery {
  return askFor(field, readFields(drillDownIdentifier)[field]);
}

/** The server also counts those whose field says nothing. */
function askFor(field: string, value: unknown): AddressQuery {
  if ((value ?? '') === '') {
    return { [field]: '', [`operator_${field}`]: value === '' ? 'equalTo' : 'isNull' };
  }
  return { [field]: Array.isArray(value) ? value.map(String) : String(value) };
}
