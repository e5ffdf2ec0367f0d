import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { caseActions } from '../caseActions';
import { caseFeedThunks } from '../caseFeedCommands';
import type { Task } from '../records';

/** Reads an approval into the store. Its team is left alone: whoever is asked by name may not know it. */
export function loadApproval(taskId: number): Command<Promise<Task>> {
  return async (dispatch, getState) => {
    // The page itself says why it has nothing to show.
    const isMissing = !selectEntity(getState(), 'tasks', taskId);
    const task = await dispatch(caseFeedThunks.loadTask(taskId, isMissing));
    dispatch(caseActions.loadCaseTaskSuccess(taskId, task));
    return task;
  };
}
