/*
 * Registers a route for each entry in a table of counting functions. A request first passes the
 * check for administrators, then its address narrows the interactions, and the function for that
 * route counts what is left. Most functions rank the values of one field, while two count by
 * period. Nothing is stored between requests, so a changed interaction counts in the next answer.
 */
import type { Fields } from '../engine/records';
import type { World } from '../world';
import { findInteractions, requireAdministrator } from './findInteractions';
import { groupRows } from './groupRows';
import type { Interaction } from './interaction';
import { splitPeriods } from './splitPeriods';

type Rows = readonly Interaction[];

const TOP = 20;

/** The figures about what people say to the agent. Each is counted from the interactions that a click on it lists. */
export function addFigureRoutes({ interactions, routes }: World): void {
  // The key in `FIGURES` is the last part of the path, so renaming a key moves its route.
  for (const [name, count] of Object.entries(FIGURES)) {
    routes.get(`tellwyn/v0.1/report9_data/${name}`, (call) => {
      requireAdministrator(call);
      return count(findInteractions(interactions.all(), call.address), call.address);
    });
  }
}

/**
 * The rows arrive already narrowed by the address. A function takes the address itself only if it
 * needs a further parameter or the periods.
 */
const FIGURES: Readonly<Record<string, (rows: Rows, address: URL) => Fields>> = {
  // Shares are fractions from 0 to 1, whatever their names say: 30 deflected out of 120 give 0.25.
  // The share by articles is also taken of all rows, not of the deflected ones.
  counters: (rows) => {
    const deflected = rows.filter((row) => row.deflected);
    const byArticles = deflected.filter((row) => row.kb_response);
    return {
      total_interactions: rows.length,
      total_unique_users: new Set(rows.map((row) => row.user_id)).size,
      on_mobile: share(
        rows.filter(({ os }) => os === 'Android' || os === 'iOS'),
        rows,
      ),
      total_deflections: deflected.length,
      deflection_precent: share(deflected, rows),
      total_transferred_to_agent: rows.filter(isTransferred).length,
      total_deflections_by_kb: byArticles.length,
      deflection_precent_by_kb: share(byArticles, rows),
      total_possibly_abandoned: rows.filter((row) => row.possibly_abandoned).length,
    };
  },
  // The two rates have different bases. With 200 rows, 50 of them automated and 40 of those
  // successful, the automation rate is 0.25 and the success rate 0.8.
  automation_stats: (rows) => {
    const automated = rows.filter((row) => row.automation_status);
    const successful = automated.filter(isSuccessful);
    const escalated = automated.filter((row) => row.automation_status === 'automation escalation');
    return {
      total_automations: automated.length,
      successful_automations: successful.length,
      automation_escalations: escalated.length,
      automation_rate: share(automated, rows),
      automation_success_rate: share(successful, automated),
    };
  },

  get_top_matched_intents: (rows) => list(rankIntents(rows).slice(0, 10)),
  get_top_unanswered_questions: (rows) =>
    list(rankIntents(rows.filter((row) => row.no_response)).slice(0, TOP)),
  get_top_matched_intents_driving_deflection: (rows) =>
    list(rankIntents(rows.filter((row) => row.deflected)).slice(0, TOP)),
  get_top_intents_driving_automation: (rows) =>
    list(rankIntents(rows.filter(isSuccessful)).slice(0, TOP)),
  // Only the exact text "True" asks for answers with an article. Anything else, a missing
  // parameter included, gives the rows that had neither a response nor an article.
  get_top_unanswered_questions_with_and_without_kb: (rows, { searchParams }) => {
    const hasArticle = searchParams.get('kb_response') === 'True';
    const found = rows.filter((row) =>
      hasArticle ? row.kb_response : row.no_response && !row.kb_response,
    );
    return list(rankIntents(found).slice(0, TOP));
  },
  // An empty intent means that nothing was matched. Rows without keywords drop out in `rank`.
  get_top_unanswered_questions_by_keywords_group: (rows) => {
    const unknown = rows.filter((row) => !row.actual_matched_intent && !row.kb_response);
    return list(rank(unknown, 'keywords', 'keywords').slice(0, TOP));
  },

  get_geo_distribution: (rows) => list(rank(rows, 'iso_country_code', 'country')),
  get_interactions_by_channel: (rows) => list(rank(rows, 'channel', 'interaction_channel')),
  get_interactions_by_topic: (rows) =>
    list(rank(rows, 'actual_matched_application', 'application')),
  get_interactions_by_source: (rows) => list(rank(rows, 'source', 'source_name')),
  get_automation_reports_by_status: (rows) =>
    list(rank(rows, 'automation_status', 'automation_status')),
  // The application is taken from the first row that has the archetype. Cutting to `TOP`
  // beforehand keeps that search to 20 runs at most.
  get_interactions_by_matched_archetype: (rows) =>
    list(
      rank(rows, 'matched_archetype_intent', 'archetype')
        .slice(0, TOP)
        .map(({ archetype, total }) => ({
          application: rows.find((row) => row.matched_archetype_intent === archetype)
            ?.actual_matched_application,
          archetype,
          label: archetype,
          total,
        })),
    ),
  get_interactions_by_os_client: (rows) => {
    // Other channels don't tell what people hold in their hands.
    const own = rows.filter(({ channel }) => channel === 'Web');
    // Ranks the systems first and then the clients within each, so the totals don't fall steadily
    // over the whole list. Chrome 3 and Edge 2 on Windows come before Safari 4 on macOS, because
    // Windows has 5 in all.
    return list(
      rank(own, 'os', 'os').flatMap(({ os }) =>
        rank(
          own.filter((row) => row.os === os),
          'client',
          'client',
        ).map(({ client, total }) => ({ os, client, total })),
      ),
    );
  },

  get_content_feedback: (rows, address) =>
    countByPeriod(rows, address, {
      // No row can pass two of these tests, so their counts add up without counting an interaction
      // twice. A new kind of feedback needs its own line here, or its rows go uncounted.
      helpful: ({ helpful_feedback: feedback }) => feedback === 'helpful',
      helpful_but_need_help: ({ helpful_feedback: feedback }) => feedback === 'more-help',
      no_match: ({ helpful_feedback: feedback }) => feedback === 'needs-content-no-match',
      no_response: ({ helpful_feedback: feedback }) => feedback === 'needs-content-no-response',
      not_helpful: ({ helpful_feedback: feedback }) => feedback === 'not-helpful',
      no_feedback: ({ helpful_feedback: feedback }) => feedback === '',
    }),
  get_deflected_data: (rows, address) =>
    countByPeriod(rows, address, {
      // The strict comparisons keep null apart from false: an undecided interaction counts as
      // empty, not as not deflected.
      deflected: (row) => row.deflected === true,
      not_deflected: (row) => row.deflected === false,
      empty: (row) => row.deflected === null,
    }),
};

