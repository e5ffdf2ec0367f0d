import type { Clock } from '../engine/clock';
import { everybody } from '../people/people';

/** What somebody has answered, and on which day. */
export interface SurveyAnswer {
  readonly choice: string;
  readonly day: string;
}

/** What people answered to announcements that ask something: by survey, then by person. */
export class Surveys {
  readonly #answers = new Map<string, Map<number, SurveyAnswer>>();
  readonly #clock: Clock;

  constructor(clock: Clock) {
    this.#clock = clock;
    // Most like the lunch. Nobody has asked the cook.
    for (const { id } of everybody.filter((person) => person.id % 3 !== 0)) {
      this.answer('lunch', id, id % 4 === 0 ? 'Bad' : 'Good', -(id % 25));
    }
  }

  /** Who answers again has changed their mind. */
  answer(identifier: string, userId: number, choice: string, daysFromToday = 0): void {
    const answers = this.#answers.get(identifier) ?? new Map<number, SurveyAnswer>();
    const day = this.#clock.day(daysFromToday);
    this.#answers.set(identifier, answers.set(userId, { choice, day }));
  }

  /** By person. */
  listAnswers(identifier: string): readonly (readonly [number, SurveyAnswer])[] {
    return [...(this.#answers.get(identifier) ?? [])];
  }
}
