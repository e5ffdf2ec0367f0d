/*
 * Builds the fixed choices of the report controls from one table of values and a helper that pairs
 * a value with a message id. Because the lists hold ids and not finished text, they are built once
 * when the module loads and don't depend on the language. Some lists share the same option
 * objects, so a change to one of those shows up in several controls.
 */
import type { FixedOption } from './translateOptions';

/**
 * Values don't always follow their keys: NCC stands for 'NONCHITCHAT', the two directions are in
 * lower case, and the numbers are strings such as '25'.
 */
export const REPORT_OPTION_KEYS = {
  ALL: 'ALL',
  ALL_TIME: 'ALL_TIME',
  ASCENDING: 'ascending',
  A_TO_Z: 'A_TO_Z',
  CHITCHAT: 'CHITCHAT',
  DAILY: 'DAILY',
  DESCENDING: 'descending',
  LAST_30_DAYS: 'LAST_30_DAYS',
  LAST_60_DAYS: 'LAST_60_DAYS',
  MONTHLY: 'MONTHLY',
  NCC: 'NONCHITCHAT',
  SUMMARY: 'SUMMARY',
  VALUE_25: '25',
  VALUE_50: '50',
  WEEKLY: 'WEEKLY',
  Z_TO_A: 'Z_TO_A',
} as const;

const KEYS = REPORT_OPTION_KEYS;

const DAILY = option(KEYS.DAILY, 'console.reports.daily');
const WEEKLY = option(KEYS.WEEKLY, 'console.reports.weekly');

/**
 * Kept apart because the phrase list spreads these two in before its alphabetical choices.
 */
const POPULARITY_SORT_OPTIONS = [
  option(KEYS.DESCENDING, 'console.reports.most_popular'),
  option(KEYS.ASCENDING, 'console.reports.least_popular'),
];

/** The choices above the reports, to be read with `translateOptions`. */
export const REPORT_OPTIONS = {
  POPULARITY_SORT_OPTIONS,
  PHRASE_SORT_OPTIONS: [
    ...POPULARITY_SORT_OPTIONS,
    option(KEYS.A_TO_Z, 'console.reports.phrases_a_z'),
    option(KEYS.Z_TO_A, 'console.reports.phrases_z_a'),
  ],
  DISPLAY_OPTIONS_BY_PERIOD: {
    daily: DAILY,
    monthly: option(KEYS.MONTHLY, 'console.reports.monthly'),
    weekly: WEEKLY,
  },
  DAILY_WEEKLY_OPTIONS: [DAILY, WEEKLY],
  DAILY_WEEKLY_ALL_TIME_OPTIONS: [DAILY, WEEKLY, option(KEYS.ALL_TIME, 'console.reports.all_time')],
  TIME_RANGE_OPTIONS: [
    option(KEYS.LAST_30_DAYS, 'console.common.last_30_days'),
    option(KEYS.LAST_60_DAYS, 'console.reports.last_60_days'),
  ],
  TOP_TOPICS_OPTIONS: [
    option(KEYS.VALUE_25, 'console.reports.top_25_topics'),
    option(KEYS.VALUE_50, 'console.reports.top_50_topics'),
    option(KEYS.ALL, 'console.reports.all_intents'),
  ],
  TOP_KEYWORDS_OPTIONS: [
    option(KEYS.VALUE_25, 'console.reports.top_25_keywords'),
    option(KEYS.VALUE_50, 'console.reports.top_50_keywords'),
    option(KEYS.ALL, 'console.reports.all_keywords'),
  ],
  INTERACTION_TYPE_OPTIONS: [
    option(KEYS.CHITCHAT, 'console.reports.chit_chat'),
    option(KEYS.NCC, 'console.reports.regular'),
    option(KEYS.ALL, 'console.reports.all'),
  ],
  COMPARISON_OPTIONS: {
    daily: option(KEYS.DAILY, 'console.reports.compare_days'),
    monthly: option(KEYS.MONTHLY, 'console.reports.compare_months'),
    weekly: option(KEYS.WEEKLY, 'console.reports.compare_weeks'),
  },
} as const;

/**
 * A function declaration is hoisted, which the constants above need, as they call it while the
 * module loads. The type parameter keeps the literal, so a daily option has the value type 'DAILY'
 * and not string.
 */
function option<Value extends string>(
  value: Value,
  text: FixedOption['text'],
): FixedOption & { readonly value: Value } {
  return { key: value, text, value };
}
