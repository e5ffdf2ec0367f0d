import type { Command } from '#/core/store/command';
import { caseActions } from '../caseActions';
import { caseFeedThunks } from '../caseFeedCommands';
import type { Task } from '../records';

/** Reads an approval into the store. Its team is left alone: whoever is asked by name may not know it. */
export function loadApproval(taskId: number): Command<Promise<Task>> {
  return async (dispatch) => {
    const task = await dispatch(caseFeedThunks.loadTask(taskId));
    dispatch(caseActions.loadCaseTaskSuccess(taskId, task));
    return task;
  };
}
