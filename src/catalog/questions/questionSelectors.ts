import { createSelector } from '@reduxjs/toolkit';
import type { EntityId } from '#/core/entities/entityRecords';
import type { RootState } from '#/core/store/rootState';
import { hasErrors } from '#/core/forms/formSelectors';
import type { DefaultAnswer, FulfillmentOption } from '../records';

const NONE: readonly never[] = [];

/** The form in the store that holds the answers for a product. */
export function getQuestionsForm(productId: EntityId): string {
  return `ProductFulfillment.${productId}`;
}

/** Whether the questions of all these products are there and answered. */
export function areQuestionsAnswered(
  { form }: RootState,
  productIds: readonly EntityId[],
): boolean {
  const forms = productIds.map((id) => form[getQuestionsForm(id)]);
  return forms.length > 0 && forms.every((record) => record && !hasErrors(record.syncErrors));
}

/** The questions that whoever orders the product is asked. */
export const getOpenQuestions = createSelector(
  [
    ({ catalog }: RootState, productId: EntityId): readonly FulfillmentOption[] =>
      catalog.fulfillmentOptions[productId] ?? NONE,
    ({ catalog }: RootState, productId: EntityId): readonly DefaultAnswer[] =>
      catalog.fulfillmentAnswers[productId] ?? NONE,
  ],
  dropAnsweredQuestions,
);

/** A default answer takes its question away. */
export function dropAnsweredQuestions(
  questions: readonly FulfillmentOption[],
  answers: readonly DefaultAnswer[],
): readonly FulfillmentOption[] {
  return questions.filter(({ id }) => !answers.some(({ option }) => option === id));
}
