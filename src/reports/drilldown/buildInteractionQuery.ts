import type { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { joinConditions, type Condition } from '#/backend/filters/joinConditions';
import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { DateTools } from '#/core/dates/DateTools';
import { readDate } from '#/core/dates/readDate';
import { addFilterTerm, addTextTerm } from '#/lumeno/admin/filter/addFilterTerm';
import {
  attributeOfDateKey,
  findOperator,
  isDateOperatorKey,
  operatorOfDateKey,
} from '#/lumeno/admin/filter/dateKeys';
import { isTextSearch } from '#/lumeno/admin/filter/filterParams';
import type { FilterOperator, FilterParams } from '#/lumeno/admin/filter/filterRecords';
import { HELPFUL_FEEDBACK_VALUES, ANY_FEEDBACK_VALUE } from '../dashboard/helpfulFeedback';
import { INTERACTION_REPORT_FIELDS } from '../dashboard/interactionFields';

const FIELDS = INTERACTION_REPORT_FIELDS;

/** As the server knows them: newer records have the code, older ones may have the other. */
export interface ServerLanguage {
  readonly code: string;
  readonly legacy_code?: string | null;
}

export interface InteractionQuery {
  readonly qvr_filters?: string;
  /** Dates and what else isn't asked for in `qvr_filters`. */
  readonly [name: string]: FilterParams[string];
}

/** Asks the server for the interactions that meet the conditions of an address. */
export function buildInteractionQuery(
  values: FilterParams,
  languages: readonly ServerLanguage[] = [],
): InteractionQuery {
  const plain: Record<string, FilterParams[string]> = {};
  const conditions: Condition[] = [];
  for (const [key, value] of Object.entries(values)) {
    if (isNoCondition(key, value)) continue;
    const operator = readOperator(key, values);
    const code = operator && ARTICLE_CODES[operator];
    if (PLAIN_FIELDS.has(key)) plain[key] = value;
    else if (key === FIELDS.KB_ARTICLES && value && code) plain[`${key}__${code}`] = value;
    else if ((value || values[`operator_${key}`]) && operator) {
      conditions.push(filterBy(attributeOfDateKey(key), operator, value, languages));
    }
  }
  const filter = joinConditions(conditions, values['match'] === 'or' ? 'or' : '&');
  return { ...plain, ...(filter && { qvr_filters: filter }) };
}

const PLAIN_FIELDS: ReadonlySet<string> = new Set([
  FIELDS.START_DATE,
  FIELDS.END_DATE,
  FIELDS.DEFLECTED,
]);

/** With these, articles are asked for by number beside the filter. */
const ARTICLE_CODES: Readonly<Partial<Record<FilterOperator, string>>> = {
  contains: 'C',
  differentTo: '!EQ',
  equalTo: 'EQ',
};

/** What the server calls a field, where the address has another name. */
const SERVER_FIELDS: Readonly<Record<string, string>> = {
  [FIELDS.INTERACTION_TEXT]: 'interaction_text_translation',
  [FIELDS.KB_ARTICLES]: FIELDS.KB_RESULTS,
  [FIELDS.KB_DISPLAYED]: FIELDS.KB_RESPONSE,
};

function isNoCondition(key: string, value: FilterParams[string]): boolean {
  const [first] = [value].flat();
  return key.startsWith('operator_') || key === 'match' || first === 'all' || first === 'any';
}

/** None where the address names one that nobody knows. */
function readOperator(key: string, values: FilterParams): FilterOperator | undefined {
  const named = isDateOperatorKey(key) ? operatorOfDateKey(key) : values[`operator_${key}`];
  const operator = findOperator(named || (isDateOperatorKey(key) ? '' : 'equalTo'));
  return operator === 'equalTo' && isSeveral(values[key]) ? 'in' : operator;
}

function isSeveral(value: FilterParams[string]): value is readonly string[] {
  return Array.isArray(value) && value.length > 1;
}

function filterBy(
  key: string,
  operator: FilterOperator,
  value: FilterParams[string],
  languages: readonly ServerLanguage[],
): Condition {
  const field = SERVER_FIELDS[key] ?? key;
  switch (key) {
    case FIELDS.NO_RESPONSE:
      return [(filter) => filter[/^false$/i.test(String(value)) ? 'isFalse' : 'isTrue'](field)];
    case FIELDS.HELPFUL:
      return filterByFeedback(operator, value);
    case FIELDS.CASE_REFERENCE:
      return [
        (filter) => {
          // What the agent does by itself has a number, too.
          filter.differentTo('task_type', 'automation').differentTo('task_type', 'deflect_request');
          ask(filter, field, operator, value);
        },
      ];
    case FIELDS.POSSIBLE_DUPLICATES:
      return filterByDuplicates(field, operator, value);
    case FIELDS.USER_LANGUAGE:
      return filterByLanguage(field, operator, value, languages);
    default: {
      const isText = key === FIELDS.INTERACTION_TEXT || isTextSearch(operator);
      return [(filter) => ask(filter, field, operator, isText ? value : toMoment(value))];
    }
  }
}

/** Nobody said anything where the field is empty, which a list of values can't ask for alone. */
function filterByFeedback(operator: FilterOperator, value: FilterParams[string]): Condition {
  const field = FIELDS.HELPFUL;
  if (value === ANY_FEEDBACK_VALUE) return [(filter) => filter.differentTo(field, '')];
  const kinds = [value ?? ''].flat().map(toStoredFeedback);
  const isOneOf: Condition[number] = (filter) =>
    ask(filter, field, operator, isSeveral(kinds) ? kinds : kinds[0]);
  return isSeveral(kinds) && operator === 'in' && kinds.includes('')
    ? [(filter) => filter.equalTo(field, ''), isOneOf]
    : [isOneOf];
}

function toStoredFeedback(kind: string): string {
  return Object.hasOwn(HELPFUL_FEEDBACK_VALUES, kind)
    ? HELPFUL_FEEDBACK_VALUES[kind as keyof typeof HELPFUL_FEEDBACK_VALUES]
    : kind;
}

/** Without duplicates the field is empty or not there at all. */
function filterByDuplicates(
  field: string,
  operator: FilterOperator,
  value: FilterParams[string],
): Condition {
  if (operator === 'isNull')
    return [(filter) => filter.isNull(field), (filter) => filter.equalTo(field, '')];
  if (operator === 'notNull') return [(filter) => filter.notNull(field).differentTo(field, '')];
  return [(filter) => ask(filter, field, operator, value)];
}

function filterByLanguage(
  field: string,
  operator: FilterOperator,
  value: FilterParams[string],
  languages: readonly ServerLanguage[],
): Condition {
  const codes = [value ?? []].flat();
  const legacy = languages.flatMap(({ code, legacy_code: old }) =>
    old && codes.includes(code) ? [old] : [],
  );
  if (languages.length === 0 || (isSeveral(codes) && operator !== 'in')) return [];
  const [old] = legacy;
  if (operator === 'in' || operator === 'equalTo') {
    const isOneOf =
      (wanted: readonly string[]): Condition[number] =>
      (filter) =>
        ask(filter, field, operator, operator === 'in' ? wanted : wanted[0]);
    return old === undefined ? [isOneOf(codes)] : [isOneOf(codes), isOneOf(legacy)];
  }
  return [
    (filter) => {
      ask(filter, field, operator, codes[0]);
      if (old !== undefined) ask(filter, field, operator, old);
    },
  ];
}

function ask(
  filter: FilterQueryBuilder,
  field: string,
  operator: FilterOperator,
  value: FilterParams[string],
): void {
  const isComparison = operator === 'equalTo' || operator === 'differentTo';
  // Whoever looks for texts that contain "true" means the word.
  (isComparison ? addFilterTerm : addTextTerm)(filter, { field, operator, value });
}

/** The server keeps its moments in UTC. */
function toMoment(value: FilterParams[string]): FilterParams[string] {
  return typeof value === 'string' && DateTools.isValid(value)
    ? readDate(value).utc().format(DATE_FORMATS.DATE_TIME_FORMAT)
    : value;
}
