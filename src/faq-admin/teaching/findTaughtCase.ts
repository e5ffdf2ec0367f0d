import { caseFeedThunks } from '#/cases/caseFeedCommands';
import type { Task } from '#/cases/records';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';

/** The case whose question is taught. After a reload its page may not have it yet. */
export function findTaughtCase(taskId: number | undefined): Command<Promise<Task | undefined>> {
  return async (dispatch, getState) => {
    if (!taskId) return undefined;
    const known = selectEntity(getState(), 'tasks', taskId);
    return known ?? dispatch(caseFeedThunks.loadCaseTask(taskId, 'quietly'));
  };
}
