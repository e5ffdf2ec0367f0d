/*
 * Counts interactions for the charts of the reports, period by period. A report is a small
 * function from the rows of one period to named figures; the tables here tie such functions to a
 * name or an eid, and countRows runs one of them for each period. What a single period can't tell,
 * such as when a topic first came up, is worked out beforehand from all the rows and handed to
 * each count. The checks for small talk, resolved rows and days are shared with the other reports.
 */
import type { Interaction } from './interaction';
import { toDay } from './splitPeriods';
import type { Days } from './reportPeriods';

type Rows = readonly Interaction[];

/**
 * What a count may need to know beyond the rows of its own period.
 */
interface Past {
  /** When something or somebody first came up, by its name. */
  readonly firstDays: ReadonlyMap<string, string>;
  readonly employees: number;
}

/** The figures of a report in one period. Their names are the words that its chart shows. */
type Count = (rows: Rows, past: Past, days: Days) => Readonly<Record<string, number>>;

/**
 * Small talk and the rest add up to the total, since the rest is found by subtraction.
 */
const countInteractions: Count = (rows) => {
  const small = rows.filter(isSmallTalk).length;
  return {
    'Non Chit Chat Interactions': rows.length - small,
    'Chit Chat Interactions': small,
    'Total Tellwyn Interactions': rows.length,
  };
};

/** The reports with an address of their own. */
export const NAMED_REPORTS: Readonly<Record<string, Count>> = {
  tellwyn_interactions_report: countInteractions,
  // The first figure goes by deflected and the other two by task_type, so a row can count twice:
  // an automation that has also spared a call is both a resolution and a service request.
  call_deflection_report: (rows) => ({
    'Automated Resolutions': rows.filter(isResolved).length,
    'Automated Incidents': rows.filter(isIncident).length,
    'Automated Service Requests': rows.filter(isRequest).length,
  }),
  // Small talk is left out before feedback is counted; otherwise it would swell the answers
  // without feedback, which are those with an empty text.
  helpful_tellwyn_report: (rows) => {
    const answers = rows.filter((row) => !isSmallTalk(row)).map((row) => row.helpful_feedback);
    const count = (wanted: string) => answers.filter((answer) => answer === wanted).length;
    return {
      'Helpful FAQs': count('helpful'),
      'Not Helpful FAQs': count('not-helpful'),
      'No feedback received FAQs': count(''),
      'Needs content - No match': count('needs-content-no-match'),
      'Needs content - No response': count('needs-content-no-response'),
      'Accurate content but asking for help': count('more-help'),
    };
  },
};

/** Those that are known by an eid. */
export const TEMPLATES: readonly (readonly [eid: string, name: string, count: Count])[] = [
  ['e31e4429-0ad9-45e6-8a68-12b9a5b87af4', 'Interactions', countInteractions],
  [
    'c9f68726-bd0d-4ff1-a60d-868399c4c703',
    'New topics',
    (rows, { firstDays }, { start }) => ({
      'New Intents': new Set(
        rows
          .map((row) => row.actual_matched_intent)
          .filter((name) => isNew(firstDays, name, start)),
      ).size,
    }),
  ],
  [
    'd4040154-4212-4fc0-91cb-278c267dfb80',
    'Request types',
    (rows) => ({
      'Service Requests': rows.filter(isRequest).length,
      Incidents: rows.filter(isIncident).length,
    }),
  ],
  [
    '20649608-bba2-4536-a593-0488319d8420',
    'Returning employees',
    (rows, { firstDays }, { start }) => {
      // Each person counts once per period, however much they said. Of 5 people, 2 of whom first
      // came up on or after its start, 2 are new and 3 are returning.
      const people = listPeople(rows);
      const newcomers = people.filter((id) => isNew(firstDays, id, start));
      return {
        'New Employees': newcomers.length,
        'Returning Employees': people.length - newcomers.length,
        'Total Employees': people.length,
      };
    },
  ],
  [
    '3d57aa0d-0c72-43be-b0b7-2d60cb63d070',
    'Unknown phrases',
    (rows) => ({
      'Unknown Employee Phrases': rows.filter((row) => !row.actual_matched_intent).length,
      'Total Tellwyn Interactions': rows.length,
    }),
  ],
  [
    'd6cf364e-a898-42c1-85ed-24d823913a0b',
    'Adoption',
    (rows, { employees }) => ({
      'Unique Employees': listPeople(rows).length,
      'Total Employees': employees,
    }),
  ],
];

export function countRows(
  all: Rows,
  employees: number,
  periods: readonly Days[],
  count: Count,
): readonly Readonly<Record<string, string | number>>[] {
  // Topics and people share this map, as both are asked only for the day on which they first came
  // up. It is filled from all rows, not just those of the periods, or everybody would look new in
  // the first one. A date that can't be parsed makes toDay throw.
  const firstDays = new Map<string, string>();
  for (const { actual_matched_intent: name, date, user_id: id } of all) {
    // The newest come first, so what is set last is the oldest.
    firstDays.set(name, toDay(Date.parse(date))).set(id, toDay(Date.parse(date)));
  }
  return periods.map((days) => ({
    start_date: days.start,
    ...count(within(all, days), { firstDays, employees }, days),
  }));
}

/**
 * Days are compared as text, which works because year, month and day stand in this order with
 * fixed widths. Both ends count: a row of "2027-02-01T09:30" lies within a period that starts or
 * ends on "2027-02-01".
 */
export function within(rows: Rows, { end, start }: Days): Rows {
  return rows.filter(({ date }) => date.slice(0, 10) >= start && date.slice(0, 10) <= end);
}

export function isSmallTalk(row: Interaction): boolean {
  return row.actual_matched_application_type === 'chitchat';
}

/** Nobody had to do anything. */
export function isResolved(row: Interaction): boolean {
  // Null means that it can't be told, and doesn't count as resolved.
  return row.deflected === true;
}

function isIncident({ task_type: type }: Interaction): boolean {
  return type === 'incident';
}

function isRequest({ task_type: type }: Interaction): boolean {
  return type === 'automation';
}

/**
 * Only the start needs checking: the name comes from a row of the period, so its first day can't
 * lie after the end. The empty name is never new, which keeps phrases without a topic out of the
 * new topics.
 */
function isNew(firstDays: Past['firstDays'], name: string, start: string): boolean {
  return name !== '' && (firstDays.get(name) ?? '') >= start;
}

function listPeople(rows: Rows): readonly string[] {
  return [...new Set(rows.map((row) => row.user_id))];
}
