import { useEffect } from 'react';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { caseActions } from '../caseActions';
import { caseFeedThunks } from '../caseFeedCommands';
import type { Task } from '../records';

/** The task above a new one. The store holds the one that was wanted last, which counts for no other. */
export function useParentTask(taskId: number | undefined): Task | undefined {
  const dispatch = useAppDispatch();
  const held = useAppSelector(({ cases }) => cases.parentTask);
  const isHeld = held.id !== undefined && held.id === taskId;
  useEffect(() => {
    if (taskId && !isHeld) void dispatch(loadParent(taskId));
  }, [dispatch, taskId, isHeld]);
  return isHeld ? (held as Task) : undefined;
}

/** People hear of a failure from the client. */
function loadParent(taskId: number): Command<Promise<void>> {
  return async (dispatch) => {
    try {
      dispatch(caseActions.setParentTask(await dispatch(caseFeedThunks.loadTask(taskId))));
    } catch {
      // The form goes on waiting.
    }
  };
}
