import { DateTools } from '#/core/dates/DateTools';
import { readQueryText, type AddressQuery } from '#/core/urls/queryText';
import { BOOLEAN_FILTER_OPTIONS, DEFLECTED_OPTIONS } from './filterOptions';
import { APPLICATION_TYPES, INTERACTION_REPORT_FIELDS } from './interactionFields';

const FIELDS = INTERACTION_REPORT_FIELDS;
const { CHITCHAT } = APPLICATION_TYPES;

/** What the dashboard and the table behind it are filtered by, as it stands in their addresses. */
export type InteractionFilterValues = AddressQuery & {
  readonly start_date: string;
  readonly end_date: string;
};

/** Small talk is shown, of the last three days. Today is taken whenever somebody looks. */
export const DEFAULT_FILTER_VALUES = {
  actual_matched_application_type: CHITCHAT,
  actual_matched_intent: '',
  automation_status: '',
  deflected: 'all',
  get end_date() {
    return DateTools.getTodaysDate();
  },
  qvr_service_department: ['all'],
  helpful_feedback: ['all'],
  iso_country_code: ['all'],
  no_response: 'any',
  get start_date() {
    return DateTools.subtractDays(DateTools.getTodaysDate(), 3, 'day');
  },
  user_department: ['all'],
  channel: '',
  actual_matched_application: '',
  matched_archetype_intent: '',
  os: '',
  client: '',
  case_reference: '',
  kb_articles: '',
  kb_displayed: 'any',
} as const satisfies InteractionFilterValues;

type Value = AddressQuery[string];

const readList = (value: Value): Value => (value === null ? undefined : [value ?? []].flat());
const readDay = (value: Value): Value =>
  typeof value === 'string' && DateTools.isValid(value)
    ? DateTools.getFormatDate(value)
    : undefined;
const readChoice =
  (options: readonly { readonly value: string }[]) =>
  (value: Value): Value =>
    options.some((option) => option.value === value) ? value : undefined;

/** What can be read of a field; undefined gives its default. All others are taken as they are. */
const READERS: Readonly<Record<string, (value: Value) => Value>> = {
  [FIELDS.ACTUAL_MATCHED_APPLICATION_TYPE]: (value) =>
    value === CHITCHAT || value === null ? value : undefined,
  [FIELDS.ISO_COUNTRY_CODE]: readList,
  [FIELDS.QVR_SERVICE_DEPARTMENT]: readList,
  [FIELDS.USER_DEPARTMENT]: readList,
  [FIELDS.HELPFUL]: readList,
  [FIELDS.DEFLECTED]: readChoice(DEFLECTED_OPTIONS),
  [FIELDS.START_DATE]: readDay,
  [FIELDS.END_DATE]: readDay,
  [FIELDS.NO_RESPONSE]: readChoice(BOOLEAN_FILTER_OPTIONS),
};

/** The filters that an address names, with or without its "?". What it leaves out has its default. */
export function readInteractionFilters(search: string): InteractionFilterValues {
  const query = readQueryText(search);
  const known = Object.values(FIELDS).flatMap((field) => {
    const value = query[field];
    const read = READERS[field] ?? ((given: Value) => given);
    const taken = value === undefined || value === '' ? undefined : read(value);
    return taken === undefined ? [] : [[field, taken] as const];
  });
  const others = Object.entries(query).filter(
    ([name]) => !Object.values<string>(FIELDS).includes(name),
  );
  return { ...DEFAULT_FILTER_VALUES, ...Object.fromEntries([...others, ...known]) };
}
