import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store/rootState';
import type { Faq } from '../records';
import { readShownCondition } from './conditionText';
import type { AudienceCondition, AudienceHolder } from './records';
import { sortLines } from '../sortLines';

/** One line of an answer, as editors hold it: with what its answer is like. */
export interface FaqResponseLine extends AudienceHolder {
  readonly active?: boolean;
  readonly answerEID?: string;
  readonly eid?: string | null;
  readonly is_protected?: boolean;
  readonly locationdeptrole?: AudienceCondition;
  readonly main_answer_active?: boolean;
  readonly main_answer_is_protected?: boolean;
  readonly order?: number;
  readonly response?: unknown;
  readonly url?: string;
}

/**
 * All lines of all answers, numbered from "0" in the order in which people read them. Whoever saves them again has their
 * audience read by `readConditionText`.
 */
export function toFaqResponseLines(
  { answers = [] }: Pick<Faq, 'answers' | 'eid'>,
  readAudience = readShownCondition,
): Readonly<Record<string, FaqResponseLine>> {
  const lines = answers.flatMap((answer) => {
    // The lines of an answer share its audience.
    const locationdeptrole = readAudience(answer.condition);
    return sortLines(answer).map((line): FaqResponseLine => ({
      active: line.active,
      answerEID: answer.eid,
      eid: line.eid,
      is_protected: line.is_protected,
      locationdeptrole,
      main_answer_active: answer.active,
      main_answer_is_protected: answer.is_protected,
      order: line.order,
      response: line.phrase,
      ...(line.url && { url: line.url }),
    }));
  });
  return Object.fromEntries(lines.entries());
}

export function selectFaqByEid({ adminFaqs }: RootState, eid: string): Faq | undefined {
  return adminFaqs.faqsList.find((faq) => faq.eid === eid);
}

export const selectFaqTriggers = (state: RootState, eid: string) =>
  selectFaqByEid(state, eid)?.triggers;

export const selectFaqResponseLines = createSelector(
  [selectFaqByEid],
  (faq) => faq && toFaqResponseLines(faq),
);
