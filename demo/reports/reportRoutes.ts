/*
 * Offers the console's reports by address. Most of them share one way: an administrator asks, a
 * job is started whose result holds the figures, and the answer names the address where the job's
 * status can be read. The figures themselves are made elsewhere, from the interactions and the
 * days in the address. The report of cases has its own groups of readers and ends in a file, while
 * the two large reports work without a job: one address asks for them, and another is questioned
 * until the text is there.
 */
import { orNotFound, Refusal, Reply, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import type { Fields } from '../engine/records';
import type { User } from '../people/users';
import type { World } from '../world';
import { listCases } from './caseRows';
import { requireAdministrator } from './findInteractions';
import { comparePeriods, listPeriods, readDays } from './reportPeriods';
import { countRows, isResolved, NAMED_REPORTS, TEMPLATES, within } from './reportRows';
import { countTopics, groupPhrases } from './topicRows';
import { writeCsv } from './writeCsv';

const ROOT = 'reporting/v0.1/templates';

/** The reports of the console, which the server makes as jobs. All of them speak of the same interactions as the dashboard. */
export function addReportRoutes(world: World): void {
  const { interactions, jobs, routes, users } = world;
  // Adds one report for administrators. What write returns becomes the data of the job's result,
  // so a report needs to know nothing of jobs; it gets the call as well, for those that read a
  // part of the path.
  const addReport = (name: string, write: (address: URL, call: Call<User>) => unknown) =>
    routes.get(`${ROOT}/${name}`, (call) => {
      requireAdministrator(call);
      const id = jobs.start(() => ({ data: write(call.address, call) }));
      return { status_url: `/api/common/v0.1/job_status/${id}/` };
    });
  const countFor = (address: URL, count: (typeof TEMPLATES)[number][2]) => {
    // Only active users count as employees, and they are counted as of now: each period of the
    // report is held against the same number.
    const employees = users.all().filter(({ is_active: isActive }) => isActive).length;
    return countRows(interactions.all(), employees, listPeriods(address), count);
  };

  for (const [name, count] of Object.entries(NAMED_REPORTS))
    addReport(name, (address) => countFor(address, count));
  // The id is the place in TEMPLATES, counted from 1, and get_report below finds the report by it.
  // Changing the order of TEMPLATES therefore changes which report an id stands for.
  routes.get(ROOT, ({ address }) =>
    answerList(
      TEMPLATES.map(([eid, name], index) => ({ id: index + 1, eid, name })),
      address,
    ),
  );
  // An id of 1 reads the first template. An id that is no number or lies outside the list finds
  // undefined, which goes to orNotFound.
  addReport(':id/get_report', (address, { params }) =>
    countFor(address, orNotFound(TEMPLATES[Number(params.id) - 1])[2]),
  );

  addReport('call_deflection_csv', (address) =>
    within(interactions.all(), readDays(address))
      .filter(isResolved)
      .map((row) => ({
        Date: row.date.slice(0, 10),
        Employee: row.user_name,
        Department: row.user_department,
        Phrase: row.interaction_text,
        Topic: row.actual_matched_intent,
      })),
  );
  // With CUSTOM the days asked for make one list. Otherwise there are two, the earlier days first
  // and the latest period second, so that the console can tell them apart by their place.
  addReport('top_intents_report', (address) => {
    const isWhole = address.searchParams.get('freq') === 'CUSTOM';
    const periods = isWhole ? [readDays(address)] : comparePeriods(address);
    return periods.map((days) => ({
      Values: countTopics(within(interactions.all(), days), address),
    }));
  });
  addReport('keyword_interactions_report', (address) => [
    { Values: groupPhrases(within(interactions.all(), readDays(address)), address) },
  ]);
  addCaseReport(world);
  addInteractionReports(world);
}

/** The cases of a team, for those who work on them. */
function addCaseReport(world: World): void {
  const { files, jobs, routes } = world;
  routes.get(`${ROOT}/tellwyn_case_report`, (call) => {
    requireGroup(call, 'SERVICE_AGENT', 'SERVICE_LEAD', 'ADMIN');
    const id = jobs.startOwn((): Fields => {
      const rows = listCases(world, call.user, call.address);
      // The first row is the heading, so fewer than two rows mean that there is no case, and no
      // file is written.
      if (rows.length < 2)
        return { result_details: { tellwyn_case_report: '', message: 'no data is found' } };
      const file = files.write(writeCsv(rows), 'cases.csv', 'text/csv');
      return { result_details: { tellwyn_case_report: file, message: 'The report is ready.' } };
    });
    return { status_url: `/api/common/v0.1/job_status/${id}/` };
  });
}

/** A large file with everything that was said. Whoever asks a second time finds it written. */
function addInteractionReports({ interactions, routes }: World): void {
  // Remembers who has asked for which report, by the name of the report and the id of the user,
  // such as "get_report9:" and the id. Neither the two reports nor two people get in each other's
  // way.
  const asked = new Map<string, { readonly days: readonly string[]; questions: number }>();
  for (const [start, get] of [
    ['report11', 'get_report11'],
    ['report9_v2', 'get_report9'],
  ] as const) {
    routes.get(`tellwyn/v0.1/reports/${start}`, (call) => {
      requireAdministrator(call);
      const days = ['from_date', 'to_date'].map(
        (name) => call.address.searchParams.get(name) ?? '',
      );
      // Asking again replaces the days and starts the count of questions anew.
      asked.set(`${get}:${call.user.id}`, { days, questions: 0 });
      return { message: 'The report is being written.' };
    });
    routes.get(`tellwyn/v0.1/reports/${get}`, (call) => {
      requireAdministrator(call);
      const report = asked.get(`${get}:${call.user.id}`);
      if (!report) throw new Refusal(404, 'Nobody has asked for this report.');
      report.questions += 1;
      // The first two questions are put off and the third gets the file. Later ones get it too,
      // written afresh from the interactions of that moment, until the report is asked for again.
      if (report.questions < 3) return { message: 'The report is being written.' };
      const [first = '', last = ''] = report.days;
      const rows = within(interactions.all(), { start: first, end: last }).map((row) => [
        row.date,
        row.user_name,
        row.interaction_text,
        row.actual_matched_intent,
        row.case_reference,
      ]);
      const text = writeCsv([['Date', 'Employee', 'Phrase', 'Topic', 'Case'], ...rows]);
      return new Reply(200, text, { 'content-type': 'text/csv; charset=utf-8' });
    });
  }
}
