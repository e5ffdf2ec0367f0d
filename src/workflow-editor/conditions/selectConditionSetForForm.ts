import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store/rootState';
import { toConditionValues } from '../conditionValues';

/** What has to hold after the open task, as its form begins. */
export const selectConditionSetForForm = createSelector(
  [({ editor }: RootState) => editor.tasks.conditionSet],
  toConditionValues,
);
