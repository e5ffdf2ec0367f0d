import type { Query } from '#/backend/http/httpTypes';
import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { dayjs, type Dayjs } from '#/core/dates/dateLibrary';

/** What is chosen above the topics. */
export interface TopicFilters {
  /** "25", "50" or "ALL". */
  readonly num_top_intents: string;
  readonly interaction_type: string;
  /** "LAST_30_DAYS" or "LAST_60_DAYS". */
  readonly timePeriod: string;
  /** Which two periods are compared. */
  readonly freq: string;
}

const MONTHS: Readonly<Record<string, number>> = { LAST_30_DAYS: 1, LAST_60_DAYS: 2 };

/** How often topics came up in the whole time. */
export function buildOverallQuery({
  interaction_type,
  num_top_intents,
  timePeriod,
}: TopicFilters): Query {
  const months = MONTHS[timePeriod] ?? 0;
  return {
    ...leaveOutAll({ interaction_type, num_top_intents }),
    freq: 'CUSTOM',
    num_months: months,
    ...until(dayjs().subtract(30 * months, 'day')),
  };
}

/** How often they came up in the period that has just ended, and in the current one. */
export function buildComparisonQuery({ freq, interaction_type }: TopicFilters): Query {
  return { ...leaveOutAll({ interaction_type }), freq, ...until(comparisonStart(freq)) };
}

/** The topic that came up most, in the last week and in this one. */
export function buildSummaryQuery(): Query {
  return { freq: 'WEEKLY', num_top_intents: 2, ...until(comparisonStart('WEEKLY')) };
}

function comparisonStart(freq: string): Dayjs {
  const today = dayjs();
  if (freq === 'DAILY') return today.subtract(1, 'day');
  if (freq === 'MONTHLY') return today.subtract(1, 'month').startOf('month');
  // The Monday of the last week: the server's weeks begin with it, ours on Sunday.
  return today.startOf('week').subtract(6, 'day');
}

function until(start: Dayjs) {
  const { DATE_FORMAT } = DATE_FORMATS;
  return {
    start_date: start.format(DATE_FORMAT),
    end_date: dayjs().add(1, 'day').format(DATE_FORMAT),
  };
}

function leaveOutAll(choices: Readonly<Record<string, string>>) {
  return Object.fromEntries(Object.entries(choices).filter(([, choice]) => choice !== 'ALL'));
}
