import { useEffect, useEffectEvent, useState } from 'react';
import { describeFailure } from '#/backend/http/describeFailure';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { caseActions } from '../caseActions';
import { caseFeedThunks } from '../caseFeedCommands';
import type { Task } from '../records';

/**
 * The task above a new one, or why it can't be had. The store holds the one that was wanted last, which counts for no
 * other.
 */
export function useParentTask(taskId: number | undefined) {
  const dispatch = useAppDispatch();
  const held = useAppSelector(({ cases }) => cases.parentTask);
  const isHeld = held.id !== undefined && held.id === taskId;
  const [failure, setFailure] = useState<string>();
  const load = () => {
    if (taskId) void dispatch(loadParent(taskId)).then(setFailure);
  };
  const start = useEffectEvent(load);
  useEffect(() => {
    if (!isHeld) start();
  }, [taskId, isHeld]);
  const tryAgain = () => {
    setFailure(undefined);
    load();
  };
  return { parent: isHeld ? (held as Task) : undefined, failure, tryAgain };
}

/** Gives back why it has failed. */
function loadParent(taskId: number): Command<Promise<string | undefined>> {
  return async (dispatch) => {
    try {
      dispatch(caseActions.setParentTask(await dispatch(caseFeedThunks.loadTask(taskId, true))));
      return undefined;
    } catch (error) {
      return describeFailure(error);
    }
  };
}
