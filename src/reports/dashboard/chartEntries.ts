/*
 * Turns the server's lists of counts into the rows and entries that charts and top lists show.
 * Missing counts add 0 to a sum, while toEntries and toKeywordEntries leave out entries whose own
 * total is missing. Chart entries carry a `drillDownIdentifier`, the field and value that lead to
 * the interactions behind them, and a new uuid as key. Channels are merged first and then pass
 * through toEntries like other named totals.
 */
import { readDate } from '#/core/dates/readDate';
import { getShortDatePattern } from '#/core/dates/dateLocales';
import { currentLocale } from '#/core/currentLocale';
import { createUuid } from '#/core/utilities/createUuid';
import { DEFAULT_OS_CLIENT_ROWS } from './dashboardState';
import { HELPFUL_FEEDBACK_LABELS, type HelpfulFeedback } from './helpfulFeedback';
import { INTERACTION_CHANNELS } from './interactionFields';
import { labelPeriods } from './periodLabels';
import type {
  ChartEntry,
  DrillDownIdentifier,
  FeedbackRow,
  Frequency,
  OsClientRow,
  RankedEntry,
} from './records';
import { toCountAndPercent } from './toCountAndPercent';

interface Total {
  readonly total: number;
}

/** How often people said what of the answers of a period, in the server's words. */
export interface FeedbackPeriod {
  readonly start_date: string;
  readonly end_date: string;
  readonly content?: Readonly<Record<string, number | undefined>>;
}

/**
 * Silence is counted under this key and kept out of the sum of feedback.
 */
const NO_FEEDBACK = 'no_feedback';

/** Whether people said something, period by period. */
export function toFeedbackRows(
  results: readonly FeedbackPeriod[],
  frequency: Frequency = 'weekly',
): readonly FeedbackRow[] {
  const datePattern = getShortDatePattern(currentLocale.get());
  const writeDay = (day: string) => readDate(day, { isUTC: true }).format(datePattern);
  // A month goes by its first day, other periods by their last: the week from 05-25 to 05-31 is
  // labelled by 05-31.
  const days = results.map((period) =>
    frequency === 'monthly' ? period.start_date : period.end_date,
  );
  // One name is expected for each day, in the same order, since the rows pick theirs by place.
  const names = labelPeriods(days, frequency);
  // Counts of helpful 2, no_match 1 and no_feedback 4 give Feedback 3 and No Feedback 4. The
  // period's name stands under the frequency itself, such as `weekly`.
  return results.map(({ start_date: start, end_date: end, content = {} }, place) => ({
    Feedback: sum(
      Object.entries(content).map(([kind, count]) => (kind === NO_FEEDBACK ? 0 : count)),
    ),
    'No Feedback': content[NO_FEEDBACK] ?? 0,
    start_date: writeDay(start),
    end_date: writeDay(end),
    datePattern,
    frequency,
    [frequency]: names[place],
    widgetType: 'helpful_feedback',
  }));
}

/**
 * The kind used here beside the server's field for it. The order of the pairs is the order of the
 * entries.
 */
const DETAILS: readonly (readonly [HelpfulFeedback, string])[] = [
  ['helpful', 'helpful'],
  ['more_help', 'helpful_but_need_help'],
  ['needs_content_no_match', 'no_match'],
  ['needs_content_no_response', 'no_response'],
  ['non_helpful', 'not_helpful'],
];

/** What people said, over all periods. */
export function toFeedbackDetails(results: readonly FeedbackPeriod[]): readonly ChartEntry[] {
  // Each kind gets an entry, with 0 where nobody chose it.
  return DETAILS.map(([kind, field]) => ({
    ...createEntry(
      HELPFUL_FEEDBACK_LABELS[kind],
      sum(results.map(({ content }) => content?.[field])),
    ),
    drillDownIdentifier: { helpful_feedback: kind },
  }));
}

/** The systems that everybody knows, the one that is used most at the end. */
export function toOsClientRows(
  results: readonly (Total & { readonly os: string; readonly client: string })[],
): readonly OsClientRow[] {
  // Starts from the default rows, so a system without results stays with 0 and one that isn't
  // listed, such as Linux in the test, is left out.
  return DEFAULT_OS_CLIENT_ROWS.map((row) => {
    const found = results.filter(({ os }) => os === row.os);
    return {
      ...row,
      ...Object.fromEntries(found.map(({ client, total }) => [client, total])),
      totalInteractionsByOs: sum(found.map(({ total }) => total)),
    };
  }).toSorted((a, b) => a.totalInteractionsByOs - b.totalInteractionsByOs);
}

/** The server writes the names of two channels in several ways. Those stand at the end, each once. */
export function toChannelEntries(
  results: readonly (Total & { readonly interaction_channel: string })[],
): readonly ChartEntry[] {
  // String() keeps a channel that is null from throwing here.
  const isNamed = (name: string) => (result: { readonly interaction_channel: string }) =>
    String(result.interaction_channel).toLowerCase() === name.toLowerCase();
  const merged = [INTERACTION_CHANNELS.TEAMS, INTERACTION_CHANNELS.SLACK];
  // With slack 3, Web 10 and SLACK 2, Web stays here and the merged entry Slack has 5.
  const others = results.filter((result) => !merged.some((name) => isNamed(name)(result)));
  return toEntries('channel', [
    ...others.map(({ interaction_channel: name, total }) => ({ name, total })),
    ...merged.flatMap((name) => {
      const found = results.filter(isNamed(name));
      // A channel without results gets no entry, not one with 0.
      return found.length > 0 ? [{ name, total: sum(found.map(({ total }) => total)) }] : [];
    }),
  ]);
}

/** Entries that lead to the interactions whose field has the entry's name. */
export function toEntries(
  field: string,
  results: readonly (Total & { readonly name: string })[],
): readonly ChartEntry[] {
  return results.filter(isCounted).map(({ name, total }) => ({
    ...createEntry(name, total),
    drillDownIdentifier: { [field]: name },
  }));
}

export function toKeywordEntries(
  results: readonly (Total & { readonly keywords: string })[],
): readonly ChartEntry[] {
  return results.filter(isCounted).map(({ keywords, total }) => ({
    ...createEntry(keywords, total),
    drillDownIdentifier: { keywords },
    widgetType: 'interactions_by_keywords_group',
  }));
}

/** The rows of a top list, which share out among themselves. */
export function rank<Result extends Total>(
  results: readonly Result[],
  describe: (result: Result) => {
    readonly drillDownIdentifier: DrillDownIdentifier;
    readonly title: string;
    readonly id?: string;
  },
): readonly RankedEntry[] {
  // Shares are of these rows together, not of all interactions: totals of 3 and 1 give 75% and
  // 25%.
  const totalInteractions = sum(results.map(({ total }) => total));
  return results.map((result) =>
    toCountAndPercent({
      entry: { ...describe(result), key: createUuid(), total: result.total },
      totalInteractions,
    }),
  );
}

function createEntry(name: string, value: number) {
  return { id: name, key: createUuid(), label: name, value };
}

/**
 * A total of 0 counts and stays; null is checked as well, though the type doesn't name it.
 */
function isCounted({ total }: Partial<Total>): boolean {
  return total !== undefined && total !== null;
}

function sum(counts: readonly (number | undefined)[]): number {
  return counts.reduce<number>((total, count) => total + (count ?? 0), 0);
}
