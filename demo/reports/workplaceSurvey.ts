/*
 * Makes up the answers to a weekly survey and reports them in two shapes: totals for each question
 * and choice, and a table with one row for each response. Nothing is stored, so both exported
 * functions generate the answers anew for the period they get. Each day has a Chance of its own,
 * made from the day's number.
 */
import { everybody, people } from '../people/people';
import { Chance } from './Chance';
import type { Days } from './reportPeriods';

/** People are asked every week, some of them each time. */
export const WORKPLACE_SURVEY = {
  id: 9000,
  eid: 'survey-workplace',
  name: 'How is it here?',
  identifier: 'workplace',
  is_scheduled: true,
};

/**
 * Taken out by id, the virtual agent neither answers nor counts in users_surveyed_count.
 */
const ASKED = everybody.filter(({ id }) => id !== people.virtualAgent.id);

const SCALE = ['Yes', 'Mostly', 'Rarely', 'No'];

const QUESTIONS: readonly (readonly [question: string, answers: readonly string[]])[] = [
  ['Do you know what is expected of you?', SCALE],
  ['Do you have the tools that you need?', SCALE],
  ['Can you work without being disturbed?', SCALE],
  ['Does your manager listen?', SCALE],
  ['Is your desk a good place?', SCALE],
  ['Did you learn something this week?', ['Yes', 'No']],
  ['Was the week too full?', ['Yes', 'No']],
  ['How warm is it?', ['Too cold', 'Fine', 'Too warm']],
  ['How loud is it?', ['Quiet', 'Fine', 'Loud']],
  ['How do you come to work?', ['On foot', 'Bicycle', 'Train', 'Car', 'Not at all', 'No. 1 bus']],
  ['Does Tellwyn help you?', SCALE],
  ['Would you work here again?', ['Yes', 'No']],
];

/** One person's answers in one week. */
export interface WorkplaceAnswer {
  readonly day: string;
  readonly person: string;
  /**
   * In the order of QUESTIONS; the totals find an answer by its position alone.
   */
  readonly answers: readonly string[];
}

/** What those have said who were asked on one of the days. */
function listWorkplaceAnswers({ end, start }: Days): readonly WorkplaceAnswer[] {
  const answers: WorkplaceAnswer[] = [];
  // Both ends are included: equal dates give one round, an end before the start gives none. Dates
  // without a time are parsed as midnight UTC, so steps of 24 hours don't drift when clocks
  // change.
  for (let time = Date.parse(start); time <= Date.parse(end); time += 86_400_000) {
    const date = new Date(time);
    const chance = new Chance(time / 86_400_000);
    // The question comes on Thursday, and most answer at once.
    const share = [0, 5, 2, 0, 40, 20, 0][date.getUTCDay()] ?? 0;
    for (const { firstName, lastName } of ASKED) {
      // getUTCDay counts from Sunday, so the share is 40 on Thursday, 20 on Friday, 5 on Monday, 2
      // on Tuesday and 0 on the other days.
      if (!chance.happens(share)) continue;
      answers.push({
        day: date.toISOString().slice(0, 10),
        person: `${firstName} ${lastName}`.trim(),
        answers: QUESTIONS.map(([, choices]) => chance.pickOften(choices)),
      });
    }
  }
  return answers;
}

/**
 * The choices become keys beside question_text and response_count and are spread last, so no
 * choice may bear one of those two names.
 */
export function countWorkplaceAnswers(days: Days) {
  const given = listWorkplaceAnswers(days);
  return {
    start_date: days.start,
    users_surveyed_count: ASKED.length,
    total_users_response_count: given.length,
    questions: QUESTIONS.map(([question, choices], place) => ({
      question_text: question,
      response_count: given.length,
      ...Object.fromEntries(
        choices.map((choice) => [
          choice,
          given.filter(({ answers }) => answers[place] === choice).length,
        ]),
      ),
    })),
  };
}

export function listWorkplaceRows(days: Days): readonly (readonly string[])[] {
  return [
    ['Day', 'Person', ...QUESTIONS.map(([question]) => question)],
    ...listWorkplaceAnswers(days).map(({ answers, day, person }) => [day, person, ...answers]),
  ];
}
