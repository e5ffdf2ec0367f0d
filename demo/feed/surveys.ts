import { orNotFound, requireGroup } from '../engine/call';
import { answerList } from '../engine/list';
import { toText } from '../engine/records';
import { everybody } from '../people/people';
import type { World } from '../world';
import type { Announcement } from './announcementHistory';

/** What people answered to announcements that ask something: by survey, then by person. */
export class Surveys {
  readonly #answers = new Map<string, Map<number, string>>();

  constructor() {
    // Most like the lunch. Nobody has asked the cook.
    for (const { id } of everybody.filter((person) => person.id % 3 !== 0)) {
      this.answer('lunch', id, id % 4 === 0 ? 'Bad' : 'Good');
    }
  }

  /** Who answers again has changed their mind. */
  answer(identifier: string, userId: number, choice: string): void {
    const answers = this.#answers.get(identifier) ?? new Map<number, string>();
    this.#answers.set(identifier, answers.set(userId, choice));
  }

  listChoices(identifier: string): readonly string[] {
    return [...(this.#answers.get(identifier)?.values() ?? [])];
  }
}

/** Surveys, and the reports that tell what came of them. */
export function addSurveyRoutes(world: World): void {
  const { announcements, jobs, routes } = world;
  const listSurveys = () =>
    announcements
      .all()
      .filter(({ survey_identifier: identifier }) => identifier)
      .map(({ id, schedule, subject, survey_identifier: identifier }) => ({
        id,
        eid: `survey-${identifier}`,
        name: subject,
        identifier,
        is_scheduled: Boolean(schedule?.recurrence?.length),
      }));

  routes.get('surveys/v0.1/surveys', (call) => {
    requireGroup(call, 'ADMIN', 'ANNOUNCER');
    return answerList(listSurveys(), call.address);
  });
  routes.get('reporting/v0.1/templates/surveys_report', (call) => {
    requireGroup(call, 'ADMIN', 'ANNOUNCER');
    const eid = call.address.searchParams.get('survey_id');
    const survey = orNotFound(listSurveys().find((known) => known.eid === eid));
    const announcement = orNotFound(announcements.get(survey.id));
    const id = jobs.start(() => ({ data: [countAnswers(world, announcement)] }));
    return { status_url: `/api/common/v0.1/job_status/${id}/` };
  });
}

function countAnswers({ cards, clock, surveys }: World, announcement: Announcement) {
  const choices = surveys.listChoices(announcement.survey_identifier ?? '');
  const labels = (announcement.action ?? []).map(({ button_text: text }) => toText(text));
  const recipients = cards.all().filter(({ object_id: id, type }) => {
    return type === 'ANNOUNCEMENT' && id === announcement.id;
  });
  return {
    start_date: clock.day(-30),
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
