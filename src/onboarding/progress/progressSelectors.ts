import { createSelector } from '@reduxjs/toolkit';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { RootState } from '#/core/store/rootState';
import type { User } from '#/core/users/records';
import { countProgress } from '../countProgress';
import {
  PROGRESS_STATES,
  type ActivityProgress,
  type ActivityTemplate,
  type ProgressSummary,
} from '../records';

/** A new colleague in the manager's list. */
export interface NewHireProgress extends Omit<ProgressSummary, 'user'> {
  readonly user: User;
  readonly progress: { readonly completed: number; readonly total: number };
}

/** An activity of somebody, with what it is about. */
export interface PerformedActivity extends ActivityProgress {
  /** Its place in the list, from 1 on. */
  readonly key: number;
  readonly template?: ActivityTemplate;
  /** For whom it is done. */
  readonly user_requested?: User;
}

const selectUsers = (state: RootState) => state.entities.users.entities;

/** Null until the list is there. Who can't be named is left out. */
export const selectManagerOnboardingProgress = createSelector(
  [
    (state: RootState) => state.onboardProgressManagerView.getOnboardProgressManagerView.values,
    selectUsers,
  ],
  (values, users): readonly NewHireProgress[] | null =>
    values &&
    values.flatMap((summary) => {
      const user = users[summary.user];
      return user ? [{ ...summary, user, progress: countProgress(summary) }] : [];
    }),
);

const NONE: readonly ActivityProgress[] = [];

/** Somebody's activities as they were last loaded. */
export const getPerformanceDetailForUser = createSelector(
  [
    (state: RootState, userID: number | undefined) =>
      selectEntity(state, 'performances', userID) ?? NONE,
    selectUsers,
    ({ onboardActivity }: RootState) => onboardActivity.template.items,
  ],
  joinActivities,
);

export function joinActivities(
  activities: readonly ActivityProgress[],
  users: Readonly<Record<number, User | undefined>>,
  templates: readonly ActivityTemplate[],
): readonly PerformedActivity[] {
  const byId = new Map(templates.map((template) => [template.id, template]));
  return activities.map((activity, index) => ({
    ...activity,
    key: index + 1,
    template: byId.get(Number(activity.todo)),
    user_requested: users[activity.requested_for ?? 0],
  }));
}

const { COMPLETE, DELINQUENT, NORMAL, OVERDUE, SCHEDULED, WARNING } = PROGRESS_STATES;

/** What is late stands for itself; what is merely due soon doesn't. */
export function groupByState<Activity extends ActivityProgress>(activities: readonly Activity[]) {
  const pick = (...states: readonly string[]) =>
    activities.filter(({ state }) => states.includes(state));
  return {
    delinquent: pick(DELINQUENT),
    overdue: pick(OVERDUE),
    active: pick(NORMAL, WARNING),
    completed: pick(COMPLETE),
    scheduled: pick(SCHEDULED),
  };
}
