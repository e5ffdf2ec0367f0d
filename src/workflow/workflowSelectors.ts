import { createSelector } from '@reduxjs/toolkit';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { RootState } from '#/core/store/rootState';
import { selectLanguage } from '#/i18n/intlSelectors';
import { getIdFromAddress } from '#/people/getIdFromAddress';
import { getInitialValues } from './blob/blockValues';
import { createTaskView } from './blob/createTaskView';

const getAttributes = ({ workflowState }: RootState) => workflowState.attributes;

/** The current task as its form draws it. */
export const getTaskView = createSelector(
  [
    ({ workflowState }: RootState) => workflowState.blob,
    getAttributes,
    ({ workflowState }: RootState) => workflowState.frontendIntl,
    selectLanguage,
  ],
  (blob, attributes, texts, language) => createTaskView({ blob, attributes, texts, language }),
);

/** What the fields of the current task begin with. */
export const getTaskValues = createSelector(
  [getTaskView, getAttributes],
  ({ blocks }, attributes) => getInitialValues(blocks, attributes),
);

/** The person whom the workflow is about, with the ids behind the record's addresses. */
export const getRequestedForUser = createSelector(
  [
    (state: RootState) =>
      selectEntity(state, 'users', state.workflowState.sessionId.userRequestedFor),
  ],
  (user) => {
    if (!user) return null;
    const { mentor, job_role: role, location } = user;
    return {
      ...user,
      mentor_id: getIdFromAddress(mentor) ?? null,
      job_role_id: getIdFromAddress(role) ?? null,
      ...(location && { location_id: getIdFromAddress(location) }),
    };
  },
);

/** How far the request is. A task with steps of its own divides each step of the request. */
export const getWorkflowProgress = createSelector(
  [
    ({ workflowState }: RootState) => workflowState.progress,
    ({ workflowState }: RootState) => workflowState.taskProgress,
  ],
  (progress, task) =>
    task
      ? {
          max_steps: progress.max_steps * task.stepsCount,
          steps_completed: progress.steps_completed * task.stepsCount + task.stepsCompleted,
        }
      : progress,
);