/** What the agent does by itself, or asks somebody to do in its place, is no case for people. */
function isTransferred({ case_reference: number, task_type: type }: Interaction): boolean {
  // An empty reference means that no case was opened.
  return number !== '' && type !== 'automation' && type !== 'deflect_request';
}

function isSuccessful({ automation_status: status }: Interaction): boolean {
  return status === 'automation' || status === 'automation success';
}

/**
 * An empty whole gives 0, where the division would give NaN.
 */
function share(part: Rows, whole: Rows): number {
  return whole.length === 0 ? 0 : part.length / whole.length;
}

/**
 * The count is that of the entries sent, after any cut to the top ones, and not the number of
 * interactions behind them.
 */
function list(results: readonly Fields[]): Fields {
  return { count: results.length, results };
}

function rankIntents(rows: Rows) {
  return rank(rows, 'actual_matched_intent', 'intent');
}

/** How many interactions share a value, the most frequent value first. What has none is left out. */
function rank<Name extends string>(rows: Rows, field: keyof Interaction, name: Name) {
  // Values with equal totals are put in alphabetical order, which keeps the answer stable. From
  // "b", "a", "", "c", "c" come c 2, a 1 and b 1.
  return [...groupRows(rows, field)]
    .filter(([value]) => value !== '')
    .map(([value, { length }]) => [value, length] as const)
    .toSorted(([left, more], [right, less]) => less - more || left.localeCompare(right))
    .map(
      ([value, total]) => ({ [name]: value, total }) as Record<Name, string> & { total: number },
    );
}

/**
 * Both ends of a period belong to it, so neighbouring periods must not share a day, or its rows
 * would count twice. A period without rows still appears, with zeros.
 */
function countByPeriod(
  rows: Rows,
  address: URL,
  tests: Readonly<Record<string, (row: Interaction) => boolean>>,
): Fields {
  const { frequency, periods } = splitPeriods(rows, address);
  const results = periods.map(({ end, start }) => {
    const found = rows.filter(({ date }) => date.slice(0, 10) >= start && date.slice(0, 10) <= end);
    const content = Object.entries(tests).map(([name, test]) => [name, found.filter(test).length]);
    return { start_date: start, end_date: end, content: Object.fromEntries(content) };
  });
  return { ...list(results), frequency };
}
