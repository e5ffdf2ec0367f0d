import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { describeFailure } from '#/backend/http/describeFailure';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { caseFeedThunks } from '../caseFeedCommands';
import type { Task } from '../records';

export interface CaseRecord {
  /** As it was known last. */
  readonly task: Task | undefined;
  /** It is in the store, and for this person, so that something can be done about it. */
  readonly isThere: boolean;
  readonly failure?: CaseFailure;
  /** Also after something has happened that only a full read tells. */
  readonly reload: () => Promise<void>;
}

interface CaseFailure {
  /** There is no such case, or not for this person. */
  readonly isHidden: boolean;
  readonly reason: string;
}

/** A case that is open: read in full, kept while its list starts over, and read again after a lost connection. */
export function useCaseRecord(taskId: number): CaseRecord {
  const dispatch = useAppDispatch();
  const stored = useAppSelector((state) => selectEntity(state, 'tasks', taskId));
  const isBusy = useAppSelector(({ cases }) => cases.cardsState[taskId]?.isDoingAction === true);
  const reconnections = useAppSelector(({ ws }) => Math.max(1, ws.times_opened));
  const [last, setLast] = useState(stored);
  if (stored && stored !== last) setLast(stored);

  const [failure, setFailure] = useState<CaseFailure>();
  const running = useRef<Promise<void>>(undefined);
  const reload = () => {
    running.current ??= dispatch(readCase(taskId)).then((result) => {
      running.current = undefined;
      setFailure(result);
    });
    return running.current;
  };

  const load = useEffectEvent(() => void reload());
  useEffect(() => load(), [taskId, reconnections]);

  // Lists tell nothing of the tasks around. One that is being discarded is gone for good.
  const state = !stored ? 'lost' : stored.parent_info ? 'whole' : 'partial';
  const isWanted = state !== 'whole' && !isBusy;
  useEffect(() => {
    if (isWanted) load();
  }, [state, isWanted]);

  const isThere = stored !== undefined && !failure?.isHidden;
  return { task: stored ?? last, isThere, failure, reload };
}

/** Gives back why there is no record. */
function readCase(taskId: number): Command<Promise<CaseFailure | undefined>> {
  return async (dispatch, getState) => {
    const findTask = () => selectEntity(getState(), 'tasks', taskId);
    const before = findTask();
    try {
      await dispatch(caseFeedThunks.loadCaseTask(taskId, 'quietly'));
    } catch (error) {
      // What could not be read was its team.
      if (findTask() !== before) return undefined;
      const status = isHttpFailure(error) ? error.status : undefined;
      const isHidden = !taskId || status === 403 || status === 404;
      return { isHidden, reason: describeFailure(error) };
    }
    return undefined;
  };
}
