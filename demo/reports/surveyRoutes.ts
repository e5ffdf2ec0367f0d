/*
 * Lists the surveys and reports their answers, as figures for a chart or as a CSV file. There are
 * two sources: one fixed survey about the workplace, with functions of its own, and announcements
 * that carry a survey. Each request looks its survey up by eid first and then takes the way of one
 * source or the other. Figures are made in a job, whereas the file is written only when its
 * download address is opened.
 */
import { orNotFound, Reply, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { toText } from '../engine/records';
import type { Announcement } from '../feed/announcementHistory';
import type { User } from '../people/users';
import type { World } from '../world';
import { isAdministrator } from './findInteractions';
import { listPeriods, type Days } from './reportPeriods';
import { countWorkplaceAnswers, listWorkplaceRows, WORKPLACE_SURVEY } from './workplaceSurvey';
import { writeCsv } from './writeCsv';

const ROOT = 'surveys/v0.1/surveys';

/** Surveys, and the reports that tell what came of them. */
export function addSurveyRoutes(world: World): void {
  const { announcements, jobs, routes } = world;
  // The list is put together anew on each call, so it follows the announcements. Those without an
  // identifier carry no survey and are left out; an identifier of "7" gives the eid "survey-7".
  const listSurveys = () => [
    WORKPLACE_SURVEY,
    ...announcements
      .all()
      .filter(({ survey_identifier: identifier }) => identifier)
      .map(({ id, schedule, subject, survey_identifier: identifier }) => ({
        id,
        eid: `survey-${identifier}`,
        name: subject,
        identifier,
        is_scheduled: Boolean(schedule?.recurrence?.length),
      })),
  ];
  // Undefined stands for the workplace survey, not for a failed search: an eid that isn't in the
  // list goes to orNotFound. The comparison by identity works because the list holds the very
  // object WORKPLACE_SURVEY.
  const find = (eid: string | null | undefined) => {
    const survey = orNotFound(listSurveys().find((known) => known.eid === eid));
    return survey === WORKPLACE_SURVEY ? undefined : orNotFound(announcements.get(survey.id));
  };

  routes.get(ROOT, (call) => {
    requireReader(call);
    return answerList(listSurveys(), call.address);
  });
  routes.get('reporting/v0.1/templates/surveys_report', (call) => {
    requireReader(call);
    const announcement = find(call.address.searchParams.get('survey_id'));
    const count = (days: Days) =>
      announcement ? countAnswers(world, announcement, days) : countWorkplaceAnswers(days);
    const id = jobs.start(() => ({ data: listPeriods(call.address).map(count) }));
    return { status_url: `/api/common/v0.1/job_status/${id}/` };
  });

  // The job has nothing to do and its result is empty. It gives the caller something to follow,
  // while the rows are gathered by the download itself.
  routes.get(`${ROOT}/:id/generate_report`, (call) => {
    requireReader(call);
    // Called only for its check that the survey exists; the result isn't needed.
    find(call.params.id);
    const id = jobs.start(() => ({}));
    // The query is handed on whole, question mark included, because the download reads its days
    // and show_user_data from it.
    const query = call.address.search;
    return { job: { id }, download_url: `/api/${ROOT}/${call.params.id}/download_report/${query}` };
  });
  routes.get(`${ROOT}/:id/download_report`, (call) => {
    requireReader(call);
    const get = (name: string) => call.address.searchParams.get(name) ?? '';
    const days = { start: get('start_date'), end: get('end_date') };
    const announcement = find(call.params.id);
    const rows = announcement ? listAnswers(world, announcement, days) : listWorkplaceRows(days);
    // Names are shown only for exactly "true"; otherwise their column is taken out of each row,
    // heading included, so the columns still match. This relies on both sources putting the person
    // second.
    const isNamed = get('show_user_data') === 'true';
    // The second column says who it was.
    const shown = isNamed ? rows : rows.map((row) => row.filter((_, index) => index !== 1));
    return new Reply(200, writeCsv(shown), { 'content-type': 'text/csv; charset=utf-8' });
  });
}

/**
 * Administrators may read without being in the group; everybody else has to pass the check for it.
 */
function requireReader(call: Call<User>): void {
  if (!isAdministrator(call.user)) requireGroup(call, 'ANNOUNCER');
}

/**
 * Each answer comes as a pair of a user's id and what they chose on which day. Both the first and
 * the last day count.
 */
function findAnswers({ surveys }: World, announcement: Announcement, { end, start }: Days) {
  return surveys
    .listAnswers(announcement.survey_identifier ?? '')
    .filter(([, { day }]) => day >= start && day <= end);
}

function countAnswers(world: World, announcement: Announcement, days: Days) {
  const choices = findAnswers(world, announcement, days).map(([, { choice }]) => choice);
  const labels = (announcement.action ?? []).map(({ button_text: text }) => toText(text));
  // Recipients are counted by the cards of this announcement, whatever the days, so this number
  // stays the same from one period to the next while the responses change.
  const recipients = world.cards.all().filter(({ object_id: id, type }) => {
    return type === 'ANNOUNCEMENT' && id === announcement.id;
  });
  // Each button becomes a field of the question, named by its text: two "Yes" and no "No" give
  // Yes: 2 and No: 0. A choice that matches no button still counts among the responses.
  return {
    start_date: days.start,
    users_surveyed_count: recipients.length,
    total_users_response_count: choices.length,
    questions: [
      {
        question_text: announcement.subject,
        response_count: choices.length,
        ...Object.fromEntries(
          labels.map((label) => [label, choices.filter((choice) => choice === label).length]),
        ),
      },
    ],
  };
}

/**
 * The heading is the first row, with the question above the choices. A person who is no longer
 * found leaves an empty name, but the answer stays.
 */
function listAnswers(world: World, announcement: Announcement, days: Days) {
  return [
    ['Day', 'Person', announcement.subject],
    ...findAnswers(world, announcement, days).map(([userId, { choice, day }]) => [
      day,
      world.users.get(userId)?.full_name ?? '',
      choice,
    ]),
  ];
}
