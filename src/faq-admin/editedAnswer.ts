import { updateConditionText } from '#/agent/audience/conditionText';
import { getFormValue, isFormPristine } from '#/core/forms/formSelectors';
import type { RootState } from '#/core/store/rootState';
import type { FaqAnswer } from './records';

const DATES = ['start_date', 'end_date'] as const;
type AnswerDates = Partial<Record<(typeof DATES)[number], string>>;

/** The form in which the dates of an answer are chosen. */
export const getDatesForm = (answerEid = '') => `FaqDatesSelect${answerEid}`;

/** The chosen dates of an answer, "" for a new one. */
export function getAnswerDates(state: RootState, answerEid = ''): AnswerDates {
  const form = getDatesForm(answerEid);
  const dates = DATES.map((name) => [name, getFormValue(state, form, name)] as const);
  return Object.fromEntries(dates.filter(([, value]) => value));
}

/** The same to be saved: what was emptied is taken away, and what nobody has touched stays, to the minute. */
export function getChangedDates(
  state: RootState,
  stored: FaqAnswer,
): Partial<Record<(typeof DATES)[number], string | null>> {
  if (isFormPristine(state, getDatesForm(stored.eid))) return {};
  const chosen = getAnswerDates(state, stored.eid);
  const emptied = DATES.filter((name) => stored[name] && !chosen[name]);
  return { ...chosen, ...Object.fromEntries(emptied.map((name) => [name, null])) };
}

/** For whom an answer is to be from now on, "" for a new one. Nothing while nobody has touched that. */
export function getEditedConditionText(
  state: RootState,
  answerEid = '',
  stored: Pick<FaqAnswer, 'condition'> = {},
): string | undefined {
  const edited = state.adminFaqs.editedConditionsByAnswer[answerEid];
  return edited && updateConditionText(stored.condition ?? '', { locationdeptrole: edited });
}
