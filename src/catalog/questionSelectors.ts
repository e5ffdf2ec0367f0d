/*
 * Works out which questions of a product are still open: its fulfillment options without those
 * that have a default answer.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { EntityId } from '#/core/entities/entityRecords';
import type { RootState } from '#/core/store/rootState';
import type { DefaultAnswer, FulfillmentOption } from './records';

/**
 * Shared on purpose: a fresh array for each product without an entry would look like a changed
 * input and make the selector compute again.
 */
const NONE: readonly never[] = [];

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
