import { getFormValue } from '#/core/forms/formSelectors';
import type { RootState } from '#/core/store/rootState';
import { updateConditionText } from './audience/conditionText';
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

/** Those that somebody has changed; null takes one away. All others stay, to the minute. */
export function getChangedDates(
  { form }: RootState,
  answerEid: string | undefined,
): Partial<Record<(typeof DATES)[number], string | null>> {
  const { initialValues, values } = form[getDatesForm(answerEid)] ?? {};
  const changed = DATES.filter((name) => (values?.[name] || '') !== (initialValues?.[name] || ''));
  return Object.fromEntries(changed.map((name) => [name, values?.[name] || null]));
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
